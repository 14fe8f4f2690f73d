using System.Data.Common;
using System.Net;
using System.Runtime.InteropServices;
using brav.resource;
using Content;
using Engine;
using LocalServer;
using LocalServer.Game;

const string USAGE = """
    Serves the game on this machine.
      --port N             where to ask for the configuration; a free port unless it's given
      --data FOLDER        where the players' progress is kept; artifacts/server unless it's given
      --by-name            players choose a server, register and sign in by name, not with the test account
      --ban NAME           ban this account for a day
      --closed             refuse every sign-in, as during maintenance
      --developer          every account gets the debug console and the developer settings
      --delay MS           answer late, as if far away: the round trip in milliseconds, such as 200 or 100-300
      --plain              do no more than the protocol demands, as another server might
      --until-input-ends   end together with the program that started this one
    """;

ConsoleStreams.Prepare();
if (FindContent() is not { } content)
    return 1;
var options = new ServerOptions { DataFolder = Path.Combine(content, "..", "server") };
var banned = new List<string>();
var isClosed = false;
var hasDevelopers = false;
var endsWithInput = false;
var couldStore = true;
var lastFault = "";
for (var i = 0; i < args.Length; i++)
{
    switch (args[i..])
    {
        case ["--port", var number, ..] when int.TryParse(number, out var port):
            options = options with { Port = port };
            i++;
            break;
        case ["--data", var folder, ..]:
            options = options with { DataFolder = folder };
            i++;
            break;
        case ["--delay", var text, ..] when DelayRange.Parse(text) is { } roundTrip:
            options = options with { RoundTrip = roundTrip };
            i++;
            break;
        case ["--ban", var name, ..]:
            banned.Add(name);
            i++;
            break;
        case ["--by-name", ..]:
            options = options with { Channel = ServerOptions.DebugChannel };
            break;
        case ["--closed", ..]:
            isClosed = true;
            break;
        case ["--plain", ..]:
            options = options with { IsPlain = true };
            break;
        case ["--developer", ..]:
            hasDevelopers = true;
            break;
        case ["--until-input-ends", ..]:
            endsWithInput = true;
            break;
        default:
            Console.Error.WriteLine(USAGE);
            return 2;
    }
}

AssetStore.AddFolder(Path.Combine(content, Layout.Resources));
ResourceBankConfig.isLoadFromResources = true;

using var server = TryOpen(options, out var exitCode);
if (server == null)
    return exitCode;
server.Game.Faulted += ReportFault;
server.Game.IsClosed = isClosed;
server.Game.HasDevelopers = hasDevelopers;
foreach (var name in banned)
    server.Game.Ban(name, TimeSpan.FromDays(1));

if (server.Game.Store.Damage is { } damage)
{
    Console.WriteLine($"{Server.DamageNotice}{damage.File}");
    if (damage.Kept.Count > 0)
        Console.WriteLine($"{Server.LossNotice}{string.Join(' ', Losses.Describe(damage))}");
    foreach (var (owner, name) in damage.Lost)
        options.Log($"Lost: {owner} {name}");
}
Console.WriteLine($"{Server.ReadyNotice}{server.Address}");
Console.WriteLine($"{Server.ValidatorNotice}{server.Game.IP}:{server.Game.ValidatorPort}");
var input = endsWithInput ? Task.Run(Console.In.ReadToEnd) : Task.Delay(Timeout.Infinite);
// By default, Windows ends a sleep only at its next tick, up to 16 ms later, and every answer would wait for that.
if (OperatingSystem.IsWindows())
    timeBeginPeriod(1);
while (!input.IsCompleted)
{
    // Sessions measure silence by this clock.
    Clock.getInstance().setTime();
    server.Step();
    if (server.Game.CanStore != couldStore)
        Console.WriteLine(couldStore ? Server.StorageNotice : Server.StorageRestoredNotice);
    couldStore = server.Game.CanStore;
    Thread.Sleep(1);
}
return 0;

[DllImport("winmm")]
static extern uint timeBeginPeriod(uint milliseconds);

// A fault can repeat every second, such as on a full disk.
void ReportFault(Exception error)
{
    var fault = error.ToString();
    if (fault != lastFault)
        Console.Error.WriteLine(fault);
    lastFault = fault;
}

static string? FindContent()
{
    try
    {
        return BuiltContent.Find();
    }
    catch (DirectoryNotFoundException missing)
    {
        Console.Error.WriteLine(missing.Message);
        return null;
    }
}

static Server? TryOpen(ServerOptions options, out int exitCode)
{
    exitCode = 0;
    try
    {
        if (options.DataFolder != null)
            StartProfile.Use(options.DataFolder);
        return new Server(options);
    }
    catch (Exception error) when (Explain(error, options) is { } problem)
    {
        Console.Error.WriteLine(problem);
        exitCode = error switch
        {
            StoreInUseException => Server.InUseExitCode,
            DbException or IOException or UnauthorizedAccessException => Server.UnwritableExitCode,
            _ => 1,
        };
        return null;
    }
}

static string? Explain(Exception error, ServerOptions options) => error switch
{
    StoreInUseException => error.Message,
    HttpListenerException => $"Port {options.Port} can't be used: {error.Message}",
    DbException or IOException or UnauthorizedAccessException => $"The progress in {options.DataFolder} can't be opened: {error.Message}",
    _ => null,
};
