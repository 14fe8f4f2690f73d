using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Records;

/// <summary>A mistake in a record's declaration, in a form that can be cached.</summary>
internal sealed record Problem(string Text, string File, TextSpan Span, LinePositionSpan Lines)
{
    private static readonly DiagnosticDescriptor Rule =
        new("REC001", "Not a record", "{0}", "Records", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public static Problem At(Location location, string text) =>
        new(text, location.SourceTree?.FilePath ?? "", location.SourceSpan, location.GetLineSpan().Span);

    public static Diagnostic Anywhere(string text) => Diagnostic.Create(Rule, null, text);

    public Diagnostic ToDiagnostic() => Diagnostic.Create(Rule, Location.Create(File, Span, Lines), Text);
}
