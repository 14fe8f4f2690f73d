using brav.vrk.battle.logic.net.command;
using brav.vrk.chat.e;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using game.ui.uidata.raid;
using game.ui.uidata.team;

namespace game.ui.uidata.chat;

/// <summary>Carries out what the player chooses in the user menu.</summary>
public static class ChatUserActions
{
    private const int TEAM_SIZE = 2;

    public static void addUser(ChatUser user) => request(new AddFriendCommand(user.nickname));

    public static void chatUser(ChatUser user)
    {
        LocalPlayer.account?.chatControl.addStranger(user);
        OpenPrivateChatUserEvent.fireEvent(user.userID);
    }

    public static void blackUser(ChatUser user)
    {
        if (LocalPlayer.account?.friendControl.hasFriend(user.userID) == true)
            toast(ChatStringTable.CanNotBlackListFriend);
        else
            request(new AddBlackListReqCommand(user));
    }

    public static void reportUser(ChatInfo info) => OpenReportChatUserEvent.fireEvent(info.speaker, info.content.content, info.time);

    /// <summary>Invites into the team room that the player is in, or from the camp into a new room.</summary>
    public static void InviteUser(ChatUser user)
    {
        if (LocalPlayer.battle is not { } battle)
            return;
        if (battle.floor.isTeamRoom())
            request(new InviteFriendCommand(user.userID, (int)GameDataCenter.getInstance().raidID, battle.mplayerRaidControl.selectedLevel));
        else if (battle.floor.isLobby())
            createRoomAndInvite(user);
    }

    public static void guildForbidSpeakUser(ChatUser user)
    {
        if (LocalPlayer.account?.guildControl is not { } guild)
            return;
        if (!guild.checkHaveMyGuild())
            toast(ChatStringTable.NoGuild);
        else if (!guild.hasForbidSpeakAuthority())
            toast(ChatStringTable.NoForbidAuthority);
        else
            request(new GuildForbidSpeakCommand((int)user.userID));
    }

    public static void onGuildForbidSpeakResult(int errorCode) => toast(errorCode switch
    {
        0 => ChatStringTable.ForbidSpeakSuccess,
        1 => ChatStringTable.NoGuild,
        2 => ChatStringTable.SelfNotInGuildList,
        3 => ChatStringTable.NoForbidAuthority,
        4 => ChatStringTable.TargetNotInGuildList,
        5 or 6 => ChatStringTable.CanNotForbidTarget,
        _ => ChatStringTable.ForbidFailed.format(errorCode),
    });

    private static void createRoomAndInvite(ChatUser user)
    {
        UIModule.getInstance().openOverlay(UIPaths.TEAM, new TeamUIData.Param(TeamUIData.SOURCE.EXIT, Handle.INVALID));
        if (LocalPlayer.hero is not { } hero)
            return;
        RaidCommand.onCreateRoom(raidType: 0, raidID: 0, TEAM_SIZE, password: "", CharacterDataDetail.convertFrom(hero));
        RaidCommand.onRaidInvite(user.userID);
    }

    private static void request(Command command) => CommandModule.getInstance().addCommand(command);

    private static void toast(string? text) => ToastModule.getInstance().show(text, ToastLocation.Mid, ToastLength.Short);
}
