using LocalServer;
using LocalServer.Game;

/// <summary>
/// The base of tests that talk to the local server through scripted peers. The server has the sample content, a fixed
/// seed and a clock that only moves with <see cref="Step"/>; a handler that throws fails the test.
/// </summary>
public abstract class ServerFixture : SampleContent
{
    /// <summary>Milliseconds that pass in one step.</summary>
    protected const int StepTime = 33;

    private readonly List<ScriptedPeer> _peers = [];
    private readonly List<Exception> _faults = [];
    private readonly TestTime _time = new();
    private readonly string? _dataFolder;

    /// <param name="isOnDisk">Keeps the state in a file, so that it survives <see cref="RestartServer"/>.</param>
    protected ServerFixture(bool isOnDisk = false)
    {
        _dataFolder = isOnDisk ? Directory.CreateTempSubdirectory("server").FullName : null;
        StartServer();
    }

    protected Server Server { get; private set; }

    protected GameServer Game => Server.Game;

    protected List<string> ServerLog { get; } = [];

    protected ScriptedPeer Connect()
    {
        var peer = new ScriptedPeer(Game, Step);
        _peers.Add(peer);
        return peer;
    }

    /// <summary>A peer that is signed in and has its character selected.</summary>
    protected ScriptedPeer Play(string name) => Connect().Play(name);

    protected virtual void Step()
    {
        _time.Elapsed += TimeSpan.FromMilliseconds(StepTime);
        Server.Step();
        foreach (var peer in _peers)
            peer.routine();
        if (_faults is [var fault, ..])
            throw new InvalidOperationException("A handler of the server failed.", fault);
    }

    protected void RestartServer()
    {
        Server.Dispose();
        StartServer();
    }

    protected override void TearDown()
    {
        _peers.ForEach(peer => peer.Dispose());
        Server.Dispose();
        if (_dataFolder != null)
            Directory.Delete(_dataFolder, recursive: true);
    }

    private void StartServer()
    {
        Server = new Server(new ServerOptions { DataFolder = _dataFolder, Time = _time, Seed = 1, Log = ServerLog.Add });
        Game.Faulted += _faults.Add;
    }
}
