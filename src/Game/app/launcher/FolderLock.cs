using Engine;

/// <summary>
/// Keeps the installed files as they are while a game reads them. The games on one data folder share the lock, and a launcher that
/// changes the files needs it alone. The system releases it when a program ends in any way.
/// </summary>
public sealed class FolderLock : Component
{
    private FileStream? m_file;

    private static string PATH => DataResLoader.PATCH_ROOT + "/launcher.lock";

    public bool tryShare() => tryOpen(FileShare.Read);

    public bool tryTakeAlone() => tryOpen(FileShare.None);

    public void release()
    {
        m_file?.Dispose();
        m_file = null;
    }

    protected override void OnDestroyed() => release();

    /// <summary>Returns false while others are in the way. A folder that cannot be written needs no lock.</summary>
    private bool tryOpen(FileShare share)
    {
        try
        {
            Directory.CreateDirectory(DataResLoader.PATCH_ROOT);
            m_file = new FileStream(PATH, FileMode.OpenOrCreate, FileAccess.Read, share);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(PATH);
        }
    }
}
