using System.Runtime.InteropServices;

namespace brav.utils;

/// <summary>An entry to pick and its weight.</summary>
public record struct RandomItem<T>(T item, int weight);

/// <summary>
/// Picks by weight. The number of draws and the first entry's small advantage (it wins for 0 as well) must be the same
/// on all clients.
/// </summary>
public static class RandomHelper
{
    private interface Draw
    {
        int upTo(int total);
    }

    private readonly struct BattleDraw(RandomGenerator random) : Draw
    {
        public int upTo(int total) => random.getNextRandomNumber(0, total);
    }

    private readonly struct SequenceDraw(SubtractiveRandom random) : Draw
    {
        public int upTo(int total) => random.next(0, total);
    }

    /// <summary>Adds the picked entries to the results. Without repetition they are taken out of the list.</summary>
    public static void getItemsByWeight<T>(List<RandomItem<T>> items, int count, RandomGenerator random, bool repeat, List<T> results) =>
        pick(items, count, new BattleDraw(random), repeat, results);

    /// <inheritdoc cref="getItemsByWeight"/>
    public static void getItemsByWeight_Random<T>(List<RandomItem<T>> items, int count, SubtractiveRandom random, bool repeat, List<T> results) =>
        pick(items, count, new SequenceDraw(random), repeat, results);

    private static void pick<T, D>(List<RandomItem<T>> items, int count, D draw, bool repeat, List<T> results) where D : struct, Draw
    {
        int total = 0;
        foreach (ref readonly RandomItem<T> entry in CollectionsMarshal.AsSpan(items))
            total += entry.weight;

        for (int i = 0; i < count; i++)
        {
            int found = find(items, draw.upTo(total));
            if (found < 0)
                continue;

            RandomItem<T> picked = items[found];
            results.Add(picked.item);
            if (!repeat)
            {
                total -= picked.weight;
                items.Remove(picked);
            }
        }
    }

    private static int find<T>(List<RandomItem<T>> items, int rest)
    {
        for (int i = 0; i < items.Count; i++)
        {
            rest -= items[i].weight;
            if (rest <= 0)
                return i;
        }

        return -1;
    }
}
