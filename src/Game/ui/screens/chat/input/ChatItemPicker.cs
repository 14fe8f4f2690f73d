using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.chat;

/// <summary>The hero's bags and equipment, from which items are linked into a chat text.</summary>
public sealed class ChatItemPicker
{
    private readonly Node m_go;
    private readonly Node m_tipAnchor;
    private BagItem? m_bagItem;
    private BagEquip? m_bagEquip;
    private IUISlot? m_selectedSlot;

    public ChatItemPicker(Node go, Node tipAnchor)
    {
        m_go = go;
        m_tipAnchor = tipAnchor;
        go.OnClick("Close", hide);
    }

    /// <summary>The item whose tip was shown last.</summary>
    public Item? selectedItem { get; private set; }

    public void show(BattleUnit hero)
    {
        m_go.Active = true;
        showBags(hero);
        showEquipment(hero);
    }

    public void hide()
    {
        m_go.Active = false;
        BagUIUtils.hideTip();
    }

    /// <param name="tipType">One of <see cref="SlotTipMode"/>.</param>
    public void select(IUISlot? slot, Item? item, byte tipType, BattleUnit? hero)
    {
        if (item != null && tipType != 0)
        {
            selectedItem = item;
            BagUIUtils.showItemTip(item, m_tipAnchor.WorldPosition, hero);
            BagUIUtils.showTipShare(tipType >= SlotTipMode.TIP_WITH_SHARE);
        }
        else
        {
            BagUIUtils.hideTip();
        }

        // The open bag stays lit while its items are chosen.
        var isItemOfOpenBag = m_selectedSlot?.getSlotType() == UISlotType.BagSlot && slot?.getSlotType() != UISlotType.BagSlot;
        if (!isItemOfOpenBag)
            m_selectedSlot?.highLight(false);
        m_selectedSlot = slot;
        slot?.highLight(true);
    }

    private void showBags(BattleUnit hero)
    {
        m_bagItem ??= instantiate<BagItem>("UI/VRK/Bag", "Items");
        if (!m_bagItem.isInited())
            m_bagItem.init(m_bagItem.Node);
        m_bagItem.Share = true;
        m_bagItem.open(hero, draggable: false);
        m_bagItem.setUpData(0);
    }

    private void showEquipment(BattleUnit hero)
    {
        m_bagEquip ??= instantiate<BagEquip>("UI/VRK/BagEquip", "Equipment");
        if (!m_bagEquip.isInited())
            m_bagEquip.init(m_bagEquip.Node);
        m_bagEquip.Share = true;
        m_bagEquip.open(hero, draggable: false);
        m_bagEquip.setupEquipSlotGrid(isFirst: true);
    }

    /// <summary>The grids are large and most input bars never show them, so they are made on first use.</summary>
    private T instantiate<T>(string template, string parent) where T : Component, new() =>
        ((Node)ResourceBank.getInstance().LoadResource(template)).Clone(m_go.Need(parent)).Need<T>();
}
