using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using brav;

namespace Client;

/// <summary>
/// Keeps what went wrong in the latest runs, for whoever helps a player: one text file for each run that had a problem. It may
/// be called from any thread, and gives up silently if the disk is full or read-only.
/// </summary>
internal sealed partial class ProblemLog(string folder)
{
    private const int MaxFiles = 5;
    private const int MaxLength = 200_000;

    private readonly Lock _lock = new();
    private string? _file;
    private string _last = "";
    private int _room = MaxLength;

    /// <summary>A problem that repeats, such as in every frame, is written once.</summary>
    public void Write(string problem)
    {
        lock (_lock)
        {
            if (_room <= 0 || problem == _last)
                return;
            _last = problem;
            var entry = $"{DateTime.Now:HH:mm:ss} {Secret().Replace(problem, "…")}\n";
            _room -= entry.Length;
            try
            {
                _file ??= Begin();
                File.AppendAllText(_file, _room > 0 ? entry : "The rest isn't kept.\n");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                _room = 0;
            }
        }
    }

    private string Begin()
    {
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder).Order().SkipLast(MaxFiles - 1))
            File.Delete(old);
        var file = Path.Combine(folder, DateTime.Now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".txt");
        File.AppendAllText(file, $"Version {version.VERSION} on {RuntimeInformation.OSDescription}\n");
        return file;
    }

    /// <summary>Tokens and hashed passwords are this long.</summary>
    [GeneratedRegex("[0-9A-Fa-f]{32,}")]
    private static partial Regex Secret();
}
