namespace brav.utils;

public static class ListSearch
{
    /// <summary>The first element that matches what is asked for. Unlike a search that captures it, this allocates nothing.</summary>
    public static T? findFirst<T, A>(this List<T> list, A asked, Func<T, A, bool> matches) where T : class
    {
        foreach (var element in list)
            if (matches(element, asked))
                return element;
        return null;
    }

    /// <summary>
    /// Returns the entry for a level, or for the highest one below it, because players keep what they have reached when an update
    /// removes levels.
    /// </summary>
    public static T? findLevel<T>(this List<T> list, long level, Func<T, long> levelOf) where T : class
    {
        T? found = null;
        foreach (var element in list)
            if (levelOf(element) <= level && (found == null || levelOf(element) > levelOf(found)))
                found = element;
        return found;
    }
}
