using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using System.Text.RegularExpressions;
using brav;

namespace Client;

/// <summary>
/// Keeps what went wrong in the latest runs, for whoever helps a player: one text file for each run that had a problem, with the
/// run's first problems and its last. It may be called from any thread, and gives up silently if the disk is full or read-only.
/// </summary>
internal sealed partial class ProblemLog(string folder)
{
    private const int MaxFiles = 5;
    private const int MaxBytes = 200_000;

    private readonly Lock _lock = new();
    private FileStream? _file;
    private string _last = "";
    private bool _hasFailed;

    /// <summary>The file of this run, or null if it has had no problem.</summary>
    public string? FilePath => _file?.Name;

    /// <summary>A problem that repeats, such as in every frame, is written once.</summary>
    public void Write(string problem)
    {
        lock (_lock)
        {
            if (_hasFailed || problem == _last)
                return;
            _last = problem;
            try
            {
                _file ??= Begin();
                Append(_file, $"{DateTime.Now:HH:mm:ss} {Secret().Replace(problem, "…")}\n");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                _hasFailed = true;
            }
        }
    }

    private static void Append(FileStream file, string text)
    {
        var entry = Encoding.UTF8.GetBytes(text).AsSpan();
        file.Write(entry[..Math.Min(entry.Length, MaxBytes / 4)]);
        if (file.Length > MaxBytes)
            DropMiddle(file);
    }

    /// <summary>Leaves room for half a file of later problems. The last ones are never missing, even if the program is killed now.</summary>
    private static void DropMiddle(FileStream file)
    {
        var end = new byte[MaxBytes / 4];
        file.Seek(-end.Length, SeekOrigin.End);
        file.ReadExactly(end);
        file.Position = MaxBytes / 4;
        file.Write("\n…\n"u8);
        file.Write(end);
        file.SetLength(file.Position);
    }

    /// <summary>The file stays open, because opening it again can take longer than a frame, and has no buffer that a crash could lose.</summary>
    private FileStream Begin()
    {
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder).Order().SkipLast(MaxFiles - 1))
            File.Delete(old);
        var path = Path.Combine(folder, DateTime.Now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".txt");
        var file = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        file.Seek(0, SeekOrigin.End);
        Append(file, $"Version {version.VERSION} on {RuntimeInformation.OSDescription}\n");
        return file;
    }

    /// <summary>Tokens and hashed passwords are this long.</summary>
    [GeneratedRegex("[0-9A-Fa-f]{32,}")]
    private static partial Regex Secret();
}
