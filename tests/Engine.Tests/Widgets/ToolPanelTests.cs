using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class ToolPanelTests : WidgetTest
{
    private static readonly ToolPlace Place = new(860, 500, 200, 80);

    [Fact]
    public void A_click_acts_once_and_a_button_that_is_no_longer_declared_disappears()
    {
        var (clicks, isOn, hasButton) = (0, false, true);
        ToolPanel.Open(tools =>
        {
            if (hasButton && tools.Button("一步", Place))
                clicks++;
            isOn = tools.Toggle("逐帧检查", isOn, Place.Below());
        });
        Step();
        Tap(0, 0);
        Tap(0, -88);
        Step();
        Step();
        Assert.Equal((1, true), (clicks, isOn));

        hasButton = false;
        Step();
        Tap(0, 0);
        Step();
        Assert.Equal((1, true), (clicks, isOn));
    }

    [Fact]
    public void Fields_update_texts_and_numbers_while_typing()
    {
        var (text, speed) = ("战场", 1.0);
        ToolPanel.Open(tools =>
        {
            text = tools.Field(text, Place);
            speed = tools.Field(speed, Place.Below());
        });
        Step();
        Tap(0, 0);
        Type("七");
        Tap(0, -88);
        Type("2.");
        Assert.Equal(2, speed);
        Type("5");
        Assert.Equal(("七", 2.5), (text, speed));
        speed = 4;
        Step();
        Type("2");
        Assert.Equal(42, speed);
    }

    private void Type(string text)
    {
        Device.Type(text);
        Step();
    }
}
