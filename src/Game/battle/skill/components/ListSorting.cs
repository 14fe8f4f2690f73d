using System.Runtime.InteropServices;

namespace brav.vrk.battle.logic.skill.components;

/// <summary>What the components that sort and cut lists share.</summary>
internal static class ListSorting
{
    private const int KEEP_ALL = -1;

    /// <summary>
    /// Every client must make the very same comparisons, for some of them draw from the battle's chance; equal entries
    /// don't keep their order.
    /// </summary>
    public static void sort<T>(List<T> list, Comparison<T> compare)
    {
        if (list.Count > 1)
            sort(CollectionsMarshal.AsSpan(list), 0, list.Count - 1, compare);
    }

    /// <summary>Takes entries off the end until so many are left.</summary>
    /// <returns>How many were taken.</returns>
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

    /// <summary>Two draws for each comparison.</summary>
    public static int compareRandom(RandomGenerator random)
    {
        int first = random.getNextRandomNumber(1, 100);
        return first.CompareTo(random.getNextRandomNumber(1, 100));
    }

    public static void writeResult<T>(Skill skill, SkillTemplate data, List<T> list)
    {
        if (!skill.isLogged)
            return;
        skill.addLog(data, $"list result after sort,count:{list.Count}");
        for (var i = 0; i < list.Count; i++)
            skill.addLog(data, $"\t[{i}]:{list[i]}");
    }

    /// <summary>Both walks end at the bounds also when comparisons contradict each other.</summary>
    private static void sort<T>(Span<T> list, int low, int high, Comparison<T> compare)
    {
        if (low >= high)
            return;

        (int i, int j) = (low, high);
        T pivot = list[low + (high - low) / 2];
        while (true)
        {
            while (i < high && compare(list[i], pivot) < 0)
                i++;
            while (j > low && compare(pivot, list[j]) < 0)
                j--;
            if (i > j)
                break;
            (list[i], list[j]) = (list[j], list[i]);
            i++;
            j--;
        }
        if (low < j)
            sort(list, low, j, compare);
        if (i < high)
            sort(list, i, high, compare);
    }
}
