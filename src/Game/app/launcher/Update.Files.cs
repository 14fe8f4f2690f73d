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

    private volatile Exception? m_decompressError;
    private volatile bool m_isQuitting;

    private static string DATA_ZIP_PATH => $"{Folders.Packaged}/{FAssetBundleConstants.PLATFORM_HEAD}data.zip";

    /// <summary>Patches hold paths below this folder.</summary>
    private static string ASSETBUNDLE_EXTRACT_TARGET => DataResLoader.PATCH_ROOT + "/assetbundle";

    private sealed record DecompressParam(string targetDir, byte[] zipData);

    /// <summary>The data files that came with the program have not been unpacked by this version of it.</summary>
    private static bool needDecompress()
    {
        var unpackedBy = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + APK_VERSION;
        if (!Directory.Exists(FAssetBundleConstants.DATA_PATH_ROOT) || !File.Exists(unpackedBy))
            return true;
        try
        {
            return Config.APP_VERSION > new AppVersion(File.ReadAllText(unpackedBy));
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
    private bool isFromOtherPackage()
    {
        var root = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT;
        if (m_packageHash == null || !File.Exists(root + APK_VERSION))
            return false;
        return !File.Exists(root + PACKAGE_HASH) || File.ReadAllText(root + PACKAGE_HASH) != m_packageHash;
    }

    /// <summary>Reinstalls the resources that came with the program.</summary>
    private void install()
    {
        DeleteDirectory(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT);
        writeVersion(m_internal_version);
    }

    private void noteUnpacked()
    {
        writeVersion(m_internal_version);
        write(PACKAGE_HASH, m_packageHash ?? "");
        writeApkVersion(Config.APP_VERSION.ToString());
    }

    private static void writeVersion(string text) => write(RESOURCE_VERSION, text);

    private static void writeApkVersion(string text) => write(APK_VERSION, text);

    private static void write(string name, string text)
    {
        Directory.CreateDirectory(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT);
        SafeFile.Replace(FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + name, file => file.Write(Encoding.UTF8.GetBytes(text)));
    }

    private static void DeleteDirectory(string path)
    {
        if (!Directory.Exists(path))
            return;
        foreach (var file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories))
            File.SetAttributes(file, FileAttributes.Normal);
        Directory.Delete(path, recursive: true);
    }

    /// <summary>
    /// Unpacks the data files that came with the program, except those that exist already. If that fails the game goes
    /// on with the files it has, and the next start tries again.
    /// </summary>
    private IEnumerator<Wait> decompressPackage()
    {
        m_updateUI.setText(getLangText("开始解压缩"));
        using var archive = WebRequest.Get("file:///" + DATA_ZIP_PATH);
        yield return Wait.For(archive);
        if (archive.Error is { } error)
        {
            Log.Error($"The packaged archive can't be read: {error}");
            yield break;
        }
        yield return Wait.For(Run(decompress(new DecompressParam(FAssetBundleConstants.DATA_PATH_ROOT, archive.Bytes))));
        if (m_decompressError != null || !tryWrite(noteUnpacked))
            yield break;
        m_updateUI.setText(getLangText("释放资源完毕"));
        m_updateUI.setProgress(1);
    }

    /// <summary>Unpacks an archive in the background and shows the progress; <see cref="m_decompressError"/> holds the outcome.</summary>
    private IEnumerator<Wait> decompress(DecompressParam param)
    {
        (decomp_current, decomp_total) = (0, 0);
        m_decompressError = null;
        var unpacking = Background.Run(() => runDecompress(param));
        while (!unpacking.IsCompleted)
        {
            if (decomp_total > 0)
            {
                m_updateUI.setText(string.Format(getLangText("释放资源中 {0}/{1}"), decomp_current, decomp_total));
                m_updateUI.setProgress((float)decomp_current / decomp_total);
            }
            yield return Wait.NextFrame;
        }
        if (m_decompressError is { } error)
            Log.Error($"An archive could not be unpacked: {error.Message}");
    }

    private void runDecompress(DecompressParam param)
    {
        try
        {
            Directory.CreateDirectory(param.targetDir);
            using var archive = new ZipArchive(new MemoryStream(param.zipData));
            if (archive.Entries.Count == 0)
                throw new InvalidDataException("The archive is empty.");
            decomp_total = archive.Entries.Count;
            foreach (var entry in archive.Entries)
            {
                if (m_isQuitting)
                    return;
                extract(entry, param.targetDir);
                decomp_current++;
                // Yields the processor to the main thread now and then.
                Thread.Sleep(1);
            }
        }
        catch (Exception error) when (isFileError(error))
        {
            m_decompressError = error;
        }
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
        SafeFile.Replace(path, file => copy(entry, file));
    }

    /// <summary>Streams an entry, since a small archive can unpack to more than fits into memory.</summary>
    private static void copy(ZipArchiveEntry entry, Stream file)
    {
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

    /// <summary>Returns false if the disk is full or the files are inaccessible.</summary>
    private static bool tryWrite(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (isFileError(error))
        {
            Log.Error($"The installed files can't be changed: {error.Message}");
            return false;
        }
    }

    private static bool isFileError(Exception error) => error is IOException or InvalidDataException or UnauthorizedAccessException;
}
