/// <summary>
/// Collects the texts of the activity screens as static fields, looked up when the class is
/// initialized, and formats the two that need a calculation or a choice. Numbered placeholders are
/// filled by the caller through format, so a changed text must keep the same numbers with the same
/// meaning. formatRank looks its texts up at each call instead of using a field.
/// </summary>
public static class ActivityStringTable
{
    public static readonly LangText CLAIM_ERROR = StringTable.getText("领取成就奖励发生错误");
    /// <summary>
    /// {0} is the progress so far and {1} the goal.
    /// </summary>
    public static readonly LangText PROGRESS_DESC = StringTable.getText("进度:{0}/{1}");
    public static readonly LangText MATCHING = StringTable.getText("领取奖励");
    public static readonly LangText UNACTIVE = StringTable.getText("活动尚未开启");
    /// <summary>
    /// The minutes are part of the text, so only whole hours can be shown: 9 and 21 give
    /// 9:00~21:00.
    /// </summary>
    public static readonly LangText OPENTIME = StringTable.getText("{0}:00~{1}:00");
    public static readonly LangText STARTBATTLE = StringTable.getText("出发");
    /// <summary>
    /// A date pattern, not a text with numbered placeholders: yyyy, MM and dd stand for year, month
    /// and day, and MM must stay in capitals, since mm means minutes.
    /// </summary>
    public static readonly LangText TIME = StringTable.getText("yyyy年MM月dd日");
    /// <summary>
    /// Takes days, hours and minutes in this order, as formatDeadline passes them.
    /// </summary>
    public static readonly LangText DEADLINE = StringTable.getText("距离活动结束：{0}天{1}小时{2}分钟");
    public static readonly LangText END = StringTable.getText("活动已结束");
    public static readonly LangText ACTIVITYSHOPCHANGE = StringTable.getText("商店已变更");
    /// <summary>
    /// {0} is a time that is already formatted; the list of children passes the time left until a
    /// child's start.
    /// </summary>
    public static readonly LangText STARTLINE = StringTable.getText("距离活动开始：{0}");
    public static readonly LangText NotEnoughItem = StringTable.getText("材料不足");
    public static readonly LangText BagSpaceNotEnough = StringTable.getText("背包空间不足");
    public static readonly LangText FirstReward = StringTable.getText("首充奖励");
    public static readonly LangText AtWillRecharge = StringTable.getText("任意充值");
    public static readonly LangText GetGiftBag = StringTable.getText("领取礼包");
    public static readonly LangText AlreadyReceived = StringTable.getText("已领取");
    public static readonly LangText BOUGHT = StringTable.getText("已购买");
    public static readonly LangText YouNotBuyFundCanNotGet = StringTable.getText("您未购买基金，不能领取");
    public static readonly LangText BUY = StringTable.getText("{0} 购买");
    public static readonly LangText FREE = StringTable.getText("免费获得");
    public static readonly LangText NoItem = StringTable.getText("库存不足！");
    public static readonly LangText TIMES_DESC = StringTable.getText("{0}次");
    public static readonly LangText NOT_ENOUGH_LOTTERY_TIMES = StringTable.getText("剩余抽奖次数不足");
    /// <summary>
    /// {0} and {1} are what is spent and how much of it, {2} is the number of draws. LETOU_COMMIT
    /// has the same layout.
    /// </summary>
    public static readonly LangText LOTTERY_COMMIT = StringTable.getText("确认消耗 {0}x{1}\n进行{2}次抽奖");
    public static readonly LangText NOT_ENOUGH_LETOU_TIMES = StringTable.getText("剩余夺宝次数不足");
    public static readonly LangText LETOU_COMMIT = StringTable.getText("确认消耗 {0}x{1}\n进行{2}次夺宝");
    public static readonly LangText REWARD_FAILED = StringTable.getText("领取失败");
    public static readonly LangText IndianadCountReward = StringTable.getText("夺宝次数奖励");
    public static readonly LangText LinkReward = StringTable.getText("连线奖励");
    /// <summary>
    /// Has no placeholder and ends with a space, so a code goes behind the text and not through
    /// format. The other texts ending this way work alike.
    /// </summary>
    public static readonly LangText IndianaFail = StringTable.getText("夺宝失败! errocode ");
    public static readonly LangText IndianaFinalReward = StringTable.getText("夺宝最终奖励");
    public static readonly LangText IndianaReward = StringTable.getText("夺宝奖励");
    public static readonly LangText GetReward = StringTable.getText("获得奖励");
    public static readonly LangText LotteryError = StringTable.getText("抽奖发生错误");
    public static readonly LangText GetActivityDungeonReward = StringTable.getText("领取活动副本奖励! errocode ");
    public static readonly LangText LeaveMatchActivityDungeonError = StringTable.getText("离开匹配活动副本发生错误! errocode ");
    public static readonly LangText ActivityDungeonFight = StringTable.getText("活动副本进入战斗");
    public static readonly LangText JoinActivityDungeonError = StringTable.getText("加入活动副本发生错误! errocode ");
    /// <summary>
    /// Reads the same as NotEnoughItem, so a new wording has to be entered in both.
    /// </summary>
    public static readonly LangText MatiralNotEnough = StringTable.getText("材料不足");
    public static readonly LangText MatchingEnded = StringTable.getText("匹配已结束");
    public static readonly LangText JoinActivityDungeonSuccess = StringTable.getText("加入活动副本成功 ");

    /// <summary>
    /// Each remainder drops the larger units: 93,784 seconds give 1 day, 2 hours and 3 minutes, and
    /// the last 4 seconds are cut off. Expects zero or more, as a negative value would put minus
    /// signs into the text.
    /// </summary>
    public static string formatDeadline(int secondsLeft) => DEADLINE.format(
        secondsLeft / time.SECS_PER_DAY,
        secondsLeft % time.SECS_PER_DAY / time.SECS_PER_HOUR,
        secondsLeft % time.SECS_PER_HOUR / time.SECS_PER_MINUTE);

    /// <param name="rank">A place, or 0 for having taken part.</param>
    public static string formatRank(int rank) =>
        rank == 0 ? $"{StringTable.getText("参与奖励")}" : StringTable.getText("第{0}名").format(rank);
}
