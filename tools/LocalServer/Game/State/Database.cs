using Microsoft.Data.Sqlite;

namespace LocalServer.Game;

/// <summary>The SQLite file: one table of byte strings, keyed by owner and section name.</summary>
internal sealed class Database : IDisposable
{
    // Result codes of SQLite.
    private const int UnknownFormat = 1; // also of the table's definition
    private const int Corrupt = 11;
    private const int NotADatabase = 26;
    private const int FailedRead = 266;
    private const int ShortRead = 522;
    private const int DamagedFileSystem = 8458;

    /// <summary>The log is merged once it holds this many sections, which are some megabytes.</summary>
    private const int LongLog = 500;

    private const string TrialWrite = "REPLACE INTO sections VALUES ('', 'opening', randomblob(8))";

    /// <summary>Each runs on its own, because faults of the statements after one that has a result are lost.</summary>
    private static readonly string[] s_preparation =
    [
        "PRAGMA journal_mode = WAL",
        "PRAGMA synchronous = NORMAL",
        "PRAGMA wal_autocheckpoint = 0",
        "CREATE TABLE IF NOT EXISTS sections (owner TEXT, name TEXT, bytes BLOB NOT NULL, PRIMARY KEY (owner, name))",

        // Damage to a row's size cuts its bytes off. Only a second copy of the size lets the integrity check notice that.
        "CREATE INDEX IF NOT EXISTS sizes ON sections (length(bytes))",
        TrialWrite,
    ];

    private readonly StoreFolder? _folder;
    private readonly SqliteConnection _connection;
    private readonly LogSync? _sync;

    /// <summary>Starts high, because a server that was killed has left its log behind.</summary>
    private int _loggedSections = LongLog;

    /// <param name="folder">Null for a database in memory.</param>
    public Database(StoreFolder? folder)
    {
        _folder = folder;
        if (folder is { HasEmptyFile: true })
            Damage = new(folder.SetAside(), [], []);
        try
        {
            _connection = Open(folder?.DatabaseFile);
        }
        catch (SqliteException error) when (folder != null && (IsDamage(error) || HasUnknownVersion(folder.DatabaseFile)))
        {
            Damage = Rescue(folder);
            _connection = Open(folder.DatabaseFile);
        }

        // Some network drives don't allow such a log. SQLite then syncs each transaction itself.
        if (folder != null && File.Exists(folder.LogFile))
            _sync = new LogSync(folder.LogFile);
    }

    private Database(string file) => _connection = Open(file);

    /// <summary>Null unless the earlier database was damaged.</summary>
    public Damage? Damage { get; }

    /// <summary>One damaged bit can turn the bytes into a text. The cast returns them unchanged.</summary>
    public byte[]? Read(SectionKey key)
    {
        using var command = Command("SELECT CAST(bytes AS BLOB) FROM sections WHERE owner = $owner AND name = $name", key);
        return (byte[]?)command.ExecuteScalar();
    }

    /// <summary>Writes all sections or none. Null bytes delete a section.</summary>
    public void Write(IReadOnlyCollection<(SectionKey Key, byte[]? Bytes)> sections)
    {
        using var transaction = _connection.BeginTransaction();
        foreach (var (key, bytes) in sections)
        {
            using var command = bytes == null
                ? Command("DELETE FROM sections WHERE owner = $owner AND name = $name", key)
                : Command("REPLACE INTO sections VALUES ($owner, $name, $bytes)", key);
            if (bytes != null)
                command.Parameters.AddWithValue("$bytes", bytes);
            command.ExecuteNonQuery();
        }
        transaction.Commit();
        _loggedSections += sections.Count;

        // Battles are stored all the time, and lost frames can be played again, so they aren't urgent.
        _sync?.NoteChange(isUrgent: sections.Any(section => !section.Key.Owner.StartsWith("battle/", StringComparison.Ordinal)));
    }

    public void TryWriting() => Execute(TrialWrite);

