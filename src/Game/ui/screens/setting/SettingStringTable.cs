namespace ui.uidata.setting;

public static class SettingStringTable
{
    public static readonly LangText SettingNovice = StringTable.getText("请先完成新手引导");
    public static readonly LangText SettingGoHomeWarning = StringTable.getText("[FF0000FF]({0}分钟还没到)[-]");
    public static readonly LangText SettingGoHome = StringTable.getText("确认返回营地");
    public static readonly LangText SettingAlreadyHome = StringTable.getText("你已经在营地了");
    public static readonly LangText SettingGoHomeFirst = StringTable.getText("请先返回营地");
    public static readonly LangText SettingExitCommit = StringTable.getText("是否确定退出游戏？");
    public static readonly LangText SettingHdrUnable = StringTable.getText("您的机型不支持开启");
    public static readonly LangText ExchangeFrequently = StringTable.getText("兑换过于频繁，稍后再试");
    public static readonly LangText ExchangeSucceed = StringTable.getText("兑换成功，奖励将被发送到邮箱");
    public static readonly LangText StartUpload = StringTable.getText("开始上传");
    public static readonly LangText StartCompress = StringTable.getText("开始压缩");
}
