/*
 * Tests tweens and curves by stepping the world through fixed amounts of time and comparing the
 * nodes with exact values. xUnit makes a new instance for each test, so _ends starts at zero and
 * counts the Finished calls of that test alone.
 */
using System.Numerics;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class TweenTests : WidgetTest
{
    private int _ends;

    [Fact]
    public void A_tween_ends_at_its_target_and_reports_once()
    {
        var node = new Node("a", Root);
        var tween = TweenPosition.Start(node, new Vector3(10, 0, 0), 0.5f);
        tween.Finished += CountEnd;
        // Adding the same handler again must not double the report: the count below is 1.
        tween.Finished += CountEnd;
        World.Step(0.25f);
        Assert.Equal(5, node.LocalPosition.X, 0.001f);
        tween.PlayForward();
        World.Step(0.3f);
        World.Step(0.3f);
        // The steps add up to 0.85 s, past the duration of 0.5 s, so the tween must stop exactly
        // at its target and disable itself.
        Assert.Equal((new Vector3(10, 0, 0), 1, false), (node.LocalPosition, _ends, tween.Enabled));
        tween.PlayBackward();
        World.Step(1);
        Assert.Equal((Vector3.Zero, 2), (node.LocalPosition, _ends));
    }

    [Fact]
    public void A_hidden_tween_of_zero_duration_runs_when_it_is_shown()
    {
        var node = new Node("a", Root) { Active = false };
        var tween = node.Add(new TweenScale { To = new Vector3(2), Duration = 0 });
        tween.Finished += CountEnd;
        var group = new TweenGroup(node);
        group.Reset();
        group.PlayForward();
        World.Step(1);
        // A whole second passes without effect while the node is inactive; the start stays
        // pending.
        Assert.Equal((Vector3.One, 0), (node.LocalScale, _ends));
        node.Active = true;
        World.Step(0.01f);
        Assert.Equal((new Vector3(2), 1), (node.LocalScale, _ends));
    }

    [Fact]
    public void Curves_are_parsed_and_may_leave_the_unit_range()
    {
        Assert.True(Curve.TryParse("0,0 0.25,-1 0.75,1 1,0", out var curve));
        // At(2) lies beyond the last key and gives that key's value.
        Assert.Equal((0f, -1f, 1f, 0f), (curve.At(0), curve.At(0.25f), curve.At(0.75f), curve.At(2)));
        Assert.Equal(0, curve.At(0.5f), 0.001f);
        Assert.False(Curve.TryParse("0,a", out _));
    }

    private void CountEnd(Tween tween) => _ends++;
}
