namespace brav.vrk.battle.logic;

// Notices of rooms, friends, chat, mail and the guild.
public static partial class Cmd_Battle
{
    [Pending]
    public static bool onUpdateRoomDataNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateRoomPasswordNtf(Session session, Message message) => true;

    [Pending]
    public static bool onUpdateCharStateNtf(Session session, Message message) => true;

    [Pending]
    public static bool onRoomStartBattleNtf(Session session, Message message) => true;

    [Pending]
    public static bool onRoomEnterBattleNtf(Session session, Message message) => true;

    [Pending]
    public static bool onInviteFriendJoinRoomNtf(Session session, Message message) => true;

    [Pending]
    public static bool onNewMailListNtf(Session session, Message message) => true;

    [Pending]
    public static bool onBroadCastMessage(Session session, Message message) => true;

    [Pending]
    public static bool onChatBrd(Session session, Message message) => true;

    [Pending]
    public static bool onInviteFriend(Session session, Message message) => true;

    [Pending]
    public static bool onNewFriend(Session session, Message message) => true;

    [Pending]
    public static bool onDeleteFriendNotify(Session session, Message message) => true;

    [Pending]
    public static bool onInvitedBattle(Session session, Message message) => true;

    [Pending]
    public static bool onRecvRefuseInvitaion(Session session, Message message) => true;

    [Pending]
    public static bool onChangeBattleRoomStateNotify(Session session, Message message) => true;

    [Pending]
    public static bool onRoomOwnerChangedNotify(Session session, Message message) => true;

    [Pending]
    public static bool onInitiationNtf(Session session, Message message) => true;

    [Pending]
    public static bool onLeaveGuildNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildInvitationNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildNoticeNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildDeclarationNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildDonateNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildChangePositionNtf(Session session, Message message) => true;

    [Pending]
    public static bool onJoinGuildNtf(Session session, Message message) => true;

    [Pending]
    public static bool onNewUserJoinGuildNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildGcashChangeNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildDevelopmentNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildSkillLevelUpNtf(Session session, Message message) => true;

    [Pending]
    public static bool onChangeGuildIconNtf(Session session, Message message) => true;

    [Pending]
    public static bool onGuildLevelUpNtf(Session session, Message message) => true;
}
