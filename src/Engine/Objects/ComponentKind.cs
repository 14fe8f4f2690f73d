using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A component class's metadata, without reflection: its keyword in templates, its factory, and
/// the names of its stored fields. The generator registers every class when its assembly is first used.
/// </summary>
public sealed class ComponentKind(string name, string className, Func<Component> make, string mainField, params string[] fields)
{
    private static readonly ConcurrentDictionary<string, ComponentKind> ByName = new(StringComparer.OrdinalIgnoreCase);
    private static readonly ConcurrentDictionary<string, ComponentKind> ByClass = new();

    /// <summary>Filled on demand: naming all types at the start would load hundreds of classes.</summary>
    private static readonly ConcurrentDictionary<Type, ComponentKind?> ByType = new();

    public string Name { get; } = name;

    /// <summary>The full name, as the runtime writes it.</summary>
    public string ClassName { get; } = className;
    public string MainField { get; } = mainField;
    public IReadOnlyList<string> Fields { get; } = fields;

    public static IEnumerable<ComponentKind> All => ByName.Values;

    public Component Make() => make();

    public static void Add(ComponentKind kind)
    {
        ByClass[kind.ClassName] = kind;
        if (!ByName.TryAdd(kind.Name, kind))
            Log.Error($"Two component classes are called {kind.Name} in templates; the second one is {kind.ClassName}.");
    }

    public static ComponentKind? Find(string name) => ByName.GetValueOrDefault(name);
    public static ComponentKind? Of(Type type) => ByType.GetOrAdd(type, static type => OfClass(type.FullName!));

    /// <summary>Finds a kind by the full name of its class.</summary>
    public static ComponentKind? OfClass(string fullName) => ByClass.GetValueOrDefault(fullName);
}
