namespace brav.vrk.battle.logic.reward.etc;

/// <summary>What can be won, by difficulty and level.</summary>
public sealed class RewardGroupReader : DataReader<RewardGroupReader, RewardGroupInfo>
{
    /// <summary>Returns null if the group doesn't exist or has nothing for the difficulty and level.</summary>
    public RewardGroupLevelItem? findRewardGroupLevelItem(uint rewardID, uint difficulty, int level) =>
        getItem(rewardID)?.difficultyList.Where(entry => entry.difficulty == difficulty).SelectMany(static entry => entry.levels)
            .FirstOrDefault(band => band.level.check(level));

    public RewardGroupLevelItem getRewardGroupLevelItem(uint rewardID, uint difficulty, int level)
    {
        debuger.assert(getItem(rewardID) != null, $"rewardID : {rewardID} ,info is null");
        var found = findRewardGroupLevelItem(rewardID, difficulty, level);
        debuger.assert(found != null, $"掉落组未配置指定难度等级, rewardID:{rewardID}, 难度:{difficulty}, 等级{level}");
        return found;
    }

    /// <summary>Returns the first entry, for rewards that the server grants and the client only shows.</summary>
    public RewardGroupLevelItem getServerRewardGroupLevelItem(uint rewardID)
    {
        var levels = getRewardGroupLevelItemList(rewardID)[0].levels;
        debuger.assert(levels.Count > 0, "no level");
        return levels[0];
    }

    public List<RewardGroupDifficultyItem> getRewardGroupLevelItemList(uint rewardID)
    {
        var group = getItem(rewardID);
        debuger.assert(group != null, $"error RewardGroupInfo, rewardID: {rewardID}");
        debuger.assert(group.difficultyList.Count > 0, "no difficulty");
        return group.difficultyList;
    }

    public void getAllRewardGroupLevelItem(uint rewardID, List<RewardGroupLevelItem> outList)
    {
        outList.Clear();
        foreach (var entry in getRewardGroupLevelItemList(rewardID))
            outList.AddRange(entry.levels);
    }
}
