using game.ui.uidata.bag;

namespace brav.vrk.guild;

// The weekly guild battle: scores, rewards and entries.
public sealed partial class GuildControl
{
    /// <summary>Asks for this week's rankings.</summary>
    public const byte THIS_WEEK = 0;

    public const byte LAST_WEEK = 1;

    /// <summary>Best first.</summary>
    public readonly List<GuildScoreData> guildBattleServerDataList = [];

    /// <summary>Best first.</summary>
    public readonly List<PresonScoreData> guildBattlePersonServerDataList = [];

    // For this week's and last week's battle. True also while it has no reward for the player.
    public readonly bool[] guildBattleRewardTaken = [true, true];
    public readonly bool[] guildBattlePersonRewardTaken = [true, true];

    // From the rankings that were loaded last, which may be last week's.
    public int guildGuildBattleScore;
    public int personGuildBattleScore;

    private List<GuildBattleReaderData>? m_guildBattleReaderDataList;
    private List<GuildBattleReaderData>? m_guildBattlePersonReaderDataList;

    public enum StartBatleToast
    {
        error,
        GuildBattleEnterCountLimit,
        UNACTIVE,
        ok,
    }

    private static int secondsOfWeek => time.now() - time.beginOfWeek(time.now());

    /// <summary>Returns how many guild battles the player has entered this week.</summary>
    public int getGuildBattleCount() => (int)account.weeklyRecordControl.getTimesByType(DAILY_TYPE.DT_GUILD_BATTLE_COUNT);

    public int getGuildBattlesLeft() => GlobalConfigReader.getInstance().guild_battle_max_count - getGuildBattleCount();

    public List<GuildBattleReaderData> getGuildBattleReaderData() => m_guildBattleReaderDataList ??=
        [.. GuildBattleGuildRewardInfoReader.getInstance().getAllItem().Values.Select(static row => toBracket(row.levels, row.rewards))];

    public List<GuildBattleReaderData> getGuildBattlePersonReaderData() => m_guildBattlePersonReaderDataList ??=
        [.. GuildBattlePresonRewardInfoReader.getInstance().getAllItem().Values.Select(static row => toBracket(row.levels, row.rewards))];

    public GuildBattleReaderData? getGuildBattleReaderDataByRank(int rank) => getGuildBattleReaderData().Find(row => row.holds(rank));

    public GuildBattleReaderData? getGuildBattlePersonReaderDataByRank(int rank) => getGuildBattlePersonReaderData().Find(row => row.holds(rank));

    /// <summary>Returns null without a selected character.</summary>
    public GuildBattleRankSelfGuildData? getGuildBattleSelfGuildServerData()
    {
        if (GameDataCenter.getInstance().currentCharacter == null)
            return null;
        var index = guildBattleServerDataList.FindIndex(entry => isMyGuild(entry.guildName));
        return index >= 0
            ? new(index + 1, guildBattleServerDataList[index])
            : new(UNRANKED, new() { icon = selfInfo.icon, guildName = mainInfo.getGuildRealName(), score = guildGuildBattleScore });
    }

    /// <summary>Returns null without a selected character.</summary>
    public GuildBattleRankSelfPersonData? getGuildBattleSelfServerData()
    {
        if (GameDataCenter.getInstance().currentCharacter is not { } character)
            return null;
        var index = guildBattlePersonServerDataList.FindIndex(entry => entry.userID == account.userID);
        if (index >= 0)
            return new(index + 1, guildBattlePersonServerDataList[index]);
        return new(UNRANKED, new()
        {
            userID = account.userID,
            nickname = character.charData.nickname,
            guildName = mainInfo.getGuildRealName(),
            score = personGuildBattleScore,
        });
    }

    public bool checkGuildBattleRewardTimeEnable() => GuildBattleSchedule.find()?.isSettledAt(secondsOfWeek) == true;

    /// <summary>
    /// Whether a reward can be claimed now. When the week ends, the server may count the battle as last week's, although its rewards can
    /// be claimed until the refresh.
    /// </summary>
    /// <param name="rewardTaken">Of the guild or of the player.</param>
    /// <param name="page">0 for this week, 1 for the last.</param>
    public bool checkRewardEnable(bool[] rewardTaken, byte page) =>
        !rewardTaken[page] && checkGuildBattleRewardTimeEnable()
        && (page == THIS_WEEK || secondsOfWeek < GuildBattleSchedule.find()?.refreshTime);

    public bool checkRewardEnable(bool[] rewardTaken) => checkRewardEnable(rewardTaken, THIS_WEEK) || checkRewardEnable(rewardTaken, LAST_WEEK);

    /// <summary>The first entry of a week is free. A later one that the player can't pay shows a toast.</summary>
    public StartBatleToast checkStartBattleEnable()
    {
        if (getGuildBattlesLeft() < 1)
            return StartBatleToast.GuildBattleEnterCountLimit;
        if (account.activityControl.findActivityDataByType((byte)ACTIVITY_TYPE.AT_GUILDBATTLE) is not [var activity, ..]
            || !activity.checkTime(time.now()))
            return StartBatleToast.UNACTIVE;
        if (GuildBattleSchedule.find() is not { } schedule)
            return StartBatleToast.error;
        if (!schedule.isOpenAt(secondsOfWeek))
            return StartBatleToast.UNACTIVE;
        if (BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit() is not { } hero || schedule.cost is not { } cost)
            return StartBatleToast.error;
        return getGuildBattleCount() == 0 || BagUIUtils.checkCost(cost, hero, showToast: true) ? StartBatleToast.ok : StartBatleToast.error;
    }

    /// <summary>Whether the battle is open and the player hasn't entered it this week.</summary>
    public bool checkFirstEntryNotice() => getGuildBattleCount() == 0 && checkStartBattleEnable() == StartBatleToast.ok;

    public bool checkGuildBattleNotice() =>
        checkFirstEntryNotice() || checkRewardEnable(guildBattleRewardTaken) || checkRewardEnable(guildBattlePersonRewardTaken);

    private static GuildBattleReaderData toBracket(List<int> places, List<int> rewards) => new((ushort)places[0], (ushort)places[^1], rewards);

    /// <summary>The reward groups for a range of places.</summary>
    public sealed record GuildBattleReaderData(ushort rankMin, ushort rankMax, List<int> rewards)
    {
        public bool holds(int rank) => rankMin <= rank && rank <= rankMax;
    }

    /// <param name="rank">From 1, or <see cref="UNRANKED"/>.</param>
    public sealed record GuildBattleRankSelfGuildData(int rank, GuildScoreData data);

    /// <param name="rank">From 1, or <see cref="UNRANKED"/>.</param>
    public sealed record GuildBattleRankSelfPersonData(int rank, PresonScoreData data);
}
