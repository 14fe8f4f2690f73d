namespace lumo.pyxo;

/// <summary>A sparse array: slots that keep their index and may be empty.</summary>
public class Pool<T> where T : class
{
    private T?[] m_data = new T?[10];

    /// <summary>The number of slots in use, counted from slot 0; a slot below it may be empty.</summary>
    public int Count { get; private set; }

    private int m_maxLength => m_data.Length;

    public T? this[int index]
    {
        get => index < m_maxLength ? m_data[index] : null;
        set
        {
            if (index >= m_maxLength)
                Array.Resize(ref m_data, Math.Max(2 * m_maxLength, index + 1));
            m_data[index] = value;
            if (index >= Count)
                Count = index + 1;
        }
    }

    /// <summary>Stores after the last slot, or in the last slot if that is empty.</summary>
    public void Add(T? item)
    {
        int last = Count - 1;
        this[last >= 0 && m_data[last] == null ? last : Count] = item;
    }

    public void RemoveAt(int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, (uint)Count, nameof(index));
        Count--;
        Array.Copy(m_data, index + 1, m_data, index, Count - index);
        m_data[Count] = null;
    }

    /// <summary>Removes this object by reference, if it is there.</summary>
    public void Remove(T item)
    {
        for (int i = 0; i < Count; i++)
        {
            if (!ReferenceEquals(m_data[i], item))
                continue;
            RemoveAt(i);
            return;
        }
    }

    /// <summary>Inserts at an index; the following items shift up to the next empty slot.</summary>
    public void InsertAt(int index, T? item)
    {
        index = Math.Max(index, 0);
        if (index > 0 && this[index - 1] == null)
            index--;
        for (; index < Count; index++)
        {
            (m_data[index], item) = (item, m_data[index]);
            if (item == null)
                return;
        }
        if (item != null)
            Add(item);
    }

    /// <summary>The items of the slots that aren't empty, in order.</summary>
    public IEnumerable<T> present() => m_data.Take(Count).OfType<T>();

    /// <summary>Empties every slot and keeps the capacity.</summary>
    public void Clear()
    {
        Array.Clear(m_data);
        Count = 0;
    }
}