    /// <summary>Merges a long write-ahead log into the database. This waits for the disk, so SQLite doesn't choose the moment.</summary>
    public void MergeLog()
    {
        if (_loggedSections < LongLog)
            return;
        _loggedSections = 0;
        Execute("PRAGMA wal_checkpoint(PASSIVE)");
    }

    public void Dispose()
    {
        _sync?.Dispose();
        _connection.Dispose();
        _folder?.Dispose();
    }

    /// <summary>Also writes something, so that a full disk or a read-only file is noticed before anybody plays.</summary>
    /// <param name="file">Null for a database in memory.</param>
    private static SqliteConnection Open(string? file)
    {
        var source = file ?? ":memory:";
        var isNew = file != null && !File.Exists(file);
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA integrity_check(1)";
            if (command.ExecuteScalar() is string and not "ok" and var damage)
                throw new SqliteException($"The database is damaged: {damage}", Corrupt);
            foreach (var statement in s_preparation)
            {
                command.CommandText = statement;
                command.ExecuteNonQuery();
            }
            CheckSections(connection);
            return connection;
        }
        catch
        {
            connection.Dispose();
            if (isNew)
                File.Delete(source); // An empty file would count as damaged the next time.
            throw;
        }
    }

    /// <summary>SQLite doesn't notice damage inside a section's bytes, but its owner could never sign in again.</summary>
    private static void CheckSections(SqliteConnection connection)
    {
        using var command = connection.CreateCommand();
        command.CommandText = "SELECT owner, name, bytes FROM sections";
        using var rows = command.ExecuteReader();
        while (rows.Read())
        {
            var key = new SectionKey(rows.GetString(0), rows.GetString(1));
            var isNumber = rows.GetValue(2) is long; // One damaged bit can turn four bytes into a number.
            if (Store.ClassOf(key) != null && (isNumber || !Store.IsIntact(key, rows.GetFieldValue<byte[]>(2))))
                throw new SqliteException($"The section {key.Name} of {key.Owner} is damaged.", Corrupt);
        }
    }

    private static bool IsDamage(SqliteException error) =>
        error.SqliteErrorCode is UnknownFormat or Corrupt or NotADatabase || error.SqliteExtendedErrorCode is FailedRead or ShortRead or DamagedFileSystem;

    /// <summary>SQLite opens a file for reading only if damage has raised its version.</summary>
    private static bool HasUnknownVersion(string file)
    {
        const int VersionForWriting = 18;
        using var handle = File.OpenHandle(file);
        Span<byte> version = [0];
        return RandomAccess.Read(handle, version, VersionForWriting) > 0 && version[0] > 2;
    }

    /// <summary>Replaces a damaged database by a new one with the rows that can still be read. Without a user, they are of no use.</summary>
    private static Damage Rescue(StoreFolder folder)
    {
        var damaged = new DamagedDatabase(folder.DatabaseFile, folder.LogFile);
        if (!damaged.Rows.Keys.Any(key => key.Owner.StartsWith("user/", StringComparison.Ordinal)))
            return new(folder.SetAside(), [], []);

        File.Delete(folder.ReplacementFile);
        using (var replacement = new Database(folder.ReplacementFile))
            replacement.Write([.. damaged.Rows.Select(row => (row.Key, (byte[]?)row.Value))]);
        return new(folder.Replace(), [.. damaged.Rows.Keys], [.. damaged.Lost]);
    }

    private void Execute(string sql)
    {
        using var command = _connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    private SqliteCommand Command(string sql, SectionKey key)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        command.Parameters.AddWithValue("$owner", key.Owner);
        command.Parameters.AddWithValue("$name", key.Name);
        return command;
    }
}

public readonly record struct SectionKey(string Owner, string Name);

/// <summary>What has become of a damaged database.</summary>
/// <param name="File">Where it is kept.</param>
/// <param name="Kept">The sections that were copied into the new database; none if the world begins anew.</param>
/// <param name="Lost">The others, as far as they are known.</param>
public sealed record Damage(string File, IReadOnlyCollection<SectionKey> Kept, IReadOnlyCollection<SectionKey> Lost);
