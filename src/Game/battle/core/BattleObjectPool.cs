namespace brav.vrk.battle.core;

/// <summary>
/// Holds a battle's objects of one kind in numbered slots. Other objects keep a handle and look it up each time. A handle
/// resolves to null once its object was released or got a new serial, even if the slot is in use again.
/// </summary>
/// <typeparam name="TParam">The parameter that an object is spawned from.</typeparam>
public abstract class BattleObjectPool<T, TParam> : BattleControlBase, Packable where T : class, Packable
{
    private const int FIRST_SIZE = 128;

    /// <summary>Released objects by class, reused first in, first out.</summary>
    private readonly Queue<T>?[] m_unusedObjects = new Queue<T>?[byte.MaxValue + 1];

    private Item[] m_activeObjects = new Item[FIRST_SIZE];

    /// <summary>The serial of the next object. No serial is used twice.</summary>
    public ulong currentSerial;

    protected BattleObjectPool(Battle owner) : base(owner) { }

    protected BattleObjectPool() { }

    public delegate void ObjectHandler(T obj);

    /// <returns>Whether to go on.</returns>
    public delegate bool ObjectBreakHandler(T obj);

    /// <summary>One more than the highest slot that was ever in use; a slot below it may be empty.</summary>
    public int Count { get; private set; }

    /// <summary>Puts an object into the lowest free slot.</summary>
    public T spawnObject(TParam param)
    {
        int slot = findFreeSlot();
        var handle = new Handle(slot, (long)currentSerial++);
        if (m_unusedObjects[getClassTypeByParam(param)] is { } unused && unused.TryDequeue(out T? obj))
            resetObjectByHandle(obj, param, handle);
        else
            obj = createObjectByHandle(param, handle);

        place(slot, obj);
        onSpawnObject(obj);
        return obj;
    }

    public T? findActiveObject(Handle handle)
    {
        if ((uint)handle.handle >= (uint)Count)
            return null;
        ref Item item = ref m_activeObjects[handle.handle];
        return item.serial == handle.serial ? item.obj : null;
    }

    /// <summary>Takes an object out of its slot. Close it first.</summary>
    public void release(T obj)
    {
        m_activeObjects[getObjectHandle(obj).handle].obj = null;
        (m_unusedObjects[getClassTypeByObject(obj)] ??= new Queue<T>()).Enqueue(obj);
    }

    /// <summary>Makes all handles of an object stale; it stays in its slot.</summary>
    public void changeSerial(T obj)
    {
        int slot = getObjectHandle(obj).handle;
        var serial = (long)currentSerial++;
        m_activeObjects[slot].serial = serial;
        resetObjectHandle(obj, new Handle(slot, serial));
    }

    public T? getObject(int slot) => slot < Count ? m_activeObjects[slot].obj : null;

    /// <summary>
    /// Enumerates the objects in slot order. The pool may change meanwhile: an object that is spawned into a higher slot
    /// is visited, and one that is released before its turn isn't.
    /// </summary>
    public Enumerator GetEnumerator() => new(this);

    public void forEach(ObjectHandler handler)
    {
        foreach (T obj in this)
            handler(obj);
    }

    public void forEach(ObjectBreakHandler handler)
    {
        foreach (T obj in this)
            if (!handler(obj))
                return;
    }

    public void Clear()
    {
        for (var slot = 0; slot < Count; slot++)
            m_activeObjects[slot].obj = null;
        Count = 0;
    }

    public override void close()
    {
        Clear();
        base.close();
    }

    public virtual void dump(Message message)
    {
        message.packLength(Count);
        for (var slot = 0; slot < Count; slot++)
        {
            T? obj = m_activeObjects[slot].obj;
            message.pack(obj != null);
            obj?.dump(message);
        }
        message.pack(currentSerial);
    }

    public virtual void load(Message message)
    {
        Clear();
        var count = (int)message.unpackLength();
        for (var slot = 0; slot < count; slot++)
        {
            var occupied = false;
            message.unpack(ref occupied);
            if (!occupied)
                continue;
            T? obj = null;
            message.unpack(ref obj);
            place(slot, obj);
        }
        // With the empty slots at its end, a loaded pool writes the same bytes again. Replays are checked by them.
        extendTo(count);
        message.unpack(ref currentSerial);
    }

    /// <summary>Creates an object with this handle.</summary>
    protected abstract T createObjectByHandle(TParam param, Handle handle);

    /// <summary>Makes a released object ready for its next use.</summary>
    protected virtual void resetObjectByHandle(T obj, TParam param, Handle handle) => resetObjectHandle(obj, handle);

    protected abstract void resetObjectHandle(T obj, Handle handle);

    protected abstract Handle getObjectHandle(T obj);

    /// <summary>Returns the class of released objects that can be reused for this parameter.</summary>
    protected abstract byte getClassTypeByParam(TParam param);

    protected abstract byte getClassTypeByObject(T obj);

    protected virtual void onSpawnObject(T obj) { }

    /// <summary>Removes all released objects and passes them to a handler.</summary>
    protected void takeUnusedObjects(ObjectHandler handler)
    {
        foreach (Queue<T>? unused in m_unusedObjects)
            while (unused != null && unused.TryDequeue(out T? obj))
                handler(obj);
    }

    private int findFreeSlot()
    {
        var slot = 0;
        while (slot < m_activeObjects.Length && m_activeObjects[slot].obj != null)
            slot++;
        return slot;
    }

    private void place(int slot, T obj)
    {
        extendTo(slot + 1);
        m_activeObjects[slot] = new Item { obj = obj, serial = getObjectHandle(obj).serial };
    }

    private void extendTo(int count)
    {
        if (count > m_activeObjects.Length)
            Array.Resize(ref m_activeObjects, Math.Max(2 * m_activeObjects.Length, count));
        Count = Math.Max(Count, count);
    }

    private struct Item
    {
        public T? obj;

        /// <summary>Keeps its value after the object is released.</summary>
        public long serial;
    }

    public struct Enumerator(BattleObjectPool<T, TParam> pool)
    {
        private int m_slot = -1;

        public readonly T Current => pool.m_activeObjects[m_slot].obj!;

        public bool MoveNext()
        {
            while (++m_slot < pool.Count)
                if (pool.m_activeObjects[m_slot].obj != null)
                    return true;
            return false;
        }
    }
}
