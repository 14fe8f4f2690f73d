using LocalServer;

/// <summary>A local server with a fixed seed, a clock that only moves with <see cref="Step"/>, and its scripted peers.</summary>
public sealed class TestServer : IDisposable
{
    private readonly List<ScriptedPeer> _peers = [];
    private readonly List<Exception> _faults = [];
    private readonly string? _dataFolder;

    /// <param name="isOnDisk">Keeps the state in a file, so that it survives <see cref="Restart"/>.</param>
    public TestServer(bool isOnDisk)
    {
        _dataFolder = isOnDisk ? Directory.CreateTempSubdirectory("server").FullName : null;
        Start();
    }

    public Server Server { get; private set; }

    public SteppedTime Time { get; } = new();

    public List<string> Log { get; } = [];

    public List<ushort> Requests { get; } = [];

    /// <param name="step">What the peer calls while it waits.</param>
    public ScriptedPeer Connect(Action step)
    {
        var peer = new ScriptedPeer(Server.Game, step);
        _peers.Add(peer);
        return peer;
    }

    /// <summary>Lets the server and the peers work. Throws if a handler has failed.</summary>
    public void Step()
    {
        Server.Step();
        foreach (var peer in _peers)
            peer.routine();
        if (_faults is [var fault, ..])
            throw new InvalidOperationException("A handler of the server failed.", fault);
    }

    public void Restart()
    {
        Server.Dispose();
        Start();
    }

    public void Dispose()
    {
        _peers.ForEach(peer => peer.Dispose());
        Server.Dispose();
        if (_dataFolder != null)
            Directory.Delete(_dataFolder, recursive: true);
    }

    private void Start()
    {
        Server = new Server(new ServerOptions { DataFolder = _dataFolder, Time = Time, Seed = 1, Log = Log.Add });
        Server.Game.Faulted += _faults.Add;
        Server.Game.Received += Requests.Add;
    }
}
