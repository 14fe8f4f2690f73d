/*
 * Opens the loading screen and checks its progress text, its row of lights and its state after
 * being shown again. Progress and commands reach the window through shared modules, so a frame
 * must pass before the labels and lights are read.
 */
using brav.core;
using brav.resource;
using brav.ui;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata;
using static ProtoC;

namespace Game.Tests.ui.framework;

public sealed class LoadingTests : ScreenTest
{
    [Fact]
    public void The_loading_screen_shows_its_current_step_and_progress()
    {
        addTable(new LoadingTipInfo { id = 3, author = new LangText("author", 0), content = new LangText("tip", 0) });
        CommonUIModule.getInstance().open("VRK/LoadingUI");
        var window = CommonUIModule.getInstance().getUIData<LoadingUIData>()!;
        Assert.False(window.Node.Find("BackBattle")!.Active);

        LoadSceneProgress.SetProgress(0.999f);
        step();
        // 99.9 is cut down to 99, not rounded up to 100.
        Assert.Equal(("正在加载场景：", "99/100"), seen());
        CommandModule.getInstance().addCommand(new LoadingCommand());
        step();
        Assert.Equal(Color.White, light(0));
        Assert.NotEqual(Color.White, light(4));

        window.Hide();
        window.Show();
        Assert.False(window.Node.Find("BackBattle")!.Active);

        (string, string) seen() => (window.Node.Find<Label>("BackBattle/Label")!.Text, window.Node.Find<Label>("BackBattle/Label/Progress")!.Text);
        Color light(int index) => window.Node.Find("Grid")!.GetChild(index)!.Get<Sprite>()!.Color;
    }

    private sealed class LoadingCommand : Command
    {
        /// <summary>
        /// Nothing finishes this command, so it is still pending when the lights are read.
        /// </summary>
        public override void start() { }
    }
}
