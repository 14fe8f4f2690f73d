namespace brav.debug.profile;

/// <summary>Sums up how many bytes named sections of code allocate. Put its calls around a suspect for a while.</summary>
public static class MemProfiler
{
    private const string PRE_SAMPLE = "presample";
    private const long MEGABYTE = 1_000_000;

    private static readonly Dictionary<string, long> m_overhead_set = [];
    private static readonly Stack<OverheadStackItem> m_overhead_stack = [];

    private static long allocated => GC.GetAllocatedBytesForCurrentThread();

    public static void count(string key, long overhead) => m_overhead_set[key] = m_overhead_set.GetValueOrDefault(key) + overhead;

    public static void BeginSample(string key) => m_overhead_stack.Push(new OverheadStackItem(key, allocated));

    public static void StopSample()
    {
        if (m_overhead_stack.TryPop(out var sample))
            count(sample.key, allocated - sample.start_size);
    }

    /// <summary>Begins the sample of an asset whose name is only known once it is loaded.</summary>
    public static void BeginPreSample() => BeginSample(PRE_SAMPLE);

    /// <summary>Counts the asset if it took more than a megabyte.</summary>
    public static void StopPreSample(string assetName)
    {
        if (!m_overhead_stack.TryPeek(out var sample) || sample.key != PRE_SAMPLE)
            return;
        m_overhead_stack.Pop();
        var growth = allocated - sample.start_size;
        if (growth > MEGABYTE)
            count(assetName, growth);
    }

    /// <summary>One line for each section, the largest first.</summary>
    public static new string ToString() => string.Concat(m_overhead_set
        .OrderByDescending(static section => section.Value)
        .Select(static section => $"{section.Key}------->{section.Value / MEGABYTE}mb \n"));

    private readonly record struct OverheadStackItem(string key, long start_size);
}
