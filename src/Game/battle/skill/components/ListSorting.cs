using System.Runtime.InteropServices;

namespace brav.vrk.battle.logic.skill.components;

/// <summary>Helpers for the components that sort and truncate lists.</summary>
internal static class ListSorting
{
    private const int KEEP_ALL = -1;

    /// <summary>
    /// An unstable quicksort of our own: some comparisons draw random numbers, so every client must make exactly the
    /// same ones, whatever its .NET version.
    /// </summary>
    /// <param name="state">Passed to <paramref name="compare"/>, so that it can be static and allocates nothing.</param>
    public static void sort<T, TState>(List<T> list, TState state, Func<TState, T, T, int> compare)
    {
        if (list.Count > 1)
            sort(CollectionsMarshal.AsSpan(list), 0, list.Count - 1, state, compare);
    }

    /// <summary>Truncates the list to <paramref name="remainCount"/> entries; -1 keeps all.</summary>
    /// <returns>The number of removed entries.</returns>
    public static int cut<T>(List<T> list, int remainCount, SkillComponent.ReleaseFunc? releaseFunc)
    {
        var removed = 0;
        for (; remainCount != KEEP_ALL && list.Count > Math.Max(remainCount, 0); removed++)
        {
            releaseFunc?.Invoke(list[^1]!);
            list.RemoveAt(list.Count - 1);
        }
        return removed;
    }

    /// <param name="isDescending">The larger value goes first.</param>
    public static int compare<T>(T a, T b, bool isDescending) where T : IComparable<T> =>
        isDescending ? Math.Sign(b.CompareTo(a)) : Math.Sign(a.CompareTo(b));

    /// <summary>Sorts by a comparison that draws two random numbers.</summary>
    public static void shuffle<T>(List<T> list, RandomGenerator random) => sort(list, random,
        static (random, _, _) => random.getNextRandomNumber(1, 100).CompareTo(random.getNextRandomNumber(1, 100)));

    public static void writeResult<T>(Skill skill, SkillTemplate data, List<T> list)
    {
        if (!skill.isLogged)
            return;
        skill.addLog(data, $"list result after sort,count:{list.Count}");
        for (var i = 0; i < list.Count; i++)
            skill.addLog(data, $"\t[{i}]:{list[i]}");
    }

    /// <summary>The scans check their bounds, because random comparisons contradict each other.</summary>
    private static void sort<T, TState>(Span<T> list, int low, int high, TState state, Func<TState, T, T, int> compare)
    {
        if (low >= high)
            return;

        (int i, int j) = (low, high);
        T pivot = list[low + (high - low) / 2];
        while (true)
        {
            while (i < high && compare(state, list[i], pivot) < 0)
                i++;
            while (j > low && compare(state, pivot, list[j]) < 0)
                j--;
            if (i > j)
                break;
            (list[i], list[j]) = (list[j], list[i]);
            i++;
            j--;
        }
        if (low < j)
            sort(list, low, j, state, compare);
        if (i < high)
            sort(list, i, high, state, compare);
    }
}
