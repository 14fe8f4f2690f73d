/*
 * Builds, as text, the two statements that ComponentGenerator puts into a component's overrides
 * for one stored member. From finds the member's type and splits it into cases: references to
 * nodes or components, plain values, and arrays or lists of either. ReadCode picks the call that
 * parses a value, and yields null for a type it has no way to read; From passes that null on, and
 * ComponentModel turns it into a compile error. In the generated code, text is the field's text
 * and source the component copied from.
 */
using Microsoft.CodeAnalysis;

namespace Generators.Components;

/// <summary>The code that reads one stored member from a template's text, and the code that copies it.</summary>
internal sealed record StoredMember(string Key, string Name, string Read, string Copy, bool IsMain)
{
    /// <summary>Null when the member's type can't be stored.</summary>
    public static StoredMember? From(ISymbol member, AttributeData mark, string owner)
    {
        var type = member switch
        {
            IFieldSymbol field => field.Type,
            IPropertySymbol property => property.Type,
            _ => null,
        };
        if (type == null)
            return null;
        var name = member.Name;
        var item = ItemType(type);
        // For a collection the element decides how to read and copy; the collection itself only
        // wraps the result.
        var stored = item ?? type;
        var isReference = IsReference(stored);
        string? read;
        // References are assigned through a callback instead of a returned value, so the generated
        // code doesn't need the target at this point.
        if (isReference && item != null)
            read = $"text.ReferAll<{NameOf(item)}>(items => this.{name} = {Collect(type, "items")})";
        else if (isReference)
            read = $"text.Refer<{NameOf(type)}>(target => this.{name} = target!)";
        else if (ReadCode(stored, "text") is not { } value)
            return null;
        else if (item != null)
            read = $"this.{name} = {Collect(type, $"text.Items(static text => {ReadCode(item, "text")}!)")}";
        else
            read = $"this.{name} = {value}!";

        // The override receives a plain Component, so the cast to the declaring class is needed to
        // reach the member.
        var source = $"(({owner})source).{name}";
        // Collections and references go through the Copies helpers; any other value, an asset for
        // example, is simply assigned.
        var copy = item != null ? $"global::Engine.Copies.OfAll({source})"
            : isReference ? $"global::Engine.Copies.Of({source})"
            : source;
        var given = mark.ConstructorArguments.Length > 0 ? mark.ConstructorArguments[0].Value as string : null;
        var isMain = mark.NamedArguments.Any(argument => argument is { Key: "Main", Value.Value: true });
        // The name given in the attribute wins over the member's own. Keys are lower case:
        // m_maxSpeed without a given name becomes "maxspeed".
        return new StoredMember((string.IsNullOrEmpty(given) ? WithoutPrefix(name) : given!).ToLowerInvariant(), name, read, $"this.{name} = {copy}!", isMain);
    }

    private static string WithoutPrefix(string name) => (name.StartsWith("m_") ? name.Substring(2) : name).TrimStart('_');

    /// <summary>
    /// Also true for Component itself, since the walk starts at the type and not at its base.
    /// </summary>
    public static bool IsComponent(ITypeSymbol? type)
    {
        for (; type != null; type = type.BaseType)
            if (type is { Name: "Component", ContainingNamespace: { Name: "Engine", ContainingNamespace.IsGlobalNamespace: true } })
                return true;
        return false;
    }

    private static bool IsReference(ITypeSymbol type) => type is { Name: "Node", ContainingNamespace.Name: "Engine" } || IsComponent(type);

    private static ITypeSymbol? ItemType(ITypeSymbol type) => type switch
    {
        IArrayTypeSymbol array => array.ElementType,
        INamedTypeSymbol { Name: "List", TypeArguments.Length: 1 } list => list.TypeArguments[0],
        _ => null,
    };

    /// <summary>
    /// The text helpers' result fits an array member as it is; a list is built from it by a spread.
    /// </summary>
    private static string Collect(ITypeSymbol type, string array) =>
        type is IArrayTypeSymbol ? array : $"[.. {array}]";

    private static string NameOf(ITypeSymbol type) =>
        type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);

    /// <summary>
    /// The order of the cases matters. String is a class and would otherwise be read as an asset,
    /// and bool has a matching TryParse that would be taken instead of TryBool.
    /// </summary>
    private static string? ReadCode(ITypeSymbol type, string text)
    {
        // An optional value is read as its underlying type, so int? uses the parser of int.
        if (type is INamedTypeSymbol { ConstructedFrom.SpecialType: SpecialType.System_Nullable_T } optional)
            type = optional.TypeArguments[0];
        if (type.SpecialType == SpecialType.System_String)
            return $"{text}.Text";
        if (type.SpecialType == SpecialType.System_Boolean)
            return $"{text}.Parse<bool>(global::Engine.TextForms.TryBool)";
        var name = NameOf(type);
        if (type.TypeKind == TypeKind.Enum)
            return $"{text}.Enum<{name}>()";
        if (type is { ContainingNamespace.Name: "Numerics", Name: "Vector2" or "Vector3" or "Vector4" })
            return $"{text}.Parse<{name}>(global::Engine.TextForms.TryVector)";
        if (type.GetMembers("TryParse").OfType<IMethodSymbol>().Any(IsParser))
            return $"{text}.Parse<{name}>({name}.TryParse)";
        // A struct that no case above accepts ends here with null, which makes the member
        // unstorable.
        return type.TypeKind is TypeKind.Class or TypeKind.Interface ? $"{text}.Asset<{name}>()" : null;
    }

    /// <summary>
    /// Accepts only the form TryParse(ReadOnlySpan&lt;char&gt;, out T), which int and float have,
    /// among others.
    /// </summary>
    private static bool IsParser(IMethodSymbol method) =>
        method is { IsStatic: true, Parameters.Length: 2 }
        && method.Parameters[0].Type is INamedTypeSymbol { Name: "ReadOnlySpan", TypeArguments.Length: 1 } span
        && span.TypeArguments[0].SpecialType == SpecialType.System_Char
        && method.Parameters[1].RefKind == RefKind.Out;
}
