namespace brav.vrk.battle.core;

/// <summary>Borrows an object from its class pool for one scope: <c>using var _ = Pooled.take(out SkillUseContext context);</c></summary>
public static class Pooled
{
    public static Lease<T> take<T>(out T item) where T : new() => new(item = ClassObjectPool<T>.getInstance().get());

    /// <summary>Borrows an empty list.</summary>
    public static Lease<List<T>> takeList<T>(out List<T> list)
    {
        Lease<List<T>> lease = take(out list);
        list.Clear();
        return lease;
    }

    public readonly ref struct Lease<T>(T item) where T : new()
    {
        public void Dispose() => ClassObjectPool<T>.getInstance().release(item);
    }
}
