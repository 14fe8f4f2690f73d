namespace game.ui.uidata.raid;

public static class BaseRaidStringTable
{
    public static readonly LangText MATCH = StringTable.getText("匹配中");
    public static readonly LangText STARTBATTLE = StringTable.getText("正在进入");
    public static readonly LangText REFRESHIHIGHRECORD = StringTable.getText("刷新本周最高记录");
    public static readonly LangText REFRESHICARDRECORD = StringTable.getText("刷新本关最高记录");
    public static readonly LangText USEDTIME = StringTable.getText("耗时：");
    public static readonly LangText PASSED = StringTable.getText("您已通关");
    public static readonly LangText DEAD = StringTable.getText("提升实力，再接再厉");
    public static readonly LangText CHALLENGEFAILED = StringTable.getText("挑战失败");
    public static readonly LangText PASSCARD = StringTable.getText("过关");
    public static readonly LangText Challenge = StringTable.getText("挑战");
    public static readonly LangText Hunt = StringTable.getText("狩猎");
    public static readonly LangText NotYetOpen = StringTable.getText("尚未开启");
    public static readonly LangText Captainc = StringTable.getText("队长");
    public static readonly LangText Ready = StringTable.getText("准备");
    public static readonly LangText Cancel = StringTable.getText("取消");
    public static readonly LangText StartBattle = StringTable.getText("开始战斗");
    public static readonly LangText Room = StringTable.getText("房间：");
    public static readonly LangText Password = StringTable.getText("密码：");
    public static readonly LangText WhetherOrNotPlease = StringTable.getText("是否请 {0} 离开房间");
    public static readonly LangText MustPassNormalLevel = StringTable.getText("必须通关普通难度");
}
