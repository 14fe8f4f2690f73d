using System.IO.Compression;
using System.Text;
using brav.conf;
using Engine;

// What the launcher does to the installed files.
public sealed partial class Update
{
    private const int COPY_BUFFER = 16 << 10;

    private static volatile int decomp_current;
    private static volatile int decomp_total;

    private readonly CancellationTokenSource m_quit = new();

    /// <summary>The latest change of the installed files.</summary>
    private Task m_change = Task.CompletedTask;

    private bool isChanged => m_change.IsCompletedSuccessfully;

    private static string DATA_ZIP_PATH => $"{Folders.Packaged}/{FAssetBundleConstants.PLATFORM_HEAD}data.zip";

    /// <summary>Patches hold paths below this folder.</summary>
    private static string ASSETBUNDLE_EXTRACT_TARGET => DataResLoader.PATCH_ROOT + "/assetbundle";

    private sealed record DecompressParam(string targetDir, byte[] zipData);

    /// <summary>The data files that came with the program have not been unpacked by this version of it.</summary>
    private static bool needDecompress()
    {
        if (!Directory.Exists(FAssetBundleConstants.DATA_PATH_ROOT))
            return true;
        try
        {
            return Config.APP_VERSION > new AppVersion(read(APK_VERSION));
        }
        catch (FormatException)
        {
            return true;
        }
    }

    /// <summary>
    /// Whether the installed data files came with a program that had others. The version doesn't tell, because it stays the
    /// same while the game is developed, and old data files don't fit newer code.
    /// </summary>
    private bool isFromOtherPackage() => m_packageHash != null && read(PACKAGE_HASH) != m_packageHash;

    /// <summary>Whether the installed files belong to an earlier program, are damaged, or were never completed.</summary>
    private bool isOutdated() =>
        !File.Exists(pathOf(RESOURCE_VERSION)) || getInstalledVersion() < parseVersion(m_internal_version) || isFromOtherPackage();

    private void removeInstalled(string folder)
    {
        // Before the version is deleted: if another program keeps a file open, nothing changes.
        releaseAll(folder);
        forgetVersion();
        DeleteDirectory(folder);
        // Written before anything is unpacked: if that is interrupted, the next start has to know whose files these are.
        write(PACKAGE_HASH, m_packageHash ?? "");
    }

    /// <summary>Makes the next start install everything again, in case the change that follows is interrupted.</summary>
    private static void forgetVersion()
    {
        if (File.Exists(pathOf(RESOURCE_VERSION)))
            SafeFile.Insist(() => File.Delete(pathOf(RESOURCE_VERSION)));
    }

    private static string pathOf(string name) => FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name;

    private static void writeVersion(string text) => write(RESOURCE_VERSION, text);

    private static void writeApkVersion(string text) => write(APK_VERSION, text);

    private static void write(string name, string text)
    {
        Directory.CreateDirectory(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT);
        SafeFile.Insist(() => SafeFile.Replace(pathOf(name), file => file.Write(Encoding.UTF8.GetBytes(text))));
    }

