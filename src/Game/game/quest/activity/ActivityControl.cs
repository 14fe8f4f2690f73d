using brav.vrk.activity.e;
using brav.vrk.battle.logic.activity;
using brav.vrk.battle.logic.net.command;
using static ProtoC.UI_ACTIVITY_TYPE;

namespace brav.vrk.account;

/// <summary>The activities in the account's world: their tree, their pages and their claimable rewards.</summary>
public sealed partial class ActivityControl
{
    /// <summary>The page of the shopping mall's shops, which the activity screen doesn't show.</summary>
    public const byte MALL_PAGE = 0;

    /// <summary>The classification that includes every activity.</summary>
    public const byte ALL = 0;

    /// <summary>Sorted and flat: it holds both parents and children.</summary>
    private readonly List<ActivityData> m_activityDataList = [];
    private readonly OrderedDictionary<byte, List<ActivityData>> m_pageDic = [];
    private readonly List<ActivityData> m_findActivityData = [];

    private static Account? account => GameDataCenter.getInstance().currentAccount;

    /// <summary>Replaces all activities, and queues the loads of their shops.</summary>
    public void updateActivity(List<Activity> activities)
    {
        // An activity that stays listed keeps its node, so that an open screen sees its new time window.
        List<ActivityData> previous = [.. m_activityDataList];
        previous.ForEach(static data => data.clearSelf());
        m_activityDataList.Clear();
        foreach (var activity in activities.Where(isListed))
        {
            var data = find(previous, activity.id) ?? new ActivityData();
            if (previous.Contains(data) && data.getStartTime() != activity.startTime)
                beginAnew(data);
            previous.Remove(data);
            data.setData(activity);
            m_activityDataList.Add(data);
        }

        updateRelation();
        m_activityDataList.Sort(ActivityData.compare);
        m_activityDataList.ForEach(static data => data.getChilds().Sort(ActivityData.compare));
        updatePageData();
        checkShop();
        updateSignActivityData();
        loadShops();
    }

    public ActivityData? findActivityDataByActivityID(uint activityID) => find(m_activityDataList, activityID);

    public ActivityData? findActivityDataByIndex(int index) =>
        m_activityDataList.findFirst(index, static (data, index) => data.getIndex() == index);

    /// <summary>The list is reused by the next call.</summary>
    public List<ActivityData> findActivityDataByType(byte type)
    {
        m_findActivityData.Clear();
        foreach (var data in m_activityDataList)
            if (data.m_data.type == type)
                m_findActivityData.Add(data);
        return m_findActivityData;
    }

    public int getCount(byte classify = ALL) => listedUnder(classify).Count();

    /// <summary>Whether any activity of a classification runs now. One that has ended stays listed until the server sends a new list.</summary>
    public bool hasRunning(byte classify) => listedUnder(classify).Any(data => checkActivityValid(data.getActivityID(), dispatchEvent: false));

    /// <summary>Whether any activity of a classification has something to claim.</summary>
    public bool hasNew(byte classify) => listedUnder(classify).Any(checkAllHasNew);

    /// <summary>Whether the activity has something to claim. One with children only checks those.</summary>
    public bool checkAllHasNew(ActivityData data) =>
        data.getChilds().Count == 0 ? checkHasNew(data.m_data) : data.getChilds().Exists(child => checkHasNew(child.m_data));

    public bool checkHasNew(ActivityInfo? row)
    {
        if (row == null || account == null || !checkActivityValid(row.id, false))
            return false;
        return (UI_ACTIVITY_TYPE)row.activityUIType switch
        {
            UAT_SHOP => hasFreeCommodity(row.id, row.body.shop.shopID),
            UAT_PAYQUEST => account.growth.isGrowthWaitClaim(row.body.growthFund.growthFundID),
            UAT_QUEST or UAT_FIRSTPAY => row.body.quest.questList.Exists(isQuestWaitClaim),
            _ => false,
        };
    }

