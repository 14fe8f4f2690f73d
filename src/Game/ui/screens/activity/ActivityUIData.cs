using Assets.Scripts.game;
using brav.vrk.account;
using brav.vrk.battle.logic.activity;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using static ProtoC.UI_ACTIVITY_TYPE;

namespace game.ui.uidata.activity;

/// <summary>The running activities: a tab for each of their pages, a row for each activity, and the selected one's page.</summary>
public sealed partial class ActivityUIData : UIBaseData
{
    private const int NONE = -1;

    private readonly ActivityType?[] m_activityTypes = new ActivityType?[(int)UAT_COUNT];
    private ActivityTabs m_tabs;
    private ActivityRows m_rows;
    private Node m_lock_go;
    private Node m_ended;
    private Node m_tipPosition;
    private ActivityType? m_curType;
    private List<ActivityData> m_pageItemList = [];
    private int currentActivityIndex = NONE;
    private int currentActivityPageIndex = NONE;
    private byte m_classify;

    private static ActivityControl? activities => LocalPlayer.account?.activityControl;

    /// <summary>Shows the tabs of a classification.</summary>
    /// <param name="activityID">The activity to select; the first one is selected if no tab lists it.</param>
    public void refreshUI(byte activityClassify, uint activityID)
    {
        m_classify = activityClassify;
        refreshActivityPages();
        select(activityID);
    }

    public ActivityData? getCurrentActivityData() => m_pageItemList.ElementAtOrDefault(currentActivityIndex);

    public void onClickRewardNameInfo(RewardNameInfo? reward) => showTip(Tip.Reward, reward);

    public void showTip(Tip kind, object? data)
    {
        if (LocalPlayer.battle != null && data != null)
            BagUIUtils.showTip(kind, data, m_tipPosition.WorldPosition, LocalPlayer.hero);
    }

    public void onLockUI(bool isLocked) => m_lock_go.Active = isLocked;

    /// <summary>Stands in for a page that has hidden itself. The server announces the next run within seconds.</summary>
    public void showEnd() => m_ended.Active = true;

    public void onCloseUI()
    {
        BagUIUtils.hideTip();
        closeSelf();
    }

    protected override void Initialize()
    {
        m_lock_go = Node.Need("Lock");
        m_ended = Node.Need("Ended");
        m_tipPosition = Node.Need("TipPosition");
        m_tabs = new ActivityTabs(Node.Need("Tabs"), slot => onSelectPageIndex(slot, activityIndex: 0));
        m_rows = new ActivityRows(Node.Need("Options"), onClickActivity, onClickSubActivity);
        Node.OnClick("Close", onCloseUI);

        var pages = Node.Need("Pages");
        m_battle = new ActivityPageBattle(pages.Need("Battle"), this);
        m_lottery = new ActivityPageLottery(pages.Need("Lottery"), this);
        m_activityTypes[(int)UAT_BATTLE] = m_battle;
        m_activityTypes[(int)UAT_SHOP] = new ActivityPageShop(pages.Need("Shop"), this);
        m_activityTypes[(int)UAT_QUEST] = new ActivityPageQuest(pages.Need("Quest"), this);
        m_activityTypes[(int)UAT_LOTTERY] = m_lottery;
        m_activityTypes[(int)UAT_RECHARGE] = new ActivityRecharge(pages.Need("Recharge"), this);
        m_activityTypes[(int)UAT_FIRSTPAY] = new ActivityPageFirstPay(pages.Need("FirstPay"), this);
        m_activityTypes[(int)UAT_PAYQUEST] = new ActivityPagePayGrowth(pages.Need("Growth"), this);
        m_activityTypes[(int)UAT_NOTICE] = new ActivityPageNotice(pages.Need("Notice"), this);
        m_activityTypes[(int)UAT_LETOU] = new ActivityPageLeTou(pages.Need("LeTou"), this);
        m_activityTypes[(int)UAT_PAYSIGN] = new ActivityPagePaySign(pages.Need("PaySign"), this);
        registerEvents();
    }

    protected override void ShowImp()
    {
        // Back from the recharge screen, which the player has opened from one of the pages.
        if (isHidden)
        {
            refreshUI(m_classify, getCurrentActivityData()?.getActivityID() ?? 0);
            return;
        }
        var opening = args as Param? ?? default;
        refreshUI(opening.classify, opening.type == Param.TYPE.ID ? opening.id : 0);
        reportOpenActive();
    }

    /// <summary>Closes without a sound.</summary>
    protected override void HideImp() { }

    private static void reportOpenActive()
    {
        if (LocalPlayer.nerverEnterHole)
            ReportUtils.ReportInfo("open Activity");
    }

    /// <returns>Whether any tab lists something else than before.</returns>
    private bool refreshActivityPages()
    {
        var hasChanged = activities != null && m_tabs.refresh(activities, m_classify);
        if (hasChanged && shown)
            Toast.middle(ActivityStringTable.ACTIVITYSHOPCHANGE);
        return hasChanged;
    }

    private void select(uint activityID)
    {
        var (slot, row) = m_tabs.locate(activityID) ?? (0, 0);
        currentActivityPageIndex = NONE;
        onSelectPageIndex(slot, row);
    }

    private void onSelectPageIndex(int pageIndex, int activityIndex)
    {
        if (pageIndex == currentActivityPageIndex || activities is not { } control)
            return;

        // If an activity has ended meanwhile, the check raises the event that rebuilds the tabs and selects anew.
        var listed = m_tabs.getActivityIDs(pageIndex);
        currentActivityPageIndex = pageIndex;
        currentActivityIndex = activityIndex;
        m_pageItemList = [.. listed.Select(id => control.findActivityDataByActivityID(id)).OfType<ActivityData>()];
        if (!listed.TrueForAll(id => control.checkActivityValid(id, true)))
            return;

        m_tabs.select(pageIndex);
        m_rows.show(m_pageItemList);
        onClickActivity(activityIndex, isValid: true);
        updateNewTags();
    }

    private void onClickActivity(int index, bool isValid)
    {
        if (!isValid)
        {
            Toast.middle(StringTable.getText("该活动未开放"));
            return;
        }

        hidePages();
        currentActivityIndex = index;
        if (getCurrentActivityData() is not { } data)
            return;
        m_rows.select(index, data.getChilds());
        onClickSubActivity(data.getChilds().FirstOrDefault() ?? data);
    }

    /// <summary>An activity of a kind that has no page leaves the right side empty.</summary>
    private void onClickSubActivity(ActivityData data)
    {
        if (activities?.checkActivityValid(data.getActivityID(), true) != true)
            return;
        hidePages();
        m_curType = m_activityTypes.ElementAtOrDefault(data.m_data.activityUIType);
        m_curType?.show(data);
    }

    private void hidePages()
    {
        BagUIUtils.hideTip();
        m_ended.Active = false;
        m_curType?.hide();
        m_curType = null;
    }

    private void updateNewTags()
    {
        if (activities is not { } control)
            return;
        m_rows.updateNewTags(m_pageItemList);
        m_tabs.updateNewTags(control);
    }
}
