/*
 * Answers a player's requests for their own guild's data, members and news, and adds the guild's
 * part to events raised elsewhere: a hero joining, a chat being routed, a reward being granted and
 * a hunt being passed. GetDetail and GetNews start from NeedGuild, while the other methods use
 * FindGuild and cope with a missing guild themselves. An event handler works by changing the
 * object it is given, such as the hero, the audience or the grant. No state is kept here: it lives
 * in the guild, the user's sections and the wallet.
 */
using static ProtoC.REWARD_ITEM_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Loads the player's guild, and handles the guild's part of heroes, chat and rewards.</summary>
[Conversation]
public static class GuildDataConversation
{
    private const byte NoPosition = byte.MaxValue;

    public static P_SC_GetSelfGuildData_Ack GetSelfGuildData(Player player, P_CS_GetSelfGuildData_Req _)
    {
        var guild = player.User.FindGuild();
        var member = guild?.FindMember(player.ID);
        // A player without a guild still gets a full answer: empty names, icon 0, position 255 and
        // join time 0. The guild cash, the leaving time and the milestones belong to the player or
        // the user, so they are filled in either way.
        return new()
        {
            code = player.Game.CodeForLoading(isEmpty: guild == null),
            guildName = guild?.Name ?? "",
            realName = guild?.Name ?? "",
            icon = guild?.Data.icon ?? 0,
            development = guild?.Detail.development ?? [],
            position = member?.position ?? NoPosition,
            joinTime = member?.joinTime ?? 0,
            leaveGuildTime = player.User.MustWaitForGuild() ? player.User.Section<Membership>().leftAt : 0,
            guildCash = player.Wallet[CHARACTER_CASH_TYPE.CCT_GUILDCASH],
            donateRewards = GuildDonationConversation.MilestonesTakenToday(player.User),
        };
    }

    public static void GetDetail(Player player, P_CS_GetGuildDetailData_Req _)
    {
        var guild = player.NeedGuild();
        guild.Describe();
        player.Send(new P_SC_GetGuildDetailData_Ack { detailData = guild.Detail });
        // The members follow the acknowledgement in batches, and each is refreshed as the batches
        // are built.
        player.User.SendInBatches(guild.Members.Select(guild.Refresh), batch => new P_SC_GetGuildDetailData_Ntf { members = batch });
    }

    public static void GetNews(Player player, P_CS_GetDynamicData_Req _)
    {
        var news = player.NeedGuild().Record.news;
        player.Send(new P_SC_GetDynamicData_Ack { count = news.Count });
        // Sends the news in the reverse of its stored order. The static call leaves the record
        // untouched, whereas List's own Reverse would turn it round in place.
        player.User.SendInBatches(Enumerable.Reverse(news), batch => new P_SC_GetDynamicData_Ntf { dataList = batch });
    }

    public static void AddToHero(HeroJoining joining)
    {
        // Outside a guild the hero's guild fields stay as they came.
        if (joining.Player.User.FindGuild() is not { } guild)
            return;
        var hero = joining.Hero;
        (hero.guildName, hero.guildRealName, hero.guildIcon, hero.guildSkills) = (guild.Name, guild.Name, guild.Data.icon, guild.Detail.skills);
    }

    public static void RouteChat(ChatRouting routing)
    {
        var player = routing.Player;
        if (routing.Channel != CHAT_CHANNEL_TYPE.CCT_GUILD || player.User.FindGuild() is not { } guild)
            return;
        // Silence stops a user from speaking, but a routing that isn't speech still gets its
        // audience and history name.
        Refusal.If(routing.IsSpeaking && player.User.IsSilenced());
        routing.Audience.AddRange(guild.Users);
        routing.HistoryName = guild.Key;
    }

    /// <summary>These rewards lapse outside a guild, and newcomers earn no contribution.</summary>
    public static void Grant(RewardGranting granting)
    {
        // Returning without Accept leaves reward types of other kinds untouched.
        if (granting.Type is not (REWARD_TYPE.RT_GUILD_RESOURCES or REWARD_TYPE.RT_PERSONCONTRIBUTION))
            return;
        var (player, _, count) = granting;
        var guild = player.User.FindGuild();
        if (guild != null && granting.Type == REWARD_TYPE.RT_GUILD_RESOURCES)
        {
            guild.ChangeFunds(count);
            granting.Accept(Rewards.Receipt(RIT_GUILD_RESOURCES, new() { guildResources = new() { count = count } }));
        }
        else if (guild != null && !guild.IsNewcomer(player))
        {
            // A guild that gets this far means the type is contribution, because resources were
            // dealt with above.
            guild.Credit(player, count);
            granting.Accept(Rewards.Receipt(RIT_CONTRIBUTION, new() { contribution = new() { count = count } }));
        }
        else
        {
            // Accepts without a receipt: the grant counts as handled although nothing was given.
            // This covers both types outside a guild, and contribution for a newcomer.
            granting.Accept();
        }
    }

    public static void ReportHunt(HuntPassed passed)
    {
        // A pass marked as a guild's adds no news if the player has no guild.
        if (passed.Pass.isGuild)
            passed.Player.User.FindGuild()?.AddNews(DYNAMIC_TYPE.DYT_HUNT, passed.Player.Nickname);
    }
}
