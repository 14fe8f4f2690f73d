namespace LocalServer.Game;

/// <summary>The open battles. An idle one is unloaded, and deleted if nobody can return to it.</summary>
public sealed class BattleRegistry(GameServer game)
{
    /// <summary>Milliseconds that an empty battle stays in memory.</summary>
    private const int IdleTime = 60_000;

    private readonly Dictionary<string, BattleHost> _hosts = [];

    public IEnumerable<BattleHost> Open => _hosts.Values.Where(host => !host.IsOutdated);

    public BattleHost Create(BattleBuildParam param)
    {
        var host = new BattleHost(game, Guid.NewGuid().ToString("N"), param);
        _hosts[host.ID] = host;
        return host;
    }

    /// <summary>Finds a battle to play. An outdated one is replaced by a new battle for the heroes that are still there.</summary>
    public BattleHost? Find(string id)
    {
        var host = FindRecorded(id);
        return host is { IsOutdated: true } ? Replace(host) : host;
    }

    /// <summary>Finds a battle to replay, even an outdated one.</summary>
    public BattleHost? FindRecorded(string id)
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
            // A full disk may have prevented it when the last player left.
            if (host.Seats.Count == 0)
                host.Stop();
            var isIdle = host.Seats.Count == 0 && game.Clock.Uptime - host.LastUsed > IdleTime;
            if (isIdle && !IsAwaited(host))
                End(host);
            else
                host.Save();
            if (isIdle)
                Unload(host);
        }
    }

    /// <summary>
    /// Old actions under new rules could kill the heroes or lose what they carry, so they begin the floor again, with what they
    /// had when they entered it. Those who had passed it go home instead. Returns null if nobody remains, or if the update has removed
    /// the floor.
    /// </summary>
    private BattleHost? Replace(BattleHost old)
    {
        foreach (var hero in old.Occupants.ToList())
        {
            FloorCosts.ReturnAll(hero);
            if (hero.Journey.passFrame > 0)
                SendHome(hero, old);
        }

        var heroes = old.Occupants.ToList();
        if (heroes.Count == 0 || !old.Param.HasFloor())
            return null;

        var next = Create(BattleParams.ForRestart(old.Param, heroes));
        next.Visitors.UnionWith(heroes);
        heroes.ForEach(hero => hero.Journey.Restart(next.ID));
        next.Save();
        if (!IsAwaited(old))
        {
            End(old);
            Unload(old);
        }
        return next;
    }

    private void SendHome(Player hero, BattleHost passed)
    {
        game.Raise(new PassTrusted(hero, passed, hero.Journey.passFrame));
        hero.Journey.MoveTo("");
        hero.Mailbox.Send(new MultilingualMailData { mailInfoID = MultilingualMailData.PASS_KEPT, isTake = true });
    }

    private void Unload(BattleHost host) => game.AfterCommit(() => _hosts.Remove(host.ID));

    private void End(BattleHost host)
    {
        game.Raise(new BattleEnded(host));
        host.Delete();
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
