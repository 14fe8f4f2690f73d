using System.Diagnostics;
using Engine;

namespace Client;

/// <summary>
/// The programs that ship with this one, and this one itself. They start in the way that this one was started: a published game
/// runs without the dotnet command.
/// </summary>
internal static class OwnPrograms
{
    /// <summary>What .NET reads to start a program.</summary>
    private static readonly string[] StartFiles = [".dll", ".deps.json", ".runtimeconfig.json"];

    private static string Folder => AppContext.BaseDirectory;

    public static ProcessStartInfo ToStartServer(IEnumerable<string> arguments) =>
        ToStart("LocalServer", Path.Combine(Folder, OperatingSystem.IsWindows() ? "LocalServer.exe" : "LocalServer"), arguments);

    /// <summary>Starts this program again, under the name that the player has given to its file.</summary>
    public static ProcessStartInfo ToStartAgain(IEnumerable<string> arguments) =>
        ToStart("Client", Environment.ProcessPath!, arguments);

    private static ProcessStartInfo ToStart(string assembly, string program, IEnumerable<string> arguments)
    {
        // Neither Windows nor .NET's own start-up tries again.
        SafeFile.WaitFor(program);
        foreach (var extension in StartFiles)
            SafeFile.WaitFor(Path.Combine(Folder, assembly + extension));
        var current = Environment.ProcessPath!;
        var start = Path.GetFileNameWithoutExtension(current) == "dotnet"
            ? new ProcessStartInfo(current, [Path.Combine(Folder, assembly + ".dll"), .. arguments])
            : new ProcessStartInfo(program, arguments);
        // On Windows it would open a terminal of its own.
        start.CreateNoWindow = true;
        return start;
    }
}
