using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Text;
using System.Collections.Immutable;
using System.Text;

namespace Generators.Records;

/// <summary>Writes for each marked record how it is written, read and created, and for each message its identifier.</summary>
[Generator]
public sealed class RecordGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (string marker in new[] { RecordReader.MessageMarker, RecordReader.RecordMarker })
        {
            IncrementalValuesProvider<(RecordModel Record, EquatableArray<Problem> Problems)> records =
                context.SyntaxProvider.ForAttributeWithMetadataName(
                    marker,
                    static (node, _) => node is TypeDeclarationSyntax,
                    static (found, _) => RecordReader.Read(found));

            context.RegisterSourceOutput(records.Select(static (found, _) => found.Record), Write);
            context.RegisterSourceOutput(records.SelectMany(static (found, _) => found.Problems), Report);
            if (marker == RecordReader.MessageMarker)
                context.RegisterSourceOutput(
                    records.Select(static (found, _) => (found.Record.MessageId!.Value, found.Record.Name)).Collect(), ReportDoubles);
        }
    }

    private static void Write(SourceProductionContext context, RecordModel record) =>
        context.AddSource($"{record.FullName}.g.cs", SourceText.From(new RecordWriter(record).Write(), Encoding.UTF8));

    private static void Report(SourceProductionContext context, Problem problem) =>
        context.ReportDiagnostic(problem.ToDiagnostic());

    private static void ReportDoubles(SourceProductionContext context, ImmutableArray<(int Id, string Name)> messages)
    {
        foreach (IGrouping<int, string> doubles in messages.GroupBy(m => m.Id, m => m.Name).Where(names => names.Count() > 1))
            context.ReportDiagnostic(Problem.Anywhere($"The identifier {doubles.Key} is given to {string.Join(" and ", doubles)}"));
    }
}
