using System.Numerics;
using Engine;
using Engine.Widgets;

namespace Game.Tests.ui.samples;

/// <summary>Operates the sample scene of the components as a player would.</summary>
public sealed class ComponentGalleryTests : ComponentTest
{
    private readonly Node window;

    public ComponentGalleryTests()
    {
        Assert.True(Scenes.Load("Scenes/Components"));
        step(3);
        window = World.Find("Components/Window")!;
    }

    private string icon(int slot) => window.Need<Sprite>($"Bag/Slots/Slot ({slot})/icon").SpriteName;

    private IEnumerable<string> ranks() => window.Need("List/View/Rows").Children.Select(row => row.Need<Label>("Name").Text);

    [Fact]
    public void Ten_thousand_ranks_are_scrolled_by_finger_and_by_jumps()
    {
        var list = window.Need("List/View/Rows/Row (3)");
        drag(placeOf(list), new Vector2(0, 300));
        step(200);
        Assert.Contains("守灯人·11", ranks());
        Assert.DoesNotContain("守灯人·1", ranks());
        tap(window.Need("Jump/Last"));
        Assert.Contains("游侠·10000", ranks());
        tap(window.Need("Jump/Middle"));
        Assert.Contains("游侠·5000", ranks());
        tap(window.Need("Jump/First"));
        Assert.Contains("守灯人·1", ranks());
    }

    [Fact]
    public void Items_change_places_when_one_is_dropped_on_another()
    {
        var (first, second) = (icon(0), icon(1));
        var from = placeOf(window.Need("Bag/Slots/Slot (0)"));
        drag(from, placeOf(window.Need("Bag/Slots/Slot (1)")) - from);
        Assert.Equal((second, first), (icon(0), icon(1)));
        drag(from, placeOf(window.Need("Bag/Slots/Slot (9)")) - from);
        Assert.Equal(("", second), (icon(0), icon(9)));
    }

    [Fact]
    public void A_skill_cools_down_and_its_damage_is_shown_and_logged()
    {
        var skill = window.Need("Skills/Skill (0)");
        var numbers = window.Need("Numbers").Children;
        tap(skill);
        Assert.InRange(skill.Need<Sprite>("CD").Fill, 0.9f, 1);
        Assert.Single(numbers, number => number.Active);
        Assert.Equal(3, window.Need("Log/grid").ChildCount);
        step((int)(4 / FRAME));
        Assert.Equal(0, skill.Need<Sprite>("CD").Fill);
        Assert.DoesNotContain(numbers, number => number.Active);
    }

    [Fact]
    public void A_prayer_plays_its_effect_before_the_result()
    {
        var result = window.Need<Widget>("Altar/Result");
        tap(window.Need("Altar/Pray"));
        Assert.True(window.Need("Altar/Stone/Effects/Active").Active);
        Assert.Equal(0, result.Alpha);
        step((int)(3 / FRAME));
        Assert.True(window.Need("Altar/Stone/Effects/Idle").Active);
        Assert.Equal(1, result.Alpha);
    }
}
