namespace brav.vrk.account;

/// <summary>Operations on the list of raid levels whose rewards a player has taken.</summary>
public static class RaidHistory
{
    /// <summary>Returns -1 if the history doesn't list the raid.</summary>
    public static int getMaxPassedLevel(this List<MPRaidData> history, uint raidID) =>
        history.Find(raid => raid.instanceID == raidID)?.dataList.Select(static entry => entry.level).Append(0).Max() ?? -1;

    /// <summary>Notes when the reward of a level was taken.</summary>
    public static void record(this List<MPRaidData> history, uint raidID, byte level, int takeTime)
    {
        var raid = history.Find(raid => raid.instanceID == raidID);
        if (raid == null)
            history.Add(raid = new MPRaidData { instanceID = (int)raidID, dataList = [] });
        raid.dataList.RemoveAll(entry => entry.level == level);
        raid.dataList.Add(new MPRaidDetailData { level = level, takeTime = takeTime });
    }
}
