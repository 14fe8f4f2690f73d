/*
 * Raises network events and reads what the player sees of them: the connection tip with its
 * optional button, and broadcasts shown as toasts. The constructor starts the event module and
 * opens the tip, which every test then shares through the tip field. Time passes only through
 * step, at 20 ms a frame.
 */
using brav.core;
using brav.ui;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.net.e;
using Engine;
using Engine.Widgets;
using game;

namespace Game.Tests.ui.framework;

public sealed class NetworkTipTests : ScreenTest
{
    private readonly Node tip;

    public NetworkTipTests()
    {
        EventModule.getInstance().start();
        CommonUIModule.getInstance().open("Common/NetworkTip");
        tip = CommonUIModule.getInstance().getTop()!.Node;
    }

    /// <summary>
    /// Null when the message is hidden; a visible button adds its caption in brackets.
    /// </summary>
    private string? shown() => !tip.Find("info")!.Active ? null
        : tip.Find<Label>("info/label")!.Text + (tip.Find("info/button")!.Active ? " [" + tip.Find<Label>("info/button/text")!.Text + "]" : "");

    [Fact]
    public void A_lost_connection_blocks_the_screen_until_the_next_sign_in()
    {
        raise(new LoginCompleteEvent());
        Assert.Null(shown());

        GameDataCenter.getInstance().isDisconnectQuiet = true;
        raise(new DisConnectEvent());
        Assert.Null(shown());
        GameDataCenter.getInstance().isDisconnectQuiet = false;
        raise(new DisConnectEvent());
        Assert.Equal("网络已经断开", shown());
        touch(new(-900, 500));
        Assert.Same(tip.Find("collider"), Touches.LastClicked);
        step(450);
        raise(new DisConnectEvent()); // Something else has accepted the new connection.
        step(55);
        // The button is there 505 frames after the first disconnect but only 55 after the second,
        // so a repeated event does not restart the wait.
        Assert.Equal("网络已经断开 [返回登录]", shown());
        CommandModule.getInstance().addCommand(new Loading());
        CommandModule.getInstance().addCommand(new LoginCompleteCommand());
        step();
        // The pending commands take the button away while the message stays.
        Assert.Equal("网络已经断开", shown());

        raise(new LoginCompleteEvent());
        Assert.Equal("连接成功", shown());
        step(55);
        Assert.Null(shown());
        Assert.False(tip.Find("collider")!.Active);
    }

    [Fact]
    public void Errors_that_need_an_action_show_a_button()
    {
        raise(new ServerKickUserEvent());
        raise(new RepeatLoginEvent());
        // Two events leave a single message, and one tap closes it.
        Assert.Equal("重复登陆 [确定]", shown());
        tap(tip.Find("info/button/sprite")!);
        Assert.Null(shown());
        Assert.False(Platform.IsQuitting);

        raise(new VersionCheckError());
        raise(new DisConnectEvent());
        // The disconnect does not replace the version message, whose button quits the program.
        Assert.Equal("版本已更新，请重启应用 [确定]", shown());
        tap(tip.Find("info/button/sprite")!);
        Assert.True(Platform.IsQuitting);
    }

    [Fact]
    public void Broadcasts_follow_one_another_and_unreadable_ones_are_left_out()
    {
        ToastModule.getInstance().start();
        // Must follow start directly, since it takes whichever window is on top.
        var toast = CommonUIModule.getInstance().getTop()!.Node.Find("info_h")!;
        var text = toast.Find<Label>("text")!;
        raise(new BroadCastEvent { id = 1, content = "{", count = 1 });
        raise(new BroadCastEvent { id = 7, content = "one", count = int.MaxValue, interval = 4 });
        raise(new BroadCastEvent { id = 7, content = "two", count = 1, interval = 4 });

        var seen = new List<string>();
        for (var second = 0; second < 14; second++)
        {
            step(50);
            seen.Add(toast.Active ? text.Text : "-");
        }
        // Each letter group is one sample a second. A text stays for three samples with a gap of
        // one. "one" is due again after 4 seconds, but "two" takes that turn, so it returns at the
        // ninth sample and then at the thirteenth.
        Assert.Equal("one one one - two two two - one one one - one one", string.Join(' ', seen));
    }

    private sealed class Loading : Command
    {
        public override void start() { }
    }
}
