/*
 * Turns marker attributes that Roslyn finds into records of names, source expressions, flags and
 * places, which compare by value and hold no symbols. Marker.Read starts from the declaration of a
 * marker and reads the attribute that describes it; MarkedClass.Read starts from a class and looks
 * among its attributes for one whose own class carries such a description. Both take the list name
 * from the first constructor argument of that description, so the name relates a marked class to
 * its kind.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators.Registration;

/// <summary>A kind of marker, as its declaration describes it.</summary>
internal sealed record Marker(string Type, string List, string BaseType, string Factory, bool Ordered)
{
    public static Marker Read(GeneratorAttributeSyntaxContext found)
    {
        AttributeData description = found.Attributes[0];
        return new Marker(
            ((ITypeSymbol)found.TargetSymbol).SourceName(),
            (string)description.ConstructorArguments[0].Value!,
            ((ITypeSymbol)description.ConstructorArguments[1].Value!).SourceName(),
            NamedValue(description, "Factory") as string ?? "",
            NamedValue(description, "Ordered") as bool? ?? true);
    }

    /// <summary>
    /// For the class A.B this gives "new global::A.B()", or with the factory Make
    /// "global::A.B.Make()".
    /// </summary>
    public string Create(string className) => Factory == "" ? $"new global::{className}()" : $"global::{className}.{Factory}()";

    /// <summary>
    /// An argument that isn't set gives a default pair, whose value is null; Read then falls back
    /// to no factory and to ordered.
    /// </summary>
    private static object? NamedValue(AttributeData data, string name) =>
        data.NamedArguments.FirstOrDefault(argument => argument.Key == name).Value.Value;
}

/// <summary>A class with a marker of some kind.</summary>
/// <param name="List">The list of the marker's kind.</param>
/// <param name="MarkerValue">The expression that recreates the attribute.</param>
internal sealed record MarkedClass(string FullName, string List, string MarkerValue, Place Place) : IMarkedClass
{
    public static MarkedClass? Read(GeneratorSyntaxContext found, string markerOfMarkers, CancellationToken cancellation)
    {
        if (found.SemanticModel.GetDeclaredSymbol(found.Node, cancellation) is not INamedTypeSymbol type)
            return null;

        foreach (AttributeData marker in type.GetAttributes())
        {
            AttributeData? kind = marker.AttributeClass?.GetAttributes()
                .FirstOrDefault(attribute => attribute.AttributeClass?.ToDisplayString() == markerOfMarkers);
            // The parts of a partial class share one symbol with all its attributes. Only a node
            // in the file where the marker is written yields the class, so parts in other files
            // don't add it again.
            bool isHere = marker.ApplicationSyntaxReference?.SyntaxTree == found.Node.SyntaxTree;
            if (kind != null && isHere)
                return new MarkedClass(
                    type.ToDisplayString(), (string)kind.ConstructorArguments[0].Value!, MakeAnew(marker), Place.Of(type));
        }
        return null;
    }

    /// <summary>
    /// Builds, for example, "new global::M(1) { Size = 2 }". Without named arguments the braces
    /// stay empty, which is still valid C#.
    /// </summary>
    private static string MakeAnew(AttributeData marker)
    {
        string arguments = string.Join(", ", marker.ConstructorArguments.Select(Literal));
        string properties = string.Join(", ", marker.NamedArguments.Select(named => $"{named.Key} = {Literal(named.Value)}"));
        return $"new {marker.AttributeClass!.SourceName()}({arguments}) {{ {properties} }}";
    }

    /// <summary>
    /// Null comes first, as it has no value to format. An enum constant holds only its number, so a
    /// cast restores the type; the parentheses keep a negative number from reading as a
    /// subtraction.
    /// </summary>
    private static string Literal(TypedConstant constant) => constant switch
    {
        { IsNull: true } => "null",
        { Kind: TypedConstantKind.Type, Value: ITypeSymbol type } => $"typeof({type.SourceName()})",
        { Kind: TypedConstantKind.Enum } => $"({constant.Type!.SourceName()})({constant.Value})",
        _ => SymbolDisplay.FormatPrimitive(constant.Value!, quoteStrings: true, useHexadecimalNumbers: false)!,
    };
}
