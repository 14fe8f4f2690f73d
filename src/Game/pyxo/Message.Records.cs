using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace lumo.pyxo;

// Records and containers of records. Containers of primitives and texts: PrimitiveContainers.
public partial class Message
{
    /// <summary>The most elements that a collection gets room for before any of them has been read.</summary>
    internal const int TrustedCount = 255;

    public void pack<T>(T record) where T : Packable => record.dump(this);

    public void unpack<T>([NotNull] ref T? record) where T : Packable
    {
        record ??= SpaceShip<T>.create()!;
        record.load(this);
    }

    public void pack<T>(List<T>? list) where T : Packable
    {
        ReadOnlySpan<T> items = CollectionsMarshal.AsSpan(list);
        packLength(items.Length);
        dumpAll(items);
    }

    public void unpack<T>([NotNull] ref List<T>? list) where T : Packable
    {
        int count = (int)unpackLength();
        loadAll(list ??= SpaceShip<List<T>>.create(), count);
    }

    /// <summary>An array's count always takes two bytes.</summary>
    public void pack<T>(PyxoArray<T>? array) where T : Packable
    {
        ReadOnlySpan<T> items = CollectionsMarshal.AsSpan(array);
        packArrayLength(items.Length);
        dumpAll(items);
    }

    public void unpack<T>([NotNull] ref PyxoArray<T>? array) where T : Packable
    {
        int count = unpackArrayLength();
        loadAll(array ??= SpaceShip<PyxoArray<T>>.create(), count);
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
    public void pack<T>(Pool<T> pool) where T : class, Packable
    {
        packLength(pool.Count);
        for (int i = 0; i < pool.Count; i++)
        {
            T? record = pool[i];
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

    private void dumpAll<T>(ReadOnlySpan<T> items) where T : Packable
    {
        foreach (ref readonly T item in items)
            item.dump(this);
    }

    private void loadAll<T>(List<T> list, int count) where T : Packable
    {
        if (ClearCollectionWhenLoad)
            list.Clear();
        list.EnsureCapacity(list.Count + Math.Min(count, TrustedCount));
        for (int i = 0; i < count; i++)
            list.Add(loadNew<T>());
    }

    private T loadNew<T>() where T : Packable
    {
        T record = SpaceShip<T>.create();
        record.load(this);
        return record;
    }
}
