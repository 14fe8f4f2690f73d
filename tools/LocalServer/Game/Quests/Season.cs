using brav;

namespace LocalServer.Game;

/// <summary>Seasons follow each other without a gap. The first begins with the week in which the world is first played.</summary>
public readonly record struct Season(ushort Index, ushort Week, int Start)
{
    public const ushort Days = 84;

    private const int Seconds = Days * time.SECS_PER_DAY;

    public static Season Current(GameServer game)
    {
        var (calendar, now) = (game.Section<SeasonCalendar>(), game.Clock.Now);
        if (calendar.firstStart == 0 || calendar.firstStart > now)
            calendar.firstStart = game.Clock.StartOfWeek;
        var (past, elapsed) = Math.DivRem(now - calendar.firstStart, Seconds);
        return new((ushort)(past + 1), (ushort)(elapsed / time.SECS_PER_WEEK + 1), now - elapsed);
    }
}

[Record]
internal sealed partial class SeasonCalendar
{
    public int firstStart;
}
