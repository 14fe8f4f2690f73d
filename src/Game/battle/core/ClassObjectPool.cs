namespace brav.vrk.battle.core;

/// <summary>A pooled object that clears itself when it is released.</summary>
public interface IClassObject
{
    void onClassObjectRelease();
}

/// <summary>The list of all class pools, and the check for objects that were never released.</summary>
public abstract class ClassObjectPoolBase
{
    public static readonly List<ClassObjectPoolBase> g_pools = [];

    private static bool m_setCheckCount;

    protected int m_unusedObjectsCount;

    /// <summary>How many objects the pool should hold: those it had at the last reset plus those created since.</summary>
    protected int m_allocaedObjectsCount;

    private bool m_leakReported;

    protected ClassObjectPoolBase() => g_pools.Add(this);

    /// <summary>Starts a new count in every pool.</summary>
    public static void resetForLeakCheck(bool switchState)
    {
        if (switchState)
            m_setCheckCount = !m_setCheckCount;
        foreach (var pool in g_pools)
            pool.reset();
    }

    /// <summary>Whether objects are missing. A pool reports that only once, so that the next check finds the next pool.</summary>
    public bool isLeak()
    {
        if (m_leakReported || m_allocaedObjectsCount == m_unusedObjectsCount)
            return false;
        m_leakReported = true;
        return true;
    }

    public virtual int getFristLeakIndex() => 0;

    public virtual void reset() { }

    /// <summary>Drops the parked objects, and with them whatever their last users left in them.</summary>
    internal abstract void clear();
}

/// <summary>
/// Pools short-lived objects of one class: take one, fill it, use it and release it in the same step. An object keeps
/// the values of its last use, unless its class implements <see cref="IClassObject"/>.
/// </summary>
public sealed class ClassObjectPool<T> : ClassObjectPoolBase where T : new()
{
    private static readonly ClassObjectPool<T> g_instance = new();

    private T[] m_unusedObjects = new T[100];

    private ClassObjectPool() { }

    public static ClassObjectPool<T> getInstance() => g_instance;

    public T get()
    {
        if (m_unusedObjectsCount > 0)
            return m_unusedObjects[--m_unusedObjectsCount];

        m_allocaedObjectsCount++;
        return new T();
    }

    public void release(T o)
    {
        if (o is IClassObject clearing)
            clearing.onClassObjectRelease();
        if (m_unusedObjectsCount == m_unusedObjects.Length)
            Array.Resize(ref m_unusedObjects, m_unusedObjectsCount * 2);
        m_unusedObjects[m_unusedObjectsCount++] = o;
    }

    public override void reset() => m_allocaedObjectsCount = m_unusedObjectsCount;

    internal override void clear()
    {
        Array.Clear(m_unusedObjects);
        m_allocaedObjectsCount = m_unusedObjectsCount = 0;
    }
}
