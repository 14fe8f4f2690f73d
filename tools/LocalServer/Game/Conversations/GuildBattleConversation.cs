using brav.vrk.guild;
using brav.vrk.guild.command;
using static ProtoC.DAILY_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>The weekly guild battle: its entries, scores and rewards.</summary>
[Conversation]
public static class GuildBattleConversation
{
    private const byte ThisWeek = 0;
    private const uint FirstFloor = 1;

    /// <summary>One minute. A hero's score depends on the age of the battle, so nobody joins an older one.</summary>
    private const uint MaxHeadStart = 60_000 / BattleHost.FrameTime;

    private const int AlreadyClaimed = 6;

    public static void GetGuildScores(Player player, P_CS_GetGuildScore_Req request)
    {
        var round = RoundOf(player, request.type);
        var ranking = round.RankGuilds();
        player.Send(new P_SC_GetGuildScore_Ack
        {
            rankListCount = ranking.Count,
            score = round.ScoreOf(player.User.FindGuild()),
            isTake = HasNothingToClaim(round, player, TakeGuildBattleRewardCommand.GUILD),
        });
        player.User.SendInBatches(ranking, batch => new P_SC_GetGuildScore_Ntf { rankList = batch });
    }

    public static void GetPlayerScores(Player player, P_CS_GetPresonScore_Req request)
    {
        var round = RoundOf(player, request.type);
        var ranking = round.RankPlayers();
        player.Send(new P_SC_GetPresonScore_Ack
        {
            rankListCount = ranking.Count,
            score = round.ScoreOf(player.User),
            isTake = HasNothingToClaim(round, player, TakeGuildBattleRewardCommand.PERSON),
        });
        player.User.SendInBatches(ranking, batch => new P_SC_GetPresonScore_Ntf { rankList = batch });
    }

    public static P_SC_TakeGuildBattleReward_Ack TakeReward(Player player, P_CS_TakeGuildBattleReward_Req request)
    {
        var inventory = player.InventoryInCamp();
        var round = GuildBattleRound.Current(player.Game);
        Refusal.Unless(GuildBattleRound.Schedule.isSettledAt(SecondsOfWeek(player.Game)));
        Refusal.If(round.HasClaimed(player.User, request.type), AlreadyClaimed);
        var rewards = FindRewards(round, player, request.type) ?? throw new Refusal();
        round.NoteClaim(player.User, request.type);
        return new() { itemList = player.Rewards.Grant(rewards), itemVersion = inventory.Version };
    }

    /// <summary>The first entry of a week is free. A request from a champion is for the next floor of the same entry.</summary>
    public static void Admit(BattleCreating creating)
    {
        var (player, _, param) = creating;
        if (param.type != (byte)BATTLEFIELD_TYPE.BFT_GUILDBATTLE)
            return;
        var schedule = GuildBattleRound.Schedule;
        param.body.guildBattle = new() { maxCount = schedule.info.maxCount };
        if (!schedule.isOpenAt(SecondsOfWeek(player.Game)))
            throw new Refusal { Text = BattleCodes.Closed };
        if (player.IsChampion())
        {
            Refusal.Unless(player.Seat?.Host.Param.floor < param.floor);
            return;
        }

        player.NeedGuild();
        var entries = player.User.Counters.Get(Period.Week, DT_GUILD_BATTLE_COUNT);
        Refusal.If(player.Seat != null || param.floor != FirstFloor || entries >= Settings.guild_battle_max_count);
        Refusal.If(entries > 0 && schedule.cost is { } cost && !player.Wallet.CanPay(cost));
    }

    /// <summary>
    /// Call when a hero is about to enter a floor. Not earlier, because a connection that breaks on the way leads back to the camp.
    /// </summary>
    internal static void Charge(Player player)
    {
        if (!player.IsChampion() || player.User.Section<GuildBattleEntry>() is not { isDue: true } entry)
            return;
        entry.isDue = false;
        var counters = player.User.Counters;
        if (counters.Get(Period.Week, DT_GUILD_BATTLE_COUNT) > 0 && GuildBattleRound.Schedule.cost is { } cost && player.Wallet.CanPay(cost))
            player.Wallet.Pay(cost);
        counters.Add(Period.Week, DT_GUILD_BATTLE_COUNT);
    }

