using Microsoft.Data.Sqlite;

namespace LocalServer.Game;

/// <summary>The SQLite file: one table of byte strings, keyed by owner and section name.</summary>
internal sealed class Database : IDisposable
{
    // Result codes of SQLite.
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private readonly StoreFolder? _folder;
    private readonly SqliteConnection _connection;

    /// <param name="folder">Null for a database in memory.</param>
    public Database(StoreFolder? folder)
    {
        _folder = folder;
        if (folder is { HasEmptyFile: true })
            DamagedFile = folder.SetAside();
        try
        {
            _connection = Open(folder);
        }
        catch (SqliteException error) when (folder != null && error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            DamagedFile = folder!.SetAside();
            _connection = Open(folder);
        }
    }

    /// <summary>Where the earlier database is kept if it was damaged, so that this one began anew.</summary>
    public string? DamagedFile { get; }

    public byte[]? Read(SectionKey key)
    {
        using var command = Command("SELECT bytes FROM sections WHERE owner = $owner AND name = $name", key);
        return (byte[]?)command.ExecuteScalar();
    }

    /// <summary>Writes all sections or none. Null bytes delete a section.</summary>
    public void Write(IEnumerable<(SectionKey Key, byte[]? Bytes)> sections)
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
    }

    public void Dispose()
    {
        _connection.Dispose();
        _folder?.Dispose();
    }

    /// <summary>Also writes something, so that a full disk or a read-only file is noticed before anybody plays.</summary>
    private static SqliteConnection Open(StoreFolder? folder)
    {
        var source = folder?.DatabaseFile ?? ":memory:";
        var isNew = folder != null && !File.Exists(source);
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        try
        {
            connection.Open();
            using var command = connection.CreateCommand();
            command.CommandText = "PRAGMA quick_check(1)";
            if (command.ExecuteScalar() is string and not "ok" and var damage)
                throw new SqliteException($"The database is damaged: {damage}", Corrupt);
            // On its own, because faults of the statements after one that has a result are lost.
            command.CommandText = "PRAGMA journal_mode = WAL";
            command.ExecuteNonQuery();
            command.CommandText = """
                PRAGMA synchronous = NORMAL;
                CREATE TABLE IF NOT EXISTS sections (owner TEXT, name TEXT, bytes BLOB NOT NULL, PRIMARY KEY (owner, name));
                REPLACE INTO sections VALUES ('', 'opening', randomblob(8));
                """;
            command.ExecuteNonQuery();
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

    private SqliteCommand Command(string sql, SectionKey key)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        command.Parameters.AddWithValue("$owner", key.Owner);
        command.Parameters.AddWithValue("$name", key.Name);
        return command;
    }
}

internal readonly record struct SectionKey(string Owner, string Name);
