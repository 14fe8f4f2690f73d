/*
 * Exercises the window manager: opening, overlays, stacking depths, event order, replay mode and
 * failed screens. The constructor registers four identical templates, A to D, whose windows record
 * their hooks, and one whose data class does not exist. Most checks compare the string from
 * visible, which names the windows on screen.
 */
using brav.core;
using brav.ui;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.framework;

public sealed class UIModuleTests : ScreenTest
{
    private static UIModule ui => UIModule.getInstance();

    public UIModuleTests()
    {
        foreach (var name in (string[])["A", "B", "C", "D"])
            addTemplate("UI/" + name, ".: uidataloader \"SampleWindow\" panel\nInner: panel depth=3");
        addTemplate("UI/Odd", ".: uidataloader \"game.ui.Nothing\" panel");
    }

    private static SampleWindow window(string name) => (SampleWindow)ui.getUIDataByName(name)!;

    /// <summary>
    /// Letters come in alphabetical order, not in stacking order. A window counts only if it is
    /// marked as shown and its node is active as well.
    /// </summary>
    private static string visible() =>
        string.Concat(((string[])["A", "B", "C", "D"]).Where(name => ui.getUIDataByName(name) is { shown: true, Node.ActiveInTree: true }));

    [Fact]
    public void A_window_is_created_once_and_its_hooks_run_in_order()
    {
        ui.open("A", 1);
        ui.openOverlay("A", 2);
        // Opening a window that is already open changes neither its arguments nor its hooks, even
        // as an overlay.
        Assert.Equal(1, window("A").args);
        ui.close("A");
        ui.open("A", 3);

        // The second opening adds only "show", since the window object survives closing.
        Assert.Equal(["created", "init", "tutorial", "show", "hide", "show"], window("A").hooks);
        Assert.Equal(3, window("A").args);
        Assert.Equal("UI/Common/UIRoot/A", window("A").Node.ToString());

        ui.preload("B");
        Assert.Equal("A", visible());
        ui.open("B");
        Assert.Equal(["created", "init", "tutorial", "show"], window("B").hooks);
    }

    [Fact]
    public void An_overlay_hides_what_lies_below_it_until_it_closes()
    {
        ui.open("A");
        ui.open("B");
        ui.openOverlay("C");
        Assert.Equal("C", visible());
        Assert.True(window("A").isHidden && window("B").isHidden);

        ui.open("D");
        // A window opened after the overlay lies above it and stays visible.
        Assert.Equal("CD", visible());
        ui.close("B"); // covered, so it stays
        ui.close("C");
        Assert.Equal("ABD", visible());

        ui.hide();
        Assert.Equal("", visible());
        // Closing works while everything is hidden, so D does not come back with deHide.
        ui.close("D");
        ui.deHide();
        Assert.Equal("AB", visible());
        // A and B have the same type; the one opened first is returned.
        Assert.Same(window("A"), ui.getUIData<SampleWindow>());

        ui.closeAll();
        Assert.Equal(("", null, 0), (visible(), ui.getTop(), ui.getMaxDepth()));
        Assert.Null(ui.getUIData<SampleWindow>());
    }

    [Fact]
    public void Windows_are_stacked_in_the_depth_range_of_their_manager()
    {
        var tips = TipInfoModule.getInstance();
        tips.open("A");
        tips.open("B");

        // A window starts 1001 above the highest depth so far, and its inner panel keeps its
        // distance of 3: 0 + 1001 = 1001 and 1004, then 1004 + 1001 = 2005 and 2008.
        Assert.Equal([1001, 1004, 2005, 2008], new[] { "A", "B" }.SelectMany(depths));
        tips.close("A");
        // Closing A moves B down into the freed range.
        Assert.Equal([1001, 1004], depths("B"));

        IEnumerable<int> depths(string name)
        {
            var node = tips.getUIDataByName(name)!.Node;
            return [node.Get<Panel>()!.Depth, node.Find<Panel>("Inner")!.Depth];
        }
    }

    [Fact]
    public void Shown_windows_get_events_from_the_top_down_until_one_consumes_them()
    {
        foreach (var name in (string[])["A", "B", "C", "D"])
            ui.open(name);
        window("C").Hide();
        // C is still open but hidden, so it is skipped.
        Assert.Equal(["D", "B", "A"], send());
        window("B").takesEvents = true;
        Assert.Equal(["D", "B"], send());

        static List<string> send()
        {
            var e = new SampleEvent();
            EventModule.getInstance().dispatchEvent(e);
            return e.seenBy;
        }
    }

    [Fact]
    public void A_replay_opens_only_its_own_screens()
    {
        addTemplate("UI/VRK/BattleUI", ".: uidataloader \"SampleWindow\" panel");
        ui.debugMode = BaseUIModule.DEBUG_MODE.REPLAY;
        ui.open("A");
        ui.open("VRK/BattleUI");
        Assert.Equal("VRK/BattleUI", ui.getTop()!.Node.Name);
        Assert.Null(ui.getUIDataByName("A"));

        ui.debugMode = BaseUIModule.DEBUG_MODE.VALIDATE;
        ui.close("VRK/BattleUI");
        // In this mode the close call has no effect.
        Assert.True(ui.getTop()!.shown);
    }

    [Fact]
    public void A_screen_that_fails_to_open_leaves_no_nodes_behind()
    {
        ui.open("A");
        // Counted with A open, so that a leftover node of a failed screen would show up as a
        // difference.
        var nodes = UIRootManager.getInstance().getUIRoot().Node.ChildCount;

        ui.open("None");
        // A missing template is only logged, while a missing data class throws.
        Assert.Equal(["There is no screen \"None\"."], errors);
        errors.Clear();
        Assert.Contains("can not find ui data game.ui.Nothing", Assert.Throws<Exception>(() => ui.open("Odd")).Message);

        Assert.Equal((nodes, "A"), (UIRootManager.getInstance().getUIRoot().Node.ChildCount, visible()));
        Assert.DoesNotContain(World.TopNodes, node => node.Name == "Odd");
    }
}
