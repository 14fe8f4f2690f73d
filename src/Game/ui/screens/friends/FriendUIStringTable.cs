namespace game.ui.uidata.friend;

public static class FriendUIStringTable
{
    public static readonly LangText STATE_BATTLE = StringTable.getText("冒险中");
    public static readonly LangText STATE_IDLE = StringTable.getText("营地中");
    public static readonly LangText STATE_OFFLINE = StringTable.getText("[B4B4B4]离线[-]");
}
