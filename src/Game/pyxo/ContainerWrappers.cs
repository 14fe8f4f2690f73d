namespace lumo.pyxo;

/// <summary>A list as a record of its own.</summary>
public struct LIST<T>(List<T> list) : Packable where T : Packable
{
    public List<T> m_value = [.. list];

    public static implicit operator LIST<T>(List<T> list) => new(list);
    public static implicit operator List<T>(LIST<T> wrapper) => wrapper.m_value;

    public readonly void dump(Message message) => message.pack(m_value);
    public void load(Message message) => message.unpack(ref m_value!);
}

/// <summary>A map as a record of its own: a one-byte count, then each value followed by its key.</summary>
public struct DICTIONARY<K, V>(Dictionary<K, V> map) : Packable
    where K : Packable, new()
    where V : Packable, new()
{
    public Dictionary<K, V> m_value = new(map);

    public static implicit operator DICTIONARY<K, V>(Dictionary<K, V> map) => new(map);
    public static implicit operator Dictionary<K, V>(DICTIONARY<K, V> wrapper) => wrapper.m_value;

    public readonly void dump(Message message)
    {
        message.pack(checked((byte)m_value.Count));
        foreach ((K key, V value) in m_value)
        {
            value.dump(message);
            key.dump(message);
        }
    }

    public void load(Message message)
    {
        byte count = 0;
        message.unpack(ref count);
        m_value ??= [];
        for (int i = 0; i < count; i++)
        {
            V value = new();
            value.load(message);
            K key = new();
            key.load(message);
            m_value.Add(key, value);
        }
    }
}
