/// <summary>The texts of the shops in the camp and the mall.</summary>
public static class ShopStringTable
{
    /// <summary>
    /// Not looked up in the string table, so it is the same in each language.
    /// </summary>
    public const string RMB = "￥";
    public static readonly LangText REFRESH = StringTable.getText("刷新");
    public static readonly LangText NOREFRESH = StringTable.getText("无刷新");
    public static readonly LangText NOREFRESHTIMES = StringTable.getText("刷新次数不足");
    /// <summary>
    /// This text and the next two name midnight, Monday and the first of the month as fixed
    /// wording, so they must match the real refresh times.
    /// </summary>
    public static readonly LangText DAILY_REFRESH_TIME = StringTable.getText("每天0:00自动刷新货物");
    public static readonly LangText WEEKLY_REFRESH_TIME = StringTable.getText("每周一0:00自动刷新货物");
    public static readonly LangText MONTHLY_REFRESH_TIME = StringTable.getText("每月一日0:00自动刷新货物");
    public static readonly LangText REFRESH_LEFT_TIME = StringTable.getText("刷新倒计时：{0}");
    /// <summary>
    /// {0} is the number of days, {1} the time that follows it.
    /// </summary>
    public static readonly LangText REFRESH_LEFT_TIMEWITHDAY = StringTable.getText("{0}天{1}");
    public static readonly LangText WEEKORMONTH_REFRESH = StringTable.getText("下次刷新时间：{0}天{1}小时{2}分钟");
    public static readonly LangText WEEK_REFRESH = StringTable.getText("{0}天{1}小时{2}分钟");
    /// <summary>
    /// Adds no leading zeros: 1, 5 and 9 give "1:5:9", so any padding must be in the arguments.
    /// </summary>
    public const string DAY_REFRESH = "{0}:{1}:{2}";
    public static readonly LangText REGULARSHOP = StringTable.getText("旅行商人");
    public static readonly LangText RANDOMSHOP = StringTable.getText("神秘商人");
    public static readonly LangText NOITEM = StringTable.getText("库存不足！");
    public static readonly LangText NO = StringTable.getText("库存不足！");
    public static readonly LangText NPCLOCK = StringTable.getText("当前NPC功能皆未解锁");
    /// <summary>
    /// Also the reason given while there is no hero.
    /// </summary>
    public static readonly LangText NPCLOSS = StringTable.getText("NPC不在当前场景内");
    public static readonly LangText NOMALL = StringTable.getText("当前商城为空");
    /// <summary>
    /// MallShopItem fills in a formatted stock text here, not a bare number.
    /// </summary>
    public static readonly LangText LEFTCOUNT = StringTable.getText("库存：{0}");
    public static readonly LangText NO_REFRESH_TIME = StringTable.getText("库存不会刷新");
    /// <summary>
    /// Mall goods outside their hours show this too.
    /// </summary>
    public static readonly LangText BOUGHT = StringTable.getText("已购买");
    public static readonly LangText FREE = StringTable.getText("免费领取");
    public static readonly LangText REFRESH_FINISH = StringTable.getText("刷新完成");
    public static readonly LangText BUY_FINISH = StringTable.getText("购买完成");
    /// <summary>
    /// Colour markup: red up to the closing [-]. It takes the same single argument as RICH, so
    /// either can format an amount.
    /// </summary>
    public const string POOR = "[FF0000]{0}[-]";
    public const string RICH = "{0}";
    public const string OVERCOUNT = "99+";
    public static readonly LangText FULL = StringTable.getText("当前库存已满，无需刷新");
    public static readonly LangText InfoTitle = StringTable.getText("本次交易消耗");
    public static readonly LangText Free = StringTable.getText("免费");
    /// <summary>
    /// Has no placeholder, unlike LEFTCOUNT; the number has to be shown separately.
    /// </summary>
    public static readonly LangText Inventory = StringTable.getText("库存：");
}
