/*
 * Applies the server's guild notices to the account's guildControl and then raises events, so that
 * listeners find the new state. Most handlers bind guildControl first and stop when there is no
 * account; a few use account?. instead and raise their event in either case. Some notices carry
 * finished values and others only differences that are added here, so a handler must not be run
 * twice for one notice. Changes worth a line in the guild's news go through addNews, while larger
 * changes to the player's own membership are loaded again through reload.
 */
using brav.vrk.guild.command;
using brav.vrk.guild.e;
using static ProtoC.DYNAMIC_TYPE;

namespace brav.vrk.battle.logic;

// What other players have changed in the guild.
public static partial class Cmd_Battle
{
    public static void onInitiationNtf(P_SC_Initiation_Ntf notice)
    {
        // Without an account the whole chain is skipped, but the event is still raised, so its
        // listeners can't take an account for granted.
        account?.guildControl.initiationList.Add(notice.data);
        EventModule.raise<InitiationEvent>();
    }

    public static void onLeaveGuildNtf(P_SC_LeaveGuild_Ntf notice)
    {
        // The pattern also proves that account isn't null, which is why the lines below use
        // account without a question mark.
        if (account?.guildControl is not { } guild)
            return;

        // Checked first, because the members aren't loaded until the player opens the guild screen.
        if (notice.userID == account.userID)
        {
            // Goes through reload, so nothing is asked of the server while no character is
            // selected.
            reload(new LoadSelfGuildDataCommand());
            guild.leave();
            EventModule.raise<SelfKickedOutGuildEvent>();
            return;
        }

        // The nickname has to be read before removeMember, because the news below still needs it.
        // For a user who isn't found, the notice ends here without news or an event.
        if (guild.getMemberNickName(notice.userID) is not { } nickname)
            return;
        account.chatControl.removeGuildMemberChatInfo(notice.userID);
        guild.removeMember(notice.userID);
        addNews(DYT_EXIT, nickname);
        EventModule.raise<UpdateMembersEvent>();
    }

    public static void onGuildInvitationNtf(P_SC_GuildInvitation_Ntf notice)
    {
        if (account == null)
            return;
        account.friendControl.addGuildInvitation(notice.guildName, notice.guildLevel, notice.ownerName, notice.ownerLevel);
        // The event repeats the notice's values, so listeners needn't search the friend control;
        // what the notice calls owner is called president there.
        EventModule.raise<GuildInvitationNotifyEvent>(e =>
        {
            e.guildName = notice.guildName;
            e.guildLevel = notice.guildLevel;
            e.presidentName = notice.ownerName;
            e.presidentLevel = notice.ownerLevel;
        });
    }

    public static void onGuildNoticeNtf(P_SC_GuildNotice_Ntf notice)
    {
        // An unknown writer stops the notice as a missing account does: the old text stays and no
        // news is added.
        if (account?.guildControl is not { } guild || guild.getMemberNickName(notice.userID) is not { } writer)
            return;
        guild.selfInfo.mainInfo.notice = notice.content;
        addNews(DYT_NOTICE, writer);
        EventModule.raise<UpdateGuildMainInfoEvent>();
    }

    public static void onGuildDeclarationNtf(P_SC_GuildDeclaration_Ntf notice)
    {
        if (account?.guildControl is not { } guild)
            return;
        guild.selfInfo.mainInfo.data.declaration = notice.content;
        // Unlike the guild notice above, the declaration is taken over even if the member isn't
        // found; addNews then gets null as the name.
        addNews(DYT_DECLARATION, guild.getMemberNickName(notice.userID));
        EventModule.raise<UpdateGuildMainInfoEvent>();
    }

    public static void onGuildDonateNtf(P_SC_GuildDonate_Ntf notice)
    {
        if (account?.guildControl is not { } guild)
            return;
        // Has to run before the additions, since a reset after them could wipe out what this
        // donation adds.
        guild.tryResetDonateInfo();
        var info = guild.selfInfo.mainInfo;
        // With 4 donations and a contribution of 500 before, a notice with a contribution of 20
        // leaves 5 and 520.
        info.data.dayContribution++; // counts donations, whatever their size
        info.data.contribution += notice.contribution;
        info.gcash += notice.gcash;
        guild.addContribute(notice.contribution, notice.userID);
        // Comes after the totals and the member's own share are raised, so that the reward state
        // is worked out with this donation included.
        guild.updateRewardState();
        EventModule.raise<DonateNotifyEvent>();
    }

