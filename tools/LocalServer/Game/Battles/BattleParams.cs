using brav;
using brav.vrk.battle.logic.floor;
using static ProtoC.BATTLEFIELD_TYPE;

namespace LocalServer.Game;

public static class BattleParams
{
    /// <summary>A shop is restocked every month at the least.</summary>
    private const int LongestShopPeriod = 31 * time.SECS_PER_DAY;

    /// <summary>Builds the battle parameters for a request. Features refuse or complete them on <see cref="BattleCreating"/>.</summary>
    public static BattleBuildParam For(Player player, P_CB_CreateBattle_Req request)
    {
        var param = new BattleBuildParam
        {
            difficulty = request.instanceType,
            type = (byte)TypeOf((DIFFICULTY_TYPE)request.instanceType),
            floor = (uint)request.floor,
            floorDetailIndex = request.battleType,
            randomNum = player.Game.Random.Next(),
            createrData = CreatorOf(player),
            body = BodyFor(request),
        };
        player.Game.Raise(new BattleCreating(player, request, param));
        Refusal.Unless(param.HasFloor());
        return param;
    }

    /// <summary>
    /// Builds the parameters for heroes who begin their floor again. They become one party: only the old battle knew who was in
    /// a team, and heroes without one are enemies.
    /// </summary>
    public static BattleBuildParam ForRestart(BattleBuildParam old, List<Player> heroes)
    {
        var param = ProtoTypeClone(old);
        param.corpse = old.corpse;
        if (heroes.Count > 1 && param.type == (byte)BFT_ADVENTURE)
            param.body.adventure.teamInfo = [.. heroes.Select(hero => hero.ID)];
        return param;
    }

    /// <summary>Whether the tables have the floor that the battle is on.</summary>
    public static bool HasFloor(this BattleBuildParam param) =>
        FloorInfoReader.getInstance().getFloorConfig(param.difficulty, param.floor, param.floorDetailIndex) != null;

    private static BATTLEFIELD_TYPE TypeOf(DIFFICULTY_TYPE difficulty) => difficulty switch
    {
        DIFFICULTY_TYPE.DT_HUNT => BFT_HUNT,
        DIFFICULTY_TYPE.DT_CHALLENGE => BFT_CHALLENGE,
        DIFFICULTY_TYPE.DT_LOBBY => BFT_LOBBY,
        DIFFICULTY_TYPE.DT_TEAMROOM => BFT_TEAMROOM,
        DIFFICULTY_TYPE.DT_TEAMRAID => BFT_TEAMRAID,
        DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE => BFT_ACTIVITYINSTANCE,
        DIFFICULTY_TYPE.DT_GUILDBATTLE => BFT_GUILDBATTLE,
        _ => BFT_ADVENTURE,
    };

    /// <summary>Only the member that the type selects is written.</summary>
    private static BattleBuildParam.BODY BodyFor(P_CB_CreateBattle_Req request) => new()
    {
        adventure = new()
        {
            mode = request.mode,
            allowMatch = request.isMatch,
            teamInfo = [.. request.teamInfo],
            unitHpInfo = [.. request.unitHpInfo],
        },
        teamRoom = new() { raidID = (int)request.raidID },
        raid = new() { raidID = (int)request.raidID, level = request.level },
        hunt = new() { raidID = (int)request.raidID },
        activity = new(),
        lobby = new(),
    };

    private static UnitInitParam CreatorOf(Player player) => new()
    {
        playerID = player.ID,
        characterIndex = (byte)player.Index,
        level = (ushort)player.Detail.level,
        globalWeightChangeIndex = player.Progress.globalWeightChangeIndex,
        newbieWeightChangeIndex = player.Progress.newbieWeightChangeIndex,
        openingWeightChangeIndex = player.Progress.openingWeightChangeIndex,

        // Clients compare these times with their own clocks, so the server decides: a record is left out or never expires.
        shopPurchaseRecord =
        [
            .. player.Detail.shopPurchaseRecord.Where(record => player.Game.Clock.IsBefore(record.timestamp, LongestShopPeriod))
                .Select(record => new ShopPurchaseRecordItem { shopID = record.shopID, timestamp = int.MaxValue }),
        ],
    };
}
