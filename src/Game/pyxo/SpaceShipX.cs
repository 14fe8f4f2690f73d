using System.Collections.Concurrent;
using System.Reflection;

namespace lumo.pyxo;

public static partial class SpaceShipX
{
    /// <summary>
    /// The creation function that a record's class offers for itself, or for the list, array or pool of it.
    /// </summary>
    internal static MethodInfo? findCreator(Type type)
    {
        if (!type.IsGenericType)
            return findCreator(type, "create", type);
        Type container = type.GetGenericTypeDefinition();
        string? name = container == typeof(List<>) ? "createList"
            : container == typeof(PyxoArray<>) ? "createPyxoArray"
            : container == typeof(Pool<>) ? "createPool"
            : null;
        return name == null ? null : findCreator(type.GenericTypeArguments[0], name, type);
    }

    private static MethodInfo? findCreator(Type owner, string name, Type result)
    {
        MethodInfo? method = owner.GetMethod(name, BindingFlags.Public | BindingFlags.Static, Type.EmptyTypes);
        return method?.ReturnType == result ? method : null;
    }

    /// <summary>Notes a type that has no creation function of its own.</summary>
    public static void pushClass(string fullClassName, bool isTyped)
    {
    }
}
