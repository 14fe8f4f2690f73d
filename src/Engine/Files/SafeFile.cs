namespace Engine;

public static class SafeFile
{
    private const string Unfinished = ".part";
    private const int Attempts = 30;
    private static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

    /// <summary>Writes a new file beside the old one and moves it into place when it is on the disk, so that nobody ever reads half a file.</summary>
    public static void Replace(string path, Action<Stream> write)
    {
        var next = path + Unfinished;
        try
        {
            using (var file = File.Create(next))
            {
                write(file);
                file.Flush(flushToDisk: true);
            }
            File.Move(next, path, overwrite: true);
        }
        catch
        {
            // On a full disk every byte counts.
            File.Delete(next);
            throw;
        }
    }

    /// <summary>Reads a whole file, with the retries of <see cref="Insist{T}"/>.</summary>
    public static byte[] ReadBytes(string path) => Insist(() => File.ReadAllBytes(path));

    /// <summary>Reads a whole text file, with the retries of <see cref="Insist{T}"/>.</summary>
    public static string ReadText(string path) => Insist(() => File.ReadAllText(path));

    /// <summary>Waits for a file that other code will open without retries, such as a program. A missing file isn't waited for.</summary>
    public static void WaitFor(string path)
    {
        if (File.Exists(path))
            Insist(() => File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete).Dispose());
    }

    /// <inheritdoc cref="Insist{T}"/>
    public static void Insist(Action work) => Insist(() =>
    {
        work();
        return true;
    });

    /// <summary>
    /// Tries for three seconds to read, move or delete files, because on Windows virus scanners and backups hold them open for a
    /// moment. It blocks, so use it only while the program starts, on background threads, and for files that the game can't go on
    /// without.
    /// </summary>
    public static T Insist<T>(Func<T> work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return work();
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && attempt < Attempts
                && error is (IOException or UnauthorizedAccessException) and not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(Pause);
            }
        }
    }
}
