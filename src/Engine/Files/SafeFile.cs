namespace Engine;

public static class SafeFile
{
    private const string Unfinished = ".part";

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
}
