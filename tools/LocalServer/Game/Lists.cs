namespace LocalServer.Game;

internal static class Lists
{
    /// <summary>Returns the first match, or adds a new entry and returns that.</summary>
    public static T FindOrAdd<T>(this List<T> list, Predicate<T> match, Func<T> create) where T : class
    {
        if (list.Find(match) is { } found)
            return found;
        list.Add(create());
        return list[^1];
    }

    /// <summary>Appends an entry, and drops the oldest one if the list exceeds the limit.</summary>
    public static void AddRecent<T>(this List<T> list, T entry, int limit)
    {
        list.Add(entry);
        if (list.Count > limit)
            list.RemoveAt(0);
    }
}
