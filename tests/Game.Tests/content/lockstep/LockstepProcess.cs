using System.Diagnostics;
using System.Globalization;
using brav.vrk.battle.logic.record;
using Game.Tests.content.lockstep;

/// <summary>
/// Plays a battle in another process, which has other hash codes and fresh static state. It runs this assembly's own program,
/// or that of an earlier build.
/// </summary>
public sealed class LockstepProcess : IDisposable
{
    private readonly Process m_process;

    /// <param name="describedFrame">0 writes the hashes of all frames; any other the battle's state after that frame.</param>
    /// <param name="program">The Game.Tests.dll of another build; null for this one.</param>
    public LockstepProcess(int seed, int describedFrame = 0, string? program = null)
    {
        this.program = program ?? typeof(LockstepProcess).Assembly.Location;
        Assert.True(File.Exists(this.program), $"{this.program} doesn't exist; LOCKSTEP_AGAINST needs a full path");
        m_process = Process.Start(new ProcessStartInfo("dotnet", [this.program, $"{seed}", $"{describedFrame}"]) { RedirectStandardOutput = true })!;
    }

    public string program { get; }

    public static void Main(string[] args)
    {
        using var fixture = new LockstepTests();
        int describedFrame = int.Parse(args[1], CultureInfo.InvariantCulture);
        var run = new LockstepRun(int.Parse(args[0], CultureInfo.InvariantCulture), describedFrame);
        foreach (string line in describedFrame == 0 ? run.hashes : run.description!.write())
            Console.WriteLine(line);
    }

    /// <summary>Plays the battle in a new process, and describes its state after this frame.</summary>
    public static StateListing describe(int seed, int frame, string? program = null)
    {
        using var process = new LockstepProcess(seed, frame, program);
        return StateListing.read(process.readLines());
    }

    /// <summary>Waits for the end of the battle.</summary>
    public string[] readLines() => m_process.StandardOutput.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    public void Dispose()
    {
        m_process.Kill();
        m_process.Dispose();
    }
}
