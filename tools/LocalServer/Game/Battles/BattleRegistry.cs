namespace LocalServer.Game;

/// <summary>The open battles. An idle one is unloaded, and deleted if nobody can return to it.</summary>
public sealed class BattleRegistry(GameServer game)
{
    /// <summary>Milliseconds that an empty battle stays in memory.</summary>
    private const int IdleTime = 60_000;

    private readonly Dictionary<string, BattleHost> _hosts = [];

    public IEnumerable<BattleHost> Open => _hosts.Values;

    public BattleHost Create(BattleBuildParam param)
    {
        var host = new BattleHost(game, Guid.NewGuid().ToString("N"), param);
        _hosts[host.ID] = host;
        return host;
    }

    public BattleHost? Find(string id)
    {
        if (_hosts.TryGetValue(id, out var open))
            return open;
        return BattleHost.Load(game, id) is { } stored ? _hosts[id] = stored : null;
    }

    /// <summary>Runs the frames that are due. Hosts are reached through their seats, which covers private copies.</summary>
    internal void Step()
    {
        foreach (var connection in game.Connections)
        {
            if (connection.Seat is { Host: var host })
                Step(host);
        }
    }

    internal void SaveAll()
    {
        foreach (var host in _hosts.Values.ToList())
        {
            var isIdle = host.Seats.Count == 0 && game.Clock.Uptime - host.LastUsed > IdleTime;
            if (isIdle && !IsAwaited(host))
            {
                game.Raise(new BattleEnded(host));
                host.Delete();
            }
            else
            {
                host.Save();
            }
            if (isIdle)
                game.AfterCommit(() => _hosts.Remove(host.ID));
        }
    }

    /// <summary>While nothing can be stored, nobody should play on for nothing.</summary>
    internal void DisconnectFloors()
    {
        foreach (var host in _hosts.Values.Where(host => !host.IsResting).ToList())
            Disconnect(host);
    }

    /// <summary>A battle that fails loses its players, who can enter it again; all others go on.</summary>
    private void Step(BattleHost host)
    {
        try
        {
            host.Step();
        }
        catch (Exception error)
        {
            game.ReportFault($"Battle {host.ID}", error);
            Disconnect(host);
        }
    }

    private static void Disconnect(BattleHost host)
    {
        foreach (var seat in host.Seats.ToList())
            seat.Connection.Close();
    }

    private static bool IsAwaited(BattleHost host) =>
        host.Game.Section<ValidationQueue>().Contains(host.ID)
        || host.Visitors.Any(player => player.Journey.IsInOrHeadingFor(host));
}
