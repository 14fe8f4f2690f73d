/*
 * Turns guild actions into messages for the server, one per call. Actions on the player's own
 * guild name no guild, while joining, answering an invitation and searching identify one by its
 * name. Members and applicants are identified by user ID. The methods return void and check
 * nothing before sending, so rights, lengths and costs are not tested on this path.
 */
namespace brav.vrk.battle.logic.net;

// Requests: the guild.
public partial class BattleSession
{
    public void sendGetGuildList() => send(CS_GETGUILDLIST_REQ);

    public void sendCreateGuild(string name, string declaration, byte icon) =>
        send(new P_CS_CreateGuild_Req { name = name, declaration = declaration, icon = icon });

    /// <summary>
    /// The guild is identified by name, not by an ID, so the text must reach this call exactly as
    /// the guild spells it.
    /// </summary>
    public void sendJoinGuild(string guildName) => send(new P_CS_JoinGuild_Req { guildName = guildName });

    public void sendLeaveGuild() => send(CS_LEAVEGUILD_REQ);

    public void sendGuildInvitation(int userID) => send(new P_CS_GuildInvitation_Req { userID = userID });

    /// <summary>
    /// Carries the guild name and no yes or no, unlike the answer to an applicant, which has an
    /// approval flag.
    /// </summary>
    public void sendHandleGuildInvitation(string guildName) =>
        send(new P_CS_HandleGuildInvitation_Req { guildName = guildName });

    public void sendGuildKickUser(int userID) => send(new P_CS_GuildKickUser_Req { userID = userID });

    public void sendGuildNotice(string content) => send(new P_CS_GuildNotice_Req { content = content });

    public void sendGuildDeclaration(string content) => send(new P_CS_GuildDeclaration_Req { content = content });

    public void sendLoadMyGuildInfo() => send(CS_GETGUILDDETAILDATA_REQ);

    public void sendGuildDonate(byte type) => send(new P_CS_GuildDonate_Req { type = type });

    public void sendGuildLevelUp() => send(CS_GUILDLEVELUP_REQ);

    public void sendGuildChangePosition(int userID, byte position) =>
        send(new P_CS_GuildChangePosition_Req { userID = userID, position = position });

    public void sendLoadInitiationList() => send(CS_GETINITIATIONLIST_REQ);

    /// <summary>
    /// One message serves both answers: approval is true to accept the applicant and false to turn
    /// them down.
    /// </summary>
    public void sendHandleInitationList(int userID, bool approval) =>
        send(new P_CS_HandleInitiationList_Req { userID = userID, approval = approval });

    /// <summary>
    /// The caller builds the packet itself, and it is passed on as it is.
    /// </summary>
    public void sendGuildForbid(P_CS_GuildForbiddenSpeak_Req pkt) => send(pkt);

    public void sendGuildDevelopment(byte type) => send(new P_CS_GuildDevelopment_Req { type = type });

    /// <summary>
    /// The ID is sent as skillIndex, so it must be the number that field expects.
    /// </summary>
    public void sendGuildSkillLevelUp(byte id) => send(new P_CS_GuildSkillLevelUp_Req { skillIndex = id });

    public void sendChangeGuildIcon(byte icon) => send(new P_CS_ChangeIcon_Req { icon = icon });

    public void sendLoadGuildNews() => send(CS_GETDYNAMICDATA_REQ);

    public void sendLoadSelfGuildData() => send(CS_GETSELFGUILDDATA_REQ);

    public void sendDissolveGuild() => send(CS_DISSOLVEGUILD_REQ);

    public void sendTakeDonateReward(int id) => send(new P_CS_TakeDonateReward_Req { id = id });

    public void sendLoadGuildRankList() => send(CS_GETGUILDRANKDATA_REQ);

    /// <summary>
    /// The name parameter fills the remarks field; no user is named in the message.
    /// </summary>
    public void sendReMark(string name) => send(new P_CS_SetRemarks_Req { remarks = name });

    public void sendGuildSign() => send(CS_GUILDSIGN_REQ);

    public void sendLoadGuildRaidRankInfo(byte type, int raidID) =>
        send(new P_CS_GetGuildRaidRank_Req { type = type, raidID = raidID });

    public void sendSerachGuildInfo(string guildName) => send(new P_CS_QueryGuild_Req { guildName = guildName });

    /// <summary>
    /// The page is sent in the packet's type field, as it is for the guild score.
    /// </summary>
    public void sendGetPersonScore(byte page) => send(new P_CS_GetPresonScore_Req { type = page });

    public void sendGetGuildScore(byte page) => send(new P_CS_GetGuildScore_Req { type = page });

    public void sendTakeGuildBattleReward(byte type) => send(new P_CS_TakeGuildBattleReward_Req { type = type });
}
