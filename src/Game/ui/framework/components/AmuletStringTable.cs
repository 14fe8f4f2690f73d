/// <summary>The texts of the amulet and chip screens.</summary>
public static class AmuletStringTable
{
    /// <summary>
    /// Each entry passes its Chinese text to StringTable.getText, so editing that text also changes
    /// what is asked for there. This one says that an attribute has reached its maximum.
    /// </summary>
    public static readonly LangText ReAttrMax = StringTable.getText("属性已达最大值");
    public static readonly LangText AmuletTitleName = StringTable.getText("护符槽");
    public static readonly LangText ChipTitleName = StringTable.getText("晶片槽");
    public static readonly LangText AmuletSlotTypeLimit = StringTable.getText("类型不符");
    public static readonly LangText AmuletDetailTitle = StringTable.getText("护符背包");
    public static readonly LangText ChipDetailTitle = StringTable.getText("晶块背包");
    /// <summary>
    /// Says that an amulet must be set first.
    /// </summary>
    public static readonly LangText AmuletLimit = StringTable.getText("必须先镶嵌护符");
    /// <summary>
    /// Has the same Chinese text as Lottery below, so both ask getText for the same thing.
    /// </summary>
    public static readonly LangText AmuletLotteryUI = StringTable.getText("抽奖");
    public static readonly LangText LotteryCountLess = StringTable.getText("今日已抽完");
    public static readonly LangText FoundNoChipSlot = StringTable.getText("没有对应的晶块槽");
    /// <summary>
    /// The text speaks of a shape that doesn't match, although the name says colour.
    /// </summary>
    public static readonly LangText ErrorChipColorSlot = StringTable.getText("形状不匹配");
    public static readonly LangText AmuletCancelBreak = StringTable.getText("取消分解");
    public static readonly LangText AmuletChooseBreak = StringTable.getText("选择分解");
    public static readonly LangText FinishBreak = StringTable.getText("分解完成");
    public static readonly LangText IsLock = StringTable.getText("已上锁");
    /// <summary>
    /// Reports a failed reroll; its counterpart is ReplaceSuccess.
    /// </summary>
    public static readonly LangText ReplaceFailed = StringTable.getText("洗炼失败");
    /// <summary>
    /// Levels and orders are separate: this text is for raising a level, UpOrder for raising an
    /// order.
    /// </summary>
    public static readonly LangText UpLevel = StringTable.getText("升级");
    public static readonly LangText UpOrder = StringTable.getText("升阶");
    public static readonly LangText FullLevel = StringTable.getText("已满级");
    /// <summary>
    /// The shortages differ by what is missing: amulet experience here, then amulet fragments, and
    /// chips in LackChip.
    /// </summary>
    public static readonly LangText LackExp = StringTable.getText("护符经验不足");
    public static readonly LangText LackFragment = StringTable.getText("护符碎片不足");
    public static readonly LangText ConfirmFenJie = StringTable.getText("确认分解护符");
    public static readonly LangText LackChip = StringTable.getText("晶片不足");
    public static readonly LangText NoChipUp = StringTable.getText("无晶片可以升阶");
    public static readonly LangText Lottery = StringTable.getText("抽奖");
    public static readonly LangText FreeLottery = StringTable.getText("免费抽奖");
    public static readonly LangText NotOpen = StringTable.getText("暂未开放");
    public static readonly LangText AmuletReAttr = StringTable.getText("护符属性洗炼");
    public static readonly LangText AmuletReSlot = StringTable.getText("护符槽位洗炼");
    /// <summary>
    /// The bare word for "order", without a number. getChipOrderByLevel falls back to it beyond the
    /// 12 entries of Orders: level 11 still gives the twelfth name, level 12 gives this.
    /// </summary>
    public static readonly LangText OrderError = StringTable.getText("阶");

    /// <summary>The names of the orders, from the first.</summary>
    public static readonly LangText[] Orders =
    [
        StringTable.getText("一阶"),
        StringTable.getText("二阶"),
        StringTable.getText("三阶"),
        StringTable.getText("四阶"),
        StringTable.getText("五阶"),
        StringTable.getText("六阶"),
        StringTable.getText("七阶"),
        StringTable.getText("八阶"),
        StringTable.getText("九阶"),
        StringTable.getText("十阶"),
        StringTable.getText("十一阶"),
        StringTable.getText("十二阶"),
    ];

    public static readonly LangText ReplaceSuccess = StringTable.getText("洗练成功！");
    /// <summary>
    /// Needs a number for {0}: 3 gives "3阶", with a digit where Orders has the Chinese numeral.
    /// </summary>
    public static readonly LangText Rank = StringTable.getText("{0}阶");

    /// <param name="level">From 0, the first order.</param>
    public static string? getChipOrderByLevel(byte level) => level < Orders.Length ? Orders[level] : OrderError;
}
