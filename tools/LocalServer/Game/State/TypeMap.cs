namespace LocalServer.Game;

internal static class TypeMap
{
    public static T GetOrCreate<T>(this Dictionary<Type, object> map) where T : class, new()
    {
        if (!map.TryGetValue(typeof(T), out var value))
            map[typeof(T)] = value = new T();
        return (T)value;
    }
}
