using System.Numerics;
using brav.conf;

namespace brav.resource;

/// <summary>
/// One configuration table, loaded on first use and cached. A row's key is its first bytes, read as a number; of two
/// rows with the same key the first one counts. Rows keep the order of the file.
/// </summary>
/// <typeparam name="R">The concrete reader.</typeparam>
/// <typeparam name="T">The record of a row; the table is named after it.</typeparam>
/// <typeparam name="K">The width of the key.</typeparam>
public abstract class DataReader_<R, T, K> : Module<R>
    where R : IModule, new()
    where T : class, Packable
    where K : unmanaged, IBinaryInteger<K>
{
    private const int RANDOM_SEED = 10000;

    /// <summary>After this many rows the total can be estimated.</summary>
    private const int SAMPLE = 100;

    private readonly SubtractiveRandom m_random = new(RANDOM_SEED);

    protected string m_configName;

    private readonly StreamMessage m_msg = new(1);
    private OrderedDictionary<uint, T> m_data = [];

    protected DataReader_() : this(typeof(T).Name)
    {
    }

    protected DataReader_(string configName)
    {
        m_configName = configName;
        onInited();
    }

    public virtual T? getItem(uint id) => m_data.TryGetValue(id, out var row) ? row : null;

    /// <summary>All rows by key. Don't modify it.</summary>
    public OrderedDictionary<uint, T> getAllItem() => m_data;

    /// <summary>Returns the same sequence of rows in every run, or null from an empty table.</summary>
    public T? getRandomItem() => m_data.Count == 0 ? null : m_data.GetAt(m_random.next(0, m_data.Count)).Value;

    public void reload() => onInited();

    /// <summary>Returns the first matching row in file order, or null.</summary>
    protected T? findFirst<A>(A asked, Func<T, A, bool> matches)
    {
        foreach (var row in m_data.Values)
            if (matches(row, asked))
                return row;
        return null;
    }

    /// <summary>0 for an empty table.</summary>
    protected int getLargestKey()
    {
        var largest = 0;
        foreach (var key in m_data.Keys)
            largest = Math.Max(largest, (int)key);
        return largest;
    }

    /// <summary>Loads the table. The reader's own fields are initialised by now.</summary>
    protected virtual void onInited() => load($"{Config.DatFilePath}{m_configName}.bytes");

    /// <summary>Called after the rows are loaded, but not for a table without a file. Build look-up indices here.</summary>
    protected virtual void onLoaded()
    {
    }

    protected bool load(string datpath)
    {
        m_data = [];
        var content = DataResLoader.getDataAsset(datpath[..datpath.LastIndexOf('.')]);
        if (content == null)
            return false;

        DataResLoader.readRecords(datpath, () => loadRows(content));
        onLoaded();
        return true;
    }

    private void loadRows(byte[] content)
    {
        m_msg.reset();
        m_msg.writeData(content);
        uint unused = 0; // the first four bytes are reserved for the table tools
        m_msg.unpack(ref unused);
        do
        {
            var key = peekKey();
            var row = SpaceShip<T>.create();
            row.load(m_msg);
            m_data.TryAdd(key, row);
            if (m_data.Count == SAMPLE)
                m_data.EnsureCapacity((int)((long)SAMPLE * content.Length / m_msg.readPos));
        } while (m_msg.getRemainingRData() > 0);
    }

    private uint peekKey()
    {
        var position = m_msg.readPos;
        var key = m_msg.takePrimitive<K>();
        m_msg.readPos = position;
        return uint.CreateTruncating(key);
    }
}

public abstract class DataReader<R, T> : DataReader_<R, T, uint>
    where R : IModule, new()
    where T : class, Packable;

public abstract class DataReader_16<R, T> : DataReader_<R, T, ushort>
    where R : IModule, new()
    where T : class, Packable;

public abstract class DataReader_8<R, T> : DataReader_<R, T, byte>
    where R : IModule, new()
    where T : class, Packable;
