/*
 * Starts the built client through dotnet, waits for it and returns its exit code with its trimmed
 * error output. The content is built once per test process, before the first run.
 */
using System.Diagnostics;
using System.Text;
using Content;

namespace Client.Tests;

/// <summary>Runs the client as the player does, in a process of its own.</summary>
internal static class ClientProcess
{
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(8);

    /// <summary>
    /// If this build throws, later calls of Run fail too, as a static constructor isn't run again.
    /// </summary>
    static ClientProcess() => ContentTool.Build(Repository.Root);

    /// <param name="environment">Variables to set; a null value removes one.</param>
    public static (int ExitCode, string Errors) Run(string arguments, params (string Name, string? Value)[] environment)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Client.dll")}\" {arguments}")
        {
            RedirectStandardError = true,
            StandardErrorEncoding = Encoding.UTF8,
        };
        foreach (var (name, value) in environment)
            start.Environment[name] = value;
        using var process = Process.Start(start)!;
        // Reading starts before the wait: otherwise a client that fills the error pipe would block
        // and never exit.
        var errors = process.StandardError.ReadToEndAsync();
        if (!process.WaitForExit(s_patience))
        {
            process.Kill();
            throw new TimeoutException($"The client didn't exit: {arguments}");
        }
        return (process.ExitCode, errors.Result.Trim());
    }
}
