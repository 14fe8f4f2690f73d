using System.Globalization;

namespace brav.core;

/// <summary>Creates objects of the program's own classes by name, for developers' tools.</summary>
public sealed class AssemblyModule
{
    private static readonly AssemblyModule g_instance = new();

    public static AssemblyModule getInstance() => g_instance;

    /// <summary>The first class of this name, whatever its namespace.</summary>
    public Type? getType(string typename) =>
        typeof(AssemblyModule).Assembly.GetTypes().FirstOrDefault(type => type.Name == typename);

    /// <summary>Calls the first constructor that takes as many arguments; returns null if there is no such class or constructor.</summary>
    public object? createInstance(string className, params IReadOnlyList<string> paramList)
    {
        var type = getType(className);
        if (type == null)
        {
            debuger.log("find {0} failed", className);
            return null;
        }

        var constructor = type.GetConstructors().FirstOrDefault(c => c.GetParameters().Length == paramList.Count);
        var arguments = constructor?.GetParameters().Select((parameter, i) => convert(paramList[i], parameter.ParameterType));
        return constructor?.Invoke([.. arguments!]);
    }

    private static object convert(string argument, Type type)
    {
        if (type == typeof(string))
            return argument;
        debuger.assert(type == typeof(int) || type == typeof(ushort) || type == typeof(ulong), "unsupport type:" + type.FullName);
        return Convert.ChangeType(argument, type, CultureInfo.InvariantCulture);
    }
}
