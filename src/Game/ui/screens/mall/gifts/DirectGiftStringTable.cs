public static class DirectGiftStringTable
{
    public static readonly LangText DEADLINE = StringTable.getText("{0}天{1}小时{2}分钟后消失");
    public static readonly LangText TITLE = StringTable.getText("热门推荐{0}%超值返利");
    public static readonly LangText TIMES = StringTable.getText("活动期间限购{0}/{1}次");
    public static readonly LangText DEADLINETIP = StringTable.getText("{0}小时{1}分");
    public static readonly LangText DEADTIP = StringTable.getText("已过期");
}
