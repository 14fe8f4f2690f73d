namespace lumo.pyxo;

/// <summary>
/// Creates objects of a type that the codec knows only as a type parameter. The first call finds the type's own
/// creation function; later calls go straight to it.
/// </summary>
public static class SpaceShip<T>
{
    public delegate T CREATOR();

    public static CREATOR create = resolve;

    private static T resolve()
    {
        create = SpaceShipX.findCreator(typeof(T))?.CreateDelegate<CREATOR>() ?? fallback();
        return create();
    }

    private static CREATOR fallback()
    {
        SpaceShipX.pushClass(typeof(T).FullName!, true);
        return Activator.CreateInstance<T>;
    }
}
