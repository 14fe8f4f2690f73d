using System.Diagnostics;
using Content;

namespace Client.Tests;

/// <summary>Runs the client as the player does, in a process of its own.</summary>
internal static class ClientProcess
{
    private static readonly TimeSpan s_patience = TimeSpan.FromMinutes(8);

    static ClientProcess() => ContentTool.Build(Repository.Root);

    public static (int ExitCode, string Errors) Run(string arguments, bool hasScreen = true)
    {
        var start = new ProcessStartInfo("dotnet", $"\"{Path.Combine(AppContext.BaseDirectory, "Client.dll")}\" {arguments}")
        {
            RedirectStandardError = true,
        };
        if (!hasScreen)
            start.Environment.Remove("DISPLAY");
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        if (!process.WaitForExit(s_patience))
        {
            process.Kill();
            throw new TimeoutException($"The client didn't end: {arguments}");
        }
        return (process.ExitCode, errors.Result.Trim());
    }
}
