using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>What the parts of the block screen share.</summary>
internal static class MokuaiUIUtils
{
    public static void request(Command command) => CommandModule.getInstance().addCommand(command);

    public static void toast(string? text, ToastLocation location)
    {
        if (!string.IsNullOrEmpty(text))
            ToastModule.getInstance().show(text, location, ToastLength.Short);
    }

    /// <summary>Asks a plain question and acts on a yes.</summary>
    public static void confirm(string? question, Action onYes) => CommitTip.warning(question, ifYes(onYes));

    /// <summary>Asks whether to pay a price. A free one belongs to the tutorial, which points at Yes.</summary>
    public static void confirmCost(CostDetail cost, string? question, Action onYes)
    {
        var type = BagUIUtils.getCommitCostType((DRAWING_FORGE_COST_TYPE)cost.costItemType);
        if (cost.costItemCount == 0)
            CommitTip.showForceYes(type, question, 0, ifYes(onYes));
        else
            CommitTip.show(type, question, cost.costItemCount, ifYes(onYes));
    }

    public static CostDetail diamonds(int count) => new() { costItemType = (int)DRAWING_FORGE_COST_TYPE.DFCT_MCASH, costItemCount = count };

    public static void showTip(Mokuai block, Node anchor) => BagUIUtils.showTip(Tip.Mokuai, block, anchor.WorldPosition, unit: null, "");

    public static void showIcon(this Sprite sprite, Mokuai block) =>
        ItemUIUtils.setIcon(sprite, block.getIcon() ?? "", (UIATLAS_TYPE)block.needInfo().atlasType);

    public static void showIcon(this Sprite sprite, CostDetail cost) =>
        ItemUIUtils.setIcon(sprite, BagUIUtils.getCostIcon(cost), BagUIUtils.getCostIconAtlas(cost));

    public static void showName(this Label label, Mokuai block) => label.showInQualityColor(block, block.needInfo().name);

    public static void showLevel(this Label label, Mokuai block) =>
        label.showInQualityColor(block, TextLines.format(MokuaiStringTable.Level, block.level));

    /// <summary>Changes only the look; taps still arrive.</summary>
    public static void showEnabled(this Button button, bool isEnabled) =>
        button.SetLook(isEnabled ? ButtonLook.Normal : ButtonLook.Disabled, immediately: true);

    private static void showInQualityColor(this Label label, Mokuai block, string? text) =>
        (label.Text, label.Color) = (text ?? "", ItemUIUtils.getItemNameColor(block.needInfo().quality));

    private static Action<bool> ifYes(Action action) => isYes =>
    {
        if (isYes)
            action();
    };
}
