/*
 * Checks how the votes of components become a number of runs per frame, first on RoutineCount
 * alone and then through a Metronome in a running skill. The second test counts the "run" lines
 * that a probe logs in each frame, where a frame lasts 66 ms.
 */
using brav.vrk.battle.logic.skill.components;
using static brav.vrk.battle.logic.skill.components.TEMPLATE_ROUTINE_INFO;
using static ProtoC;

namespace Game.Tests.battle.skill;

/// <summary>How often templates run for a unit.</summary>
public sealed class SkillComponentTests : SkillFixture
{
    private const byte TIMES = 1;
    private const byte INTERVAL = 2;

    [Theory]
    [InlineData(3, TRI_SHOULD_ROUTINE, 3, TRI_NORMAL, 1)]
    [InlineData(0, TRI_SHOULD_ROUTINE, 3, TRI_FORCE_SKIP, 0)]
    [InlineData(5, TRI_SHOULD_ROUTINE, 2, TRI_SHOULD_ROUTINE, 3)]
    [InlineData(2, TRI_SHOULD_ROUTINE, 2, TRI_SHOULD_SKIP, 0)]
    [InlineData(2, TRI_SHOULD_SKIP, 0, TRI_SHOULD_ROUTINE, 2)]
    [InlineData(0, TRI_SHOULD_SKIP, 0, TRI_NORMAL, 1)]
    [InlineData(1, TRI_FORCE_ROUTINE, 4, TRI_SHOULD_SKIP, 0)]
    [InlineData(0, TRI_FORCE_ROUTINE, 1, TRI_FORCE_SKIP, 0)]
    [InlineData(0, TRI_FORCE_SKIP, 0, TRI_FORCE_ROUTINE, 1)]
    public void Votes_are_merged(int expected, TEMPLATE_ROUTINE_INFO first, int firstCount, TEMPLATE_ROUTINE_INFO second, int secondCount)
    {
        var result = new RoutineCount();
        result.reset();
        result.merge(first, firstCount);
        result.merge(second, secondCount);
        // Counts of TRI_SHOULD_ROUTINE add up (2 + 3 = 5) and beat TRI_SHOULD_SKIP in either
        // order. TRI_FORCE_ROUTINE gives 1 whatever its count, and TRI_FORCE_SKIP beats it in
        // either order.
        Assert.Equal(expected, result.getRoutineCount());
    }

    [Theory]
    [InlineData(INTERVAL, 200, new[] { 1, 0, 0, 0, 1, 0, 0, 1 })]
    [InlineData(INTERVAL, 30, new[] { 1, 2, 2, 2, 2, 3 })]
    [InlineData(INTERVAL, 0, new[] { 1, 66 })]
    [InlineData(TIMES, 3, new[] { 1, 0, 0, 0, 0, 0, 0, 0, 1, 0 })]
    [InlineData(TIMES, 1, new[] { 1, 0, 0 })]
    [InlineData(TIMES, 2000, new[] { 2000, 0 })]
    public void A_metronome_spreads_the_runs(byte type, int value, int[] expected)
    {
        var metronome = new Metronome { type = type, body = { times = new() { times = value }, interval = new() { interval = value } } };
        var counts = new List<int>();
        run(probe("paced", length: 1000, components: metronome));
        foreach (int _ in expected)
        {
            // Counts before stepping, because run has already played the first frame. An interval
            // of 200 is due again at 264 ms (frame 4) and 462 ms (frame 7); an interval of 0 runs
            // once per millisecond, 66 times. Three times in 1000 ms lie 500 apart, so the second
            // falls at 528 ms.
            counts.Add(done.Count(line => line.Contains("run")));
            done.Clear();
            step();
        }
        Assert.Equal(expected, counts);
    }
}
