using brav.vrk.guild;
using static ProtoC;

namespace Game.Tests.game.quest;

/// <summary>Hours that cross midnight belong to the day on which they begin.</summary>
public sealed class OpeningHoursTests
{
    private const int HOUR = brav.time.SECS_PER_HOUR;
    private const int SUNDAY = 6 * 24;
    private const int WEEK = 7 * 24;

    [Theory]
    [InlineData(20, 22, "20 21")]
    [InlineData(22, 2, "0 1 22 23")]
    [InlineData(22, 24, "22 23")]
    [InlineData(20, 20, "")]
    public void A_daily_battle_opens_from_its_first_to_its_last_hour(int first, int last, string open)
    {
        var battle = new ActivityInfo.BODY.Battle { startTime = first, endTime = last };
        Assert.Equal(open, string.Join(' ', Enumerable.Range(0, 24).Where(hour => battle.isOpenAt(hour * HOUR, timeZone: 0))));
    }

    [Theory]
    [InlineData(20, 22, 23, SUNDAY + 20, SUNDAY + 22, SUNDAY + 23)]
    [InlineData(22, 2, 3, SUNDAY + 22, 2, 3)] // until Monday
    public void A_guild_battle_is_settled_after_its_end(int start, int end, int settlement, int opensAt, int closesAt, int settledAt)
    {
        const int REFRESH = 7;
        var schedule = new GuildBattleSchedule(new()
        {
            weekTime = 7,
            startTime = [start, 0],
            endTime = [end, 0],
            rankCalcTime = [settlement, 0],
            reflashRankTime = [REFRESH, 0],
        });
        var hours = Enumerable.Range(0, WEEK).ToList();
        Assert.Equal(span(opensAt, closesAt), hours.Where(hour => schedule.isOpenAt(hour * HOUR)));
        Assert.Equal(span(settledAt, SUNDAY + REFRESH - 1), hours.Where(hour => schedule.isSettledAt(hour * HOUR)));

        IEnumerable<int> span(int from, int to) => hours.Where(hour => from <= to ? from <= hour && hour <= to : from <= hour || hour <= to);
    }
}
