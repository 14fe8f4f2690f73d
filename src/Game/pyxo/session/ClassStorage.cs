namespace lumo.pyxo;

/// <summary>Keeps one object for each class that asks, made on first request.</summary>
public sealed class ClassStorage<T> where T : new()
{
    private readonly Dictionary<Type, T> m_infoMap = [];

    public T getClassInfo(Type type)
    {
        if (!m_infoMap.TryGetValue(type, out var info))
            m_infoMap[type] = info = new T();
        return info;
    }
}
