/*
 * Holds the four determinism rules and decides which files they apply to. For each file the
 * compiler hands CheckFile the semantic model; if the file's options mark it, a new
 * DeterminismWalker goes through the syntax tree and reports against the descriptors declared
 * here.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Determinism;

/// <summary>
/// Reports code in battle logic that could differ between two machines. It checks the folders that .editorconfig marks
/// with deterministic_code.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DeterminismAnalyzer : DiagnosticAnalyzer
{
    private const string Option = "deterministic_code";

    internal static readonly DiagnosticDescriptor FloatingPoint =
        Rule("DET001", "Floating point", "Floating point may differ between machines; compute with VInt");

    /// <summary>
    /// The {0} in a message is filled with the type name that the walker passes to its report.
    /// </summary>
    internal static readonly DiagnosticDescriptor Clock =
        Rule("DET002", "Clock", "{0} differs between machines; count logic frames");

    internal static readonly DiagnosticDescriptor Chance =
        Rule("DET003", "Chance", "{0} is not shared by all clients; draw from the battle's RandomGenerator");

    internal static readonly DiagnosticDescriptor Order =
        Rule("DET004", "Order", "A {0} promises no order; walk a list, or a copy sorted by key");

    /// <summary>
    /// A new rule must be listed here too, because the compiler rejects diagnostics with an
    /// undeclared descriptor.
    /// </summary>
    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } =
        ImmutableArray.Create(FloatingPoint, Clock, Chance, Order);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        // CheckFile may run for several files at the same time, so it keeps its state in a walker
        // of its own and not in static fields.
        context.EnableConcurrentExecution();
        // A walk by file rather than by kind of node: files outside the marked folders cost nothing.
        context.RegisterSemanticModelAction(CheckFile);
    }

    private static void CheckFile(SemanticModelAnalysisContext context)
    {
        SyntaxTree file = context.SemanticModel.SyntaxTree;
        AnalyzerConfigOptions options = context.Options.AnalyzerConfigOptionsProvider.GetOptions(file);
        // Only the exact value "true" turns the check on; a missing option leaves the file out.
        if (options.TryGetValue(Option, out string? marked) && marked == "true")
            new DeterminismWalker(context).Visit(file.GetRoot(context.CancellationToken));
    }

    private static DiagnosticDescriptor Rule(string id, string title, string message) =>
        new(id, title, message, "Determinism", DiagnosticSeverity.Warning, isEnabledByDefault: true);
}
