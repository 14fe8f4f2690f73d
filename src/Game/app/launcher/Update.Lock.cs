using Engine;

// Keeps two clients that share a data folder from changing it at the same time.
public sealed partial class Update
{
    private FileStream? m_folderLock;

    private static string LOCK_PATH => DataResLoader.PATCH_ROOT + "/launcher.lock";

    protected override void OnDestroyed() => unlockFolder();

    /// <summary>Runs a task once no other launcher is changing the installed files.</summary>
    private IEnumerator<Wait> whileLocked(IEnumerator<Wait> work)
    {
        while (!tryLockFolder())
            yield return Wait.NextFrame;
        yield return Wait.For(Run(work));
        unlockFolder();
    }

    private void unlockFolder()
    {
        m_folderLock?.Dispose();
        m_folderLock = null;
    }

    /// <summary>Returns false while another launcher holds the lock. A folder that cannot be written needs none.</summary>
    private bool tryLockFolder()
    {
        try
        {
            Directory.CreateDirectory(DataResLoader.PATCH_ROOT);
            m_folderLock = new FileStream(LOCK_PATH, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(LOCK_PATH);
        }
    }
}
