using System.Diagnostics;
using Engine;

namespace LocalServer.Game;

/// <summary>Another server is using the store.</summary>
public sealed class StoreInUseException(string folder) : IOException($"Another server is using the progress in {folder}.");

/// <summary>
/// The folder of the store, locked while this server uses it: two servers would overwrite each other's progress.
/// </summary>
internal sealed class StoreFolder : IDisposable
{
    private const string FileName = "game.db";
    private const string WriteAheadLog = "-wal";
    private const string SharedMemory = "-shm";
    private const int RetryTime = 100;

    private readonly string _folder;
    private readonly FileStream _lock;

    /// <param name="patience">How long to wait for another server, which may be saving before it ends.</param>
    /// <exception cref="StoreInUseException">The other server is still running.</exception>
    public StoreFolder(string folder, TimeSpan patience)
    {
        _folder = Directory.CreateDirectory(folder).FullName;
        var path = Path.Combine(_folder, FileName + ".lock");
        var waited = Stopwatch.StartNew();
        while (true)
        {
            try
            {
                _lock = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
                break;
            }
            catch (IOException) when (File.Exists(path))
            {
                if (waited.Elapsed > patience)
                    throw new StoreInUseException(_folder);
                Thread.Sleep(RetryTime);
            }
        }

        // The last server ended in the middle of Replace. SQLite would merge the damaged database's log into the new one.
        if (File.Exists(ReplacementFile) && !File.Exists(DatabaseFile))
        {
            File.Delete(LogFile);
            File.Move(ReplacementFile, DatabaseFile);
        }

        // A virus scanner or a backup may have it open, and SQLite gives up sooner.
        foreach (var file in new[] { DatabaseFile, LogFile, DatabaseFile + SharedMemory })
            SafeFile.WaitFor(file);
    }

    public string DatabaseFile => Path.Combine(_folder, FileName);

    /// <summary>Exists while the database is open, and after a crash.</summary>
    public string LogFile => DatabaseFile + WriteAheadLog;

    /// <summary>Where a new database is made before it replaces the damaged one.</summary>
    public string ReplacementFile => Path.Combine(_folder, "replacement.db");

    /// <summary>An empty file is what remains of a database after some crashes of the system; a new one would fill it silently.</summary>
    public bool HasEmptyFile => new FileInfo(DatabaseFile) is { Exists: true, Length: 0 };

    public void Dispose() => _lock.Dispose();

    /// <summary>Renames the database, together with the latest changes in its write-ahead log. Returns its new path.</summary>
    public string SetAside()
    {
        var number = 1;
        while (File.Exists(NameOf(number)))
            number++;
        File.Move(DatabaseFile, NameOf(number));
        if (File.Exists(LogFile))
            File.Move(LogFile, NameOf(number) + WriteAheadLog, overwrite: true);
        File.Delete(DatabaseFile + SharedMemory);
        return NameOf(number);
    }

    /// <summary>Renames the database, and puts the finished replacement in its place. Returns the old one's new path.</summary>
    public string Replace()
    {
        var damaged = SetAside();
        File.Move(ReplacementFile, DatabaseFile);
        return damaged;
    }

    private string NameOf(int number) => Path.Combine(_folder, $"damaged-{number}.db");
}
