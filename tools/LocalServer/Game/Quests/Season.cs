using brav;

namespace LocalServer.Game;

/// <summary>Seasons follow each other without a gap. The first begins with the week in which the world is first played.</summary>
/// <param name="Index">From 1. It is lower only while the machine's date lies before that first week.</param>
public readonly record struct Season(int Index, ushort Week, int Start)
{
    public const ushort Days = 84;

    private const int Seconds = Days * time.SECS_PER_DAY;

    /// <summary>The number that players see.</summary>
    public ushort Number => (ushort)Math.Max(1, Index);

    public static Season Current(GameServer game)
    {
        var (calendar, now) = (game.Section<SeasonCalendar>(), game.Clock.Now);
        if (calendar.firstStart == 0)
            calendar.firstStart = game.Clock.StartOfWeek;
        var (past, elapsed) = Math.DivRem(now - calendar.firstStart, Seconds);
        if (elapsed < 0)
            (past, elapsed) = (past - 1, elapsed + Seconds);
        return new(past + 1, (ushort)(elapsed / time.SECS_PER_WEEK + 1), now - elapsed);
    }

    public bool Contains(int stamp) => stamp >= Start && stamp - Start < Seconds;
}

[Record]
internal sealed partial class SeasonCalendar
{
    public int firstStart;
}
