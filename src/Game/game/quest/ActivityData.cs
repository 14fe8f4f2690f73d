/*
 * Joins an activity's table row with its running time; setData has to come first, because
 * getActivityID reads the row.
 */
namespace brav.vrk.battle.logic.activity;

/// <summary>A running activity in its place among the others.</summary>
[Pending]
public sealed class ActivityData
{
    public ActivityInfo m_data;

    private int m_startTime;
    private int m_endTime;

    public void setData(Activity activity)
    {
        var row = ActivityInfoReader.getInstance().getItem(activity.id);
        debuger.assert(row != null, $"NO THIS ACTIVITY :{activity.id}");
        (m_data, m_startTime, m_endTime) = (row, activity.startTime, activity.endTime);
    }

    public ushort getActivityID() => m_data.id;

    public int getEndTime() => m_endTime;

    /// <summary>
    /// The start counts and the end doesn't: from 100 to 200, 199 passes and 200 fails.
    /// </summary>
    public bool checkTime(int now) => m_startTime <= now && now < m_endTime;
}
