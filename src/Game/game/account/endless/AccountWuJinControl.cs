namespace brav.vrk.account;

/// <summary>Mirrors the account's progress in endless mode. Only the getters may be used before the first load.</summary>
public sealed class AccountWuJinControl
{
    private readonly Dictionary<int, int> m_weaponMasks = []; // by checkpoint
    private EndlessData? m_endlessData;
    private List<PassData> m_passDataList = [];

    private EndlessData data => m_endlessData!;

    /// <summary>Returns null before the first load.</summary>
    public EndlessData? getEndlessData() => m_endlessData;

    public List<PassData> getPassDatalist() => m_passDataList;

    public void updateEndlessData(EndlessData endlessData) => m_endlessData = endlessData;

    public void updatePassDataList(List<PassData> passes) => m_passDataList = passes;

    public int findPassDataIndex(int checkPoint) => m_passDataList.FindIndex(pass => pass.checkPoint == checkPoint);

    public PassData? getPassData(uint checkPoint) => m_passDataList.Find(pass => pass.checkPoint == checkPoint);

    public PassData? getPassDataByIndex(int index) => getPassData((uint)index + 1);

    public void addPassData(int checkPoint, int usedTime) => m_passDataList.Add(new PassData { checkPoint = checkPoint, usedTime = usedTime });

    /// <summary>Returns whether a weekly reward is waiting to be claimed.</summary>
    public bool checkTokenReward() => !data.isTakeReward && (data.weekData.checkPoint != 0 || data.weekData.subItem != 0);

    public void takeWeeklyReward()
    {
        data.isTakeReward = true;
        data.currentData = new EndlessInstanceData();
    }

    /// <summary>Advances the current progress; never moves it back.</summary>
    public void updateCurrentData(int checkPoint, byte subItem)
    {
        var current = data.currentData;
        if (checkPoint > current.checkPoint || (checkPoint == current.checkPoint && subItem > current.subItem))
            (current.checkPoint, current.subItem) = (checkPoint, subItem);
    }

    /// <summary>Records passed sub-levels. The time counts only when they are all of the checkpoint's.</summary>
    public void updatePassData(int checkPoint, byte subItem, int usedTime)
    {
        if (EndlessInfoReader.getInstance().findEndlessInfo((uint)checkPoint) is not { } level)
        {
            debuger.error("endless is null id :{0}", checkPoint);
            return;
        }

        updateCurrentData(checkPoint, subItem);
        if (subItem < level.subItems.Count)
            return;
        if (getPassData(level.id) is { } pass)
            pass.usedTime = Math.Min(pass.usedTime, usedTime);
        else
            addPassData(checkPoint, usedTime);
    }

    public void updateFirstKillReward(int checkPoint, bool isTaken)
    {
        if (getPassData((uint)checkPoint) is { } pass)
            pass.isTakeReward = isTaken;
        else
            debuger.error("update a non-existed pass data checkpoint {0}", checkPoint);
    }

    /// <summary>Returns the highest checkpoint that counts as passed. An earlier week's result drops by one with each new week.</summary>
    public int getMaxPassedLevel()
    {
        var current = lastCompleted(data.currentData);
        if (data.weekData.checkPoint == 0)
            return Math.Max(current, 0);

        var weeks = data.weekTime == 0 ? 0 : (time.beginOfWeek(time.now()) - time.beginOfWeek(data.weekTime)) / time.SECS_PER_WEEK;
        var hasPassedSince = data.weekTime != data.lastPassTime;
        return Math.Max(hasPassedSince ? current : 0, lastCompleted(data.weekData) - weeks);
    }

    /// <param name="weaponMask">Bit n is set if the checkpoint was passed with weapon type n.</param>
    public void setLevelWeaponData(int checkPoint, int weaponMask) => m_weaponMasks[checkPoint] = weaponMask;

    /// <summary>Returns the number of checkpoints passed with a weapon type.</summary>
    public int getPassLevelByWeaponType(byte type) => m_weaponMasks.Values.Count(mask => (mask & (1 << type)) != 0);

    private static int lastCompleted(EndlessInstanceData progress) =>
        progress.checkPoint == 0 || EndlessInfoReader.getInstance().isComplete(progress) ? progress.checkPoint : progress.checkPoint - 1;
}
