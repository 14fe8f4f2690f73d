using brav.vrk.guild;
using static ProtoC.AUTHORITY_TYPE;
using static ProtoC.DYNAMIC_TYPE;
using static ProtoC.POSITION_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>The guild's texts and icon, and appointing, kicking and silencing its members.</summary>
[Conversation]
public static class GuildAdministrationConversation
{
    // Error codes of the mute request
    private const int NoRightToSilence = 3;
    private const int NotAMember = 4;
    private const int RankTooHigh = 5;

    private const int SilenceTime = 3600;
    private const int MaxTextLength = 200;

    public static P_SC_GuildNotice_Ack SetNotice(Player player, P_CS_GuildNotice_Req request)
    {
        var guild = player.NeedGuild(AUT_NOTICE);
        guild.Detail.notice = CheckText(request.content);
        guild.AddNews(DYT_NOTICE, player.Nickname);
        guild.Broadcast(new P_SC_GuildNotice_Ntf { content = request.content, userID = player.ID });
        return new();
    }

    public static P_SC_GuildDeclaration_Ack SetDeclaration(Player player, P_CS_GuildDeclaration_Req request)
    {
        var guild = player.NeedGuild(AUT_DECLARATION);
        guild.Data.declaration = CheckText(request.content);
        guild.AddNews(DYT_DECLARATION, player.Nickname);
        guild.Broadcast(new P_SC_GuildDeclaration_Ntf { content = request.content, userID = player.ID });
        return new();
    }

    public static P_SC_ChangeIcon_Ack SetIcon(Player player, P_CS_ChangeIcon_Req request)
    {
        var guild = player.NeedGuild(AUT_DECLARATION);
        guild.Data.icon = CheckIcon(request.icon);
        guild.AddNews(DYT_ICON, player.Nickname);
        guild.Broadcast(new P_SC_ChangeIcon_Ntf { icon = request.icon });
        return new();
    }

    public static P_SC_SetRemarks_Ack SetRemarks(Player player, P_CS_SetRemarks_Req request)
    {
        Refusal.Unless(CharacterConversation.IsValidNickname(request.remarks));
        Refusal.If(player.Game.FindPlayer(request.remarks) is { } namesake && namesake.User != player.User);
        player.NeedGuild().FindMember(player.ID)!.data.remarks = request.remarks;
        return new();
    }

    public static P_SC_GuildChangePosition_Ack ChangePosition(Player player, P_CS_GuildChangePosition_Req request)
    {
        var (guild, position) = (player.NeedGuild(), (POSITION_TYPE)request.position);
        var target = guild.FindMember(request.userID) ?? throw new Refusal();
        Refusal.Unless(position <= PT_ELITE && MayAppoint(guild, player, target, position));
        if (position == PT_PRESIDENT)
            guild.Appoint(guild.President, PT_ELITE, player.ID);
        Refusal.If(guild.Members.Count(member => member.position == request.position) == GuildControl.getPositionLimitCount(request.position));
        guild.Appoint(target, position, player.ID);
        guild.AddNews(DYT_POSITION, player.Nickname, target.data.nickname, request.position);
        return new();
    }

    public static P_SC_GuildKickUser_Ack Kick(Player player, P_CS_GuildKickUser_Req request)
    {
        var guild = player.NeedGuild(AUT_KICKUSER);
        var target = guild.FindMember(request.userID) ?? throw new Refusal();
        Refusal.Unless(guild.Outranks(player, target));
        guild.Remove(target);
        guild.AddNews(DYT_KICK, player.Nickname, target.data.nickname);
        player.Game.FindUser(request.userID)?.Send(new P_SC_LeaveGuild_Ntf { userID = request.userID });
        return new();
    }

    public static P_SC_GuildForbiddenSpeak_Ack Silence(Player player, P_CS_GuildForbiddenSpeak_Req request)
    {
        var guild = player.NeedGuild();
        Refusal.Unless(guild.Allows(player, AUT_FORBIDDENSPEAK), NoRightToSilence);
        Refusal.Unless(guild.Outranks(player, guild.FindMember(request.userID) ?? throw new Refusal(NotAMember)), RankTooHigh);
        if (player.Game.FindUser(request.userID) is { } user)
        {
            user.Section<Membership>().silencedUntil = player.Now + SilenceTime;
            TellSilence(user);
        }
        return new();
    }

    public static void RemindOfSilence(CharacterSelected selected) => TellSilence(selected.Player.User);

    internal static bool IsSilenced(this User user) => user.Game.Clock.IsBefore(user.Section<Membership>().silencedUntil, SilenceTime);

    internal static string CheckText(UTF8String text) => text.ToString() is { Length: <= MaxTextLength } value ? value : throw new Refusal();

    internal static byte CheckIcon(byte icon) => icon < Settings.max_guild_icon_count ? icon : throw new Refusal();

    /// <summary>An officer may step down one rank, or appoint a lower-ranked full member to a position below their own.</summary>
    private static bool MayAppoint(Guild guild, Player player, MemberData target, POSITION_TYPE position)
    {
        var own = guild.PositionOf(player);
        if (target.data.userID == player.ID)
            return own != PT_PRESIDENT && position == own + 1;
        if (target.position == (byte)PT_MEMBER || !guild.Outranks(player, target))
            return false;
        return position == PT_PRESIDENT
            ? own == PT_PRESIDENT && guild.Allows(player, AUT_ABDICATE)
            : own < position && guild.Allows(player, AUT_APPOINTMENT);
    }

    private static void TellSilence(User user)
    {
        if (user.IsSilenced())
            user.Send(new P_SC_GuildForbiddenSpeak_Ntf { forbiddenSpeakTime = user.Section<Membership>().silencedUntil });
    }
}
