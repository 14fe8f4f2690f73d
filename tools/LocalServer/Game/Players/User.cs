namespace LocalServer.Game;

/// <summary>An account within the world, with the state that its characters share. It may be offline.</summary>
public sealed record User(GameServer Game, int ID)
{
    private const int MaxBatchSize = 32_000;

    public UserRecord Record => Section<UserRecord>();

    public Account Account => new(Game, Record.accountName);

    /// <summary>Null while offline.</summary>
    public Connection? Connection => Game.Connections.FirstOrDefault(connection => connection.User == this);

    /// <summary>The character being played, or else the one played last. Null if there is none.</summary>
    public Player? LastPlayer => FindCharacter(Record.lastCharacterIndex) ?? Characters.FirstOrDefault();

    public IEnumerable<Player> Characters => Game.AllPlayers.Where(player => player.User == this);

    /// <summary>The daily, weekly, monthly and lifetime counters.</summary>
    public Counters Counters => new(this);

    public Player? FindCharacter(int index) => Characters.FirstOrDefault(player => player.Index == index);

    /// <summary>Stored state that all characters of this user share.</summary>
    public T Section<T>() where T : class, Packable, new() => Game.Store.Get<T>($"user/{ID}");

    /// <summary>Does nothing while the user is offline.</summary>
    public void Send(Packable message) => Connection?.Send(message);

    /// <summary>Whether an entry may go into a counted load.</summary>
    public static bool FitsIntoBatch(Packable entry) => Wire.SizeOf(entry) <= MaxBatchSize;

    /// <summary>Sends the entries of a counted load in batches, each of which fits into a message.</summary>
    public void SendInBatches<T>(IEnumerable<T> entries, Func<List<T>, Packable> toMessage) where T : Packable
    {
        var maxCount = Game.IsPlain ? 1 : 32;
        var (batch, size) = (new List<T>(), 0);
        foreach (var entry in entries)
        {
            var entrySize = Wire.SizeOf(entry);
            if (batch.Count == maxCount || (batch.Count > 0 && size + entrySize > MaxBatchSize))
            {
                Send(toMessage(batch));
                (batch, size) = ([], 0);
            }
            batch.Add(entry);
            size += entrySize;
        }
        if (batch.Count > 0)
            Send(toMessage(batch));
    }
}
