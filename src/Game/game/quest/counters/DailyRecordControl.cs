using brav.vrk.account.e;
using brav.vrk.chat.e;

namespace brav.vrk.account;

/// <summary>The counters that start over each day.</summary>
public sealed class DailyRecordControl : PeriodicRecordControl
{
    private const uint FREE_REVIVES = 1;

    public uint FREE_WORLD_CHAT_TIMES => GlobalConfigReader.getInstance().free_world_chat_times;

    public uint MAX_ACTIVITY_LOTTERY_COUNT => GlobalConfigReader.getInstance().max_activity_lottery;

    public override void setupDailyRecord(DailyRecord record)
    {
        base.setupDailyRecord(record);
        DailyRecordUpdatedEvent.fireEvent((DAILY_TYPE)record.type);
        if ((DAILY_TYPE)record.type == DAILY_TYPE.DT_WORD_CHAT)
            EventModule.raise<WorldChatCountChangedEvent>();
    }

    public override bool checkUpdateTimeValid(DailyRecord record) => time.isToday(record.lastUpdateTime);

    public byte getPassHuntingTimes() => (byte)valueInPeriod(find(DAILY_TYPE.DT_HUNTING, 0));

    public int getFreeReviveCount() => (int)left(FREE_REVIVES, valueInPeriod(find(DAILY_TYPE.DT_REVIVE, 0)));

    public uint getInjectExtractorCount() => valueInPeriod(find(DAILY_TYPE.DT_INJECT_EXTRACTOR));

    /// <summary>Returns the last value that the server sent, without checking that it is today's.</summary>
    public uint getTimesByType(DAILY_TYPE type) => find(type)?.value ?? 0;

    public uint getTimesToday(DAILY_TYPE type) => valueInPeriod(find(type));

    /// <summary>How many draws of a lottery are left.</summary>
    public uint getLeftTimes(DAILY_TYPE type) => left(MAX_ACTIVITY_LOTTERY_COUNT, getTimesByType(type));

    public uint getWorldChatFreeTImes() => left(FREE_WORLD_CHAT_TIMES, getTimesByType(DAILY_TYPE.DT_WORD_CHAT));

    public int getPurchasedBoPiCount() => find(DAILY_TYPE.DT_BOPI_BUY_COUNT, 0)?.value ?? 0;

    public override string ToString() => string.Join('\n', m_records);

    private static uint left(uint limit, uint used) => used < limit ? limit - used : 0;
}
