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
}
