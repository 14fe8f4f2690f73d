using brav.vrk.battle.logic.floor;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.transport;

/// <summary>One floor that a run can start on.</summary>
internal sealed class TransportFloor(Node node)
{
    private readonly Label m_floorName = node.Need<Label>("Floor_name");
    private readonly Label m_levelName = node.Need<Label>("Level_name");
    private readonly Sprite m_light = node.Need<Sprite>("Light");
    private readonly Node m_lock = node.Need("Lock");

    /// <summary>0 while the entry is hidden.</summary>
    public uint floor { get; private set; }

    public string conditionText { get; private set; } = "";

    public bool isLocked => m_lock.Active;

    public void setSelected(bool isSelected) => m_light.Enabled = isSelected;

    /// <param name="info">Null hides the entry.</param>
    public void setInfo(byte difficulty, TransportConditionDetailInfo? info)
    {
        node.Active = info != null;
        floor = info?.level ?? 0;
        setSelected(false);
        if (info == null)
            return;

        var floors = FloorInfoReader.getInstance();
        var config = floors.getFloorConfig(difficulty, floor, floors.getLastFloorConfigIndex(difficulty, floor));
        debuger.assert(config != null, $"difficulty {difficulty} floorLevel {floor} ");
        m_levelName.Text = config.name;
        m_floorName.Text = TransportStringTable.FLOORINFO.format(floor);
        conditionText = LocalPlayer.hero?.conditionControl.buildConditionString(info.condition) ?? "";
        m_lock.Active = !TransportUIData.isOpen(info);
    }
}
