using System.Numerics;
using Engine.Input;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>From the input device to the widgets.</summary>
public class InputTests : WidgetTest
{
    private readonly List<string> _log = [];

    [Fact]
    public void A_disabled_input_loses_its_caret()
    {
        var label = Make<Label>(Root);
        var input = label.Node.Add(new TextInput { Label = label });
        input.IsSelected = true;
        Assert.Equal(1, label.Node.ChildCount);
        input.Enabled = false;
        Assert.Equal(0, label.Node.ChildCount);
    }

    [Fact]
    public void Return_in_a_field_presses_its_screens_button_but_not_while_an_input_method_composes()
    {
        MakeTarget(_log, "button").Add(new KeyTouch { Key = Key.Enter });
        var input = Make<Label>(Root).Node.Add(new TextInput());
        input.IsSelected = true;

        Strike(Key.N); // of Pinyin "ni", which types nothing yet
        Strike(Key.I);
        Strike(Key.Enter);
        Assert.True(input.IsSelected);
        Assert.Empty(_log);

        Strike(Key.R); // of Korean "가나", whose first syllable ends with the second one's vowel
        Strike(Key.K);
        Strike(Key.S);
        Device.Type("가");
        Strike(Key.K);
        Strike(Key.Enter);
        Device.Type("나");
        Step();
        Assert.Empty(_log);

        Strike(Key.N);
        Device.Type("你");
        Strike(Key.Enter);
        Assert.Equal("가나你", input.Value);
        Assert.Empty(_log);
        Strike(Key.Enter);
        Assert.Single(_log, "button click");
    }

    [Theory]
    [InlineData("RK", "가", 0)] // An arrow ended the syllable.
    [InlineData("RT", "ㄳ", 0)]
    [InlineData("RHKS", "과", 1)] // The next letter did.
    [InlineData("DJQTEK", "없", 2)]
    public void Backspace_belongs_to_the_input_method_only_for_letters_of_an_unfinished_Korean_syllable(string letters, string text, int unfinished)
    {
        var input = Make<Label>(Root).Node.Add(new TextInput());
        input.IsSelected = true;
        foreach (var letter in letters)
            Strike(Enum.Parse<Key>($"{letter}"));
        Device.Type(text);
        Step();
        for (; unfinished > 0; unfinished--)
            Strike(Key.Backspace);
        Assert.Equal(text, input.Value);
        Strike(Key.Backspace);
        Assert.Equal("", input.Value);
    }

    [Fact]
    public void A_dead_key_with_a_letter_that_it_doesnt_fit_swallows_only_that_letter()
    {
        var input = Make<Label>(Root).Node.Add(new TextInput { Value = "ab" });
        input.SelectsAllOnFocus = false;
        input.IsSelected = true;
        Strike(Key.Accent);
        Strike(Key.X);
        Strike(Key.Backspace);
        Assert.Equal("a", input.Value);
    }

    [Fact]
    public void A_letter_that_was_typed_twice_in_one_frame_is_no_composition()
    {
        var input = Make<Label>(Root).Node.Add(new TextInput());
        input.IsSelected = true;
        for (var i = 0; i < 2; i++)
        {
            Device.Press(Key.N);
            Device.Release(Key.N);
        }
        Device.Type("Anna");
        Step();
        Strike(Key.Backspace);
        Assert.Equal("Ann", input.Value);
    }

    [Fact]
    public void Commands_work_although_Control_is_up_again_at_the_end_of_the_frame()
    {
        var input = Make<Label>(Root).Node.Add(new TextInput { Value = "ab", SelectsAllOnFocus = false });
        input.IsSelected = true;
        Command(Key.A);
        Command(Key.X);
        Command(Key.V);
        Device.Type("c");
        Command(Key.V);
        Step();
        Strike(Key.Backspace);
        Assert.Equal("abca", input.Value);

        Command(Key.A);
        Device.Clipboard = ""; // as with a picture
        Command(Key.V);
        Step();
        Assert.Equal("abca", input.Value);

        void Command(Key key)
        {
            Device.Press(Key.Control);
            Device.Press(key);
            Device.Release(key);
            Device.Release(Key.Control);
        }
    }

