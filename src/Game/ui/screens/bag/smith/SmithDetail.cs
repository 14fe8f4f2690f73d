using brav.vrk.item;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>The base of the details that work on equipment. They are shown beside the equipment tab.</summary>
public abstract class SmithDetail(BagUIData uiData, string nodeName) : IBagUIDetail
{
    protected readonly BagUIData m_uiData = uiData;
    protected readonly Node m_go = uiData.Node.Need(nodeName);

    private readonly Node m_tipPos = uiData.Node.Need($"{nodeName}/Tips/Tips");

    protected virtual bool acceptsLocked => false;

    public virtual void showImp(byte type)
    {
        BagUIUtils.hideTip();
        m_go.Active = true;
        m_uiData.openTabs(BagUIData.Tab.Equip);
    }

    public virtual void hideImp() => m_go.Active = false;

    public virtual void updateUI() => m_uiData.setupGrids();

    public void update() { }

    /// <summary>Names a piece or a stone in a request. The smith doesn't work on what lies in the warehouse.</summary>
    protected static ChosenItem choose(Item item) => new(item, BAG_TYPE.BT_EQUIP, BAG_TYPE.BT_BAG);

    /// <summary>Returns null unless the drag started in the bag or among the worn equipment.</summary>
    protected static Item? draggedItem(DragDropItemData source) =>
        source.type is DragDropItemDataType.EquipSlot or DragDropItemDataType.BagItemSlot ? source.item : null;

    /// <summary>Shows the reason at the low position and returns false.</summary>
    protected static bool refuse(string? reason) => Toast.refuse(reason, ToastLocation.Low);

    /// <summary>
    /// Details keep uuids, because the hero's item objects are reused when items move or change. A piece that was locked after it had
    /// been put into a slot no longer counts.
    /// </summary>
    protected Item? findItem(string uuid) =>
        uuid != "" && m_uiData.getItem(uuid) is { } item && (acceptsLocked || !item.isLock) ? item : null;

    /// <summary>Finds the item at a position given in a server answer.</summary>
    protected Item? findItemAt(byte bagType, int bagIndex, int pos) => (BAG_TYPE)bagType switch
    {
        BAG_TYPE.BT_EQUIP => m_uiData.m_hero?.equip.getEquip((EQUIP_SLOT_TYPE)pos),
        BAG_TYPE.BT_BAG => m_uiData.m_hero?.asHero().bag.findItem(bagIndex, pos),
        _ => null,
    };

    protected void showTip(Tip type, object? data) => BagUIUtils.showTip(type, data, m_tipPos.WorldPosition, m_uiData.m_hero);

    /// <summary>Creates the guide that the help button replays.</summary>
    protected UIStepGuide createGuide(string guideKey)
    {
        var guide = new UIStepGuide(m_go.Need("Guide"), guideKey);
        m_go.OnClick("Help", guide.startGuide);
        return guide;
    }

    protected void bindSlot(OperationSlot slot, Action<DragDropItemData> onDrop, Action onDoubleClick)
    {
        slot.onPress = (_, _) => showTip(Tip.Equip, findItem(slot.uuid));
        slot.whenDroppedOn(onDrop);
        slot.onDoubleClick = _ => onDoubleClick();
    }
}
