using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators;

internal static class SymbolExtensions
{
    public static IEnumerable<AttributeData> Markers(this ISymbol symbol, string name) =>
        symbol.GetAttributes().Where(marker => marker.AttributeClass?.Name == name + "Attribute");

    public static AttributeData? Marker(this ISymbol symbol, string name) => symbol.Markers(name).FirstOrDefault();

    public static bool Has(this ISymbol symbol, string marker) => symbol.Marker(marker) != null;

    public static bool IsRecord(this ITypeSymbol type) => type.Has("Record") || type.Has("Message");

    /// <summary>Returns a type's fully qualified name, for generated source.</summary>
    public static string SourceName(this ITypeSymbol type) =>
        type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>Whether a type is another one or derives from it.</summary>
    public static bool DerivesFrom(this ITypeSymbol type, ITypeSymbol parent)
    {
        for (ITypeSymbol? part = type; part != null; part = part.BaseType)
            if (SymbolEqualityComparer.Default.Equals(part, parent))
                return true;
        return false;
    }

    /// <summary>A field as the record's own code reaches it, whatever its name.</summary>
    public static string Access(this IFieldSymbol field) =>
        SyntaxFacts.GetKeywordKind(field.Name) == SyntaxKind.None ? $"this.{field.Name}" : $"this.@{field.Name}";

    /// <summary>A record's own dump or load, if it has one.</summary>
    public static IMethodSymbol? CodecMethod(this ITypeSymbol owner, string name) => owner.GetMembers(name)
        .OfType<IMethodSymbol>()
        .FirstOrDefault(method => method.Parameters.Length == 1 && method.Parameters[0].Type.Name == "Message");

    public static bool HasFactory(this ITypeSymbol owner, string name) => owner.GetMembers(name)
        .OfType<IMethodSymbol>()
        .Any(method => method.IsStatic && method.Parameters.Length == 0);
}
