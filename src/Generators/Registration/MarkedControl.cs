using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>A control class with its marker.</summary>
/// <param name="Replaces">The full name of the control whose place this one takes, or empty.</param>
internal sealed record MarkedControl(
    string FullName, ControlledOwner Owner, string Replaces, bool Routine, bool LateRoutine, Place Place) : IMarkedClass
{
    public static MarkedControl Read(GeneratorAttributeSyntaxContext found)
    {
        AttributeData marker = found.Attributes[0];
        Dictionary<string, object?> flags = marker.NamedArguments.ToDictionary(flag => flag.Key, flag => flag.Value.Value);
        return new MarkedControl(
            found.TargetSymbol.ToDisplayString(),
            ControlledOwner.Read((INamedTypeSymbol)marker.ConstructorArguments[0].Value!, found.SemanticModel.Compilation.Assembly),
            flags.TryGetValue("ReplaceControlType", out object? replaced) ? ((ITypeSymbol)replaced!).ToDisplayString() : "",
            flags.TryGetValue("Routine", out object? routine) && routine is true,
            flags.TryGetValue("LateRoutine", out object? lateRoutine) && lateRoutine is true,
            Place.Of(found.TargetSymbol));
    }
}

/// <summary>An owner class that controls name, with what it takes to write another part of it.</summary>
/// <param name="Holders">The classes around it, outermost first, as they are declared.</param>
internal sealed record ControlledOwner(
    string Name, string FullName, string MetadataName, string Namespace, EquatableArray<string> Holders, bool IsHere)
{
    public static ControlledOwner Read(INamedTypeSymbol type, IAssemblySymbol here)
    {
        var holders = new Stack<string>();
        string metadataName = type.MetadataName;
        for (INamedTypeSymbol? holder = type.ContainingType; holder != null; holder = holder.ContainingType)
        {
            holders.Push($"{(holder.IsStatic ? "static " : "")}partial class {holder.Name}");
            metadataName = $"{holder.MetadataName}+{metadataName}";
        }

        string space = type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString();
        return new ControlledOwner(
            type.Name,
            type.ToDisplayString(),
            space == "" ? metadataName : $"{space}.{metadataName}",
            space,
            new EquatableArray<string>(holders),
            SymbolEqualityComparer.Default.Equals(type.ContainingAssembly, here));
    }
}