    /// <summary>Whether the activity runs now. Only the time window of its topmost ancestor counts.</summary>
    /// <param name="dispatchEvent">Whether to raise <see cref="ActivityShopChangedEvent"/> if it isn't running.</param>
    public bool checkActivityValid(ushort activityID, bool dispatchEvent)
    {
        var isRunning = findRoot(activityID)?.checkTime(time.now()) == true;
        if (!isRunning && dispatchEvent)
            EventModule.raise<ActivityShopChangedEvent>();
        return isRunning;
    }

    /// <summary>Whether the run to which an activity's quest belongs is over. The next run brings the quest anew.</summary>
    public bool hasQuestEnded(uint questID) =>
        m_activityDataList.findFirst((ushort)questID, static (data, id) => isTask(data.m_data, id)) is { } activity
        && findRoot(activity.getActivityID())?.getEndTime() < time.now();

    /// <summary>A page stays, with an empty list, when its last activity has gone.</summary>
    public bool hasPage(byte pageID) => m_pageDic.ContainsKey(pageID);

    public IReadOnlyDictionary<byte, List<ActivityData>> getPageDic() => m_pageDic;

    public List<ActivityData>? getPageData(byte pageID) => m_pageDic.GetValueOrDefault(pageID);

    public ActivityData? getFirstPayData() =>
        m_pageDic.Values.SelectMany(static page => page).FirstOrDefault(static data => data.m_data.activityUIType == (byte)UAT_FIRSTPAY);

    /// <summary>Returns the index of the first-recharge activity on its page, or -1.</summary>
    public int getFirstPayIndex() => getFirstPayData() is { } data ? m_pageDic[data.m_data.activityUIPageID].IndexOf(data) : -1;

    /// <summary>Loads the progress in an activity whose next run has started.</summary>
    private static void beginAnew(ActivityData data)
    {
        if (!data.isType(ACTIVITY_TYPE.AT_LETOU))
            return;
        account?.leTouControl.forget(data.getActivityID());
        CommandModule.getInstance().addCommand(new LoadActivityLeTouCommand());
    }

    private static bool isListed(Activity activity) =>
        activity.world != 0 && activity.world == account?.selectWorldID && ActivityInfoReader.getInstance().getItem(activity.id) != null;

    private static ActivityData? find(List<ActivityData> list, uint activityID) =>
        list.findFirst(activityID, static (data, id) => data.getActivityID() == id);

    private static bool isTask(ActivityInfo row, ushort questID) =>
        row.activityUIType == (byte)UAT_QUEST && row.body.quest?.questList.Contains(questID) == true;

    private static bool isQuestWaitClaim(ushort questID) =>
        GameDataCenter.getInstance().currentCharacter?.quest.findQuest(questID) is { isTakeReward: 0 } quest
        && quest.isOfType(QuestType.QT_ACTIVITY) && quest.isFinish();

    private ActivityData? findRoot(uint activityID)
    {
        var root = findActivityDataByActivityID(activityID);
        while (root != null && root.getParentID() != 0)
            root = findActivityDataByActivityID(root.getParentID());
        return root;
    }

    private IEnumerable<ActivityData> listedUnder(byte classify) =>
        m_activityDataList.Where(data => classify == ALL || ActivityClassifyInfoReader.getInstance().hasActivity(classify, data.getActivityID()));

    private void updateRelation()
    {
        foreach (var parent in m_activityDataList)
            foreach (var child in parent.m_data.childs.Select(findActivityDataByActivityID).OfType<ActivityData>())
                parent.addChild(child);

        // Iterates backwards, so that of two parents that name the same child the later one wins.
        for (var i = m_activityDataList.Count - 1; i >= 0; i--)
        {
            var data = m_activityDataList[i];
            if (data.checkEmpty())
            {
                data.setRelation(depth: 0, parentID: 0);
                continue;
            }
            data.getChilds().ForEach(child => child.setIndex(data.getActivityID()));
            m_activityDataList.RemoveAt(i);
        }
    }

    private void updatePageData()
    {
        foreach (var page in m_pageDic.Values)
            page.Clear();
        foreach (var data in m_activityDataList)
        {
            m_pageDic.TryAdd(data.m_data.activityUIPageID, []);
            m_pageDic[data.m_data.activityUIPageID].Add(data);
        }
    }
}
