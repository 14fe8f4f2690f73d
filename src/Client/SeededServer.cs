using Engine;
using LocalServer;
using lumo.pyxo;

namespace Client;

/// <summary>
/// The local server inside this process, for repeatable scripts. It draws from a fixed seed, and shares with the client
/// a clock that advances with the frames. It has no validator.
/// </summary>
internal sealed class SeededServer : IOwnServer
{
    private readonly SteppedTime _time = new();
    private readonly Server _server;

    public SeededServer(int seed, bool isDeveloper)
    {
        GameContent.Open();
        Clock.source = _time;
        World.Random = new Random(seed);
        World.RealTime = () => _time.Elapsed.TotalSeconds;
        _server = new Server(new ServerOptions { DataFolder = IOwnServer.DataFolder, Time = _time, Seed = seed, Log = IOwnServer.WriteLog });
        _server.Game.HasDevelopers = isDeveloper;
        World.AddSystem(FrameStage.Input, Step);
    }

    public string Address => _server.Address;

    public void Dispose() => _server.Dispose();

    private void Step()
    {
        _time.Elapsed += TimeSpan.FromMilliseconds(MathF.Round(World.Delta * 1000));
        _server.Step();
        ClientThreads.Await();
    }
}
