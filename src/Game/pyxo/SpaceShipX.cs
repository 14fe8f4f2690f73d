using System.Collections.Concurrent;
using System.Reflection;

namespace lumo.pyxo;

/// <summary>
/// Creates objects of classes known by their full name, and collects the types that have no creation function of their
/// own, each as a line ready to be registered, in a log for developers.
/// </summary>
public static class SpaceShipX
{
    public delegate object CREATOR();

    private const string sInit = "                creators[\"FULLCLASSNAME\"] = () => new CLASSNAME();";

    private static readonly Dictionary<string, CREATOR> creators = [];

    private static readonly BlockingCollection<ClassCodeItem> m_classList = [];

    private readonly record struct ClassCodeItem(string FullName, bool IsTyped);

    public static object create(string fullClassName)
    {
        if (!creators.TryGetValue(fullClassName, out CREATOR? creator))
            creators[fullClassName] = creator = resolve(fullClassName);
        return creator();
    }

    /// <summary>Notes a type that has no creation function of its own.</summary>
    public static void pushClass(string fullClassName, bool isTyped) =>
        m_classList.Add(new ClassCodeItem(fullClassName, isTyped));

    /// <summary>Starts to write what <see cref="pushClass"/> notes; without it the notes stay in memory.</summary>
    public static void init() =>
        new Thread(writeNotes) { IsBackground = true, Name = "SpaceShip log" }.Start();

    public static void genInitScript(string fullClassName, string className) =>
        sss.log(sInit.Replace("FULLCLASSNAME", fullClassName).Replace("CLASSNAME", className));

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

    private static CREATOR resolve(string fullClassName)
    {
        Type type = typeof(SpaceShipX).Assembly.GetType(fullClassName) ?? Type.GetType(fullClassName, throwOnError: true)!;
        if (!type.IsValueType && findCreator(type) is { } method)
            return method.CreateDelegate<CREATOR>();
        pushClass(fullClassName, false);
        return () => Activator.CreateInstance(type)!;
    }

    /// <summary>A log that can't be written ends with this thread; creation goes on.</summary>
    private static void writeNotes()
    {
        try
        {
            foreach (ClassCodeItem item in m_classList.GetConsumingEnumerable())
                writeNote(item);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            debuger.error(failure.Message);
        }
    }

    private static void writeNote(ClassCodeItem item)
    {
        string className = sss.getClassName(item.FullName);
        if (item.IsTyped)
            sss.genInitScript(className);
        else
            genInitScript(item.FullName, className);
    }
}
