/*
 * Shows an amulet or a chip and, in the lobby, the buttons that work on it. setData keeps the item
 * in m_item and passes it to showAmulet or showChip, which fill the labels and decide which
 * buttons are on. The click handlers are bound once in the constructor and read m_item when
 * pressed, so they act on the item shown last. They only open a panel or send a request and change
 * nothing in the tip themselves.
 */
using brav.vrk.amulet;
using brav.vrk.item.command;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.BagUIData.AmuletBagUIDetail;

namespace game.ui.uidata.bag;

/// <summary>An amulet or a chip. In the camp it has the buttons of their operations.</summary>
public sealed class AmuletTips : BaseTips<Item>
{
    /// <summary>
    /// Marks a missing result in two lookups: the colour of a chip slot and the value of a chip
    /// attribute.
    /// </summary>
    private const int NONE = -1;

    private readonly Label m_affixName_lbl;
    private readonly Label m_name_lbl;
    private readonly Label m_affixDesc_lbl;
    private readonly Label m_attrDesc_lbl;
    private readonly Node m_chipSlotGrid_go;
    private readonly Node m_buttonGrid_go;
    private readonly Node m_chipUpOrderBtn_go;
    private readonly Node m_lock_go;
    private readonly Node m_unlock_go;
    private Item? m_item;

    public AmuletTips(Node go) : base(go)
    {
        var info = m_info.Node;
        m_affixName_lbl = info.Need<Label>("names/affixName");
        m_name_lbl = info.Need<Label>("names/name");
        m_affixDesc_lbl = info.Need<Label>("affixDesc");
        m_attrDesc_lbl = info.Need<Label>("attrDesc");
        m_chipSlotGrid_go = info.Need("chipSlotGrid");
        m_buttonGrid_go = info.Need("amuletButtons");
        m_chipUpOrderBtn_go = info.Need("chipUpBtn");
        m_lock_go = go.Need("Anchor/Lock");
        m_unlock_go = go.Need("Anchor/UnLock");
        info.OnClick("amuletButtons/amuletReAttr", () => openOperation(DoubleClickType.ReAttr));
        info.OnClick("amuletButtons/amuletReSlot", () => openOperation(DoubleClickType.ReSlot));
        info.OnClick("amuletButtons/amuletUpLevel", () => openOperation(DoubleClickType.AmuletUpLevel));
        info.OnClick("chipUpBtn", () => openOperation(DoubleClickType.ChipUpOrder));
        go.OnClick("Anchor/Lock", () => requestLock(true));
        go.OnClick("Anchor/UnLock", () => requestLock(false));
    }

    public void hideAllButtons()
    {
        // Call this after the item has been set, because showAmulet and showChip switch their
        // buttons on again. The layout is then redone without them.
        m_buttonGrid_go.Active = m_chipUpOrderBtn_go.Active = m_lock_go.Active = m_unlock_go.Active = false;
        Reposition();
    }

    protected override void resetActive()
    {
        base.resetActive();
        // These three are not switched on for every item: the affix name needs an affix, and the
        // lock buttons belong to amulets.
        m_affixName_lbl.Node.Active = m_lock_go.Active = m_unlock_go.Active = false;
    }

    protected override void setData(Item item)
    {
        m_item = item;
        // Without a battle or an account no label is filled, though m_item is already set.
        if (LocalPlayer.battle == null || LocalPlayer.account is not { } account)
            return;
        if (item.isType(ITEM_TYPE.IT_AMULET))
            showAmulet(item, account.amuletControl);
        else if (item.isType(ITEM_TYPE.IT_CHIP))
            showChip(item);
    }

    /// <summary>Formats the main attribute, followed by the range of a reroll.</summary>
    private static string getMainAttrString(SubItemAttr attr, byte level)
    {
        var value = BagUIUtils.getAttributeValue((VALUE_TYPE)attr.valueType, attr.value);
        // The range runs from the current value to the maximum for this level and attribute type:
        // a value of 12 with a maximum of 20 gives "（12~20）". Without a row only the attribute
        // text is returned.
        var range = AmuletAttrInfoReader.getInstance().getAttrInfo(level, attr.type);
        return BagUIUtils.getAttrDesc(attr.type, value) + (range != null ? $"（{value}~{range.replaceAttrMaxValue}）" : "");
    }

    private void showAmulet(Item item, AmuletControl amulets)
    {
        var amulet = item.body.amulet;
        showNames(amulet.attrAffixID, $"{item.getInfo().name} Lv{amulet.level}");
        // The first attribute is the main one; an empty list leaves the label unset.
        if (amulet.attrs is [var mainAttr, ..])
            setLine(m_affixDesc_lbl, getMainAttrString(mainAttr, amulet.level));
        setLineUnlessEmpty(m_attrDesc_lbl, AmuletLevelAttrInfoReader.getInstance().getAttrDescByItemID(item.id, amulet.level));

        reveal(m_chipSlotGrid_go);
        // The position of a child in the grid serves as the slot index, so the order of the nodes
        // must match the order of the slots.
        foreach (var (index, socket) in m_chipSlotGrid_go.Children.Index())
        {
            var color = amulets.getSlotColorIndexBySlotIndex(item, index);
            if (color == NONE)
                continue;
            var icon = ChipColorInfoReader.getInstance().getIconByColor(color);
            ItemUIUtils.setIcon(socket.Need<Sprite>(), icon, UIATLAS_TYPE.UIAT_OTHER);
        }

        m_buttonGrid_go.Active = LocalPlayer.isInLobby;
        // In the lobby exactly one of the two is on: Lock for an unlocked amulet, UnLock for a
        // locked one. Elsewhere both are off.
        m_lock_go.Active = LocalPlayer.isInLobby && !item.isLock;
        m_unlock_go.Active = LocalPlayer.isInLobby && item.isLock;
    }

    private void showChip(Item item)
    {
        var chip = item.body.chip;
        showNames(chip.attrAffixID, $"{item.getInfo().name} R{chip.level}");
        // Unlike an amulet, a chip carries only the attribute type; the value comes from the table
        // by level and type. The pattern also rejects an empty list and the value -1.
        if (chip.attrTypes is [var type, ..]
            && ChipAttrInfoReader.getInstance().getAttrValue(chip.level, type) is not NONE and var value)
            setLine(m_affixDesc_lbl, BagUIUtils.getAttrDesc(type, value));
        m_chipUpOrderBtn_go.Active = LocalPlayer.isInLobby;
    }

    private void showNames(int affixID, string name)
    {
        // An item without a known affix skips this line and shows its plain name.
        if (ItemUIUtils.getAffixName((uint)affixID) is { } affixName)
            setLine(m_affixName_lbl, affixName + " ");
        setLine(m_name_lbl, name);
    }

    private void openOperation(DoubleClickType type)
    {
        if (m_item is { } item)
            AmuletUIUtils.openPanel(type, item);
    }

    private void requestLock(bool needLock)
    {
        if (m_item is { } item)
            Requests.send(new LockEquipCommand(new(item), needLock));
    }
}
