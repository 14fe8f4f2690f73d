/*
 * Holds the texts of the raid screens in one place. Each field keeps the LangText that
 * StringTable.getText returned when the class was initialised, so the screens share the same
 * objects and only format or display them.
 */
namespace game.ui.uidata.mpraid;

public static class MPRaidStringTable
{
    public static readonly LangText FubenmapPlayerStateReady = StringTable.getText("已准备");
    public static readonly LangText FubenmapPlayerStatePrepare = StringTable.getText("未准备");
    public static readonly LangText FubenmapPlayerStateNotAvaliable = StringTable.getText("未通关前置");
    public static readonly LangText FubenEndWait = StringTable.getText("等待队长");
    public static readonly LangText FubenEndBreak = StringTable.getText("小队已解散");
    public static readonly LangText FubenEndGone = StringTable.getText("船开走了");
    public static readonly LangText FubenEndContinue = StringTable.getText("继续冒险");
    public static readonly LangText FubenEndLeave = StringTable.getText("退出队伍");
    /// <summary>
    /// The end screen fills {0} with the seconds left, giving "返回主城3" at first, and with an empty
    /// string once the button may be pressed.
    /// </summary>
    public static readonly LangText FubenEndHome = StringTable.getText("返回主城{0}");
    /// <summary>
    /// Shown with its Friday twin only when the countdown text below is switched off.
    /// </summary>
    public static readonly LangText FUBENINFO_MONDAY = StringTable.getText("下次刷新时间，周一03:00");
    public static readonly LangText FUBENINFO_FRIDAY = StringTable.getText("下次刷新时间，周五03:00");
    public static readonly LangText FUBENINFO_NEXTREFRESHTIME = StringTable.getText("刷新倒计时：{0}");
    public static readonly LangText ConfirmExitTeamGoHome = StringTable.getText("确认退出小队并回城");
    public static readonly LangText TheShiphasSetOut = StringTable.getText("船已经出发了");
    public static readonly LangText ExistNotMeetConditionPlayer = StringTable.getText("无法出发，有不满足出击条件的玩家!");
}
