using brav.vrk.battle.logic.validate;

namespace LocalServer.Game;

/// <summary>The game server: accepts connections, handles each request in a transaction and owns the shared state.</summary>
public sealed partial class GameServer : IDisposable
{
    public const int WorldID = 1;

    /// <summary>Five minutes. Replaying a shorter battle from its record is fast enough.</summary>
    private const uint DefaultSnapshotAge = 300_000 / BattleHost.FrameTime;

    /// <summary>The server of a game that was just closed still has to save.</summary>
    private static readonly TimeSpan StorePatience = TimeSpan.FromSeconds(5);

    private readonly Listener _listener;
    private readonly Listener _validatorListener;
    private readonly Dictionary<Type, object> _memory = [];
    private int _lastSecond;

    public GameServer(ServerOptions options)
    {
        Log = options.Log;
        Clock = new ServerClock(options.Time);
        Random = options.Seed is { } seed ? new Random(seed) : new Random();
        Distance = new Distance(Clock, options.Seed) { RoundTrip = options.RoundTrip };
        IsPlain = options.IsPlain;
        Items = new ItemFactory(Random);
        DataFolder = options.DataFolder;
        Store = new Store(options.DataFolder, StorePatience);
        Battles = new BattleRegistry(this);
        Udp = new UdpChannel(this);
        _listener = new Listener(this, isForValidators: false);
        _validatorListener = new Listener(this, isForValidators: true);
        if (Store.Damage is { Kept.Count: > 0 } damage)
            Transact(new WorldRepair(this, damage).Run);
        Transact(() => OpenPorts(Section<LastPort>()));
    }

    public string IP => _listener.getListenIP();

    public ushort Port => _listener.getListenPort();

    public string Address => $"{IP}:{Port}";

    public ushort ValidatorPort => _validatorListener.getListenPort();

    public IEnumerable<Validator> Validators => _validatorListener.Connections.Select(connection => connection.Validator!);

    public Action<string> Log { get; }

    public ServerClock Clock { get; }

    public Random Random { get; }

    public Distance Distance { get; }

    public ItemFactory Items { get; }

    /// <summary>Null if nothing is kept on disk.</summary>
    public string? DataFolder { get; }

    public Store Store { get; }

    public BattleRegistry Battles { get; }

    public UdpChannel Udp { get; }

    /// <summary>False while nothing can be saved, such as on a full disk. Nobody can connect then, because the progress would be lost.</summary>
    public bool CanStore { get; private set; } = true;

    /// <summary>While set, the server does no more than the protocol demands: a client has to get along with that.</summary>
    public bool IsPlain { get; set; }

    /// <summary>
    /// The code of an answer that the client reads whatever its code is. A plain server calls it a failure if there is nothing to load.
    /// </summary>
    public ushort CodeForLoading(bool isEmpty) => (ushort)(IsPlain && isEmpty ? Refusal.Failed : 0);

    /// <summary>While set, every sign-in is refused.</summary>
    public bool IsClosed { get; set; }

    /// <summary>While set, every account that signs in gets developer rights, including the debug console.</summary>
    public bool HasDevelopers { get; set; }

    /// <summary>The length in frames from which a battle is joined by snapshot, if another player can provide one.</summary>
    public uint SnapshotAge { get; set; } = DefaultSnapshotAge;

    /// <summary>Identifies what battles compute with. A battle from before a change can't be continued.</summary>
    public string BattleRules { get; set; } = RulesStamp.Current;

    /// <summary>Stored state that belongs to the whole world.</summary>
    public T Section<T>() where T : class, Packable, new() => Store.Get<T>("world");

    /// <summary>State that is neither stored nor rolled back, such as open rooms. Change it after the last check.</summary>
    public T Memory<T>() where T : class, new() => _memory.GetOrCreate<T>();

    /// <summary>Accepts connections, answers what has arrived and runs the timers.</summary>
    public void Step()
    {
        _listener.run();
        _validatorListener.run();
        Udp.Step();
        Battles.Step();
        if (_lastSecond != Clock.Now)
        {
            _lastSecond = Clock.Now;
            // In the camp there may be nothing to save.
            if (!CanStore)
                CanStore = RunGuarded(nameof(Store.TryWriting), Store.TryWriting) == null;
            if (CanStore)
            {
                RunGuarded(nameof(SecondPassed), () => Raise(new SecondPassed(this)));
                RunGuarded(nameof(Battles.SaveAll), Battles.SaveAll);
            }
            if (!CanStore)
                DisconnectPlayers();

            // A lone player's client runs the frames itself.
            if (Battles.Open.All(host => host.Seats.Count < 2))
                RunGuarded(nameof(Store.MergeLog), Store.MergeLog);
        }
        _listener.Flush();
        _validatorListener.Flush();
    }

    public void Dispose()
    {
        _listener.Dispose();
        _validatorListener.Dispose();
        Udp.Dispose();
        RunGuarded(nameof(Battles.SaveAll), Battles.SaveAll);
        Store.Dispose();
    }

    /// <summary>Nobody should play on for nothing. On their return, they also load what a failed event didn't tell them.</summary>
    private void DisconnectPlayers()
    {
        foreach (var connection in Connections.ToList())
            connection.Close();
    }

    /// <summary>Clients expect the UDP port and the validator port at fixed offsets from the game's port.</summary>
    private void OpenPorts(LastPort last)
    {
        bool TryOpenSidePorts() => _validatorListener.TryListen(Port + ValidateModule.PORT_OFFSET) && Udp.TryBind(Port + 1);

        var isOpen = _listener.TryListen(last.port) && TryOpenSidePorts();
        while (!isOpen)
        {
            if (!_listener.TryListen(0))
                throw new IOException("No port is free for the game's connections.");
            isOpen = TryOpenSidePorts();
        }
        last.port = Port;
    }

    /// <summary>A restarted server takes its old port if that is free, so that running clients can reconnect.</summary>
    [Record]
    internal sealed partial class LastPort
    {
        public ushort port;
    }
}
