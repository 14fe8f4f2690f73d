using System.ComponentModel;
using System.Diagnostics;
using System.Text;
using brav.conf;
using brav.ui;
using Engine;
using game.ui.uidata;
using LocalServer;
using LocalServer.Web;

namespace Client;

/// <summary>The server of the game on this machine and its validator, for as long as the client runs.</summary>
internal sealed class LocalServerProcess : IOwnServer
{
    private readonly Process _process;
    private readonly TaskCompletionSource<OwnServerReport> _start = new();

    /// <summary>Nobody can read a message in the window.</summary>
    private readonly bool _isUnattended;

    private OwnServerReport _ready = new(OwnServerState.Ready);
    private string _lastError = "";

    public LocalServerProcess(Options options)
    {
        _isUnattended = options.IsUnattended;
        Update.ownServer = _start.Task;
        List<string> arguments = ["--port", $"{WebServer.FindFreePort()}", "--data", IOwnServer.DataFolder, "--until-input-ends"];
        if (options.IsDeveloper)
            arguments.Add("--developer");
        if (options.Delay is { } roundTrip)
            arguments.AddRange(["--delay", $"{roundTrip}"]);

        // The server exits when its standard input closes, even after a crash of this program.
        var start = OwnPrograms.ToStartServer(arguments);
        (start.RedirectStandardInput, start.RedirectStandardOutput, start.RedirectStandardError) = (true, true, true);
        (start.StandardOutputEncoding, start.StandardErrorEncoding) = (Encoding.UTF8, Encoding.UTF8);
        _process = Process.Start(start)!;
        _process.OutputDataReceived += (_, line) => OnOutput(line.Data ?? "");
        _process.ErrorDataReceived += (_, line) => OnError(line.Data ?? "");
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
        _process.Exited += OnExited;
        _process.EnableRaisingEvents = true;
    }

    public void Dispose()
    {
        _process.Exited -= OnExited;
        _process.StandardInput.Close();
        _process.Dispose();
    }

    /// <summary>
    /// Without its server the program would try to connect forever, so it tells the player, or ends if nobody can read it. The
    /// launcher reports a server that has failed to start.
    /// </summary>
    private void OnExited(object? sender, EventArgs e)
    {
        _process.WaitForExit(); // until its last output has been read
        var state = _process.ExitCode switch
        {
            Server.InUseExitCode => OwnServerState.InUse,
            Server.UnwritableExitCode => OwnServerState.Unwritable,
            _ => OwnServerState.Failed,
        };
        Environment.ExitCode = 1;
        if (!_isUnattended && _start.TrySetResult(new(state, _lastError)))
            return;
        Console.Error.WriteLine("The game can't go on without its local server.");
        World.Post(ReportEnd);
    }

    private void ReportEnd()
    {
        if (!_isUnattended && CommonUIModule.getInstance().getUIData<NetworkTipUIData>() is { } tip)
            tip.showOwnServerEnded(_lastError);
        else
            Platform.IsQuitting = true;
    }

    private void OnOutput(string line)
    {
        IOwnServer.WriteLog(line);
        if (line.StartsWith(Server.DamageNotice, StringComparison.Ordinal))
            _ready = new(OwnServerState.Damaged, line[Server.DamageNotice.Length..]);
        else if (line.StartsWith(Server.LossNotice, StringComparison.Ordinal))
            _ready = line.Length == Server.LossNotice.Length ? new(OwnServerState.Ready) : new(OwnServerState.Restored, line[Server.LossNotice.Length..]);
        else if (line.StartsWith(Server.ReadyNotice, StringComparison.Ordinal))
        {
            GMConfig.baseAddress = line[Server.ReadyNotice.Length..];
            _start.TrySetResult(_isUnattended ? new(OwnServerState.Ready) : _ready);
        }
        else if (line.StartsWith(Server.ValidatorNotice, StringComparison.Ordinal))
            StartValidator(line[Server.ValidatorNotice.Length..]);
        else if (line is Server.StorageNotice or Server.StorageRestoredNotice)
            World.Post(() => CommonUIModule.getInstance().getUIData<NetworkTipUIData>()?.explainDisconnect(isDiskFull: line == Server.StorageNotice));
    }

    private void OnError(string line)
    {
        if (line.Length == 0)
            return;
        Log.Warning(line);
        // The first part says what has failed. The rest of an exception is indented.
        if (!char.IsWhiteSpace(line[0]))
            _lastError = line.Split(": ", 2)[^1];
    }

    /// <summary>
    /// Starts this program again as a validator, which ends by itself when the server has gone. Without one, battles wait in the
    /// server's queue until the next start.
    /// </summary>
    private static void StartValidator(string address)
    {
        try
        {
            Process.Start(OwnPrograms.ToStartAgain(["--validate", address, "--data", Path.Combine(Folders.Writable, "validator")]))!.Dispose();
        }
        catch (Exception error) when (error is Win32Exception or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The validator can't be started: {error.Message}");
        }
    }
}
