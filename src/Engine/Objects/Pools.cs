namespace Engine;

/// <summary>Pooled lists for temporary use within one call.</summary>
internal sealed class ListPool<T>
{
    private readonly Stack<List<T>> _free = new();

    public List<T> Rent() => _free.Count > 0 ? _free.Pop() : [];

    public void Return(List<T> list)
    {
        list.Clear();
        _free.Push(list);
    }
}

internal static class Pools
{
    public static readonly ListPool<Component> Components = new();
}
