using System.Diagnostics;
using System.Globalization;

/// <summary>
/// Plays a battle in another process, which has other hash codes and fresh static state. It is this assembly's own program.
/// </summary>
public sealed class LockstepProcess : IDisposable
{
    private readonly Process m_process;

    /// <param name="describedFrame">0 writes the hashes of all frames; any other the battle's state after that frame.</param>
    public LockstepProcess(int seed, int describedFrame = 0)
    {
        string program = typeof(LockstepProcess).Assembly.Location;
        m_process = Process.Start(new ProcessStartInfo("dotnet", [program, $"{seed}", $"{describedFrame}"]) { RedirectStandardOutput = true })!;
    }

    public static void Main(string[] args)
    {
        using var fixture = new LockstepTests();
        int describedFrame = int.Parse(args[1], CultureInfo.InvariantCulture);
        var run = new LockstepRun(int.Parse(args[0], CultureInfo.InvariantCulture), describedFrame);
        foreach (string line in describedFrame == 0 ? run.hashes : run.description!.write())
            Console.WriteLine(line);
    }

    /// <summary>Waits for the end of the battle.</summary>
    public string[] readLines() => m_process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public void Dispose()
    {
        m_process.Kill();
        m_process.Dispose();
    }
}
