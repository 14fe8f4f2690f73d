using brav.vrk.account.season;

namespace game.ui.uidata.achievement;

/// <summary>One level of the season pass, with a reward in each of its four lanes.</summary>
public sealed class BattlepassRewardUIItemData(SeasonLevelInfo info)
{
    /// <summary>For each lane, the card that it belongs to and which of that card's rewards it shows.</summary>
    private static readonly (byte card, int position)[] s_lanes =
    [
        (SeasonCardUtils.NORMAL, 0),
        (SeasonCardUtils.APPRENTICE, 0),
        (SeasonCardUtils.APPRENTICE, 1),
        (SeasonCardUtils.GHOST, 0),
    ];

    public readonly bool[] hasClaimed = new bool[s_lanes.Length];

    /// <summary>By lane; null where the level has none.</summary>
    public readonly RewardNameInfo?[] rewards =
        [.. s_lanes.Select(lane => listRewards(info, lane.card).ElementAtOrDefault(lane.position))];

    public byte level => info.level;

    /// <summary>How many lanes the player's card opens.</summary>
    public int identity { get; private set; } = 1;

    public bool levelAvaliable { get; private set; }

    /// <summary>Whether any card up to the player's has an unclaimed reward here, even if the level isn't reached yet.</summary>
    public bool hasClaimableReward { get; private set; }

    public bool avaliable => hasClaimableReward && levelAvaliable;

    public void update(AccountSeasonControl season)
    {
        identity = s_lanes.Count(lane => lane.card <= season.getActiveCard());
        levelAvaliable = season.level >= level;

        // By card and not by lane: the twilight card's reward has no lane, and is still open after an upgrade.
        hasClaimableReward = getUnclaimedCards(season).Any();
        foreach (var (index, lane) in s_lanes.Index())
            hasClaimed[index] = season.hasClaimedLevelReward(level, lane.card);
    }

    public IEnumerable<int> getUnclaimedCards(AccountSeasonControl season) =>
        Enumerable.Range(SeasonCardUtils.NORMAL, season.getActiveCard()).Where(card =>
            !season.hasClaimedLevelReward(level, card));

    /// <summary>Returns what claiming this level with one card grants.</summary>
    public IEnumerable<RewardNameInfo> getRewardsOf(byte card) => listRewards(info, card).OfType<RewardNameInfo>();

    private static IEnumerable<RewardNameInfo?> listRewards(SeasonLevelInfo info, byte card) =>
        info.awards[card - 1].awardList.Select(id =>
            RewardNameInfo.analysisAwardTable(requiredLevel: -1, maxCount: 1, id).FirstOrDefault());
}
