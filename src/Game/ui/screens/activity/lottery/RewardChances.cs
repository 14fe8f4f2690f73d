using brav.vrk.battle.logic.reward.etc;

namespace game.ui.uidata.activity;

/// <summary>A reward bag and the chance of drawing it, from 0 to 1.</summary>
public readonly record struct RewardChance(uint rewardID, float rate);

/// <summary>Computes what a lottery can give from its reward groups. Only the first item of each bag counts.</summary>
public static class RewardChances
{
    private const float FULL_RATE = 10_000;
    private const int DRAWS_PER_GUARANTEE = 10;

    /// <param name="groupIDs">The pool, and optionally the pool of the one draw in ten that is guaranteed.</param>
    public static List<RewardChance> of(List<uint> groupIDs)
    {
        var pool = listChances(groupIDs[0]);
        if (groupIDs.Count < 2)
            return pool;
        var guaranteed = listChances(groupIDs[1]);
        return pool.ConvertAll(chance =>
        {
            var guaranteedRate = guaranteed.Find(other => other.rewardID == chance.rewardID).rate;
            return chance with { rate = ((chance.rate * (DRAWS_PER_GUARANTEE - 1)) + guaranteedRate) / DRAWS_PER_GUARANTEE };
        });
    }

    /// <summary>Returns a chance as a percentage with at most two decimals.</summary>
    public static string format(float rate) => FormattableString.Invariant($"{MathF.Round(rate * FULL_RATE) / 100:0.##}%");

    private static List<RewardChance> listChances(uint groupID)
    {
        List<RewardGroupLevelItem> bands = [];
        RewardGroupReader.getInstance().getAllRewardGroupLevelItem(groupID, bands);
        return [.. bands.SelectMany(static band => band.rewards).SelectMany(listChances)];
    }

    private static IEnumerable<RewardChance> listChances(RewardBagRateItem entry)
    {
        var totalWeight = Math.Max(1, entry.items.Sum(weightOf));
        return entry.items.Select(bagID => new RewardChance(bagID, entry.rate / FULL_RATE * weightOf(bagID) / totalWeight));
    }

    private static int weightOf(uint bagID) => RewardBagReader.getInstance().getItem(bagID)!.items[0].weight;
}
