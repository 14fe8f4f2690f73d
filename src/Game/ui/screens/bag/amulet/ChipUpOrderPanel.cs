/*
 * Previews the merging of identical chips and requests it. The base class's slot holds the chosen
 * chip, while the other two slots only display what is derived from it: how many more are needed,
 * and the result one rank higher. updateUI redraws all three whenever the item changes, and
 * onClickUp checks the level and the count again before it sends the command.
 */
using brav.vrk.amulet.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>Merges a chip with identical ones from the bag into one of the next order.</summary>
public sealed class ChipUpOrderPanel : AmuletOperationPanel
{
    private const string SLOTS = "bg/slots/";

    private readonly AmuletItemSlot m_needSlot;
    private readonly AmuletItemSlot m_resultSlot;

    public ChipUpOrderPanel(Node go) : base(go, SLOTS + "currentSlot/slot", ITEM_TYPE.IT_CHIP)
    {
        m_needSlot = new AmuletItemSlot(1, go.Need(SLOTS + "needSlot/slot"));
        m_resultSlot = new AmuletItemSlot(2, go.Need(SLOTS + "resultSlot/slot"));
        go.OnClick("bg/Up_Button", onClickUp);
    }

    private bool isTop => m_item != null && getLevel(m_item) >= ChipLevelInfoReader.getInstance().getMaxLevel();

    public override void updateUI()
    {
        // At the highest level there is nothing to merge into, so the other two cells are emptied
        // while the chosen chip stays.
        var merged = isTop ? null : m_item;
        showCell(m_slot, m_item, count: 1, levelStep: 0);
        // The number in the table includes the chosen chip, so a need of 3 is shown as x2.
        showCell(m_needSlot, merged, merged == null ? 0 : getNeed(merged) - 1, levelStep: 0);
        showCell(m_resultSlot, merged, count: 1, levelStep: 1);
        // With a need of 3, a worn chip counts itself and takes two more from the bag, while a
        // chip from the bag needs a count of 3 there.
        var isLacking = merged != null && !hasEnough(merged);
        m_go.Need<Label>(SLOTS + "needSlot/desc/number").Color = isLacking ? BagUIUtils.LACKCOLOR : Color.White;
        setText("bg/Up_Button/Label", isTop ? AmuletStringTable.FullLevel : AmuletStringTable.UpOrder);
        m_go.Need<Button>("bg/Up_Button").IsEnabled = !isTop;
    }

    private static int getNeed(Item chip) => ChipLevelInfoReader.getInstance().getUpNeedCount(getLevel(chip));

    // A chip in the bag is already among those counted there.
    private static bool hasEnough(Item chip) =>
        amulets is { } owned && owned.getSameChipCount(chip) + (owned.checkIsSlotPos(chip.pos) ? 1 : 0) >= getNeed(chip);

    /// <summary>
    /// levelStep changes only the rank in the text. The result cell is drawn from the same chip, so
    /// level 3 reads as rank 4 there.
    /// </summary>
    private static void showCell(AmuletItemSlot slot, Item? chip, int count, int levelStep)
    {
        slot.showPlain(chip);
        slot.setQuality(true);
        // The label in desc gives the number that the merge uses, which can differ from the size
        // of the stack.
        slot.hideCount();
        var desc = slot.getGo().Parent!.Need("desc");
        desc.Active = chip != null;
        if (chip == null)
            return;
        desc.Need<Label>("number").Text = $"x{count}";
        desc.Need<Label>("chipName").Text = $"{AmuletStringTable.Rank.format(getLevel(chip) + levelStep)} {getFullName(chip, "\n")}";
    }

    private void onClickUp()
    {
        BagUIUtils.hideTip();
        if (m_item is not { } chip)
            return;
        // Tested before hasEnough, so the needed count is looked up only for a chip that can still
        // rise.
        if (isTop)
            Toast.middle(AmuletStringTable.FullLevel);
        else if (hasEnough(chip))
            Requests.send(new ChipUpOrderCommand(choose(chip)));
        else
            Toast.middle(AmuletStringTable.LackChip);
    }
}
