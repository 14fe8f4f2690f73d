/*
 * Turns one number from the caller's function into a yes or no, or into a list item by subtracting
 * each share until the draw falls inside one.
 */
namespace brav.vrk.battle.core;

public delegate int RandomNumberFunction(int minimum, int maximum);

public interface IRamdomItem
{
    /// <summary>In hundred-thousandths.</summary>
    uint Probability { get; }
}

public interface IWeightedItem
{
    uint Weight { get; }
}

/// <summary>Random choices from any source of numbers.</summary>
public static class RandomUtils
{
    /// <param name="probability">In percent.</param>
    public static bool isHit(RandomNumberFunction random, int probability) => probability >= random(1, 101);

    /// <summary>Returns null if the draw falls beyond the sum of the probabilities.</summary>
    public static T? chooseProbItem<T>(RandomNumberFunction random, List<T> items) where T : class, IRamdomItem
    {
        long draw = random(1, 100_001);
        foreach (T item in items)
        {
            // Draws start at 1, hence >=: with 30,000 and 20,000, a draw of 45,000 leaves 15,000
            // and takes the second item.
            if (item.Probability >= draw)
                return item;
            draw -= item.Probability;
        }

        return null;
    }

    public static T? chooseWeightedItem<T>(RandomNumberFunction random, List<T> items) where T : class, IWeightedItem
    {
        uint total = 0;
        foreach (T item in items)
            total += item.Weight;

        // A draw equal to the total would match no item.
        long draw = random(0, (int)total);
        foreach (T item in items)
        {
            // Draws start at 0, so a weight of 0 is never chosen; weights 2 and 3 split 0-1 and
            // 2-4.
            if (draw < item.Weight)
                return item;
            draw -= item.Weight;
        }

        return null;
    }
}
