namespace game.ui.common;

public static class BottomTipStringTable
{
    public static readonly LangText DeathCanNotNextLayer = StringTable.getText("死亡无法下层");
    public static readonly LangText InviteYouNextLayer = StringTable.getText("邀请你下层");
    public static readonly LangText InviteYouJoinTeam = StringTable.getText("邀请你加入队伍");
    public static readonly LangText InviteTeamMatesAlong = StringTable.getText("邀请队友一起");
    public static readonly LangText InviteYouToNewBattle = StringTable.getText("邀请你一起去新的战斗");
    public static readonly LangText TeamMatesHasLeaveBattle = StringTable.getText("队友已经离开战斗");
    public static readonly LangText Abandon = StringTable.getText("放弃");
    public static readonly LangText Await = StringTable.getText("等待");
}
