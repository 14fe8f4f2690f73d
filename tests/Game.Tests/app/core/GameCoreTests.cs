using brav.ui;
using Engine;
using game;
using game.ui.uidata;

public sealed class GameCoreTests : ScreenTest
{
    private readonly string m_writable = Folders.Writable;
    private readonly DirectoryInfo m_folder = Directory.CreateTempSubdirectory();

    public GameCoreTests() => Folders.Writable = m_folder.FullName;

    public override void Dispose()
    {
        World.Quit();
        Platform.IsQuitting = false;
        Folders.Writable = m_writable;
        m_folder.Delete(recursive: true);
        base.Dispose();
    }

    [Fact]
    public void Everything_that_is_always_there_opens_and_closes_with_the_program()
    {
        GameCore.getInstance();
        step(3);
        var common = CommonUIModule.getInstance();
        Assert.True(common.getUIDataByName("Common/NetworkTip")!.Node.IsAlive());
        Assert.False(common.getUIData<LoadingUIData>()!.shown);
        Assert.NotNull(TipInfoModule.getInstance().getUIData<TipUIData>());

        World.Quit();
        Assert.Null(common.getUIData<NetworkTipUIData>());
        Assert.Null(TipInfoModule.getInstance().getUIData<TipUIData>());
        Assert.True(File.Exists(Path.Combine(m_folder.FullName, "config", "playerconfig")));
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
        errors.Clear();
        Assert.Equal(isException, Platform.IsQuitting);
        Assert.Equal(isException, ReportCommitter.getInstance().hasReport());
    }

    [Fact]
    public void The_way_back_to_the_sign_in_forgets_the_account()
    {
        GameCore.getInstance();
        step();
        GameDataCenter.getInstance().currentAccount = new brav.vrk.account.Account { isLogin = true };
        UIModule.getInstance().open("VRK/LoginUI");
        GameCore.returnToLauncher();
        Assert.Null(UIModule.getInstance().getTop());
        for (var i = 0; i < 100 && Scenes.Current != "Scenes/Launcher"; i++)
            step();
        Assert.Null(GameDataCenter.getInstance().currentAccount);
        Assert.NotNull(UIModule.getInstance().getUIData<LoginUIData>());
    }

    [Fact]
    public void Late_callbacks_may_come_and_go_while_they_run()
    {
        var calls = new List<string>();
        var invoker = new Node().Add<LateUpdateActionInvoker>();
        invoker.addListener(first);
        invoker.addListener(last);
        step();
        Assert.Equal(["first"], calls);
        step();
        Assert.Equal(["first", "added"], calls);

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
