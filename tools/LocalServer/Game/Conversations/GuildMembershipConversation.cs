/*
 * Covers a guild's life from the player's side: founding it, applying to it, leaving it and
 * dissolving it, plus the timed end of a newcomer's probation. Each request runs its refusals
 * first and changes the guild afterwards. Apply either admits the player directly or puts them on
 * the applicant list. EndProbations is driven by the clock, not by a player, and works through the
 * probations stored in GuildDirectory.
 */
using brav.vrk.guild.command;
using static ProtoC.POSITION_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Founding, applying to, leaving and dissolving a guild.</summary>
[Conversation]
public static class GuildMembershipConversation
{
    private const int NameTaken = 2;
    private const int CannotApply = 2;
    private const uint CreationRow = 1;
    private const int MaxNameLength = 16;
    private const int MaxGuilds = 200;
    private const int MaxApplicants = 50;

    public static P_SC_CreateGuild_Ack Create(Player player, P_CS_CreateGuild_Req request)
    {
        var (game, name, rules) = (player.Game, request.name.ToString(), GuildCreateInfoReader.getInstance().getItem(CreationRow)!);
        Refusal.If(player.User.FindGuild() != null || player.User.MustWaitForGuild() || player.Detail.level < rules.needLevel);
        // An invalid name gets the same code as one already in use.
        Refusal.Unless(Names.IsValid(name, MaxNameLength), NameTaken);
        Refusal.If(game.FindGuild(name) != null, NameTaken);
        Refusal.If(game.Section<GuildDirectory>().names.Count >= MaxGuilds);
        // Paid after the checks on player, name and number of guilds, so those refusals cost
        // nothing.
        player.Wallet.Pay(rules.costs);

        var declaration = GuildAdministrationConversation.CheckText(request.declaration);
        var guild = Guild.Found(game, name, declaration, GuildAdministrationConversation.CheckIcon(request.icon), (int)rules.initGcash);
        guild.Enrol(player.ToGuildUser(), PT_PRESIDENT);
        guild.Record.applicants.AddRange(SampleGuilds.Applicants());
        return new();
    }

    public static void Apply(Player player, P_CS_JoinGuild_Req request)
    {
        var guild = player.Game.FindGuild(request.guildName) ?? throw new Refusal(CannotApply);
        var applicants = guild.Record.applicants;
        // The refusals with a code of their own come before the general one, so that a player who
        // has already applied to a full guild is told about the application.
        Refusal.If(player.User.MustWaitForGuild(), JoinGuildCommand.STILL_WAITING);
        Refusal.Unless(player.User.HasGuildLevel(), JoinGuildCommand.LEVEL_TOO_LOW);
        Refusal.If(applicants.Exists(applicant => applicant.userID == player.ID), JoinGuildCommand.ALREADY_APPLIED);
        Refusal.If(player.User.FindGuild() != null || guild.IsFull || applicants.Count >= MaxApplicants, CannotApply);
        // Sent by hand so that it precedes the messages caused by joining. Refusals therefore
        // belong above this line, as the client has been told of success from here on.
        player.Send(new P_SC_JoinGuild_Ack());

        var applicant = player.ToGuildUser();
        // A guild led by a sample president takes the player in at once, without using the
        // applicant list.
        if (guild.President.IsSample())
        {
            guild.Admit(applicant);
            return;
        }
        applicants.Add(applicant);
        guild.Broadcast(new P_SC_Initiation_Ntf { data = applicant });
    }

    /// <summary>A president has to hand the guild over first.</summary>
    public static P_SC_LeaveGuild_Ack Leave(Player player, P_CS_LeaveGuild_Req _)
    {
        var guild = player.NeedGuild();
        Refusal.If(guild.PositionOf(player) == PT_PRESIDENT);
        guild.Remove(guild.FindMember(player.ID)!);
        guild.AddNews(DYNAMIC_TYPE.DYT_EXIT, player.Nickname);
        return new();
    }

    public static P_SC_DissolveGuild_Ack Dissolve(Player player, P_CS_DissolveGuild_Req _)
    {
        var guild = player.NeedOwnGuild();
        // The president must be the last member; this is also how a president can get out without
        // handing the guild over.
        Refusal.If(guild.Members.Count > 1);
        // The president is removed while the guild still exists, and the guild is dissolved after
        // that.
        guild.Remove(guild.President);
        guild.Dissolve();
        return new();
    }

    public static void EndProbations(SecondPassed passed)
    {
        var (game, probations) = (passed.Game, passed.Game.Section<GuildDirectory>().probations);
        // FindAll returns a new list, so removing from probations inside the loop doesn't disturb
        // it.
        foreach (var ended in probations.FindAll(probation => !game.Clock.IsBefore(probation.endsAt, Guild.ProbationTime)))
        {
            probations.Remove(ended);
            var guild = new Guild(game, ended.guildName);
            // Relies on the member still being in the guild, so a probation has to be dropped when
            // its member leaves or the guild goes.
            var member = guild.FindMember(ended.userID)!;
            // The appointment is made in the president's name, since no player is acting here.
            guild.Appoint(member, PT_ELITE, guild.President.data.userID);
            guild.AddNews(DYNAMIC_TYPE.DYT_AUTOCHANGEPOSITION, member.data.nickname);
        }
    }
}
