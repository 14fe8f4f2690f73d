public sealed class EndlessInfoReader : DataReader<EndlessInfoReader, EndlessInfo>
{
    public const uint NO_RAID = uint.MaxValue;

    /// <summary>All checkpoints in their order.</summary>
    public readonly List<EndlessInfo> sortedEndlessInfos = [];

    public EndlessInfo? findEndlessInfo(uint checkPoint) => getItem(checkPoint);

    /// <summary>The checkpoint that is played on a floor, or <see cref="NO_RAID"/>.</summary>
    public uint findRaidID(uint floor) => findFirst((int)floor, static (row, floor) => row.floor == floor)?.id ?? NO_RAID;

    /// <summary>Returns whether all sub-levels of the checkpoint are passed.</summary>
    public bool isComplete(EndlessInstanceData progress) => progress.subItem >= getItem((uint)progress.checkPoint)?.subItems.Count;

    /// <summary>
    /// Returns the last sub-level that a result has passed, or null for none. A checkpoint without a passed sub-level counts as the
    /// end of the one before it, and so does one that an update has removed.
    /// </summary>
    public (EndlessInfo level, int subItem)? findLastPassed(EndlessInstanceData progress)
    {
        if (progress.subItem > 0 && getItem((uint)progress.checkPoint) is { } reached)
            return (reached, Math.Min(progress.subItem, reached.subItems.Count));
        return sortedEndlessInfos.FindLast(level => level.id < progress.checkPoint) is { } last ? (last, last.subItems.Count) : null;
    }

    protected override void onLoaded()
    {
        sortedEndlessInfos.Clear();
        sortedEndlessInfos.AddRange(getAllItem().Values);
        sortedEndlessInfos.Sort(static (a, b) => a.id.CompareTo(b.id));
    }
}

public sealed class EndlessOpenConditionReader : DataReader<EndlessOpenConditionReader, EndlessOpenConditionInfo>;
