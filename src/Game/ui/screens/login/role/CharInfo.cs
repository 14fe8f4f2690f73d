using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The card of one character slot: locked, empty, or with a character.</summary>
public sealed class CharInfo(Node card)
{
    private readonly Node m_lock = card.Need("deblock");
    private readonly Node m_create = card.Need("create");
    private readonly Node m_detail = card.Need("detailInfo");

    /// <summary>Null while the card is locked or empty.</summary>
    public CharacterData? character { get; private set; }

    public void setLock(int price)
    {
        show(m_lock, null);
        m_lock.Need<Label>("cost").Text = $"{price}";
    }

    public void setCreateMode() => show(m_create, null);

    public void setDetailInfo(CharacterData data)
    {
        show(m_detail, data);
        var difficulty = data.getMaxPassedType();
        var difficultyName = DifficultyConfigInfoReader.getInstance().getDIfficultyName(difficulty);
        m_detail.Need<Label>("Role_Name").Text = data.nickname;
        m_detail.Need<Label>("exp/value").Text = $"{data.level}";
        m_detail.Need<Label>("MaxFloorInfo").Text =
            RoleStringTable.MaxFloor.format(difficultyName, data.getClampedMaxFloor(difficulty));
    }

    public void highlight(bool isSelected) => m_detail.Need("selected").Active = isSelected;

    private void show(Node face, CharacterData? data)
    {
        character = data;
        foreach (var other in (ReadOnlySpan<Node>)[m_lock, m_create, m_detail])
            other.Active = other == face;
    }
}
