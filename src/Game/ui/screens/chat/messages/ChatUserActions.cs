using brav.vrk.battle.logic.net.command;
using brav.vrk.chat.e;
using game.ui.uidata.raid;
using game.ui.uidata.team;
using game.ui.uidata.transport;

namespace game.ui.uidata.chat;

/// <summary>Carries out what the player chooses in the user menu.</summary>
public static class ChatUserActions
{
    public static void addUser(ChatUser user) => Requests.send(new AddFriendCommand(user.nickname));

    public static void chatUser(ChatUser user)
    {
        LocalPlayer.account?.chatControl.addStranger(user);
        OpenPrivateChatUserEvent.fireEvent(user.userID);
    }

    public static void blackUser(ChatUser user)
    {
        if (LocalPlayer.account?.friendControl.hasFriend(user.userID) == true)
            Toast.middle(ChatStringTable.CanNotBlackListFriend);
        else
            Requests.send(new AddBlackListReqCommand(user));
    }

    public static void reportUser(ChatInfo info) =>
        OpenReportChatUserEvent.fireEvent(info.speaker, info.content.content, info.time);

    /// <summary>Invites into the team room that the player is in, or from the camp into a new room.</summary>
    public static void InviteUser(ChatUser user)
    {
        if (LocalPlayer.battle is not { } battle)
            return;
        if (battle.floor.isTeamRoom())
            inviteIntoRoom(user, battle);
        else if (battle.floor.isLobby())
            createRoomAndInvite(user);
    }

    public static void guildForbidSpeakUser(ChatUser user)
    {
        if (LocalPlayer.account?.guildControl is not { } guild)
            return;
        if (!guild.checkHaveMyGuild())
            Toast.middle(ChatStringTable.NoGuild);
        else if (!guild.hasForbidSpeakAuthority())
            Toast.middle(ChatStringTable.NoForbidAuthority);
        else
            Requests.send(new GuildForbidSpeakCommand((int)user.userID));
    }

    public static void onGuildForbidSpeakResult(int errorCode) => Toast.middle(errorCode switch
    {
        0 => ChatStringTable.ForbidSpeakSuccess,
        1 => ChatStringTable.NoGuild,
        2 => ChatStringTable.SelfNotInGuildList,
        3 => ChatStringTable.NoForbidAuthority,
        4 => ChatStringTable.TargetNotInGuildList,
        5 or 6 => ChatStringTable.CanNotForbidTarget,
        _ => ChatStringTable.ForbidFailed.format(errorCode),
    });

    private static void inviteIntoRoom(ChatUser user, Battle room)
    {
        var raidID = (int)GameDataCenter.getInstance().raidID;
        Requests.send(new InviteFriendCommand(user.userID, raidID, room.mplayerRaidControl.selectedLevel));
    }

    private static void createRoomAndInvite(ChatUser user)
    {
        Departure.openTeamRoom(TeamUIData.SOURCE.EXIT, difficulty: 0, floor: 0);
        if (LocalPlayer.hero != null)
            RaidCommand.onRaidInvite(user.userID);
    }
}
