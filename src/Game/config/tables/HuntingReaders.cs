namespace brav.vrk.battle.logic.room.etc;

public sealed class HuntingInfoReader : DataReader<HuntingInfoReader, HuntingInfo>;

/// <summary>What the hunts are like on each day.</summary>
public sealed class HuntingRandomInfoReader : DataReader<HuntingRandomInfoReader, HuntingRandomInfo>
{
    /// <summary>Returns null on a day that the table doesn't have, as when the date is wrong.</summary>
    public HuntingRandomInfo? getToday() => getItem((uint)(time.beginOfDay(time.now()) + time.timeZone));
}