    [Fact]
    public void Characters_of_several_code_units_are_never_cut()
    {
        var input = Make<Label>(Root).Node.Add(new TextInput { SelectsAllOnFocus = false, CharacterLimit = 6 });
        input.IsSelected = true;
        Device.Type("a𠮷👍🏽"); // The hand with its colour takes four units.
        Step();
        Assert.Equal("a𠮷", input.Value);

        Device.Type("b");
        Strike(Key.Left);
        Strike(Key.Left);
        Device.Type("c");
        Step();
        Assert.Equal("ac𠮷b", input.Value);
        Strike(Key.Delete);
        Assert.Equal("acb", input.Value);
        input.Value = "12345𠮷";
        Assert.Equal("12345", input.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Return_in_a_field_leaves_the_question_over_it_to_the_next_press(bool isHandled)
    {
        MakeTarget(_log, "form").Add(new KeyTouch { Key = Key.Enter });
        var input = Make<Label>(Root, x: 200).Node.Add(new TextInput());
        if (isHandled)
            input.Submitted += static field => field.IsSelected = false;
        input.IsSelected = true;
        var question = new Node("question", Root);
        question.Add(new Panel { Depth = 1 });
        MakeTarget(_log, "shade", parent: question);
        MakeTarget(_log, "yes", x: 400, parent: question).Add(new KeyTouch { Key = Key.Enter });

        Device.Press(Key.Enter);
        Step();
        Step();
        Device.Release(Key.Enter);
        Step();
        Assert.False(input.IsSelected);
        Assert.Empty(_log);
        Strike(Key.Enter);
        Assert.Equal(["yes down", "yes up", "yes click"], _log);
    }

    [Theory]
    [InlineData(Key.None, Key.None, 20, 0.2f, 1, false)]
    [InlineData(Key.None, Key.None, 20, 0.2f, 6, false)]
    [InlineData(Key.None, Key.None, 20, 0.8f, 1, true)]
    [InlineData(Key.None, Key.None, 150, 0.1f, 1, true)]
    [InlineData(Key.Enter, Key.Enter, 0, 0.2f, 1, false)]
    [InlineData(Key.Enter, Key.Enter, 0, 0.8f, 1, true)]
    [InlineData(Key.E, Key.Enter, 0, 0.1f, 1, true)]
    public void The_spot_or_key_that_raised_a_question_cant_answer_it_at_once(
        Key raisedBy, Key answeredBy, int distance, float pause, int times, bool counts)
    {
        var question = new Node("question", Root) { Active = false };
        question.Add(new Panel { Depth = 1 });
        var yes = MakeTarget(_log, "yes", parent: question);
        yes.Get<Widget>()!.Size = new Vector2(400, 100);
        yes.Add(new KeyTouch { Key = Key.Enter });
        yes.Add<RepeatGuard>();
        var button = MakeTarget(_log, "button");
        button.Add(new KeyTouch { Key = raisedBy });
        Listener.Of(button).Clicked = _ => question.Active = true;

        Strike(raisedBy, 0);
        for (; times > 0; times--)
        {
            World.Step(pause);
            Strike(answeredBy, distance);
        }

        Assert.Equal(counts, _log.Contains("yes click"));

        void Strike(Key key, int x)
        {
            if (key == Key.None)
                Tap(x, 0);
            else
                this.Strike(key);
        }
    }

    [Fact]
    public void A_question_that_comes_up_by_itself_can_be_answered_where_the_mouse_has_rested()
    {
        var yes = MakeTarget(_log, "yes");
        yes.Add<RepeatGuard>();
        Tap(0, 0);
        yes.Active = false;
        World.Step(1);
        yes.Active = true;
        _log.Clear();
        Tap(0, 0);
        Assert.Contains("yes click", _log);
    }

    [Fact]
    public void A_question_raised_by_a_drop_can_be_answered_where_the_drag_began()
    {
        var yes = MakeTarget(_log, "yes", depth: 1);
        yes.Add<RepeatGuard>();
        yes.Active = false;
        MakeTarget(_log, "slot");
        Listener.Of(MakeTarget(_log, "bin", x: 300)).Dropped = (_, _) => yes.Active = true;

        Drag(1, Vector2.Zero, new Vector2(300, 0));
        Touches.Release(1);
        Tap(0, 0);
        Assert.Contains("yes click", _log);
    }

    [Fact]
    public void A_double_tap_doesnt_answer_the_question_that_moves_into_place()
    {
        var first = MakeTarget(_log, "first");
        var second = MakeTarget(_log, "second", y: 200);
        first.Add<RepeatGuard>();
        second.Add<RepeatGuard>();
        Listener.Of(first).Clicked = _ => (first.Active, second.LocalPosition) = (false, Vector3.Zero);

        World.Step(1);
        Tap(0, 0);
        Tap(0, 0);
        Assert.Equal(["first down", "first up"], _log);
        World.Step(0.2f);
        Tap(0, 0);
        Assert.Contains("second click", _log);
    }

    [Fact]
    public void Mouse_touch_and_key_presses_work_at_the_same_time()
    {
        MakeTarget(_log, "a");
        MakeTarget(_log, "b", x: 200);
        var stick = MakeTarget(_log, "c", x: 400);
        stick.Add(new KeyTouch { Right = Key.D, Reach = 50 });
        Device.Point(Vector2.Zero, isDown: true);
        Device.Point(new Vector2(200, 0), isDown: true, id: 1);
        Device.Press(Key.D);
        Step();
        Device.Point(Vector2.Zero, isDown: false);
        Device.Lift(1);
        Device.Release(Key.D);
        Step();
        Assert.Equal(
            ["a down", "b down", "c down", "c start", "c drag 50,0", "b up", "b click", "a up", "a click", "c end", "c up"],
            _log.Where(line => !line.Contains("over") && !line.Contains("out")));
    }

    [Fact]
    public void A_key_only_presses_a_widget_that_a_finger_could_reach()
    {
        var button = MakeTarget(_log, "button");
        button.Add(new KeyTouch { Key = Key.E });
        var dialog = MakeTarget(_log, "dialog", x: 20, depth: 1);
        Device.Point(new Vector2(500, 500), isDown: false);
        Device.Press(Key.E);
        Step();
        dialog.Active = false;
        button.Need<TouchArea>().Enabled = false;
        Step();
        Assert.Empty(_log);

        // Hiding ends the press without a click, and the held key doesn't start another.
        button.Need<TouchArea>().Enabled = true;
        Step();
        button.Active = false;
        button.Active = true;
        Step();
        Assert.Equal(["button down", "button up"], _log);
    }

    [Fact]
    public void A_spare_key_leaves_its_press_to_a_lower_button()
    {
        var button = MakeTarget(_log, "button");
        button.Add(new KeyTouch { Key = Key.Enter });
        var top = new Node("top", Root);
        top.Add(new Panel { Depth = 1 });
        MakeTarget(_log, "spare", x: 200, parent: top).Add(new KeyTouch { Key = Key.Enter, IsSpare = true });
        Strike(Key.Enter);
        button.Active = false;
        Strike(Key.Enter);
        Assert.Equal(["button click", "spare click"], _log.Where(static line => line.EndsWith("click")));
    }

    [Fact]
    public void A_key_that_was_down_before_its_button_appeared_must_be_pressed_again()
    {
        var button = MakeTarget(_log, "button");
        button.Active = false;
        button.Add(new KeyTouch { Key = Key.Space });
        Device.Press(Key.Space);
        Step();
        button.Active = true;
        Step();
        Device.Release(Key.Space);
        Step();
        Assert.Empty(_log);
        Strike(Key.Space);
        Assert.Equal(["button down", "button up", "button click"], _log);
    }

    [Fact]
    public void A_key_of_several_visible_buttons_presses_only_the_topmost()
    {
        MakeTarget(_log, "window").Add(new KeyTouch { Key = Key.Escape });
        var popup = MakeTarget(_log, "popup", x: 200);
        popup.Add(new KeyTouch { Key = Key.Escape });
        Strike(Key.Escape);
        popup.Active = false;
        Strike(Key.Escape);
        Assert.Equal(["popup down", "popup up", "popup click", "window down", "window up", "window click"], _log);
    }

    [Theory]
    [InlineData(false, "cover down", "cover up", "cover click")]
    [InlineData(true, "button down", "button up")]
    public void A_relay_takes_the_key_of_what_it_covers_or_lets_it_through(bool letsThrough, params string[] expected)
    {
        MakeTarget(_log, "button").Add(new KeyTouch { Key = Key.E });
        MakeTarget(_log, "cover", depth: 1).Add(new KeyRelay { LetsThrough = letsThrough });
        Strike(Key.E);
        Assert.Equal(expected, _log);
    }

    [Fact]
    public void Slow_frames_swallow_no_press()
    {
        MakeTarget(_log, "button").Add(new KeyTouch { Key = Key.E });
        for (var press = 0; press < 3; press++)
        {
            Device.Press(Key.E);
            Device.Release(Key.E);
            if (press > 0)
                Step();
        }
        Step();
        Step();
        Assert.Equal((3, 3), (_log.Count("button down".Equals), _log.Count("button click".Equals)));
    }

    [Fact]
    public void Text_is_typed_into_the_field_that_was_touched()
    {
        var label = Make<Label>(Root, width: 400);
        label.Overflow = TextOverflow.Clip;
        label.Node.Add<TouchArea>();
        var input = label.Node.Add(new TextInput { Label = label, DefaultText = "名字", CharacterLimit = 5 });
        input.Changed += i => _log.Add(i.Value);
        input.Submitted += i => _log.Add("submit");
        input.Value = "名字";
        Assert.Equal(("", "名字"), (input.Value, label.Text));

        Device.Type("没有焦点");
        Step();
        Tap(0, 0);
        Assert.Equal("名字", label.Text);
        Device.Type("烬灯远征客户端");
        Step();
        Assert.Equal(("烬灯远征客", "烬灯远征客"), (input.Value, label.Text));
        Strike(Key.Left);
        Strike(Key.Backspace);
        Strike(Key.Enter);
        Tap(0, 400);
        Device.Type("x");
        Step();
        Tap(0, 0);
        Strike(Key.Escape);
        Device.Type("x");
        Step();
        Assert.Equal(["烬灯远征客", "烬灯远客", "submit"], _log);
        Assert.Empty(label.Node.Children);
    }

    [Fact]
    public void Only_a_focused_text_field_uses_the_input_method()
    {
        var input = Make<Label>(Root).Node.Add(new TextInput());
        Device.UsesInputMethod = true;
        Step();
        Assert.False(Device.UsesInputMethod);
        input.IsSelected = true;
        Step();
        Assert.True(Device.UsesInputMethod);
        input.IsPassword = true;
        Step();
        Assert.False(Device.UsesInputMethod);

        input.IsPassword = false;
        Step();
        input.Node.Destroy();
        Step();
        Assert.False(Device.UsesInputMethod);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 6)]
    [InlineData(2, 0)]
    public void Typing_replaces_a_text_that_was_clicked_once_or_twice(int clicks, int tremble)
    {
        var label = Make<Label>(Root, width: 400);
        label.Node.Add<TouchArea>();
        var input = label.Node.Add(new TextInput { Label = label, Value = "abcdef" });
        for (; clicks > 0; clicks--)
        {
            Device.Point(Vector2.Zero, isDown: true);
            Step();
            Device.Point(new Vector2(tremble, 0), isDown: true);
            Step();
            Device.Point(new Vector2(tremble, 0), isDown: false);
            Step();
        }
        Device.Type("g");
        Step();
        Assert.Equal("g", input.Value);
    }

    private void Strike(Key key)
    {
        Device.Press(key);
        Step();
        Device.Release(key);
        Step();
    }
}
