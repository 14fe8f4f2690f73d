using brav.vrk.account;
using brav.vrk.achievement.etc;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.reward.etc;

namespace brav.vrk.battle.logic.room;

/// <summary>A hunt, a challenge or an adventure floor, as the room screens show it.</summary>
public sealed class RaidDetailData
{
    private const int MAX_HUNT_NAME_LENGTH = 10;

    public DIFFICULTY_TYPE difficulty { get; init; }

    public uint raidID { get; init; }

    public string name { get; private init; } = "";

    public List<ConditionDetail> conditions { get; private init; } = [];

    /// <summary>The character meets the conditions.</summary>
    public bool enable { get; private init; }

    public bool hasReward { get; private init; } = true;

    public List<RewardNameInfo> firstPassRewardItem { get; private init; } = [];

    public List<RewardNameInfo> guildPassRewardItem { get; private init; } = [];

    /// <summary>Today's variation of a hunt.</summary>
    public HuntingRandomInfo? huntingRandomInfo { get; private init; }

    /// <summary>The reward of a challenge is that of its achievement.</summary>
    public static RaidDetailData ofChallenge(ChallengeInfo info, bool singleMode, Character character)
    {
        var achievementID = singleMode ? info.singleAchievementID : info.multiAchievementID;
        var rewardID = (uint)AchievementReader.getInstance().getItem(achievementID)!.awardTable;
        return new()
        {
            difficulty = DIFFICULTY_TYPE.DT_CHALLENGE,
            raidID = info.id,
            name = $"{StringTable.getText(info.name)}",
            conditions = info.conditions,
            enable = character.conditionCheckControl.checkCondition(info.conditions),
            firstPassRewardItem = [RewardGroupReader.getInstance().getServerRewardGroupLevelItem(rewardID).nameInfo],
            hasReward = !character.achievement.isFinsih(achievementID),
        };
    }

    /// <summary>A hunt is named after the floor that it takes place on today. Returns null if it has none.</summary>
    public static RaidDetailData? ofHunt(HuntingInfo info, HuntingRandomInfo today, List<int> guildRewards, Character character)
    {
        var level = today.floorConfigList.ElementAtOrDefault(info.randomConfigIndex);
        if (FloorInfoReader.getInstance().getFloorConfig((byte)DIFFICULTY_TYPE.DT_HUNT, level, 0) is not { } floor)
            return null;
        return new()
        {
            difficulty = DIFFICULTY_TYPE.DT_HUNT,
            raidID = info.id,
            name = string.Concat($"{floor.name}".Take(MAX_HUNT_NAME_LENGTH)),
            conditions = info.conditions,
            enable = character.conditionCheckControl.checkCondition(info.conditions),
            firstPassRewardItem = info.firstPassRewardList.ConvertAll(describeHuntReward),
            guildPassRewardItem = guildRewards.ConvertAll(describeHuntReward),
            huntingRandomInfo = today,
        };
    }

    private static RewardNameInfo describeHuntReward(int groupID) =>
        RewardGroupReader.getInstance().getRewardGroupLevelItem((uint)groupID, (uint)DIFFICULTY_TYPE.DT_HUNT, level: 1).nameInfo;
}
