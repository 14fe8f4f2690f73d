/*
 * Answers ranking requests and records the results behind them. Each request builds a new Rankings
 * from the game and returns one of its orders. The two Record methods react to events and write to
 * the player's BestResults section.
 */
namespace LocalServer.Game.Conversations;

[Conversation]
public static class RankConversation
{
    public static void GetFloorRank(User user, P_CB_GetFloorRank_Req _)
    {
        // The count goes out before the batches, so both must come from this one list.
        var ranking = new Rankings(user.Game).ByFloor();
        user.Send(new P_BC_GetFloorRank_Ack { count = (ushort)ranking.Count });
        user.SendInBatches(ranking, batch => new P_BC_GetFloorRank_Ntf { datas = batch });
    }

    /// <summary>There is only one world, so this has the same entries as its own ranking.</summary>
    public static P_SC_GetGlobalFloorRank_Ack GetGlobalFloorRank(User user, P_CS_GetGlobalFloorRank_Req _) =>
        new() { datas = new Rankings(user.Game).ByFloor().ConvertAll(ToGlobal) };

    public static P_SC_GetHistoryRank_Ack GetHistoryRank(User user, P_CS_GetHistoryRank_Req _) =>
        new() { datas = new Rankings(user.Game).ByFurthestCheckPoint() };

    public static P_SC_GetLevelRank_Ack GetLevelRank(User user, P_CS_GetLevelRank_Req request) =>
        new() { datas = new Rankings(user.Game).ByTimeAt(request.checkPoint) };

    public static P_SC_GetWeaponRank_Ack GetWeaponRank(User user, P_CS_GetWeaponRank_Req request) =>
        new() { datas = new Rankings(user.Game).ByPassesWith(request.weaponType) };

    public static P_SC_QueryRankUserData_Ack QueryRankUser(User user, P_CS_QueryRankUserData_Req request)
    {
        // Sample contenders belong to no user, so they are tried before the lookup among the real
        // ones.
        if (SampleContenders.Describe(request.userID) is { } sample)
            return sample;
        // An unknown user and an unknown character both end up as null here and are refused
        // together.
        var ranked = user.Game.FindUser(request.userID)?.FindCharacter(request.charIndex);
        Refusal.If(ranked == null);
        return new()
        {
            nickname = ranked.Nickname,
            level = ranked.Detail.level,
            preData = ranked.Detail.preData,
            items = [.. ranked.Inventory.In(BAG_TYPE.BT_EQUIP).OrderBy(item => item.pos)],
            equipSkills = ranked.Progress.skills,
            fashions = ranked.Progress.fashions,
        };
    }

    /// <summary>
    /// Runs whenever gains are booked, and stores the highest difficulty passed with the floor
    /// reached on it.
    /// </summary>
    public static void RecordFloor(GainsBooked booked)
    {
        var player = booked.Player;
        var summary = player.ToSummary();
        var difficulty = summary.getMaxPassedType();
        var floor = summary.getClampedMaxFloor(difficulty);
        var best = player.Section<BestResults>();
        // The time is only written along with a new difficulty or floor. A player who stays at
        // floor 40 through ten more runs keeps the time of first getting there. Floor 0 is not
        // recorded.
        if (floor > 0 && (difficulty, floor) != (best.difficulty, best.floor))
            (best.difficulty, best.floor, best.floorReachedAt) = (difficulty, floor, player.Now);
    }

    /// <summary>
    /// Stores the pass as one result; keptWeaponType is true only if the pass names the same type
    /// as its weapon and as its ranking weapon.
    /// </summary>
    public static void RecordChallenge(ChallengePassed passed) => passed.Player.Section<BestResults>().Add(new()
    {
        checkPoint = passed.Pass.endlessdata.checkPoint,
        subItem = passed.Pass.endlessdata.subItem,
        weaponType = passed.Pass.weaponType,
        keptWeaponType = passed.Pass.weaponRankType == passed.Pass.weaponType,
        seconds = (int)passed.Pass.useTime,
        passedAt = passed.Player.Now,
    });

    /// <summary>
    /// Copies the entry field by field, since the global list has its own type, and adds the area,
    /// which is the same for all entries.
    /// </summary>
    private static GlobalFloorRankData ToGlobal(FloorRankData entry) => new()
    {
        areaID = (byte)SERVER_INDEX.ASIA,
        id = entry.id,
        userID = entry.userID,
        charIndex = entry.charIndex,
        nickname = entry.nickname,
        card = entry.card,
        world = entry.world,
        type = entry.type,
        floor = entry.floor,
        sendTime = entry.sendTime,
    };
}
