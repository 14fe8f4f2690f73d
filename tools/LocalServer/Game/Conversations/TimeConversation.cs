/*
 * Tells clients the server's time and raises an event for each online player when the day changes.
 * The day last seen is kept per connection: selecting a character sets it, and the tick compares
 * it with the clock.
 */
namespace LocalServer.Game.Conversations;

[Conversation]
public static class TimeConversation
{
    public static P_SC_GetTimeZone_Ack GetTimeZone(Connection connection, P_CS_GetTimeZone_Req _) =>
        new() { timeZone = ServerClock.TimeZone, nowTime = connection.Game.Clock.Now };

    public static P_SC_SnycTimestamp_Ack GetTimestamp(Connection connection, P_CS_SnycTimestamp_Req _) =>
        new() { timestamp = (ulong)connection.Game.Clock.Date.ToUnixTimeMilliseconds() };

    /// <summary>
    /// Without this, the first tick would compare with 0 and report a new day at once.
    /// </summary>
    public static void NoteDay(CharacterSelected selected) =>
        selected.Player.Connection!.Memory<KnownDay>().Start = selected.Player.Game.Clock.StartOfDay;

    public static void StartDay(SecondPassed tick)
    {
        var clock = tick.Game.Clock;
        // Nothing is stored here, so a later tick still notices the change.
        if (clock.IsJustAfterMidnight)
            return;

        foreach (var player in tick.Game.OnlinePlayers)
        {
            var known = player.Connection!.Memory<KnownDay>();
            var previous = known.Start;
            // Stored before the event is raised, so the next tick doesn't announce the same day
            // again.
            known.Start = clock.StartOfDay;
            if (previous != known.Start)
                tick.Game.Raise(new DayStarted(player, previous));
        }
    }

    private sealed class KnownDay
    {
        public int Start { get; set; }
    }
}
