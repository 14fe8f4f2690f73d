using System.Diagnostics;

namespace Client;

/// <summary>The programs that ship with this one, and this one itself.</summary>
internal static class OwnPrograms
{
    /// <summary>Starts a program in the way that this one was started: a published game runs without the dotnet command.</summary>
    public static ProcessStartInfo ToStart(string name, IEnumerable<string> arguments)
    {
        var file = Path.Combine(AppContext.BaseDirectory, name);
        var current = Environment.ProcessPath!;
        var start = Path.GetFileNameWithoutExtension(current) == "dotnet"
            ? new ProcessStartInfo(current, [file + ".dll", .. arguments])
            : new ProcessStartInfo(file + Path.GetExtension(current), arguments);
        // On Windows it would open a terminal of its own.
        start.CreateNoWindow = true;
        return start;
    }
}
