using LocalServer;
using LocalServer.Game;

/// <summary>The base of tests that talk to the local server through scripted peers, with the sample content.</summary>
/// <param name="isOnDisk">Keeps the state in a file, so that it survives <see cref="RestartServer"/>.</param>
public abstract class ServerFixture(bool isOnDisk = false) : SampleContent
{
    /// <summary>Milliseconds that pass in one step.</summary>
    protected const int StepTime = 33;

    private readonly TestServer _server = new(isOnDisk);

    protected Server Server => _server.Server;

    protected GameServer Game => Server.Game;

    protected List<string> ServerLog => _server.Log;

    protected ScriptedPeer Connect() => _server.Connect(Step);

    /// <summary>A peer that is signed in and has its character selected.</summary>
    protected ScriptedPeer Play(string name) => Connect().Play(name);

    protected void Step()
    {
        _server.Time.Elapsed += TimeSpan.FromMilliseconds(StepTime);
        _server.Step();
    }

    protected void RestartServer() => _server.Restart();

    protected override void TearDown() => _server.Dispose();
}
