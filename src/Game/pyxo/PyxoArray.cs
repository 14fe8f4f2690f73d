namespace lumo.pyxo;

/// <summary>A list whose element count takes two bytes in every form of the codec.</summary>
public class PyxoArray<T> : List<T>
{
    /// <summary>Kept for its callers; elements are made by the element factory.</summary>
    public readonly Func<T>? createElement;

    public PyxoArray()
    {
    }

    public PyxoArray(Func<T> createElement) => this.createElement = createElement;
}
