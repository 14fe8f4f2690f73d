/*
 * Shows a carried bag through the generic slot: setData stores the bag and calls setAppearance,
 * which draws the icon and then the new mark. The first bag differs only in that it can't be
 * dragged.
 */
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>One of the bags that the hero carries.</summary>
public class BagSlot : UISlot<Item>
{
    private readonly Sprite m_isNew;

    public BagSlot(int pos, Node go) : base(pos, go, UISlotType.BagSlot)
    {
        m_isNew = go.Need<Sprite>("isNew");
        setDragItemData(DragDropItemDataType.BagSlot);
    }

    public void setIsNew(bool isNew) => m_isNew.Enabled = isNew;

    protected override void setAppearance(Item? bag)
    {
        base.setAppearance(bag);
        setIsNew(bag?.isNew == true);
    }

    protected override string? getIconName() => m_data?.getInfo().icon;

    protected override void setIconImp() => setIconAtlas(m_data?.getInfo().atlasType);
}

/// <summary>The first bag, which stays where it is.</summary>
public sealed class NormalBagSlot(int pos, Node go) : BagSlot(pos, go)
{
    public override void setData(Item? bag)
    {
        // Must precede the base call, which reads this flag when it decides whether to enable
        // dragging.
        setDraggable(false);
        base.setData(bag);
    }
}
