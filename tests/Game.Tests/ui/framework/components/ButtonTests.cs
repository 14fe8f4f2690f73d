/*
 * Checks the button components: forwarded touches, the look of a battle button, press handling by
 * finger and page turning. Each test builds its button from a short template and then drives it
 * either through simulated touches or through direct calls, reading the result from the nodes.
 * SampleButton overrides the touch hooks to record their order.
 */
using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.common.button;

namespace Game.Tests.ui.framework.components;

/// <summary>A button that records its touch events.</summary>
public sealed class SampleButton : BaseButton
{
    public readonly List<string> events = [];

    public override void onPressFunc(Node go, bool isPressed) => events.Add(isPressed ? "press" : "release");
    public override void onDragStartFunc(Node go) => events.Add("drag start");
    public override void onDragFunc(Node go, Vector2 delta) => events.Add("drag");
    public override void onDragEndFunc(Node go) => events.Add("drag end");
    public override void onClickFunc(Node go) => events.Add("click");
}

public sealed class ButtonTests : ComponentTest
{
    [Fact]
    public void A_battle_button_forwards_its_touch_events()
    {
        var button = make(".: @SkillButton samplebutton").Need<SampleButton>();
        tap(button.Node);
        drag(Vector2.Zero, new Vector2(20, 0));
        // A tap gives the first three events and the drag the rest. The list is checked from both
        // ends because the number of "drag" entries between them does not matter.
        Assert.Equal(["press", "release", "click", "press", "drag start"], button.events[..5]);
        Assert.Equal(["drag", "drag end", "release"], button.events[^3..]);
    }

    [Fact]
    public void A_battle_button_shows_its_state()
    {
        var button = make(".: @SkillButton basebutton").Need<BaseButton>();
        var mask = button.Node.Need<Sprite>("CD");
        button.setSkillCD(500, 2000);
        // The mask is full at once and takes its real value, 500 / 2000 = 0.25, in the next frame.
        // A remaining time of 0 clears it without waiting.
        Assert.Equal(1, mask.Fill);
        step();
        Assert.Equal(0.25f, mask.Fill);
        button.setSkillCD(0, 2000);
        Assert.Equal(0, mask.Fill);

        button.updateRatio(0.25f);
        // The point turns clockwise with the ratio: 0.25 * 360 = 90 degrees, which is -90 around
        // Z.
        Assert.Equal((0.25f, -90f), (button.Node.Need<Sprite>("EnergyIcon").Fill, MathF.Round(button.energyPoint!.LocalAngles.Z)));
        button.updateCountSlot(2);
        // With a count of 2, the first two of the three charges light up.
        Assert.Equal([true, true, false], button.Node.Need("EnergyIcon").Children.Select(charge => charge.GetChild(0)!.Active));

        var icon = button.Node.Need<Sprite>("Icon");
        button.setButtonEnable(false);
        Assert.Equal(UISpriteUtils.greyColorFactor, icon.Color);
        button.setButtonEnable(true);
        Assert.Equal(Color.White, icon.Color);

        var tutorial = button.Node.Need("TutorialDrop");
        // Angles run clockwise from straight up, at a distance of one icon width: 90 gives (1, 0),
        // to the right. Rounding hides the tiny errors of sine and cosine.
        foreach (var (angle, x, y) in ((int, int, int)[])[(0, 0, 1), (90, 1, 0), (-90, -1, 0), (180, 0, -1), (360, 0, 1)])
        {
            button.changeTutorialAngle(angle);
            Assert.Equal(Vector3.Round(new Vector3(x, y, 0) * icon.Width), Vector3.Round(tutorial.LocalPosition));
        }
    }

    [Fact]
    public void A_second_finger_cannot_disturb_a_press()
    {
        var button = make(".: sprite toucharea uibuttoncommit").Need<UIButtonCommit>();
        point(Vector2.Zero, finger: 1);
        point(Vector2.Zero, finger: 2);
        point(Vector2.Zero, isDown: false, finger: 2);
        // Only the finger that began the press can end it.
        Assert.Equal(ButtonLook.Pressed, button.Look);
        point(Vector2.Zero, isDown: false, finger: 1);
        Assert.Equal(ButtonLook.Normal, button.Look);

        // Disabled during the press; it must work again once it is enabled.
        point(Vector2.Zero, finger: 1);
        button.SetLook(ButtonLook.Disabled);
        point(Vector2.Zero, isDown: false, finger: 1);
        // A release must not overwrite a look that was set during the press.
        Assert.Equal(ButtonLook.Disabled, button.Look);
        button.SetLook(ButtonLook.Normal);
        point(Vector2.Zero, finger: 1);
        Assert.Equal(ButtonLook.Pressed, button.Look);
        point(Vector2.Zero, isDown: false, finger: 1);
    }

    [Fact]
    public void A_button_returns_to_its_previous_look_after_a_press()
    {
        var button = make(".: sprite toucharea uibuttonxp").Need<UIButtonXP>();
        button.SetLook(ButtonLook.Disabled);
        point(Vector2.Zero);
        // A disabled button of this type still looks pressed under a finger, so its old look has
        // to be remembered.
        Assert.Equal(ButtonLook.Pressed, button.Look);
        point(Vector2.Zero, isDown: false);
        Assert.Equal(ButtonLook.Disabled, button.Look);
    }

    [Fact]
    public void Pages_are_turned_between_the_first_and_the_last()
    {
        var node = make(".: @Page");
        var turned = new List<int>();
        var page = new PageButton(node) { onChangePageHandle = turned.Add };
        page.setData(1, 1);
        // With a single page there is nothing to turn, so the whole control is hidden.
        Assert.False(node.Active);
        page.setData(3, 2);
        Assert.Equal(("2/3", true, true, true), state());
        tap(node.Need("Shift/Right"));
        Assert.Equal(("3/3", true, true, false), state());
        // Page 0 keeps the current page, 3, so two taps to the left report 2 and then 1.
        page.setData(4, 0);
        tap(node.Need("Shift/Left"));
        tap(node.Need("Shift/Left"));
        Assert.Equal(("1/4", true, false, true), state());
        // Only taps are reported; the calls of setData are not.
        Assert.Equal([3, 2, 1], turned);
        Assert.Equal(1, page.getCurPageNum());

        (string, bool, bool, bool) state() =>
            (node.Need<Label>("Num").Text, node.Active, node.Need("Shift/Left").Active, node.Need("Shift/Right").Active);
    }
}
