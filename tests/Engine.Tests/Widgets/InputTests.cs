using System.Numerics;
using Engine.Input;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

/// <summary>The way from the player's device to the widgets.</summary>
public class InputTests : WidgetTest
{
    private readonly SyntheticInput _device = new();
    private readonly List<string> _log = [];

    public InputTests() => Platform.Input = _device;

    public override void Dispose()
    {
        Platform.Input = new SyntheticInput();
        base.Dispose();
    }

    [Fact]
    public void AnInputThatIsSwitchedOffLosesItsCaret()
    {
        var label = Make<Label>(Root);
        var input = label.Node.Add(new TextInput { Label = label });
        input.IsSelected = true;
        Assert.Equal(1, label.Node.ChildCount);
        input.Enabled = false;
        Assert.Equal(0, label.Node.ChildCount);
    }

    [Fact]
    public void MouseFingersAndKeysTouchTogether()
    {
        MakeTarget(_log, "a");
        MakeTarget(_log, "b", x: 200);
        var stick = MakeTarget(_log, "c", x: 400);
        stick.Add(new KeyTouch { Right = Key.D, Reach = 50 });
        _device.Point(Vector2.Zero, isDown: true);
        _device.Point(new Vector2(200, 0), isDown: true, id: 1);
        _device.Press(Key.D);
        Step();
        _device.Point(Vector2.Zero, isDown: false);
        _device.Lift(1);
        _device.Release(Key.D);
        Step();
        Assert.Equal(
            ["a down", "b down", "c down", "c start", "c drag 50,0", "b up", "b click", "a up", "a click", "c end", "c up"],
            _log.Where(line => !line.Contains("over") && !line.Contains("out")));
    }

    [Fact]
    public void AKeyPressesOnlyWhatAFingerCould()
    {
        var button = MakeTarget(_log, "button");
        button.Add(new KeyTouch { Key = Key.E });
        var dialog = MakeTarget(_log, "dialog", x: 20, depth: 1);
        _device.Point(new Vector2(500, 500), isDown: false);
        _device.Press(Key.E);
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
    public void TextIsTypedIntoTheFieldThatWasTouched()
    {
        var label = Make<Label>(Root, width: 400);
        label.Overflow = TextOverflow.Clip;
        label.Node.Add<TouchArea>();
        var input = label.Node.Add(new TextInput { Label = label, DefaultText = "名字", CharacterLimit = 5 });
        input.Changed += i => _log.Add(i.Value);
        input.Submitted += i => _log.Add("submit");
        input.Value = "名字";
        Assert.Equal(("", "名字"), (input.Value, label.Text));

        _device.Type("没有焦点");
        Step();
        Tap(0, 0);
        _device.Type("烬灯远征客户端");
        Step();
        Assert.Equal(("烬灯远征客", "烬灯远征客"), (input.Value, label.Text));
        Strike(Key.Left);
        Strike(Key.Backspace);
        Strike(Key.Enter);
        Tap(0, 400);
        _device.Type("x");
        Step();
        Assert.Equal(["烬灯远征客", "烬灯远客", "submit"], _log);
        Assert.Empty(label.Node.Children);
    }

    private void Strike(Key key)
    {
        _device.Press(key);
        Step();
        _device.Release(key);
        Step();
    }

    private static void Step() => Platform.RunFrame(0.02f);
}