    /// <summary>Returns an empty text if the file doesn't exist or can't be read, which installs everything again.</summary>
    private static string read(string name)
    {
        try
        {
            return FileHelper.readFile2Text(pathOf(name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{pathOf(name)} can't be read: {error.Message}");
            return "";
        }
    }

    /// <summary>Deletes all of it or, if another program keeps a file open, nothing.</summary>
    private static void DeleteDirectory(string path)
    {
        releaseAll(path);
        if (Directory.Exists(path))
            SafeFile.Insist(() => Directory.Delete(path, recursive: true));
    }

    private static void releaseAll(string folder)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            release(file);
    }

    /// <summary>Waits until an existing file can be deleted or replaced, which Windows refuses if it is read-only or open.</summary>
    private static void release(string file)
    {
        File.SetAttributes(file, FileAttributes.Normal);
        if (OperatingSystem.IsWindows())
            SafeFile.Insist(() => File.Open(file, FileMode.Open, FileAccess.Read, FileShare.None).Dispose());
    }

    /// <summary>
    /// Works on the installed files in the background, and shows how much has been unpacked; <see cref="isChanged"/> tells whether it
    /// succeeded.
    /// </summary>
    private IEnumerator<Wait> change(Action work)
    {
        (decomp_current, decomp_total) = (0, 0);
        m_change = Background.Run(work);
        while (!m_change.IsCompleted)
        {
            if (decomp_total > 0)
            {
                m_updateUI.setText(getLangText("释放资源中 {0}/{1}").format(decomp_current, decomp_total));
                m_updateUI.setProgress((float)decomp_current / decomp_total);
            }
            yield return Wait.NextFrame;
        }
        if (m_change.Exception?.InnerException is { } error)
            Log.Error($"The installed files can't be changed: {error.Message}");
    }

    private void installPackage()
    {
        // Unpacking skips existing files.
        if (isOutdated())
            removeInstalled(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT);
        decompressPackage();
    }

    /// <summary>Unpacks the data files that came with the program: all that don't exist yet, or none.</summary>
    private void decompressPackage()
    {
        forgetVersion();
        try
        {
            runDecompress(new DecompressParam(FAssetBundleConstants.DATA_PATH_ROOT, SafeFile.ReadBytes(DATA_ZIP_PATH)));
            writeVersion(m_internal_version);
            writeApkVersion(Config.APP_VERSION.ToString());
        }
        catch
        {
            DeleteDirectory(FAssetBundleConstants.DATA_PATH_ROOT);
            throw;
        }
    }

    private void runDecompress(DecompressParam param)
    {
        Directory.CreateDirectory(param.targetDir);
        using var archive = new ZipArchive(new MemoryStream(param.zipData));
        if (archive.Entries.Count == 0)
            throw new InvalidDataException("The archive is empty.");
        decomp_total = archive.Entries.Count;
        foreach (var entry in archive.Entries)
        {
            m_quit.Token.ThrowIfCancellationRequested();
            extract(entry, param.targetDir);
            decomp_current++;
        }
        // Much faster than flushing each file before the next one is written.
        var files = Directory.EnumerateFiles(param.targetDir, "*", SearchOption.AllDirectories);
        Parallel.ForEach(files, new ParallelOptions { CancellationToken = m_quit.Token }, flush);
    }

    private static void flush(string path)
    {
        using var file = SafeFile.Insist(() => File.OpenHandle(path, access: FileAccess.Write));
        RandomAccess.FlushToDisk(file);
    }

    private static void extract(ZipArchiveEntry entry, string folder)
    {
        if (entry.FullName.Contains('\0'))
            throw new InvalidDataException("The name of an entry contains a zero.");
        var path = Path.GetFullPath(Path.Combine(folder, entry.FullName));
        if (!path.StartsWith(Path.GetFullPath(folder) + Path.DirectorySeparatorChar, StringComparison.Ordinal))
        {
            Log.Warning($"{entry.FullName} lies outside its archive and was left out.");
            return;
        }
        if (entry.Name.Length == 0 || File.Exists(path))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        SafeFile.Insist(() => copy(entry, path));
    }

    /// <summary>Streams an entry, since a small archive can unpack to more than fits into memory.</summary>
    private static void copy(ZipArchiveEntry entry, string path)
    {
        using var file = File.Create(path);
        using var source = entry.Open();
        Span<byte> buffer = stackalloc byte[COPY_BUFFER];
        var sum = uint.MaxValue;
        for (var count = source.Read(buffer); count > 0; count = source.Read(buffer))
        {
            file.Write(buffer[..count]);
            sum = Crc32.Append(sum, buffer[..count]);
        }
        if (~sum != entry.Crc32)
            throw new InvalidDataException($"{entry.FullName} is damaged.");
    }
}
