namespace brav.vrk.account;

/// <summary>A list of usage counters, at most one for each kind and sub-key. Only the server resets them.</summary>
public abstract class RecordControl
{
    protected List<DailyRecord> m_records = [];

    public void initData(List<DailyRecord> records) => m_records = records;

    /// <summary>Replaces the counter with the same key, or adds it.</summary>
    public virtual void setupDailyRecord(DailyRecord record)
    {
        var index = getIndex(record);
        if (index < 0)
            m_records.Add(record);
        else
            m_records[index] = record;
    }

    public int getIndex(DailyRecord record) => findRecordAt((DAILY_TYPE)record.type, record.custom);

    /// <summary>Returns -1 if there is no such counter.</summary>
    public int findRecordAt(DAILY_TYPE type, uint custom)
    {
        for (var i = 0; i < m_records.Count; i++)
            if (m_records[i].type == (byte)type && m_records[i].custom == custom)
                return i;
        return -1;
    }

    public List<DailyRecord> findRecords(Predicate<DailyRecord> match) => m_records.FindAll(match);

    protected DailyRecord? find(DAILY_TYPE type, uint custom) =>
        findRecordAt(type, custom) is >= 0 and var index ? m_records[index] : null;

    /// <summary>The first counter of a kind, whatever its sub-key.</summary>
    protected DailyRecord? find(DAILY_TYPE type)
    {
        foreach (var record in m_records)
            if (record.type == (byte)type)
                return record;
        return null;
    }
}

/// <summary>Counters that start over each day, week or month.</summary>
public abstract class PeriodicRecordControl : RecordControl
{
    /// <summary>Whether the counter was last changed in the current period.</summary>
    public abstract bool checkUpdateTimeValid(DailyRecord record);

    /// <summary>The counter of a shop's refreshes.</summary>
    public DailyRecord? findDailyRecordByShopID(uint shopID) => find(DAILY_TYPE.DT_SHOP_REFRESH, shopID);

    /// <summary>Whether the shop was refreshed in the current period.</summary>
    public bool checkShopValid(uint shopID) => findDailyRecordByShopID(shopID) is { } record && checkUpdateTimeValid(record);

    /// <summary>A counter of an earlier period counts as 0.</summary>
    protected uint valueInPeriod(DailyRecord? record) => record != null && checkUpdateTimeValid(record) ? record.value : 0u;
}

public sealed class WeeklyRecordControl : PeriodicRecordControl
{
    public override bool checkUpdateTimeValid(DailyRecord record) => record.lastUpdateTime >= time.beginOfWeek(time.now());

    public uint getTimesByType(DAILY_TYPE type) => valueInPeriod(find(type));
}

public sealed class MonthlyRecordControl : PeriodicRecordControl
{
    public override bool checkUpdateTimeValid(DailyRecord record) => record.lastUpdateTime >= time.beginOfMonth(time.now());
}

/// <summary>Counters that never start over.</summary>
public sealed class OnelyRecordControl : RecordControl
{
    public DailyRecord? findOnelyRecordByShopID(uint shopID) => find(DAILY_TYPE.DT_SHOP_REFRESH, shopID);
}
