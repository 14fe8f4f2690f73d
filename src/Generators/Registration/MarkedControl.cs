using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>A control class with its marker.</summary>
/// <param name="Replaces">The full name of the control whose place this one takes, or empty.</param>
/// <param name="HasConstructors">It declares its own constructor; otherwise one is generated.</param>
/// <param name="IsRecord">Reading its owner from a buffer makes it too, without arguments.</param>
internal sealed record MarkedControl(
    PartialClass Class,
    PartialClass Owner,
    bool IsOwnerHere,
    string Replaces,
    bool Routine,
    bool LateRoutine,
    bool HasConstructors,
    bool IsRecord,
    Place Place) : IMarkedClass
{
    public string FullName => Class.FullName;

    public static MarkedControl Read(GeneratorAttributeSyntaxContext found)
    {
        var type = (INamedTypeSymbol)found.TargetSymbol;
        AttributeData marker = found.Attributes[0];
        var owner = (INamedTypeSymbol)marker.ConstructorArguments[0].Value!;
        Dictionary<string, object?> flags = marker.NamedArguments.ToDictionary(flag => flag.Key, flag => flag.Value.Value);
        return new MarkedControl(
            PartialClass.Read(type),
            PartialClass.Read(owner),
            SymbolEqualityComparer.Default.Equals(owner.ContainingAssembly, type.ContainingAssembly),
            flags.TryGetValue("ReplaceControlType", out object? replaced) ? ((ITypeSymbol)replaced!).ToDisplayString() : "",
            flags.TryGetValue("Routine", out object? routine) && routine is true,
            flags.TryGetValue("LateRoutine", out object? lateRoutine) && lateRoutine is true,
            type.InstanceConstructors.Any(constructor => !constructor.IsImplicitlyDeclared),
            type.IsRecord(),
            Place.Of(type));
    }
}
