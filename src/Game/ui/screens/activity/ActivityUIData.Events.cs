/*
 * Connects the activity screen to events about shops, payments, funds, draws, quests and rewards.
 * Most handlers go through shownPage and cast it to the page type they concern, so a result that
 * arrives while another page is shown, or none, is dropped without an error. Handlers that can
 * change what is claimable also update the new tags, whatever page is open. Changes to the
 * activities themselves take a longer path: the tabs are rebuilt and the selection is looked up
 * again.
 */
using brav.audio;
using brav.vrk.account.e;
using brav.vrk.achievement.e;
using brav.vrk.activity.e;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.growth.command;
using brav.vrk.growth.e;
using brav.vrk.pay;
using brav.vrk.pay.e;
using brav.vrk.quest.e;
using brav.vrk.shop.e;
using game.ui.uidata.activity.e;
using game.ui.uidata.raid;
using game.ui.uidata.raid.e;

namespace game.ui.uidata.activity;

// Passes the results of requests on to the page that they concern.
public sealed partial class ActivityUIData
{
    private const int REWARDS_PER_PAGE = 6;

    private ActivityPageBattle m_battle;
    private ActivityPageLottery m_lottery;

    /// <summary>The activity to return to. Between two runs, it is missing from the tabs.</summary>
    private uint m_selectedID;

    /// <summary>Null once the current page has hidden itself at the end of its activity.</summary>
    private ActivityType? shownPage => m_curType is { shown: true } ? m_curType : null;

    /// <summary>
    /// Only sends the request. The screen is updated later, when FinishGetBuyGrowthFundDataEvent
    /// leads to onBoughtFundsLoaded.
    /// </summary>
    private static void updateBuyGrowthFundData() => Requests.send(new GetBuyGrowthFundData());

    private void registerEvents()
    {
        takeEvent<ActivityShopChangedEvent>(_ => onActivitiesChanged());
        registerEvent<CheckDailyRecordEvent>(_ => showNextRun());
        takeEvent<ServerUpdateItemEvent>(onServerUpdateItem);
        takeEvent<ChangeMoneyEvent>(_ => shownPage?.onMoneyChange());
        takeEvent<TakeAchievementEvent>(onTakeAchievement);
        takeEvent<BuyCommodityEvent>(onBuyCommodity);
        // Shows nothing yet, because the result of an offer waits for the purchase counts below.
        takeEvent<PaySuccessEvent>(static _ => { });
        takeEvent<TakeMailRewardEvent>(static _ => RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false));

        // The counts of an offer's purchases are only loaded after its payment has ended.
        takeEvent<LoadActivityPayRecordCommand.FinishEvent>(_ => (shownPage as ActivityRecharge)?.showResult());

        // Funds arrive in two parts: the growth data itself, and which funds were bought. The two
        // finish events in between only request the second part again.
        takeEvent<LoadGrowthEvent>(_ => onGrowthLoaded());
        takeEvent<DebugFinishBuyGrowthEvent>(static _ => updateBuyGrowthFundData());
        takeEvent<LoadPayRecordCommand.FinishEvent>(static _ => updateBuyGrowthFundData());
        takeEvent<FinishGetBuyGrowthFundDataEvent>(_ => onBoughtFundsLoaded());

