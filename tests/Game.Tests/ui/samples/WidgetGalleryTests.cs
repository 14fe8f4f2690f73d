using System.Numerics;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.samples;

/// <summary>Operates the sample scene without a window, as a player would.</summary>
public sealed class WidgetGalleryTests : ScreenTest
{
    private readonly Node window;

    public WidgetGalleryTests()
    {
        Assert.True(Scenes.Load("Scenes/Gallery"));
        step(2);
        window = World.Find("Gallery/Window")!;
    }

    [Fact]
    public void Every_widget_can_be_operated_by_mouse()
    {
        tapAt("Tabs/Talent");
        Assert.Equal((false, true), (toggle("Tabs/Bag"), toggle("Tabs/Talent")));
        tapAt("Checks/Sound");
        Assert.False(toggle("Checks/Sound"));
        tapAt("Number/Add");
        Assert.Equal("13", textAt("Number/Value/Text"));

        var slider = window.Find<Slider>("Slider/Fill")!;
        slider.Value = 0.5f;
        drag(placeOf("Slider/Fill"), new Vector2(135, 0));
        Assert.Equal(0.75f, slider.Value, 0.01f);

        tapAt("Name");
        m_device.Type("提灯人");
        step(1);
        Assert.Equal("提灯人", textAt("Name/Text"));

        tapAt("Server");
        tapAt("Server/List/Item[1]");
        Assert.Equal(("霜语峡谷", false), (textAt("Server/Text"), window.Find("Server/List")!.Active));

        tapAt("Skills/Skill (1)");
        Assert.True(window.Find<Sprite>("Skills/Skill (1)/Cool")!.Fill > 0.9f);
    }

    [Fact]
    public void Slots_react_to_double_taps_and_drops()
    {
        var slot = window.Find("Slots/Slot (10)")!;
        tapAt("Slots/Slot (10)");
        Assert.False(slot.Find("isSelected")!.Active);
        tapAt("Slots/Slot (10)");
        Assert.True(slot.Find("isSelected")!.Active);

        var reward = window.Find<Sprite>("Rewards/Reward (1)/icon")!;
        drag(placeOf("Rewards/Reward (1)/icon"), placeOf("Slots/Slot (10)") - placeOf("Rewards/Reward (1)/icon"));
        Assert.Equal((reward.SpriteName, true), (slot.Find<Sprite>("icon")!.SpriteName, slot.Find("icon")!.Active));
    }

    [Fact]
    public void One_finger_can_hold_a_button_while_another_taps()
    {
        m_device.Point(placeOf("Number/Add"), isDown: true, id: 1);
        step(30);
        m_device.Point(placeOf("Skills/Skill (0)"), isDown: true, id: 2);
        step(15);
        m_device.Lift(2);
        step(15);
        m_device.Lift(1);
        step(30);
        // One step at once, then after 0.4, 0.3 and 0.2 seconds, then every 0.1 seconds.
        Assert.InRange(int.Parse(textAt("Number/Value/Text")), 16, 18);
        Assert.True(window.Find<Sprite>("Skills/Skill (0)/Cool")!.Fill > 0.5f);
    }

    [Fact]
    public void The_list_follows_the_finger_and_the_wheel()
    {
        var view = window.Find<ScrollView>("List/View")!;
        // The drag begins on an icon, which forwards it to the list.
        drag(placeOf("List/View/Rows/Row (3)/Icon"), new Vector2(0, 300));
        Assert.True(view.Panel!.ClipOffset.Y < -250);
        step(200);
        m_device.Turn(-3);
        step(200);
        Assert.Contains("守灯人·11", view.Node.Find("Rows")!.Children.Select(row => row.Find<Label>("Name")!.Text));
        Assert.True(window.Find<ScrollBar>("List/Bar")!.Value > 0.1f);
    }

    private void tapAt(string path) => touch(placeOf(path));

    /// <param name="path">"[n]" at its end means the n-th sibling of that name.</param>
    private Vector2 placeOf(string path)
    {
        var bracket = path.IndexOf('[');
        var node = window.Find(bracket < 0 ? path : path[..bracket])!;
        if (bracket >= 0)
            node = node.Parent!.GetChild(int.Parse(path[(bracket + 1)..^1]))!;
        return Screen.FromWorld(node.Get<Widget>()!.WorldCenter);
    }

    private bool toggle(string path) => window.Find<Toggle>(path)!.Value;
    private string textAt(string path) => window.Find<Label>(path)!.Text;
}
