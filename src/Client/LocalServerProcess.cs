using System.Diagnostics;
using Engine;
using LocalServer;
using LocalServer.Web;

namespace Client;

/// <summary>The server of the game on this machine and its validator, for as long as the client runs.</summary>
internal sealed class LocalServerProcess : IOwnServer
{
    private readonly Process _process;

    public LocalServerProcess(bool isDeveloper)
    {
        var port = WebServer.FindFreePort();
        Address = $"http://127.0.0.1:{port}";
        List<string> arguments = ["--port", $"{port}", "--data", IOwnServer.DataFolder, "--until-input-ends"];
        if (isDeveloper)
            arguments.Add("--developer");

        // The server exits when its standard input closes, even after a crash of this program.
        var start = OwnPrograms.ToStart("LocalServer", arguments);
        (start.RedirectStandardInput, start.RedirectStandardOutput) = (true, true);
        _process = Process.Start(start)!;
        _process.OutputDataReceived += static (_, line) => OnOutput(line.Data ?? "");
        _process.BeginOutputReadLine();
        _process.Exited += OnExited;
        _process.EnableRaisingEvents = true;
    }

    public string Address { get; }

    public void Dispose()
    {
        _process.Exited -= OnExited;
        _process.StandardInput.Close();
        _process.Dispose();
    }

    /// <summary>Ends the program too, which would otherwise try to connect forever. The server has written why it ended.</summary>
    private static void OnExited(object? sender, EventArgs e)
    {
        Console.Error.WriteLine("The game can't go on without its local server.");
        Environment.ExitCode = 1;
        Platform.IsQuitting = true;
    }

    private static void OnOutput(string line)
    {
        IOwnServer.WriteLog(line);
        if (line.StartsWith(Server.ValidatorNotice, StringComparison.Ordinal))
            StartValidator(line[Server.ValidatorNotice.Length..]);
    }

    /// <summary>Starts this program again as a validator, which ends by itself when the server has gone.</summary>
    private static void StartValidator(string address) => Process.Start(
        OwnPrograms.ToStart("Client", ["--validate", address, "--data", Path.Combine(Folders.Writable, "validator")]))!.Dispose();
}
