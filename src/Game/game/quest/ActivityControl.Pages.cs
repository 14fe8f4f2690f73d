using brav.vrk.activity.e;
using brav.vrk.battle.logic.activity;

namespace brav.vrk.account;

// The running activities by page, without their order and children.
public sealed partial class ActivityControl
{
    private List<ActivityData> m_activityDataList = [];

    public void updateActivity(List<Activity> activities) => m_activityDataList = activities.ConvertAll(static activity =>
    {
        var data = new ActivityData();
        data.setData(activity);
        return data;
    });

    public List<ActivityData>? getPageData(byte pageID) => m_activityDataList.FindAll(data => data.m_data.activityUIPageID == pageID);

    public List<ActivityData> findActivityDataByType(byte type) => m_activityDataList.FindAll(data => data.m_data.type == type);

    /// <summary>Whether the activity is running now.</summary>
    /// <param name="dispatchEvent">Whether to tell the screens when it isn't.</param>
    public bool checkActivityValid(ushort activityID, bool dispatchEvent)
    {
        var isRunning = m_activityDataList.Exists(data => data.getActivityID() == activityID && data.checkTime(time.now()));
        if (!isRunning && dispatchEvent)
            EventModule.raise<ActivityShopChangedEvent>();
        return isRunning;
    }
}
