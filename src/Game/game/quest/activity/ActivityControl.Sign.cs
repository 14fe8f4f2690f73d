using brav.vrk.battle.logic.activity;

namespace brav.vrk.account;

// The sign-in activities and the account's progress in them.
public sealed partial class ActivityControl
{
    private readonly List<ActivityData> m_signActivityDataList = [];
    private List<SignData> m_signDataList = [];

    /// <summary>The shops that sell the paid sign-ins.</summary>
    private IEnumerable<uint> signShops =>
        from data in m_signActivityDataList
        where data.m_data.body.sign.condition.body.shopBuy != null
        select data.m_data.body.sign.condition.body.shopBuy.shopID;

    public List<ActivityData> getSignActivityData() => m_signActivityDataList;

    public ActivityData? findSignActivityDataByID(uint activityID) => find(m_signActivityDataList, activityID);

    /// <summary>Drops the days that an update has removed from the table.</summary>
    public void updateSignData(List<SignData> progress)
    {
        m_signDataList = progress;
        foreach (var sign in progress)
            if (ActivityInfoReader.getInstance().getItem(sign.activityID)?.body.sign is { } row)
                sign.detial = [.. sign.detial.Take(row.signDailyRewarDataList.Count)];
    }

    public List<SignData> getSignData() => m_signDataList;

    public SignData? getSignDataByID(uint activityID) => m_signDataList.findFirst(activityID, static (sign, id) => sign.activityID == id);

    /// <param name="day">Counted from 1. A day outside the list is ignored.</param>
    public void AddSignDay(uint activityID, uint day)
    {
        if (getSignDataByID(activityID) is not { } sign || sign.detial.ElementAtOrDefault((int)day - 1) is not { } progress)
            return;
        progress.isSigned = progress.isToken = true;
        sign.lastSignTime = (uint)time.now();
    }

    /// <summary>Whether no sign-in activity is running now.</summary>
    public bool checkSignActivityTimeOut() =>
        !m_signActivityDataList.Exists(static data => data.getStartTime() <= time.now() && time.now() < data.getEndTime());

    /// <summary>Whether it is too late to buy a paid sign-in, because its days no longer fit before its end.</summary>
    public bool checkPaySignDepositeTimeOut(uint activityID) =>
        findSignActivityDataByID(activityID) is { } data && time.now() > data.getEndTime() - (data.m_data.body.sign.count * time.SECS_PER_DAY);

    /// <summary>Whether any sign-in hasn't been made today.</summary>
    public bool checkAllSign() => m_signDataList.Exists(static sign => !sign.checkTodayIsSign());

    private void updateSignActivityData()
    {
        m_signActivityDataList.Clear();
        m_signActivityDataList.AddRange(m_activityDataList.Where(static data => data.isType(ACTIVITY_TYPE.AT_SIGN)));
    }
}
