/*
 * Samples of the tips and dialogs that can appear over any screen. Each class names its UI path in
 * SampleOf, with a word after it where one path has several samples, and its open method brings
 * the UI into the state to show.
 */
using game.ui.common;
using game.ui.uidata;

namespace game.ui.samples;

[SampleOf(UIPaths.TOAST)]
public sealed class ToastSample : ScreenSample
{
    protected override void open()
    {
        var toasts = ToastModule.getInstance();
        toasts.start();
        // The three toasts use different locations, so that they can be seen together.
        toasts.show(StringTable.getText("当前版本暂时无法登陆，请稍作等待后重启应用再次尝试登录"), ToastLocation.High, 60_000);
        toasts.show(CommonStringTable.NotEnoughGcash, ToastLocation.Mid, 60_000);
        toasts.show(CommonStringTable.ErrorEquipWareHouseBag, ToastLocation.Low, 60_000);
    }
}

[SampleOf(UIPaths.NETWORK_TIP)]
public sealed class NetworkTipSample : ScreenSample
{
    protected override void open() => show(tip => tip.showDisconnect());

    internal static void show(Action<NetworkTipUIData> state)
    {
        // Opening comes first, because the UI's data is fetched right afterwards and the state is
        // applied to it. NetworkQuestionSample shares this path.
        CommonUIModule.getInstance().open(UIPaths.NETWORK_TIP);
        state(CommonUIModule.getInstance().getUIData<NetworkTipUIData>()!);
    }
}

[SampleOf(UIPaths.NETWORK_TIP + " question")]
public sealed class NetworkQuestionSample : ScreenSample
{
    protected override void open() => NetworkTipSample.show(tip => tip.showLoginCheckVersionError());
}

[SampleOf(UIPaths.WEB_REQUEST_TIP)]
public sealed class WebRequestTipSample : ScreenSample
{
    protected override void open() => UIModule.getInstance().open(UIPaths.WEB_REQUEST_TIP);
}

[SampleOf(UIPaths.LOADING)]
public sealed class LoadingSample : ScreenSample
{
    protected override void open()
    {
        // Set before opening, so that the screen finds the progress at 64 percent.
        LoadSceneProgress.SetProgress(0.64f);
        CommonUIModule.getInstance().open(UIPaths.LOADING);
    }
}

[SampleOf(UIPaths.COMMIT)]
public sealed class CommitSample : ScreenSample
{
    protected override void open() =>
        CommitTip.warning(CommonStringTable.IsBackToLastBattle, null);
}

[SampleOf(UIPaths.COMMIT + " choice")]
public sealed class CommitChoiceSample : ScreenSample
{
    /// <summary>
    /// The callback does nothing, as the sample only shows the choice.
    /// </summary>
    protected override void open() =>
        CommitTip.choose(CommonStringTable.LoadBattleOutTime, static _ => { });
}

[SampleOf(UIPaths.COMMIT + " price")]
public sealed class CommitPriceSample : ScreenSample
{
    protected override void open() =>
        CommitTip.show(uidata.battle.CommitUIData.CommitType.MCASH, null, 1_280, null);
}
