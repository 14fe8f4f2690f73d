/*
 * Re-rolls either the first attribute of an amulet or the colour of one socket. Both panels get
 * their flow from AmuletRerollPanel: placing an item calls onPlaced and then updateUI, and a tap
 * on the button calls start. onPlaced also records the item on the player's amulet control. start
 * only sends a command, so a new value shows once the panel is redrawn with the updated item.
 */
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>Rolls an amulet's first attribute again.</summary>
public sealed class AmuletReAttrPanel(Node go) : AmuletRerollPanel(go, "bg/Replace_bg/reAttrSlot/slot")
{
    private SubItemAttr? attr => m_item?.body.amulet.attrs.FirstOrDefault();

    /// <summary>
    /// Null without an attribute, or if the table has no entry for this level and type. The item
    /// can't be null past the first test, since attr comes from it.
    /// </summary>
    private int? maxValue =>
        attr == null ? null : AmuletAttrInfoReader.getInstance().getAttrInfo(getLevel(m_item!), attr.type)?.replaceAttrMaxValue;

    /// <summary>
    /// A comparison with null is false, so an attribute without a known maximum doesn't count as
    /// full. With a maximum of 30, a value of 30 does.
    /// </summary>
    private bool isMax => attr != null && getValue(attr) >= maxValue;

    public override void updateUI()
    {
        setText("bg/Title/Label", m_item == null ? AmuletStringTable.AmuletReAttr : $"{getFullName(m_item)} Lv{getLevel(m_item)}");
        setText("bg/Replace_bg/srcAttr/Label", attr == null ? "" : BagUIUtils.getAttrDesc(attr.type, getValue(attr)));
        setText("bg/Replace_bg/destAttr/Label", maxValue is { } max ? getRangeText(attr!, max) : "");
        // isMax is false for an empty slot too, but the button still turns grey, because checkCost
        // fails without a cost.
        updateStartButton(!isMax);
    }

    /// <summary>Colours the value by what it was before the roll, until the next redraw.</summary>
    public void showChange(int srcValue)
    {
        // Has to run after updateUI, which writes the same label in plain text. Only a real rise
        // turns green and gets the arrow: 10 to 12 does, while 10 to 10 or 10 to 8 is yellow.
        if (attr == null)
            return;
        var text = BagUIUtils.getAttrDesc(attr.type, getValue(attr));
        setText("bg/Replace_bg/srcAttr/Label", srcValue < getValue(attr) ? $"[00FF00FF]{text}↑[-]" : $"[CCCC00FF]{text}[-]");
    }

    protected override void onPlaced(Item? item) => amulets?.reAttrSlotItem = item;

    protected override int getCost(AmuletLevelInfo level) => level.replaceAttrCost;

    protected override void start(Item amulet)
    {
        if (isMax)
            Toast.low(AmuletStringTable.ReAttrMax);
        else if (attr != null && checkCost(showToast: true))
            Requests.send(new ReplaceAmuletAttrCommand(choose(amulet), getValue(attr)));
    }

    private static string getRangeText(SubItemAttr rolled, int max)
    {
        var name = BagUIUtils.getAttributeName(rolled.type);
        var value = getValue(rolled);
        // With a value of 5 and a maximum of 12, a percentage ends in 5%~12% and a plain number in
        // 5~12.
        return BagUIUtils.IsAttributePerCent(rolled.type)
            ? $"{name} {CommonStringTable.improve} {value}%~{max}%"
            : $"+{name} {value}~{max}";
    }
}

/// <summary>Rolls the colour of one of an amulet's sockets again.</summary>
public sealed class AmuletReSlotPanel : AmuletRerollPanel
{
    private const int NONE = -1;

    private readonly Node m_chipSlotNode_go;
    /// <summary>
    /// A socket's index from 0, or NONE. With NONE no socket is marked, the button is grey and
    /// start sends nothing.
    /// </summary>
    private int m_selectedSlotIndex = NONE;

    public AmuletReSlotPanel(Node go) : base(go, "bg/Replace_bg/reSlot/slot")
    {
        m_chipSlotNode_go = go.Need("bg/Replace_bg/reSlot/slotGrid");
        foreach (var (index, socket) in m_chipSlotNode_go.Children.Index())
            socket.OnClick("slot", () => onSelectSlot(index));
    }

    public override void show(Item? item)
    {
        // Set before the base call, which redraws the panel. If the item is null, onPlaced puts it
        // back to NONE.
        m_selectedSlotIndex = 0;
        base.show(item);
    }

    public override void updateUI()
    {
        setText(
            "bg/Title/Label", m_item == null ? AmuletStringTable.AmuletReSlot : $"{getFullName(m_item)} Lv{getLevel(m_item)}");
        updateStartButton(m_selectedSlotIndex != NONE);
        m_chipSlotNode_go.Active = m_item != null;
        // The sockets' colours are read from the item, so an empty slot ends with the grid hidden.
        if (m_item == null)
            return;
        foreach (var (index, socket) in m_chipSlotNode_go.Children.Index())
        {
            var icon = ChipColorInfoReader.getInstance().getIconByColor(AmuletControl.getSocketColor(m_item, index));
            ItemUIUtils.setIcon(socket.Need<Sprite>("slot"), icon, UIATLAS_TYPE.UIAT_OTHER);
            socket.Need("checked").Active = index == m_selectedSlotIndex;
        }
    }

    public void playEffects(int slotIndex)
    {
        // Both re-roll effects use the same particles, so they are moved onto the socket before
        // they start.
        m_go.Need("bg/Particles").WorldPosition = m_chipSlotNode_go.Children[slotIndex].WorldPosition;
        playEffects();
    }

    protected override void onPlaced(Item? item)
    {
        amulets?.reSlotSlotItem = item;
        // An amulet that is fed in place of another keeps the selected socket. One that is fed
        // into an emptied slot needs a tap on a socket first.
        if (item == null)
            m_selectedSlotIndex = NONE;
    }

    protected override int getCost(AmuletLevelInfo level) => level.replaceSlotCost;

    protected override void start(Item amulet)
    {
        if (m_selectedSlotIndex != NONE && checkCost(showToast: true))
            Requests.send(new ReplaceAmuletSlotCommand(choose(amulet), m_selectedSlotIndex));
    }

    private void onSelectSlot(int slotIndex)
    {
        m_selectedSlotIndex = slotIndex;
        updateUI();
    }
}
