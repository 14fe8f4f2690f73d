/*
 * Drives the queue of yes/no dialogs through CommitTip and reads the result back from the
 * VRK/CommitUI screen. Questions go in through ask or the local invite, answer taps a button, and
 * each callback appends the question and its answer to one shared list. The order of that list
 * therefore shows which dialog was settled first, including those that were declined without
 * having been tapped. The last test covers CostTip, a question built into another screen, which
 * has no part in the queue.
 */
using brav.ui;
using Engine;
using Engine.Input;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.battle.CommitUIData;

namespace Game.Tests.ui.framework;

public sealed class CommitTipTests : ScreenTest
{
    /// <summary>
    /// A key typed right after one dialog has replaced another is ignored, so an answer must wait.
    /// At 20 ms a frame this is 800 ms.
    /// </summary>
    private const int FRAMES_TO_READ = 40;

    private readonly List<string> answers = [];

    private static Node dialog => UIModule.getInstance().getUIDataByName("VRK/CommitUI")!.Node;

    private static string captionOfNo => dialog.Find<Label>("Tip/Button/Cancel/Label")!.Text;

    /// <summary>
    /// Null means that no dialog is visible. The text comes from the warning label, so this does
    /// not suit price dialogs, which hide that part.
    /// </summary>
    private static string? shown() => dialog.ActiveInTree ? dialog.Find<Label>("Tip/Info/Warning/Label")!.Text : null;

    private void ask(string question, CommitType type = CommitType.WARNING) =>
        CommitTip.show(type, question, 0, yes => answers.Add(question + (yes ? " yes" : " no")));

    private void answer(bool yes)
    {
        step(FRAMES_TO_READ);
        tap(dialog.Find("Tip/Button/" + (yes ? "Commit" : "Cancel"))!);
    }

    [Fact]
    public void Dialogs_show_one_at_a_time_and_the_newest_waiting_one_comes_next()
    {
        ask("A");
        ask("B");
        ask("C");
        Assert.Equal("A", shown());
        answer(yes: true);
        Assert.Equal("C", shown());
        answer(yes: false);
        Assert.Equal("B", shown());

        // B is already on screen, so its own callback still gets the later yes.
        CommitTip.pop(); // removes B from the queue, but leaves its dialog open
        answer(yes: true);
        Assert.Equal(["A yes", "C no", "B yes"], answers);
        Assert.Null(shown());
    }

    [Fact]
    public void Joining_a_team_declines_all_other_invitations()
    {
        ask("team 1", CommitType.TEAM);
        ask("team 2", CommitType.TEAM);
        ask("question");
        ask("team 3", CommitType.TEAM);
        // This answers "question", as team invitations stay back until the UI is ready and pop is
        // called.
        answer(yes: true);
        Assert.Null(shown());

        UIModule.getInstance().setUIReady(isFirst: false);
        CommitTip.pop();
        Assert.Equal("team 3", shown());
        answer(yes: true);
        // Accepting team 3 first declines the waiting invitations, newest first, and only then
        // reports its own yes.
        Assert.Equal(["question yes", "team 2 no", "team 1 no", "team 3 yes"], answers);
        Assert.Null(shown());
    }

    [Fact]
    public void Who_invites_again_changes_the_question_that_is_still_open()
    {
        const int ROOM = 5;
        UIModule.getInstance().setUIReady(isFirst: false);
        Assert.True(invite("bob", "hunt", ROOM));
        // Refused because the open invitation is for room 5 too. The default of -1 matches no
        // other -1, or the later invitations would be refused as well.
        Assert.False(invite("cat", "same hunt", ROOM));
        Assert.True(invite("cat", "floor"));
        // False means that no dialog was added: text and callback of bob's open one were replaced,
        // so the answer below is "raid no" and not "hunt no".
        Assert.False(invite("bob", "raid"));
        Assert.Equal("raid", shown());
        answer(yes: false);
        Assert.Equal("floor", shown());
        Assert.True(invite("bob", "raid"));
        answer(yes: true);
        Assert.Equal(["raid no", "raid no", "floor yes"], answers);

        bool invite(string inviter, string question, int roomID = -1) =>
            CommitTip.invite(inviter, question, yes => answers.Add(question + (yes ? " yes" : " no")), roomID);
    }

    [Fact]
    public void Escape_and_the_button_cancel_only_where_a_no_does_nothing_else()
    {
        ask("question");
        Assert.Equal("取消", captionOfNo);
        type(Key.Escape);
        CommitTip.choose("choice", yes => answers.Add("choice " + yes));
        // Had this key counted, "choice" would be closed by now.
        type(Key.Escape); // belongs to the question before
        Assert.Equal(("choice", "否"), (shown(), captionOfNo));
        step(FRAMES_TO_READ);
        CommitTip.choose("needed", yes => answers.Add("needed " + yes), onClosed: () => ask("again"));
        type(Key.Escape);
        Assert.Equal("needed", shown());
        step(FRAMES_TO_READ);
        type(Key.Escape);
        Assert.Equal(("again", "取消"), (shown(), captionOfNo));
        // Escape answers no to a plain question, but closes a choice without running its callback;
        // only onClosed runs.
        Assert.Equal(["question no"], answers);
    }

    [Fact]
    public void A_price_dialog_shows_its_amount_and_blocks_touches_beside_it()
    {
        UIModule.getInstance().open("Common/WebRequestTip");
        CommitTip.show(CommitType.MCASH, "not shown", 300, null);
        step();

        Assert.Equal("300", dialog.Find<Label>("Tip/Info/Money/Value")!.Text);
        Assert.False(dialog.Find("Tip/Info/Warning")!.Active);
        touch(new(-900, 500));
        Assert.Same(dialog.Find("Shade"), Touches.LastClicked);
    }

    [Fact]
    public void A_question_inside_a_screen_keeps_its_text_and_its_callback()
    {
        addTemplate("Question", ".: off\nInfo: label \"default\"\nButton/{0} x[Commit Cancel]: step=300,0 @Button");
        var node = AssetStore.Load<Node>("Question")!.Clone(UIRootManager.getInstance().getUIRoot().Node);
        node.GetOrAdd<Panel>();
        var tip = new CostTip(node);
        tip.show("");
        tap(node.Find("Button/Commit")!);
        Assert.True(node.Active);

        tip.show("Sure?", yes => answers.Add(yes.ToString()));
        tap(node.Find("Button/Cancel")!);
        // Null keeps both the text and the callback of the call before, so the next tap still adds
        // "True".
        tip.show(null);
        tap(node.Find("Button/Commit")!);
        Assert.Equal(["False", "True"], answers);
        Assert.Equal(("Sure?", false), (node.Find<Label>("Info")!.Text, node.Active));
    }
}
