using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.transport;

/// <summary>The button of one transport type. It shows the difficulty of that type that was chosen last.</summary>
internal sealed class TransportDifficulty
{
    private readonly Label m_label;
    private readonly Node m_selected;
    private readonly Node m_effect;
    private byte m_difficulty;

    /// <param name="onSelectTypeHandle">Gets the difficulty that the button shows.</param>
    public TransportDifficulty(Node node, Action<byte> onSelectTypeHandle)
    {
        this.node = node.OnClick("", () => onSelectTypeHandle(m_difficulty));
        m_label = node.Need<Label>("Label");
        m_selected = node.Need("selected");
        m_effect = node.Need("Effect");
    }

    public Node node { get; }

    public byte transportType { get; private set; }

    /// <summary>A further difficulty of the type is open to the hero.</summary>
    public bool hasChoices => m_effect.Active;

    /// <param name="type">It must have difficulties.</param>
    public void setType(byte type)
    {
        var difficulties = TransportConditionInfoReader.getInstance().getInfoListByType(type)!;
        transportType = type;
        m_effect.Active = type >= TransportTypeInfoReader.getInstance().getHighestTransportType()
            && difficulties is [_, { details: [var firstFloor, ..] }, ..] && TransportUIData.isOpen(firstFloor);
        selectDifficulty((byte)difficulties[0].id);
        setSelected(false);
    }

    public void selectDifficulty(byte difficulty)
    {
        m_difficulty = difficulty;
        m_label.Text = DifficultyConfigInfoReader.getInstance().getDIfficultyName(difficulty);
    }

    public void setSelected(bool isSelected) => m_selected.Active = isSelected;
}
