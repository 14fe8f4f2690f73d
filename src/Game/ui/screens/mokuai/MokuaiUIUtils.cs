/*
 * Asks the player to confirm a price, and fills labels, icons and tips from a block, for the board
 * and extractor code to call. The label extensions meet in one private method, so name and level
 * take the same quality colour.
 */
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>Helpers that the tabs of the block screen share.</summary>
internal static class MokuaiUIUtils
{
    /// <summary>
    /// Looked up at each call and null without a local hero or a bottle, so callers must test it.
    /// </summary>
    public static Item? magicBottle => LocalPlayer.hero?.asHero().bag.getMagicBottle();

    /// <summary>Asks whether to pay a price. A free one belongs to the tutorial, which points at Yes.</summary>
    public static void confirmCost(CostDetail cost, string? question, Action onYes)
    {
        // The prompt takes its own cost type, so the cost's raw item type is converted first.
        var type = BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)cost.costItemType);
        if (cost.costItemCount == 0)
            CommitTip.showForceYes(type, question, 0, CommitTip.ifYes(onYes));
        else
            CommitTip.show(type, question, cost.costItemCount, CommitTip.ifYes(onYes));
    }

    public static CostDetail diamonds(int count) =>
        BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_MCASH, count);

    public static void showTip(Mokuai block, Node anchor) => BagUIUtils.showTip(Tip.Mokuai, block, anchor.WorldPosition);

    public static void showIcon(this Sprite sprite, Mokuai block) =>
        ItemUIUtils.setIcon(sprite, block.getIcon() ?? "", (UIATLAS_TYPE)block.getInfo().atlasType);

    public static void showName(this Label label, Mokuai block) => label.showInQualityColor(block, block.getInfo().name);

    public static void showLevel(this Label label, Mokuai block) =>
        label.showInQualityColor(block, MokuaiStringTable.Level.format(block.level));

    private static void showInQualityColor(this Label label, Mokuai block, string? text)
    {
        // A missing text clears the label, so a reused one can't keep the last block's name.
        label.Text = text ?? "";
        label.Color = ItemUIUtils.getItemNameColor(block.getInfo().quality);
    }
}
