using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace lumo.pyxo;

// Records and containers of records. Containers of primitives and texts: PrimitiveContainers.
public partial class Message
{
    /// <summary>The largest capacity that a collection reserves before any element has been read.</summary>
    private const int TRUSTED_COUNT = 255;

    private const int MAX_NESTING = 100;

    private int m_nesting;

    public void pack<T>(T record) where T : Packable => record.dump(this);

    /// <summary>Reads a new record.</summary>
    public T read<T>() where T : Packable, new()
    {
        T record = new();
        record.load(this);
        return record;
    }

    public void unpack<T>([NotNull] ref T? record) where T : Packable
    {
        record ??= SpaceShip<T>.create()!;
        record.load(this);
    }

    public void pack<T>(List<T>? list) where T : Packable
    {
        packCount(list);
        dumpAll(list);
    }

    public void unpack<T>([NotNull] ref List<T>? list) where T : Packable => loadAll(unpackCount(ref list), list);

    /// <summary>Replaces the contents of a list that its owner keeps.</summary>
    public void unpackInto<T>(List<T> list) where T : Packable
    {
        list.Clear();
        loadAll((int)unpackLength(), list);
    }

    public void pack<T>(PyxoArray<T>? array) where T : Packable
    {
        packCount(array);
        dumpAll(array);
    }

    public void unpack<T>([NotNull] ref PyxoArray<T>? array) where T : Packable => loadAll(unpackCount(ref array), array);

    /// <summary>The number of elements that follow.</summary>
    public void packCount<T>(List<T>? list) => packLength(list?.Count ?? 0);

    /// <summary>An array's count always takes two bytes.</summary>
    public void packCount<T>(PyxoArray<T>? array) => packArrayLength(array?.Count ?? 0);

    /// <summary>Prepares the list for the elements that follow and returns their number.</summary>
    public int unpackCount<T>([NotNull] ref List<T>? list)
    {
        int count = (int)unpackLength();
        prepare(list ??= SpaceShip<List<T>>.create(), count);
        return count;
    }

    public int unpackCount<T>([NotNull] ref PyxoArray<T>? array)
    {
        int count = unpackArrayLength();
        prepare(array ??= SpaceShip<PyxoArray<T>>.create(), count);
        return count;
    }

    public void pack<T>(FLinkedList<T> list) where T : Packable
    {
        packLength(list.Count);
        for (LinkedListNode<T>? node = list.First; node != null; node = node.Next)
            node.ValueRef.dump(this);
    }

    public void unpack<T>([NotNull] ref FLinkedList<T>? list) where T : Packable
    {
        int count = (int)unpackLength();
        list ??= SpaceShip<FLinkedList<T>>.create();
        if (ClearCollectionWhenLoad)
            list.Clear();
        for (int i = 0; i < count; i++)
            list.AddLast(loadNew<T>());
    }

    /// <summary>Each slot of a pool is a flag, followed by the record if there is one.</summary>
    public void pack<T>(Pool<T>? pool) where T : class, Packable
    {
        int count = pool?.Count ?? 0;
        packLength(count);
        for (int i = 0; i < count; i++)
        {
            T? record = pool![i];
            pack(record != null);
            record?.dump(this);
        }
    }

    public void unpack<T>([NotNull] ref Pool<T>? pool) where T : class, Packable
    {
        int count = (int)unpackLength();
        pool ??= SpaceShip<Pool<T>>.create();
        if (ClearCollectionWhenLoad)
            pool.Clear();
        for (int i = 0; i < count; i++)
            pool[i] = takeByte() != 0 ? loadNew<T>() : null;
    }

    /// <summary>
    /// Held open while a record is read that can contain its own kind: bytes that nest such records without end must
    /// not use up the stack.
    /// </summary>
    public NestedRecord openNested()
    {
        if (m_nesting == MAX_NESTING)
            throw new OutOfBoundException($"[ID:{m_ID}] Message: records nested more than {MAX_NESTING} deep");
        return new NestedRecord(this);
    }

    internal void packArrayLength(int count)
    {
        if (count > ushort.MaxValue)
            throw new OutOfBoundException($"[ID:{m_ID}] Message::pack array of {count} > {ushort.MaxValue}");
        pack((ushort)count);
    }

    internal int unpackArrayLength()
    {
        ushort count = 0;
        unpack(ref count);
        return count;
    }

    private static void prepare<T>(List<T> list, int count)
    {
        if (ClearCollectionWhenLoad)
            list.Clear();
        int room = list.Count + Math.Min(count, TRUSTED_COUNT);
        if (list.Capacity == 0)
            list.Capacity = room; // tables have many short lists and keep them
        else
            list.EnsureCapacity(room);
    }

    private void dumpAll<T>(List<T>? list) where T : Packable
    {
        foreach (ref readonly T item in CollectionsMarshal.AsSpan(list))
            item.dump(this);
    }

    private void loadAll<T>(int count, List<T> list) where T : Packable
    {
        for (int i = 0; i < count; i++)
            list.Add(loadNew<T>());
    }

    private T loadNew<T>() where T : Packable
    {
        T record = SpaceShip<T>.create();
        record.load(this);
        return record;
    }

    public readonly ref struct NestedRecord
    {
        private readonly Message m_message;

        internal NestedRecord(Message message)
        {
            m_message = message;
            message.m_nesting++;
        }

        public void Dispose() => m_message.m_nesting--;
    }
}
