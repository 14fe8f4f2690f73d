using System.Text.RegularExpressions;

namespace LocalServer.Game;

/// <summary>
/// The stored state, in sections: each is one record that belongs to an owner and is named after its class. A
/// transaction loads the sections it asks for and writes back those that changed, so a section must not be kept
/// beyond its transaction.
/// </summary>
/// <param name="folder">Null to keep the state in memory.</param>
/// <param name="patience">How long to wait for another server that uses the folder.</param>
public sealed partial class Store(string? folder, TimeSpan patience = default) : IDisposable
{
    private readonly Database _database = new(folder == null ? null : new StoreFolder(folder, patience));
    private readonly Dictionary<SectionKey, Loaded> _loaded = [];
    private readonly StreamMessage _stream = new(packetLength: sizeof(int));

    public bool IsInTransaction { get; private set; }

    /// <summary>Null unless the earlier state was damaged.</summary>
    public Damage? Damage => _database.Damage;

    /// <summary>Returns an owner's section; one that was never stored starts as a new record.</summary>
    /// <param name="owner">Any key, such as "guild/NAME".</param>
    public T Get<T>(string owner) where T : class, Packable, new()
    {
        var key = KeyOf<T>(owner);
        if (_loaded.TryGetValue(key, out var loaded))
            return (T)(loaded.Section ??= new T());

        var section = new T();
        var bytes = _database.Read(key);
        if (bytes != null)
            Deserialize(section, bytes, _stream);
        _loaded[key] = new Loaded(bytes ?? Serialize(section)) { Section = section };
        return section;
    }

    public void Delete<T>(string owner) => _loaded[KeyOf<T>(owner)] = new Loaded(original: null);

    /// <summary>Call it when nobody waits for a frame.</summary>
    public void MergeLog() => _database.MergeLog();

    /// <summary>Throws if nothing can be stored.</summary>
    public void TryWriting() => _database.TryWriting();

    public void Dispose() => _database.Dispose();

    /// <summary>Returns null if no section has this name. Reflection throws for a damaged one that is empty or has punctuation.</summary>
    internal static Type? ClassOf(SectionKey key) => ClassName().IsMatch(key.Name)
        ? typeof(Store).Assembly.GetType(key.Name) ?? typeof(Packable).Assembly.GetType(key.Name)
        : null;

    /// <summary>Whether a section's bytes can be a record of its class. A later version may have added fields.</summary>
    internal static bool IsIntact(SectionKey key, byte[] bytes)
    {
        if (ClassOf(key) is not { } type)
            return false;
        try
        {
            var (section, stream) = ((Packable)Activator.CreateInstance(type)!, new StreamMessage(packetLength: sizeof(int)));
            return Deserialize(section, bytes, stream) || Serialize(section, stream).AsSpan().StartsWith(bytes);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            return false;
        }
    }

    internal void Transact(Action work)
    {
        IsInTransaction = true;
        try
        {
            work();
            if (FindChanges() is [_, ..] changes)
                _database.Write(changes);
        }
        finally
        {
            _loaded.Clear();
            IsInTransaction = false;
        }
    }

    [GeneratedRegex(@"^[A-Za-z][A-Za-z0-9.+_]*$")]
    private static partial Regex ClassName();

    private List<(SectionKey, byte[]?)> FindChanges()
    {
        List<(SectionKey, byte[]?)> changes = [];
        foreach (var (key, loaded) in _loaded)
        {
            var bytes = loaded.Section == null ? null : Serialize(loaded.Section);
            if (loaded.Original == null || !loaded.Original.AsSpan().SequenceEqual(bytes))
                changes.Add((key, bytes));
        }
        return changes;
    }

    private SectionKey KeyOf<T>(string owner) => IsInTransaction
        ? new SectionKey(owner, typeof(T).FullName!)
        : throw new InvalidOperationException("Sections can only be used inside GameServer.Transact.");

    private byte[] Serialize(Packable section) => Serialize(section, _stream);

    private static byte[] Serialize(Packable section, StreamMessage stream)
    {
        stream.reset();
        section.dump(stream);
        return stream.TakeRest();
    }

    /// <summary>
    /// Returns false if the bytes end early, as those of an earlier version do: the fields that were added since keep their
    /// initial values. Bytes that end within a list are damaged.
    /// </summary>
    private static bool Deserialize(Packable section, byte[] bytes, StreamMessage stream)
    {
        stream.reset();
        stream.writeData(bytes);
        try
        {
            section.load(stream);
            return true;
        }
        catch (OutOfBoundException) when (stream.getRemainingRData() == 0)
        {
            return false;
        }
    }

    /// <param name="original">Null for a section that was deleted in this transaction.</param>
    private sealed class Loaded(byte[]? original)
    {
        public byte[]? Original => original;

        public Packable? Section { get; set; }
    }
}
