using Microsoft.CodeAnalysis;

namespace Generators.Registration;

internal static class Names
{
    /// <summary>A type's name as it can stand anywhere in generated source.</summary>
    public static string Of(ITypeSymbol type) => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>Whether a type is another one or comes from it.</summary>
    public static bool DerivesFrom(this ITypeSymbol type, ITypeSymbol parent)
    {
        for (ITypeSymbol? part = type; part != null; part = part.BaseType)
            if (SymbolEqualityComparer.Default.Equals(part, parent))
                return true;
        return false;
    }
}
