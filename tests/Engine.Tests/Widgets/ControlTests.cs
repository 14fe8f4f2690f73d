/*
 * Plays taps and drags on buttons, toggles, sliders and scroll bars and compares what they report
 * and how they look. Handlers write to a list, so a test sees both the order and the number of
 * reports. Setting a value in code is checked apart from touching the control, since a slider
 * reports only the latter.
 */
using System.Numerics;
using Engine.Graphics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class ControlTests : WidgetTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void The_look_of_a_button_is_independent_of_its_enabled_state()
    {
        var node = MakeTarget(_log, "a");
        var button = node.Add<Button>();
        var looks = new List<ButtonLook>();
        Listener.Of(node).Clicked = _ => looks.Add(button.Look);

        Tap(0, 0);
        // The disabled look does not block clicks; only IsEnabled does. So the next tap is heard,
        // and the one after IsEnabled = false is not.
        button.SetLook(ButtonLook.Disabled, immediately: true);
        Tap(0, 0);
        Assert.Equal([ButtonLook.Normal, ButtonLook.Disabled], looks);
        Assert.NotEqual(Color.White, node.Get<Widget>()!.Color);

        button.SetLook(ButtonLook.Pressed);
        Tap(0, 0);
        // The tap must not bring back the normal look that code has replaced.
        Assert.Equal(ButtonLook.Pressed, button.Look);

        button.IsEnabled = false;
        Tap(0, 0);
        Assert.Equal((3, ButtonLook.Disabled), (looks.Count, button.Look));
        button.IsEnabled = true;
        Assert.Equal(Color.White, node.Get<Widget>()!.Color);
        button.NormalColor = Color.Black;
        Assert.Equal(Color.Black, node.Get<Widget>()!.Color);
    }

    [Fact]
    public void Toggles_report_only_real_changes_and_after_their_group_has_updated()
    {
        var toggles = new Toggle[3];
        for (var i = 0; i < toggles.Length; i++)
        {
            toggles[i] = Make<Widget>(Root, x: 200 * i).Node.Add<Toggle>();
            toggles[i].Node.Add<TouchArea>();
            toggles[i].Group = 5;
            toggles[i].Changed += Note;
            // The same handler added twice is still called once per change; otherwise the log
            // would hold six entries and not three.
            toggles[i].Changed += Note;
        }

        void Note(Toggle toggle) => _log.Add(string.Concat(toggles.Select(t => t.Value ? '1' : '0')));

        toggles[0].Value = true;
        toggles[0].Value = true;
        // Two toggles change here, one to off and one to on, and each reports. Both reports read
        // 010, because the group is brought up to date before the first handler runs.
        toggles[1].Value = true;
        Assert.Equal(["100", "010", "010"], _log);
        // A tap on the chosen toggle of a group leaves it on.
        Tap(200, 0);
        Assert.True(toggles[1].Value);
        _log.Clear();
        toggles[1].SetSilently(false);
        toggles[2].SetSilently(true);
        Assert.Empty(_log);
    }

    [Fact]
    public void Sliders_report_only_changes_made_by_dragging()
    {
        var bar = Make<Sprite>(Root, width: 200);
        bar.Node.Add<TouchArea>();
        var slider = bar.Node.Add<Slider>();
        slider.Changed += s => _log.Add($"{s.Value}");
        slider.DragEnded += _ => _log.Add("end");
        // The value is cut to 1 and nothing is reported. It shows in Fill, while the width stays
        // 200.
        slider.Value = 2;
        Assert.Equal((1f, 200f), (bar.Fill, bar.Width));
        // The bar reaches from -100 to 100, so -50 gives 50 / 200 = 0.25, 0 gives 0.5, and 900 is
        // cut to 1.
        Drag(1, new(-50, 0), new(0, 0), new(900, 0));
        Touches.Release(1);
        Assert.Equal(["0.25", "0.5", "1", "end"], _log);
    }

    [Fact]
    public void A_bar_follows_the_length_of_content_that_need_not_move()
    {
        var track = Make<Widget>(Root, width: 14, height: 400);
        var bar = track.Node.Add(new ScrollBar { Thumb = Make<Widget>(track.Node, width: 14, height: 40) });
        var node = new Node("view", Root);
        node.Add(new Panel { Clipping = Clipping.Soft, ClipSize = new Vector2(200, 400) });
        var view = node.Add(new ScrollView { VerticalBar = bar });
        var text = Make<Widget>(node, width: 200, height: 1000);
        view.ResetPosition();
        Step();
        Assert.True(track.Enabled);

        // Text that fits the view gives it nothing to scroll. The bar must take the new length all
        // the same, or it would stay visible from the 1000 before.
        text.Height = 400;
        view.ResetPosition();
        text.Height = 100;
        view.ResetPosition();
        Step();
        Assert.False(track.Enabled);
    }

    [Fact]
    public void A_thumb_fills_its_track_when_the_content_fits()
    {
        var track = Make<Widget>(Root, width: 14, height: 400).Node;
        var bar = track.Add(new ScrollBar { Thumb = Make<Widget>(track, width: 14, height: 40) });

        // The window is 4 times the content, but the thumb is limited to the whole track of 400.
        bar.Show(start: 0, window: 400, content: 100);

        Assert.Equal(400, bar.Thumb!.Height);
    }
}
