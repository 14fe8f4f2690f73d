using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A place for one of the bags that give the warehouse its capacity.</summary>
public sealed class WareHouseBagSlot : UISlot<Item>
{
    private readonly Sprite m_bagLock;

    public WareHouseBagSlot(int pos, Node go) : base(pos, go, UISlotType.BagSlot)
    {
        m_bagLock = go.Need<Sprite>("bagLock");
        setDragItemData(DragDropItemDataType.WareHouseBagSlot);
        setDraggable(false);
    }

    /// <summary>Whether the place has yet to be bought.</summary>
    public bool isLocked() => m_bagLock.Enabled;

    public void setLocked(bool locked) => m_bagLock.Enabled = locked;

    /// <summary>A locked place never lights up.</summary>
    public override void highLight(bool onOff) => base.highLight(onOff && !isLocked());

    protected override string? getIconName() => m_data?.getInfo().icon;

    protected override void setIconImp() => setIconAtlas(m_data?.getInfo().atlasType);
}

public sealed class WareHouseItemSlot : StoredItemSlot
{
    public WareHouseItemSlot(int pos, Node go) : base(pos, go) => setDragItemData(DragDropItemDataType.WareHouseItemSlot);
}
