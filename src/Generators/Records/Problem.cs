using Microsoft.CodeAnalysis;

namespace Generators.Records;

/// <summary>An error in a record's declaration, in a form that can be cached.</summary>
internal sealed record Problem(string Text, Place Place)
{
    private static readonly DiagnosticDescriptor Rule =
        new("REC001", "Not a record", "{0}", "Records", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public static Problem At(Location location, string text) => new(text, Place.Of(location));

    public static Diagnostic Anywhere(string text) => Diagnostic.Create(Rule, null, text);

    public Diagnostic ToDiagnostic() => Diagnostic.Create(Rule, Place.ToLocation(), Text);
}
