using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.battle.logic.room.etc;
using static ProtoC.DIFFICULTY_TYPE;

namespace brav.vrk.battle.logic.room;

// The raids that a room can be created for. They are rebuilt on each call, because conditions and hunts change.
public sealed partial class ChallengeRoomControl
{
    /// <summary>Returns the one kind of reward that the bags hold; <c>RT_COUNT</c> if they hold nothing.</summary>
    public static REWARD_TYPE getRewardGroupTypeByRewardBags(IEnumerable<uint> bagIDs)
    {
        var kinds = bagIDs.SelectMany(id => RewardBagReader.getInstance().getItem(id)?.items ?? []).Select(entry => entry.type).Distinct().ToList();
        debuger.assert(kinds.Count <= 1, "The reward bags hold different kinds of rewards.");
        return kinds is [var kind, ..] ? (REWARD_TYPE)kind : REWARD_TYPE.RT_COUNT;
    }

    public RaidDetailData[] getChallenges(bool singleMode) =>
        [.. ChallengeReader.getInstance().getChallengeInfoList().Select(info => RaidDetailData.ofChallenge(info, singleMode, owner))];

    /// <summary>Returns nothing on a day that has no hunts.</summary>
    public RaidDetailData[] getHunters() => HuntingRandomInfoReader.getInstance().getToday() is { } today
        ? [.. HuntingInfoReader.getInstance().getAllItem().Values.Select(
            info => RaidDetailData.ofHunt(info, today, getGuildHuntingRewardList(), owner)).OfType<RaidDetailData>()]
        : [];

    /// <summary>Returns null for an unknown raid, and for kinds of battle that have no rooms.</summary>
    public RaidDetailData? getRaidDetailData(byte type, uint raidID, bool singleMode) => (DIFFICULTY_TYPE)type switch
    {
        DT_HUNT => Array.Find(getHunters(), raid => raid.raidID == raidID),
        DT_CHALLENGE => Array.Find(getChallenges(singleMode), raid => raid.raidID == raidID),
        var adventure when FloorInfoReader.getInstance().isAdventure(type) => new RaidDetailData { difficulty = adventure, raidID = raidID },
        _ => null,
    };

    /// <summary>Whether the character may enter a raid.</summary>
    public bool checkConditions(byte type, uint raidID) => (DIFFICULTY_TYPE)type switch
    {
        DT_HUNT => getRaidDetailData(type, raidID, singleMode: false)?.enable == true,
        DT_CHALLENGE => meets(ChallengeReader.getInstance().getItem(raidID)?.conditions),
        _ => FloorInfoReader.getInstance().isAdventure(type),
    };

    /// <summary>Leaves the camp for a raid. Its id is also the number of the floor that is asked for.</summary>
    public void createChallengeBattle(byte raidType, uint raidID)
    {
        var center = GameDataCenter.getInstance();
        (center.currentDifficulty, center.raidID) = (raidType, raidID);
        Cmd_Frame.unitLeaveBattle.goNext(leaveTeam: false, (int)raidID - 1, optionIndex: 0);
    }

    /// <summary>Returns the reward groups that the guild's hunting lodge adds to a hunt.</summary>
    public List<int> getGuildHuntingRewardList()
    {
        if (account?.guildControl is not { } guild || !guild.checkHaveMyGuild())
            return [];
        var lodge = guild.getDevelopment(DEVELOPMENT_TYPE.DET_HUNTING);
        return GuildHuntReader.getInstance().getItem((uint)guild.getDevelopmentLevel(lodge))?.rewards ?? [];
    }

    private bool meets(List<ConditionDetail>? conditions) => conditions != null && owner.conditionCheckControl.checkCondition(conditions);
}
