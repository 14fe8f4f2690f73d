/// <summary>The texts of the recharge and month card screens.</summary>
public static class ChongzhiStringTable
{
    /// <summary>
    /// Reads "recharge and get {0}"; the placeholder takes the bonus.
    /// </summary>
    public static readonly LangText BonusStr = StringTable.getText("充值送{0}");
    public static readonly LangText SeasonCardPriceStr = StringTable.getText("价值{0}");
    public static readonly LangText YueKaDays = StringTable.getText("{0}天");
    /// <summary>
    /// Reads "{0} days left", while YueKaDays gives only the number of days.
    /// </summary>
    public static readonly LangText YueKaLeftDays = StringTable.getText("剩余 {0}天");
    public static readonly LangText YueKaForeverStr = StringTable.getText("永久");
    /// <summary>
    /// Reads "buy" and has no placeholder, so no price can be formatted into it.
    /// </summary>
    public static readonly LangText YueKaPriceStr = StringTable.getText("购买");
    public static readonly LangText YueKaOwnedStr = StringTable.getText("已拥有");
    /// <summary>
    /// A plain constant, as it has no words to translate.
    /// </summary>
    public const string YueKaDailyCountStr = "x{0}";
    public static readonly LangText YueKaClaimStr = StringTable.getText("领取");
    public static readonly LangText YueKaDailyRewardStr = StringTable.getText("{0}每日钻石");
    /// <summary>
    /// The daily diamonds text without the placeholder that YueKaDailyRewardStr begins with.
    /// </summary>
    public static readonly LangText YueKaDailyRewardDefaultStr = StringTable.getText("每日钻石");
    public static readonly LangText YueKaDiscounts = StringTable.getText("超值");
    public static readonly LangText YueKaActive = StringTable.getText("已激活");
    public static readonly LangText YueKaInActive = StringTable.getText("已过期");
    /// <summary>
    /// Refuses a purchase because the season has less than a week to run.
    /// </summary>
    public static readonly LangText Battlepass_CannotBuy = StringTable.getText("赛季卡不到一周时间，无法购买");
    /// <summary>
    /// Asks whether to buy although only {0} days of the season card remain.
    /// </summary>
    public static readonly LangText Battlepass_TimeLess = StringTable.getText("赛季卡还剩{0}天，是否继续购买？");
}
