/*
 * Turns one node of the amulet grid into a cell that shows an item and reports taps, drags and
 * checks on it. The owner calls setData again whenever the page changes, so the handlers don't
 * capture an item but ask the slot for its current one through withItem. A double tap and the
 * check box go to the owner's callbacks, while a single tap and the start of a drag are handled
 * here.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>A cell of the amulet bag, with a check box for decomposing.</summary>
public sealed class AmuletBagCell
{
    /// <summary>A tip hangs from the middle of its upper edge, and must leave the cell free for a second tap.</summary>
    private const int TIP_OFFSET = 324;

    private readonly Node m_go;
    private readonly AmuletItemSlot m_itemSlot;

    public AmuletBagCell(int index, Node go, Action<Item> onDoubleClick, Action<Item> onClickCheck, Action onDragEnd)
    {
        m_go = go;
        // The end of a drag bypasses withItem, so it is reported even if the slot has become empty
        // meanwhile.
        m_itemSlot = new AmuletItemSlot(index, go)
        {
            onClick = _ => withItem(handleClick),
            onDoubleClick = _ => withItem(onDoubleClick),
            onDragStart = () => withItem(handleDragStart),
            onDragEnd = _ => onDragEnd(),
        };
        go.OnClick("checkBg", () => withItem(onClickCheck));
    }

    /// <param name="item">Null hides the cell.</param>
    public void setData(Item? item, bool hasCheckBox, bool isChecked)
    {
        m_go.Active = item != null;
        m_itemSlot.setData(item);
        if (item == null)
            return;
        // Clears all marks first; called later, it would switch quality and lock off again.
        m_itemSlot.hideUI();
        m_itemSlot.setQuality(true);
        m_itemSlot.setLock(item.isLock);
        m_go.Need("checkBg").Active = hasCheckBox;
        m_go.Need("checkBg/Checkmark").Active = isChecked;
        m_go.Need<Label>("simpleName").Text = getSimpleName(item);
        // Level 3 reads "R3" on a chip and "Lv3" on anything else.
        m_go.Need<Label>("level").Text = $"{(item.isType(ITEM_TYPE.IT_CHIP) ? "R" : "Lv")}{getLevel(item)}";
    }

    private static void handleDragStart(Item item)
    {
        BagUIUtils.hideTip();
        amulets?.dragItem = item;
    }

    private void withItem(Action<Item> handle)
    {
        if (m_itemSlot.getData() is { } item)
            handle(item);
    }

    private void handleClick(Item item)
    {
        if (LocalPlayer.hero is not { } hero)
            return;
        BagUIUtils.selectSlot(m_itemSlot, SlotTipMode.NONE, item, hero.handle);
        BagUIUtils.showTip(Tip.Amulet, item, m_go.ToWorld(new Vector3(TIP_OFFSET, 0, 0)), hero);
    }
}
