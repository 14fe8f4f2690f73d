/*
 * Holds the texts of the achievement screen as translatable entries, with numbered places that
 * callers fill through format. The tabs, the purchase window and the table of refusals build on
 * it.
 */
namespace game.ui.uidata.achievement;

public abstract class AchievementUIStringTable
{
    public static readonly LangText BadgeFormat = StringTable.getText("{0}徽章");
    public static readonly LangText SeasonInfoFormat = StringTable.getText("第{0}赛季 : {1}");
    public static readonly LangText SeasonWeekInfoFormat = StringTable.getText("赛季第{0}周");
    /// <summary>
    /// The place takes a day without a time, which BuyExpComponent formats as yyyy.MM.dd.
    /// </summary>
    public static readonly LangText SeasonIdentityBuyDeadlineInfoFormat = StringTable.getText("赛季等级的购买截止日期是{0}");
    public static readonly LangText SeasonBuyLevelDesc = StringTable.getText("提升{0}级");
    public static readonly LangText LevelTitleFormat = StringTable.getText("{0} Lv{1}");
    public static readonly LangText BuyExpSuccess = StringTable.getText("购买经验成功");
    public static readonly LangText BuyExpFailed = StringTable.getText("购买经验失败");
    public static readonly LangText TabSeasonFormat = StringTable.getText("第{0}赛季");
    /// <summary>
    /// Takes the finished count first and the total second.
    /// </summary>
    public static readonly LangText TabDailyFormat = StringTable.getText("每日({0}/{1})");
    public static readonly LangText TabWeeklyFormat = StringTable.getText("第{0}周");
    public static readonly LangText ShenfenLimitTime = StringTable.getText("到期时间:{0}");
    public static readonly LangText ShenfenExpires = StringTable.getText("已过期");

    /// <summary>By season card; card 0 has no name.</summary>
    public static readonly IReadOnlyList<LangText?> BadgeNames =
        [null, StringTable.getText("普通"), StringTable.getText("见习暮色"), StringTable.getText("暮色"), StringTable.getText("幽灵")];

    /// <summary>
    /// Card 2 gives the third entry, card 0 an empty string. A number above 4 is outside the list
    /// and throws, so a new card needs its name added at its own index.
    /// </summary>
    public static string getBadgeName(byte card) => BadgeNames[card]?.getText() ?? "";
}