    /// <summary>Returns the battle that a player joins, or null if it has to be created.</summary>
    public static BattleHost? FindOpponents(Player player, BattleBuildParam wanted)
    {
        if (wanted.type != (byte)BATTLEFIELD_TYPE.BFT_GUILDBATTLE)
            return null;
        var isScored = wanted.floor == Settings.guild_battle_summary_floor;
        return player.Game.Battles.Open.FirstOrDefault(host =>
            host.Type == BATTLEFIELD_TYPE.BFT_GUILDBATTLE && host.Param.floor == wanted.floor
            && (!isScored || host.Record.Frame <= MaxHeadStart)
            && host.Visitors.Count < GuildBattleRound.Schedule.info.maxCount
            && host.Visitors.All(visitor => visitor.User != player.User && visitor.Journey.IsInOrHeadingFor(host)));
    }

    public static void SendChampion(BattleCreated created)
    {
        if (created.Host.Type == BATTLEFIELD_TYPE.BFT_GUILDBATTLE && !created.Player.IsChampion())
            GuildChampion.StandIn(created.Player, created.Host);
    }

    /// <summary>A battle that was left open can be ended weeks later.</summary>
    public static void NoteLateEnd(GainsBooked booked)
    {
        if (!booked.Player.IsChampion())
            return;
        booked.Player.User.Section<GuildBattleEntry>().isLate = booked.Player.Now >= GuildBattleRound.Of(booked.Player).SettledAt;
    }

    /// <summary>The validator may report after the next round has begun.</summary>
    public static void AddScore(GuildBattleFinished finished)
    {
        var (player, result) = finished;
        if (result.score > 0 && !player.User.Section<GuildBattleEntry>().isLate)
            GuildBattleRound.Of(player).AddScore(player.ID, result.nickname, result.realName, result.score);
    }

    public static void Announce(SecondPassed passed)
    {
        if (GuildBattleSchedule.find() is not { } schedule || SecondsOfWeek(passed.Game) != schedule.broadcastTime
            || GuildMpRaidBroadCastReader.getInstance().getItem(schedule.info.broadcastID) is not { } call)
            return;
        foreach (var player in passed.Game.OnlinePlayers)
            player.Send(new P_SC_BroadCastMessage_Ntf { id = call.id, count = call.count, interval = call.interval });
    }

    private static int SecondsOfWeek(GameServer game) => game.Clock.Now - game.Clock.StartOfWeek;

    private static GuildBattleRound RoundOf(Player player, byte week)
    {
        var current = GuildBattleRound.Current(player.Game);
        if (player.Game.IsPlain && current.StartedAt < player.Game.Clock.StartOfWeek)
            current = current.Next; // its pages turn with the week
        return week == ThisWeek ? current : current.Previous;
    }

    /// <summary>False until the round is settled, because the player can still earn a place.</summary>
    private static bool HasNothingToClaim(GuildBattleRound round, Player player, byte type) =>
        round.StartedAt != GuildBattleRound.Current(player.Game).StartedAt
        || round.HasClaimed(player.User, type)
        || (GuildBattleRound.Schedule.isSettledAt(SecondsOfWeek(player.Game)) && FindRewards(round, player, type) == null);

    private static List<int>? FindRewards(GuildBattleRound round, Player player, byte type)
    {
        if (type == TakeGuildBattleRewardCommand.PERSON)
        {
            var place = round.RankPlayers().FindIndex(entry => entry.userID == player.ID) + 1;
            return GuildBattlePresonRewardInfoReader.getInstance().getAllItem().Values.FirstOrDefault(row => Holds(row.levels, place))?.rewards;
        }

        Refusal.Unless(type == TakeGuildBattleRewardCommand.GUILD);
        if (player.User.FindGuild() is not { } guild || !round.Shares(guild.FindMember(player.ID)!))
            return null;
        var guildPlace = round.RankGuilds().FindIndex(entry => entry.guildName == guild.Name) + 1;
        return GuildBattleGuildRewardInfoReader.getInstance().getAllItem().Values.FirstOrDefault(row => Holds(row.levels, guildPlace))?.rewards;
    }

    private static bool Holds(List<int> places, int place) => places[0] <= place && place <= places[^1];
}
