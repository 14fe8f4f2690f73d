/*
 * Keeps the text for a sent friend invitation, looked up once.
 */
namespace Assets.Scripts.game.ui.uidata.battle;

public static class TeamStringTable
{
    public static readonly LangText FriendInviteHasSend = StringTable.getText("已发送好友邀请");
}
