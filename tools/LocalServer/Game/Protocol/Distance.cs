namespace LocalServer.Game;

/// <summary>
/// How far the players are from the server. Its random numbers are its own, so that it changes no battle and no reward.
/// </summary>
public sealed class Distance(ServerClock clock, int? seed)
{
    private readonly Random _random = seed is { } number ? new(number) : new();

    public DelayRange RoundTrip { get; set; }

    internal long Now => clock.Uptime;

    /// <summary>How long something is under way in one direction.</summary>
    internal long DrawDelay() => _random.Next(RoundTrip.Min, RoundTrip.Max + 1) / 2;
}

/// <summary>One direction of a connection over a distance: everything arrives late, but in order.</summary>
internal sealed class Line(Distance distance)
{
    private readonly Queue<(long Arrival, Action Deliver)> _travelling = [];
    private long _lastArrival;

    /// <summary>Delivers at once what has no distance to travel.</summary>
    /// <param name="waitsForLast">Sets out only when the last has arrived, as if somebody slow dealt with one after the other.</param>
    public void Send(Action deliver, bool waitsForLast = false)
    {
        var start = waitsForLast ? Math.Max(_lastArrival, distance.Now) : distance.Now;
        _lastArrival = Math.Max(_lastArrival, start + distance.DrawDelay());
        _travelling.Enqueue((_lastArrival, deliver));
        Step();
    }

    /// <summary>Delivers what has arrived by now.</summary>
    public void Step()
    {
        while (_travelling.TryPeek(out var next) && next.Arrival <= distance.Now)
            _travelling.Dequeue().Deliver();
    }

    public void Clear() => _travelling.Clear();
}
