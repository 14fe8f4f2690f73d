/*
 * Shuffles a list in place, working from the last slot down.
 */
namespace brav.utils;

public static class ListExtension
{
    public static void Shuffle<T>(this IList<T> collection, SubtractiveRandom random)
    {
        for (int last = collection.Count - 1; last > 0; last--)
        {
            // The bound includes last itself, so an element may stay.
            int other = random.next(last + 1);
            (collection[other], collection[last]) = (collection[last], collection[other]);
        }
    }
}