        takeEvent<DailyRecordUpdatedEvent>(_ => (shownPage as ActivityDrawPage)?.updateDrawCount());
        // Goes to the lottery page directly and not through shownPage, so a draw is finished even
        // if that page is no longer shown.
        takeEvent<FinishLotteryEvent>(_ => m_lottery.finishLottery());
        // The activity's id is passed along with the code, so the page can tell which activity the
        // result belongs to.
        takeEvent<FinishLeTouEvent>(e => (shownPage as ActivityPageLeTou)?.onFinishLeTou(e.code, e.activityID, e.indexList));
        takeEvent<FinishTakeLeTouRewardEvent>(e => (shownPage as ActivityPageLeTou)?.onFinishTakeReward(e.code, e.activityID));
        takeEvent<FinishTakeLeTouCountRewardEvent>(e =>
            (shownPage as ActivityPageLeTou)?.onFinishTakeReward(e.code, e.activityID));
        takeEvent<FinishGetRewardEvent>(_ => (shownPage as ActivityPageLeTou)?.updateFinalRewardUI());
    }

    /// <summary>The tabs may have moved, so the selected activity is looked up again.</summary>
    private void onActivitiesChanged()
    {
        // Without a change in the tabs, the current page and selection are left alone.
        if (refreshActivityPages())
        {
            // Falls back to the former id when no activity is current, so the choice survives the
            // gap between two runs.
            m_selectedID = getCurrentActivityData()?.getActivityID() ?? m_selectedID;
            select(m_selectedID);
        }
        updateNewTags();
    }

    /// <summary>Lists the activities again that a tap has removed between two runs, and shows the page that has hidden itself.</summary>
    private void showNextRun()
    {
        // Comes first because it may already select a page; the check below then sees the new
        // m_curType.
        onActivitiesChanged();
        // Applies only if the current page has hidden itself and its activity can be found again.
        // Otherwise nothing is reopened.
        if (m_curType is { shown: false } ended && activities?.findActivityDataByActivityID(ended.getActivityID()) is { } data)
            onClickSubActivity(data);
    }

    private void onServerUpdateItem(ServerUpdateItemEvent e)
    {
        // Ignores updates older than the items the character already has. Without a character the
        // comparison with null is false, so nothing happens.
        if (e.unitVersion >= LocalPlayer.character?.item.version)
            shownPage?.onServerUpdateItem();
    }

    private void onTakeAchievement(TakeAchievementEvent e)
    {
        shownPage?.onRewardTaken(e.rewardItems);
        updateNewTags();
        UISfxModule.getInstance().playByName("takeAchievementReward");
    }

    private void onBuyCommodity(BuyCommodityEvent e)
    {
        if (e.code == 0)
            Toast.low(CommonStringTable.BuySuccess, ToastLength.Long);
        else
            ToastModule.getInstance().reportRefusal();
        // Only a successful purchase can change which funds are owned, so a refusal doesn't
        // trigger a reload.
        if (shownPage is ActivityPagePayGrowth && e.code == 0)
            updateBuyGrowthFundData();
        (shownPage as ActivityRecharge)?.showResult();
    }

    private void onGrowthLoaded()
    {
        (shownPage as ActivityPagePayGrowth)?.awaitRebuild();
        // Runs for every page, since a fund can become claimable while another page is open.
        updateNewTags();
    }

    private void onBoughtFundsLoaded()
    {
        (shownPage as ActivityPagePayGrowth)?.updateFinishBuyGrowth();
        updateNewTags();
    }

    /// <summary>
    /// The page gets the id of the loaded shop and can compare it with its own; the tags are
    /// updated in either case.
    /// </summary>
    private void onShopLoaded(RefreshActivityShopEvent e)
    {
        (shownPage as ActivityPageShop)?.onShopLoaded(e.activityID);
        updateNewTags();
    }

    /// <summary>
    /// Base of the nested handlers below, which are registered by attribute and not in
    /// registerEvents. Each gets the screen as an argument, so its function can be static and hold
    /// no state.
    /// </summary>
    public abstract class Handler<T>(Action<ActivityUIData, T> handle) : ShownScreenEventHandler<ActivityUIData, T>(handle)
        where T : EventBase;

    [RegisterEvent(typeof(BuyActivityShopGoodsEvent))]
    public sealed class onBuyActivityShopGoodsEvent()
        : Handler<BuyActivityShopGoodsEvent>(static (screen, e) => (screen.shownPage as ActivityPageShop)?.showResult(e.result));

    [RegisterEvent(typeof(RefreshActivityShopEvent))]
    public sealed class onRefreshActivityShopEvent()
        : Handler<RefreshActivityShopEvent>(static (screen, e) => screen.onShopLoaded(e));

    [RegisterEvent(typeof(NewQuestEvent))]
    public sealed class onNewQuestEvent() : Handler<NewQuestEvent>(static (screen, _) => screen.updateNewTags());

    /// <summary>
    /// Calls the battle page directly, so a match is stopped even when the player has moved on to
    /// another page. The event decides whether the matching UI closes too.
    /// </summary>
    [RegisterEvent(typeof(StopMatchActivityInstanceEvent))]
    public sealed class onCancelMatchActivityInstanceEvent()
        : Handler<StopMatchActivityInstanceEvent>(static (screen, e) => screen.m_battle.stopMatch(e.shouldCloseUI));
}