    public static void onGuildChangePositionNtf(P_SC_GuildChangePosition_Ntf notice)
    {
        if (account?.guildControl is not { } guild)
            return;
        var isMine = notice.targetID == account.userID;
        // targetID is the member whose position changes, and userID only supplies the first name
        // in the news. The change is made before the check of authority below, so that the check
        // can go by the player's new position.
        guild.changePosition(notice.position, notice.targetID, isMine);

        // Applicants aren't loaded for a member who may not admit them.
        if (isMine && GuildAuthorityInfoReader.getInstance().checkHaveRoot(AUTHORITY_TYPE.AUT_APPOINTMENT))
            reload(new LoadInitiationListCommand());
        addNews(DYT_POSITION, guild.getMemberNickName(notice.userID), guild.getMemberNickName(notice.targetID), notice.position);
        EventModule.raise<UpdateMembersEvent>();
    }

    /// <summary>The player's own application was accepted.</summary>
    public static void onJoinGuildNtf(P_SC_JoinGuild_Ntf notice)
    {
        if (account == null)
            return;
        // Once the player is in a guild, the invitations that onGuildInvitationNtf collected are
        // of no more use.
        account.friendControl.clearGuildInvitations();
        // The notice supplies only the guild's name for the event; the guild's data has to come
        // through this load.
        reload(new LoadMyGuildInfoCommand(openTab: false));
        EventModule.raise<JoinGuildNotifyEvent>(e => e.guildName = notice.guild);
    }

    public static void onNewUserJoinGuildNtf(P_SC_NewUserJoinGuild_Ntf notice)
    {
        // The player's own joining is left to onJoinGuildNtf, which loads the guild instead of
        // adding a single member.
        if (account == null || notice.member.data.userID == account.userID)
            return;
        account.guildControl.addSingleMemberInfo(notice.member);
        // Sorted before the event is raised, so that listeners find the new member in its proper
        // place.
        account.guildControl.sortMemberList();
        addNews(DYT_JOIN, notice.member.data.nickname);
        EventModule.raise<UpdateMembersEvent>();
    }

    public static void onGuildGcashChangeNtf(P_SC_GuildGcashChange_Ntf notice)
    {
        // The count is a difference and not the new balance: 300 with a count of 50 becomes 350.
        account?.guildControl.selfInfo.mainInfo.gcash += notice.count;
        EventModule.raise<GuildGcashChangeNotifyEvent>();
    }

    public static void onGuildDevelopmentNtf(P_SC_GuildDevelopment_Ntf notice)
    {
        account?.guildControl.setDevelopment(notice.type, notice.level, notice.time);
        EventModule.raise<GuildDevelopmentNotifyEvent>(e => (e.type, e.level, e.time) = (notice.type, notice.level, notice.time));
    }

    public static void onGuildSkillLevelUpNtf(P_SC_GuildSkillLevelUp_Ntf notice)
    {
        // The level is the one reached, not a number of levels to add, and the event passes on the
        // same number.
        account?.guildControl.finishSkillLevelUp(notice.skillIndex, notice.level);
        EventModule.raise<GuildSkillLevelUpNotifyEvent>(e => (e.skillIndex, e.level) = (notice.skillIndex, notice.level));
    }

    public static void onChangeGuildIconNtf(P_SC_ChangeIcon_Ntf notice)
    {
        if (account?.guildControl is not { } guild)
            return;
        // No user is read from this notice, so the news names the guild's host.
        addNews(DYT_ICON, guild.hostName);
        guild.selfInfo.mainInfo.data.icon = notice.icon;
        EventModule.raise<UpdateGuildMainInfoEvent>();
    }

    /// <summary>
    /// A null name2 and a position of -1 stand for "not given"; of the handlers here, only the
    /// change of position passes both. The time is read from the client's clock on arrival, not
    /// from the notice. Without an account nothing is added.
    /// </summary>
    private static void addNews(DYNAMIC_TYPE type, string? name1, string? name2 = null, int position = -1) =>
        account?.guildControl.addGuildNews((byte)type, name1, name2, position, time.now());
}
