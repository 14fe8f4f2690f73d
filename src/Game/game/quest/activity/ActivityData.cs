namespace brav.vrk.battle.logic.activity;

/// <summary>A running activity and its node in the activity tree.</summary>
public sealed class ActivityData
{
    private const int NOT_PLACED = -1;

    public ActivityInfo m_data;

    /// <summary>The depth in the tree; 0 for the top level.</summary>
    public int priority = NOT_PLACED;

    private readonly List<ActivityData> m_childsData = [];
    private int m_index;
    private int m_startTime;
    private int m_endTime;
    private uint m_parentID;

    /// <summary>Orders by display index, then by id.</summary>
    public static int compare(ActivityData lhs, ActivityData rhs) => (lhs.m_index, lhs.m_data.id).CompareTo((rhs.m_index, rhs.m_data.id));

    public void setData(Activity activity) => (m_data, m_index, m_startTime, m_endTime)
        = (ActivityInfoReader.getInstance().getItem(activity.id)!, activity.index, activity.startTime, activity.endTime);

    public ActivityInfo getData() => m_data;

    public ushort getActivityID() => m_data.id;

    public int getIndex() => m_index;

    /// <summary>Returns 0 for the top level.</summary>
    public uint getParentID() => m_parentID;

    public int getStartTime() => m_startTime;

    public int getEndTime() => m_endTime;

    public List<ActivityData> getChilds() => m_childsData;

    public bool isType(ACTIVITY_TYPE type) => m_data.type == (byte)type;

    /// <summary>Whether a time is within the activity's window, both ends included.</summary>
    public bool checkTime(int now) => m_startTime <= now && now <= m_endTime;

    /// <summary>Returns false for a container, which only orders its children.</summary>
    public bool checkEmpty() => m_data.body.empty == null;

    public bool hasNew() => GameDataCenter.getInstance().currentAccount?.activityControl.checkAllHasNew(this) == true;

    /// <summary>Ignores a child that the activity is below itself, because the tree would have no end.</summary>
    public void addChild(ActivityData child)
    {
        if (!child.contains(this))
            m_childsData.Add(child);
    }

    /// <summary>Takes the activity out of the tree.</summary>
    public void clearSelf()
    {
        (m_parentID, priority) = (0, NOT_PLACED);
        m_childsData.Clear();
    }

    /// <summary>Sets the depth and parent of the activity and its descendants, unless it has a parent already.</summary>
    public void setRelation(int depth, uint parentID)
    {
        if (priority >= 1)
            return;
        foreach (var child in m_childsData)
            child.setRelation(depth + 1, m_data.id);
        (m_parentID, priority) = (parentID, depth);
        setIndex(parentID);
    }

    /// <summary>Applies the display index that the relation table has for the activity under a parent, if there is one.</summary>
    public void setIndex(uint parentID) =>
        m_index = ActivityRelationListReader.getInstance().getActivityOrderItems((byte)parentID, (byte)m_data.id)?.showIndex ?? m_index;

    private bool contains(ActivityData other) => other == this || m_childsData.Exists(child => child.contains(other));
}
