/*
 * Serves the guild list, the search and the rankings of guilds and raids, and hands out the
 * rewards that depend on them. RecordRaid files a passed raid in GuildRaidResults and rewards an
 * early first pass at once. The weekly rewards are triggered by a character being selected or a
 * day starting, whichever comes first in a new week. The week stored in GuildDirectory keeps them
 * from being paid twice.
 */
using brav.vrk.mpraid.etc;

namespace LocalServer.Game.Conversations;

/// <summary>The list of guilds and their rankings, which are rewarded when a new week starts.</summary>
[Conversation]
public static class GuildListConversation
{
    private const byte ByFirstPass = 0;
    private const uint RankingMail = 36000;
    private const uint FirstPassMail = 36001;

    public static void GetList(Player player, P_CS_GetGuildList_Req _)
    {
        Hesitation.Check(player.Connection!, CS_GETGUILDLIST_REQ);
        var guilds = player.Game.RankGuilds();
        player.Send(new P_SC_GetGuildList_Ack { count = (uint)guilds.Count });
        player.User.SendInBatches(guilds.Select(guild => guild.Describe()), batch => new P_SC_GetGuildList_Ntf { datas = batch });
    }

    public static P_SC_QueryGuild_Ack Search(Player player, P_CS_QueryGuild_Req request) =>
        new() { data = player.Game.FindGuild(request.guildName)?.Describe() ?? throw new Refusal() };

    public static void GetRanking(User user, P_CS_GetGuildRankData_Req _)
    {
        // The place is the position in RankGuilds counted from 1, so index 0 becomes rank 1.
        var ranking = user.Game.RankGuilds().Select((guild, index) => ToRankData(guild.Describe(), index + 1)).ToList();
        user.Send(new P_SC_GetGuildRankData_Ack { count = (ushort)ranking.Count });
        user.SendInBatches(ranking, batch => new P_SC_GetGuildRankData_Ntf { rankList = batch });
    }

    public static P_SC_GetGuildRaidRank_Ack GetRaidRanking(User user, P_CS_GetGuildRaidRank_Req request)
    {
        Refusal.If(RaidRankCheckInfoReader.getInstance().getItem((uint)request.raidID) == null);
        var results = new GuildRaidResults(user.Game, request.raidID);
        // Any type other than 0 is answered with the ranking by speed.
        var ranking = request.type == ByFirstPass ? results.ByDate() : results.BySpeed();
        return new() { code = user.Game.CodeForLoading(isEmpty: ranking.Count == 0), datas = ranking };
    }

    /// <summary>The event comes once for each hero of the team; only the first one changes anything.</summary>
    public static void RecordRaid(RaidPassed passed)
    {
        var (game, pass) = (passed.Player.Game, passed.Result.data);
        // A pass whose guild can't be found is ignored.
        if (game.FindGuild(pass.guildRealName) is not { } guild)
            return;
        // The server's own time is stamped on the pass before it is added, so the results hold
        // this time.
        pass.sendTime = game.Clock.Now;
        var results = new GuildRaidResults(game, pass.raidID);
        var isFirstPass = results.Add(pass);
        // Counted from 1 to match the ids of the reward rows. The place matters only if Add
        // reported a first pass, and a place without a row earns nothing.
        var place = (uint)results.ByDate().IndexOf(pass) + 1;
        if (!isFirstPass || GuildFirstRankRewardReader.getInstance().getItem(place) is not { } reward)
            return;

        guild.Data.contribution += (int)reward.contribution;
        // Members whose user or last character can't be found are skipped without stopping the
        // others.
        foreach (var player in pass.userList.Select(member => game.FindUser(member.userID)?.LastPlayer))
            player?.Mailbox.Send(new MultilingualMailData { mailInfoID = FirstPassMail, mcash = (int)reward.mcash });
    }

    public static void RewardPastWeek(CharacterSelected selected) => RewardPastWeek(selected.Player.Game);

    public static void RewardPastWeek(DayStarted day) => RewardPastWeek(day.Player.Game);

    private static void RewardPastWeek(GameServer game)
    {
        var directory = game.Section<GuildDirectory>();
        // Makes repeated calls within a week harmless, which matters because every character
        // selection leads here.
        if (directory.rewardedWeek == game.Clock.StartOfWeek)
            return;
        // 0 means that no week was recorded yet, so the first run just notes the current week.
        // After a gap of three weeks, the rewards are given once, not three times.
        if (directory.rewardedWeek != 0)
        {
            // Comes first, so that the contribution added by RewardFastestRaids can't influence
            // the places being rewarded.
            RewardRanking(game);
            RewardFastestRaids(game);
        }
        directory.rewardedWeek = game.Clock.StartOfWeek;
    }

    private static void RewardRanking(GameServer game)
    {
        foreach (var (index, guild) in game.RankGuilds().Index())
        {
            // A place without rewards is skipped, but later places are still looked up.
            if (GuildRankInfoReader.getInstance().getRewardsList(index + 1) is not { } rewards)
                continue;
            // Each user's last character gets the mail, with the place as its text: the guild at
            // index 2 reads "3".
            foreach (var user in guild.Users)
                user.LastPlayer?.Mailbox.SendWithText(RankingMail, $"{index + 1}", rewards.Select(group => (uint)group));
        }
    }

    private static void RewardFastestRaids(GameServer game)
    {
        foreach (var floor in RaidRankCheckInfoReader.getInstance().getAllItem().Keys)
        {
            foreach (var (index, pass) in new GuildRaidResults(game, (int)floor).BySpeed().Index())
            {
                // Contribution goes to the guild named in the pass, and is dropped if that guild
                // is no longer found.
                if (GuildSpeedRankRewardReader.getInstance().getItem((uint)index + 1) is { } reward)
                    game.FindGuild(pass.guildRealName)?.Data.contribution += (int)reward.contribution;
            }
        }
    }

    private static GuildRankData ToRankData(GuildData guild, int rank) => new()
    {
        rank = (ushort)rank,
        guildName = guild.realName,
        contribution = guild.contribution,
        ownerName = guild.ownerName,
        level = guild.level,
        icon = guild.icon,
    };
}
