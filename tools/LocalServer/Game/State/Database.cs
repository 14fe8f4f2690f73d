using Microsoft.Data.Sqlite;

namespace LocalServer.Game;

/// <summary>The SQLite file: one table of byte strings, keyed by owner and section name.</summary>
internal sealed class Database : IDisposable
{
    private const string FileName = "game.db";

    private readonly SqliteConnection _connection;

    /// <param name="folder">Null for a database in memory.</param>
    public Database(string? folder)
    {
        var source = folder == null ? ":memory:" : Path.Combine(Directory.CreateDirectory(folder).FullName, FileName);
        _connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString());
        _connection.Open();
        using var setup = _connection.CreateCommand();
        setup.CommandText = """
            PRAGMA journal_mode = WAL;
            PRAGMA synchronous = NORMAL;
            CREATE TABLE IF NOT EXISTS sections (owner TEXT, name TEXT, bytes BLOB NOT NULL, PRIMARY KEY (owner, name));
            """;
        setup.ExecuteNonQuery();
    }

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

    public void Dispose() => _connection.Dispose();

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
