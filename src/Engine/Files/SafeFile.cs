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

    /// <summary>
    /// Tries for three seconds to read, move or delete files, because on Windows virus scanners and backups hold them open for a
    /// moment. It blocks, so use it only while the program starts and on background threads.
    /// </summary>
    public static void Insist(Action work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                work();
                return;
            }
            catch (Exception error) when (OperatingSystem.IsWindows() && attempt < Attempts && error is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(Pause);
            }
        }
    }
}
