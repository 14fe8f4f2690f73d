namespace brav.resource;

/// <summary>A pool of plain objects that the manager can empty.</summary>
public interface IOLPCommon
{
    void initial();

    void clear();
}

/// <summary>Free objects of one type, the oldest used first.</summary>
public sealed class ObjectLightPool<T> : IOLPCommon where T : new()
{
    private static ObjectLightPool<T>? sm_instance;

    private readonly Queue<T> sm_pooledItems = [];

    public static ObjectLightPool<T> getInstance()
    {
        if (sm_instance == null)
            ObjectLightPoolManager.registerPool(sm_instance = new ObjectLightPool<T>());
        return sm_instance;
    }

    public T get() => sm_pooledItems.TryDequeue(out var item) ? item : newOne();

    public void release(T item, Action<T>? resetFun = null)
    {
        resetFun?.Invoke(item);
        sm_pooledItems.Enqueue(item);
    }

    public void initial() { }

    public void clear() => sm_pooledItems.Clear();

    private static T newOne() => new();
}

public static class ObjectLightPoolManager
{
    private static readonly HashSet<IOLPCommon> sm_poolSet = [];

    public static void registerPool(IOLPCommon lightPool)
    {
        lightPool.initial();
        sm_poolSet.Add(lightPool);
    }

    public static void clear()
    {
        foreach (var pool in sm_poolSet)
            pool.clear();
    }
}
