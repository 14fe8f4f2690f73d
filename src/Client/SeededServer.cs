using brav.conf;
using LocalServer;

namespace Client;

/// <summary>
/// The local server inside this process, for repeatable scripts. It draws from the same seed as the client, and shares
/// its clock. It has no validator.
/// </summary>
internal sealed class SeededServer : IOwnServer
{
    private readonly Server _server;

    public SeededServer(int seed, Options options)
    {
        GameContent.Open();
        var time = Repeatable.Begin(seed, Step);
        _server = new Server(new ServerOptions
        {
            DataFolder = IOwnServer.DataFolder,
            Time = time,
            Seed = seed,
            RoundTrip = options.Delay ?? default,
            Log = IOwnServer.WriteLog,
        });
        _server.Game.HasDevelopers = options.IsDeveloper;
        GMConfig.baseAddress = _server.Address;
    }

    public void Dispose() => _server.Dispose();

    private void Step() => _server.Step();
}
