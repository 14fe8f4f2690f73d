/*
 * Checks the battle's random generator, the intervals and weight distributions that draw from it,
 * and the weighted picks of RandomHelper. What matters is not just which values come out but how
 * many numbers each call consumes, because one draw too many or too few shifts all later ones. The
 * tests read that count from randomTime, or compare the next number with that of a twin generator.
 */
using brav.utils;
using brav.vrk.battle.core;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class RandomGeneratorTests
{
    private readonly Battle m_battle = new() { battleBuildParam = new BattleBuildParam { randomNum = 0x700000009 } };
    private readonly RandomGenerator m_random;

    public RandomGeneratorTests()
    {
        m_random = new RandomGenerator(m_battle);
        m_random.onOwnerDataPrepared();
        // Intervals are given the battle and not a generator, so they can only draw from this one
        // if it is attached here.
        m_battle.randomGenerator = m_random;
    }

    [Fact]
    public void A_loaded_generator_continues_its_sequence()
    {
        // The seed is the low 32 bits of randomNum: 0x700000009 gives 9.
        Assert.Equal(9, m_random.randomSeed);
        for (int i = 0; i < 50; i++)
            m_random.getNextRandomNumber(0, i);

        Message save = new Message().ID(1);
        save.pack(m_random);
        RandomGenerator? copy = null;
        save.unpack(ref copy);
        // The unpacked copy must be prepared like a new generator before it can draw.
        copy!.onOwnerDataPrepared();
        // Of the 50 calls the first asks for 0 to 0 and consumes nothing, which leaves 49.
        Assert.Equal(49, copy.randomTime);
        for (int i = 1; i < 50; i++)
            Assert.Equal(m_random.getNextRandomNumber(0, 1_000_000), copy.getNextRandomNumber(0, 1_000_000));
    }

    [Fact]
    public void No_number_is_consumed_when_there_is_no_choice()
    {
        Assert.Equal(5, m_random.getNextRandomNumber(5, 5));
        Assert.False(m_random.hit(0, 100));
        Assert.Equal(5, new Interval { type = 9, min = 5, max = 5 }.random(m_battle));
        // An unknown interval type yields 0 without a draw, unless min equals max as above, where
        // that value is returned.
        Assert.Equal(0, new Interval { type = 9, min = 5, max = 6 }.random(m_battle));
        Assert.Equal(0, m_random.randomTime);
        // A certain hit does consume a number, unlike an impossible one, so the two can't be
        // treated alike.
        Assert.True(m_random.hit(100, 100));
        Assert.Equal(1, m_random.randomTime);
    }

    [Theory]
    [InlineData(INTERVAL_TYPE.IT_CLOSE_OPEN, "3 4 5 6")]
    [InlineData(INTERVAL_TYPE.IT_OPEN_CLOSE, "4 5 6 7")]
    [InlineData(INTERVAL_TYPE.IT_OPEN_OPEN, "4 5 6")]
    [InlineData(INTERVAL_TYPE.IT_CLOSE_CLOSE, "3 4 5 6 7")]
    public void Intervals_draw_exactly_the_numbers_they_contain(INTERVAL_TYPE type, string numbers)
    {
        var interval = new Interval { type = (byte)type, min = 3, max = 7 };
        Assert.Equal(numbers, string.Join(' ', Enumerable.Range(0, 10).Where(interval.check)));
        // There are at most five values to find, so 200 draws from the fixed seed bring up each of
        // them.
        Assert.Equal(numbers, string.Join(' ', Enumerable.Range(0, 200).Select(_ => interval.random(m_battle)).Distinct().Order()));
    }

    [Fact]
    public void Distributions_follow_their_weights()
    {
        var distribution = new RandomDistribution();
        distribution.init([1, 3]);
        int[] values = [.. Enumerable.Range(0, 10_000).Select(_ => distribution.random(m_random, 0, 99))];
        Assert.Equal((0, 99), (values.Min(), values.Max()));
        // The weights split the range into equal halves, so the lower one should get a quarter:
        // about 2500 of 10,000.
        Assert.InRange(values.Count(value => value < 50), 2300, 2700);
    }

    /// <summary>
    /// The rows fit a draw from 0 to the total minus 1, won by the first entry whose running sum
    /// reaches it. With weights 0 and 9 the first entry wins only on 0. With 1 and 1 the draw is 0
    /// or 1, and both go to the first.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 1 }, "0", 3)] // the first entry also wins for 0
    [InlineData(new[] { 0, 1 }, "0", 0)] // and then nothing is left to draw
    [InlineData(new[] { 0, 0 }, "0", 0)]
    [InlineData(new[] { 0, 9 }, "0 1", 3)]
    public void A_weighted_pick_favours_the_first_entry_by_one(int[] weights, string possible, int draws)
    {
        var random = new SubtractiveRandom(5);
        var picked = new List<int>();
        for (int i = 0; i < 100; i++)
            RandomHelper.getItemsByWeight_Random(entries(weights), 3, random, true, picked);
        Assert.Equal(300, picked.Count);
        Assert.Equal(possible, string.Join(' ', picked.Distinct().Order()));

        var twin = new SubtractiveRandom(5);
        for (int i = 0; i < 100 * draws; i++)
            twin.next();
        Assert.Equal(twin.next(), random.next());
    }

    [Fact]
    public void Picks_without_repetition_use_up_the_entries()
    {
        List<RandomItem<int>> items = entries(3, 3, 3);
        // Picks are added to what the list already holds, so the 7 must survive.
        var picked = new List<int> { 7 };
        RandomHelper.getItemsByWeight(items, 5, m_random, false, picked);
        Assert.Equal([0, 1, 2, 7], picked.Order());
        // The passed list is itself used up, which ends the picking after three although five were
        // asked for.
        Assert.Empty(items);
        Assert.Equal(3, m_random.randomTime);
    }

    private static List<RandomItem<int>> entries(params int[] weights) =>
        [.. weights.Select((weight, index) => new RandomItem<int>(index, weight))];
}
