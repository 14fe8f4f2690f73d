namespace brav.vrk.common.etc;

public sealed class ActivityClassifyInfoReader : DataReader_8<ActivityClassifyInfoReader, ActivityClassifyInfo>
{
    public bool hasActivity(byte classify, ushort activityID) => getItem(classify)?.activities.Contains(activityID) == true;
}

public sealed class ActivityBlackListReader : DataReader_8<ActivityBlackListReader, ActivityBlackListInfo>
{
    private const uint ROW = 1;

    public bool hasActivity(ushort activityID) => getItem(ROW)?.activities.Contains(activityID) == true;
}

/// <summary>Its keys include more than the ids, so rows are found by a linear search.</summary>
public sealed class ActivityRelationListReader : DataReader<ActivityRelationListReader, ActivityRelationListInfo>
{
    public ActivityOrderInfo? getActivityOrderItems(byte parentID, byte activityID)
    {
        foreach (var row in getAllItem().Values)
            if (row.id == parentID && row.activities.findFirst(activityID, static (activity, activityID) => activity.id == activityID) is { } found)
                return found;
        return null;
    }
}
