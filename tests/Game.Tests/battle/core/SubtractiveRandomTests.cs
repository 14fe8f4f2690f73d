/*
 * Pins down the number sequence of SubtractiveRandom and how many numbers its ranges and the
 * shuffle consume. Since peers compute the same battle separately, a changed value or an extra
 * draw would make them drift apart. The expected numbers are therefore fixed, and a second
 * generator with the same seed serves as the measure.
 */
using brav.utils;
using brav.vrk.battle.core;

namespace Game.Tests.battle.core;

public class SubtractiveRandomTests
{
    /// <summary>All peers must draw these numbers: the first three, then the hundredth of the draws below 1000.</summary>
    [Theory]
    [InlineData(0, 1976681210, 551155468, 2145952487, 381)]
    [InlineData(10000, 1776401002, 185341557, 633062813, 460)]
    [InlineData(-1, 787814235, 446536433, 2047446447, 220)]
    [InlineData(int.MinValue, 787814235, 446536433, 2047446431, 220)]
    [InlineData(int.MaxValue, 1976681210, 551155468, 2145952471, 381)]
    public void Sequence_is_fixed(int seed, int first, int second, int third, int hundredth)
    {
        var random = new SubtractiveRandom(seed);
        // Three numbers are needed to tell some seeds apart: 0 and int.MaxValue agree on the first
        // two, and their third differs by 16.
        Assert.Equal((first, second, third), (random.next(), random.next(), random.next()));
        for (int i = 0; i < 99; i++)
            random.next(1000);
        Assert.Equal(hundredth, random.next(0, 1000));
    }

    [Fact]
    public void A_range_with_one_value_consumes_no_number()
    {
        var random = new SubtractiveRandom(0);
        Assert.Equal((5, 5), (random.next(5, 6), random.next(5, 5)));
        Assert.Throws<ArgumentOutOfRangeException>(() => random.next(6, 5));
        // This is still the first number of seed 0, so neither the one-value ranges nor the
        // rejected one used any up.
        Assert.Equal(1976681210, random.next());
    }

    [Fact]
    public void Covers_the_widest_range()
    {
        var random = new SubtractiveRandom(1);
        // The width of this range doesn't fit in an int. About 3 of 100 draws should fall beyond
        // two billion on each side.
        int[] draws = [.. Enumerable.Range(0, 1000).Select(_ => random.next(int.MinValue, int.MaxValue))];
        Assert.Contains(draws, draw => draw < -2_000_000_000);
        Assert.Contains(draws, draw => draw > 2_000_000_000);
    }

    [Fact]
    public void A_shuffle_draws_one_number_less_than_it_has_entries()
    {
        var random = new SubtractiveRandom(7);
        var twin = new SubtractiveRandom(7);
        List<int> entries = [1, 2, 3, 4, 5];
        entries.Shuffle(random);
        Assert.Equal([1, 2, 3, 4, 5], entries.Order());
        for (int i = 0; i < 4; i++)
            twin.next();
        Assert.Equal(twin.next(), random.next());
    }
}
