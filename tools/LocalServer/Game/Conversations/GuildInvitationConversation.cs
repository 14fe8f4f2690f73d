/*
 * Brings players into a guild with an officer's help, in two separate flows. Invite stores the
 * guild's name in the guest's Membership section and notifies the guest, and Accept later admits a
 * player whose section holds that name. GetApplicants lists the guild's stored applications, and
 * Decide removes one and admits the applicant if it was approved. Conditions are checked again at
 * the moment of joining, because the guild may have filled up or the player may have joined
 * another in the meantime.
 */
using brav.vrk.guild.command;

namespace LocalServer.Game.Conversations;

/// <summary>The two ways into a guild that need an officer: an invitation, or the approval of an application.</summary>
[Conversation]
public static class GuildInvitationConversation
{
    // Error codes of inviting
    private const int AlreadyMember = 4;
    private const int NoRoomToInvite = 7;
    private const int NoSuchPlayer = 8;
    private const int Offline = 9;
    private const int InOtherGuild = 11;
    private const int GuestMustWait = 12;
    private const int GuestLevelTooLow = 13;

    // Error codes of accepting an invitation
    private const int MustWait = 3;
    private const int NoSuchGuild = 4;
    private const int NoRoomToAccept = 6;

    public static P_SC_GuildInvitation_Ack Invite(Player player, P_CS_GuildInvitation_Req request)
    {
        var guild = player.NeedGuild();
        // Positions are ordered with the higher ranks at the lower values, so anything beyond
        // recruiter is refused.
        Refusal.If(guild.PositionOf(player) > POSITION_TYPE.PT_RECRUITER);
        var guest = player.Game.FindUser(request.userID) ?? throw new Refusal(NoSuchPlayer);
        // Has to precede the next check, which would report a member of this very guild as
        // belonging to another.
        Refusal.If(guest.FindGuild() == guild, AlreadyMember);
        Refusal.If(guest.FindGuild() != null, InOtherGuild);
        Refusal.If(guild.IsFull, NoRoomToInvite);
        // The guest needs a connection with a character in play, since the invitation is shown by
        // a notice sent right away.
        Refusal.If(guest.Connection?.Player == null, Offline);
        Refusal.If(guest.MustWaitForGuild(), GuestMustWait);
        Refusal.Unless(guest.HasGuildLevel(), GuestLevelTooLow);

        // A repeated invitation sends the notice again but doesn't store the name twice.
        if (!IsInvited(guest, guild))
            guest.Section<Membership>().invitations.Add(guild.Name);
        var president = guild.Refresh(guild.President).data;
        guest.Send(new P_SC_GuildInvitation_Ntf
        {
            guildName = guild.Name,
            realName = guild.Name,
            guildLevel = guild.Data.level,
            ownerName = president.nickname,
            ownerLevel = president.level,
        });
        return new();
    }

    public static P_SC_HandleGuildInvitation_Ack Accept(Player player, P_CS_HandleGuildInvitation_Req request)
    {
        var guild = player.Game.FindGuild(request.guildName) ?? throw new Refusal(NoSuchGuild);
        // The guild's name comes from the request, so it must match a stored invitation.
        Refusal.Unless(IsInvited(player.User, guild) && player.User.FindGuild() == null);
        Refusal.If(player.User.MustWaitForGuild(), MustWait);
        Refusal.If(guild.IsFull, NoRoomToAccept);
        guild.Admit(player.ToGuildUser());
        return new();
    }

    public static void GetApplicants(Player player, P_CS_GetInitiationList_Req _)
    {
        var applicants = player.NeedGuild(AUTHORITY_TYPE.AUT_AUDIT).Record.applicants;
        player.Send(new P_SC_GetInitiationList_Ack { count = (uint)applicants.Count });
        player.User.SendInBatches(applicants, batch => new P_SC_GetInitiationList_Ntf { dataList = batch });
    }

    /// <summary>Returns its error codes instead of throwing, so that the removal of an ineligible applicant is committed.</summary>
    public static P_SC_HandleInitiationList_Ack Decide(Player player, P_CS_HandleInitiationList_Req request)
    {
        var guild = player.NeedGuild(AUTHORITY_TYPE.AUT_AUDIT);
        var applicant = guild.Record.applicants.Find(each => each.userID == request.userID);
        // If no application was found, applicant is null and nothing is removed.
        guild.Record.applicants.RemoveAll(each => each == applicant);
        var user = player.Game.FindUser(request.userID);
        // An ID without a user passes this check and the next one, so such an applicant can still
        // be admitted.
        if (user?.FindGuild() != null)
            return new() { code = HandleInitationList.HAS_GUILD };
        if (user?.MustWaitForGuild() == true)
            return new() { code = HandleInitationList.STILL_WAITING };
        // A rejection is complete at this point, because the application has already been removed.
        if (!request.approval)
            return new();

        // Unlike the codes returned above, this throws, so the removal isn't committed: when the
        // guild is full, the applicant stays on the list and can be approved later.
        Refusal.If(applicant == null || guild.IsFull);
        guild.Admit(applicant);
        return new();
    }

    private static bool IsInvited(User user, Guild guild) => user.Section<Membership>().invitations.Exists(name => name == guild.Name);
}
