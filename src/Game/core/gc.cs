namespace brav;

/// <summary>Counts the requests to suspend garbage collection. It never controls the collector itself.</summary>
public static class gc
{
    /// <summary>Shows the counters below on the battle screen.</summary>
    public static bool gcInfo;

    private static int gc_ref_count;

    public static void g_disable() => gc_ref_count++;

    public static void g_enable() => gc_ref_count--;

    public static void enable() { }

    public static void disable() { }

    public static bool is_enabled() => gc_ref_count == 0;

    /// <summary>Drops every hold.</summary>
    public static void force_enable()
    {
        while (gc_ref_count != 0)
        {
            debuger.assert(gc_ref_count > 0);
            g_enable();
        }
    }

    /// <summary>Leaves a single hold.</summary>
    public static void force_disable()
    {
        force_enable();
        g_disable();
    }

    /// <summary>The collections of any generation so far.</summary>
    public static uint count() => (uint)GC.CollectionCount(0);

    public static uint disableRefCount() => (uint)Math.Max(gc_ref_count, 0);

    /// <summary>The bytes that the managed heap has committed, used or not.</summary>
    public static uint heapSize() => uint.CreateSaturating(Math.Max(GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(false)));

    public static uint freeSize() => uint.CreateSaturating(heapSize() - GC.GetTotalMemory(false));
}
