/*
 * Starts the application core and checks what it opens, which failures end the program, and what a
 * return to the launcher leaves behind. The screens are checked only after some steps. The last
 * test needs no core: it drives a late update invoker on a node of its own.
 */
using brav.ui;
using Engine;
using game;
using game.ui.uidata;

namespace Game.Tests.app.core;

public sealed class GameCoreTests : ScreenTest
{
    public override void Dispose()
    {
        // Comes before the base's cleanup because quitting closes the permanent screens and writes
        // the player's configuration, as the first test shows.
        World.Quit();
        base.Dispose();
    }

    [Fact]
    public void The_permanent_screens_open_and_close_with_the_program()
    {
        GameCore.getInstance();
        step(3);
        var common = CommonUIModule.getInstance();
        Assert.True(common.getUIDataByName("Common/NetworkTip")!.Node.IsAlive());
        // The loading screen exists from the start but stays hidden.
        Assert.False(common.getUIData<LoadingUIData>()!.shown);
        Assert.NotNull(TipInfoModule.getInstance().getUIData<TipUIData>());

        World.Quit();
        Assert.Null(common.getUIData<NetworkTipUIData>());
        Assert.Null(TipInfoModule.getInstance().getUIData<TipUIData>());
        Assert.True(File.Exists(Path.Combine(Folders.Writable, "config", "playerconfig")));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_an_exception_ends_the_program_and_leaves_reports(bool isException)
    {
        GameCore.getInstance();
        if (isException)
            Log.Exception(new InvalidOperationException("no such wolf"));
        else
            Log.Error("no such wolf");
        // Both branches log a failure on purpose, so the collected errors are dropped before the
        // test ends.
        errors.Clear();
        Assert.Equal((isException, isException ? 1 : 0), (Platform.IsQuitting, Environment.ExitCode));
        Assert.Equal(isException, ReportCommitter.getInstance().hasReport());
    }

    [Fact]
    public void Returning_to_the_launcher_clears_the_account()
    {
        GameCore.getInstance();
        step();
        GameDataCenter.getInstance().currentAccount = new brav.vrk.account.Account { isLogin = true };
        UIModule.getInstance().open("VRK/LoginUI");
        GameCore.returnToLauncher();
        // The open screen is gone as soon as the call returns, while the launcher's scene and its
        // login screen take further steps to appear.
        Assert.Null(UIModule.getInstance().getTop());
        stepUntil(() => Scenes.Current == "Scenes/Launcher" && UIModule.getInstance().getTop() != null);
        Assert.Null(GameDataCenter.getInstance().currentAccount);
        Assert.NotNull(UIModule.getInstance().getUIData<LoginUIData>());
    }

    [Fact]
    public void Late_listeners_can_be_added_and_removed_during_their_call()
    {
        var calls = new List<string>();
        var invoker = new Node().Add<LateUpdateActionInvoker>();
        invoker.addListener(first);
        invoker.addListener(last);
        step();
        // last was removed before its turn, so it is skipped even in this frame. The listener
        // added during the call waits for the next one.
        Assert.Equal(["first"], calls);
        step();
        Assert.Equal(["first", "added"], calls);

        // Changes the list while the invoker is going through it: it removes itself, which is
        // running, and last, which is still to come.
        void first()
        {
            calls.Add("first");
            invoker.addListener(() => calls.Add("added"));
            invoker.rmvListener(first);
            invoker.rmvListener(last);
        }

        void last() => calls.Add("last");
    }
}
