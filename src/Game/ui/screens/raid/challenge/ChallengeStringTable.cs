namespace Assets.Scripts.game.ui.uidata.raid.challenge;

public static class ChallengeStringTable
{
    public static readonly LangText CustomsClearanceTime = StringTable.getText("通关时间 ");
    public static readonly LangText ThatChallengeNoOpened = StringTable.getText("该挑战尚未开启");
    public static readonly LangText LocalServer = StringTable.getText("本服");
    public static readonly LangText AllServer = StringTable.getText("全服");
}
