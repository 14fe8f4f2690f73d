using brav.vrk.battle.logic.reward.etc;

namespace LocalServer.Game;

/// <summary>One drawn entry of a reward bag and its amount.</summary>
[Record]
public sealed partial class DrawnReward
{
    public RewardBagItem entry;
    public int count;

    public static DrawnReward Of(RewardBagItem entry, int count) => new() { entry = entry, count = count };
}

public static class RewardDraw
{
    /// <summary>Draws every band of a group's first difficulty.</summary>
    public static List<DrawnReward> DrawRewards(this Random random, uint groupID)
    {
        var bands = RewardGroupReader.getInstance().getRewardGroupLevelItemList(groupID)[0].levels;
        List<DrawnReward> drawn = [];
        foreach (var band in bands.SelectMany(band => Enumerable.Repeat(band, band.count)))
        {
            if (Pick(band.rewards, rated => rated.rate, random.Next(FullRate)) is not { } rated)
                continue;
            var pool = rated.items.SelectMany(bag => RewardBagReader.getInstance().getItem(bag)!.items).ToList();
            // Battles also give the first entry if none has a weight.
            if ((random.PickByWeight(pool, entry => entry.weight) ?? pool.FirstOrDefault()) is { } picked)
                drawn.Add(DrawnReward.Of(picked, random.Next(picked.count.min, picked.count.max + 1)));
        }
        return drawn;
    }

    /// <summary>Returns null if no choice has any weight.</summary>
    public static T? PickByWeight<T>(this Random random, IReadOnlyCollection<T> choices, Func<T, int> weight) where T : class =>
        Pick(choices, weight, random.Next(choices.Sum(weight)));

    private static T? Pick<T>(IEnumerable<T> choices, Func<T, int> weight, int roll) where T : class
    {
        foreach (var choice in choices)
        {
            roll -= weight(choice);
            if (roll < 0)
                return choice;
        }
        return null;
    }
}
