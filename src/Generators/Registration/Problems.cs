/*
 * Builds the errors for registration, all under one rule, so that a mismatch fails the build. The
 * methods word their messages and leave it to At to attach the place of the class, if there is
 * one.
 */
using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>The diagnostics for mismatches between the marked classes and the order lists.</summary>
internal static class Problems
{
    /// <summary>
    /// The format is only a placeholder: the finished text is passed as its argument, so braces in
    /// a name can't be taken for format items.
    /// </summary>
    private static readonly DiagnosticDescriptor Rule =
        new("REG001", "Registration", "{0}", "Registration", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public static Diagnostic NotListed(string list, IMarkedClass found) =>
        At(found.Place, $"{found.FullName} is marked, but registration/{list}.txt doesn't list it; add it at its place in the order");

    public static Diagnostic NoList(string list, IMarkedClass found) =>
        At(found.Place, $"{found.FullName} is marked, but there is no order list registration/{list}.txt");

    public static Diagnostic Double(string list, string entry) =>
        At(null, $"registration/{list}.txt lists {entry} twice");

    public static Diagnostic Ambiguous(string list, string entry, IEnumerable<string> found) =>
        At(null, $"{entry} in registration/{list}.txt could be {string.Join(" or ", found)}; write more of the name");

    public static Diagnostic ForeignOwner(IMarkedClass found, string owner) =>
        At(found.Place, $"{found.FullName} must be in the same project as its owner {owner}");

    /// <summary>
    /// Without a place, as for a faulty entry of a list, Roslyn reports the diagnostic with no
    /// location.
    /// </summary>
    private static Diagnostic At(Place? place, string text) => Diagnostic.Create(Rule, place?.ToLocation(), text);
}
