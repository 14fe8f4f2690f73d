using System.Collections.Immutable;
using Generators.Determinism;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Tests;

public class DeterminismTests
{
    [Theory]
    [InlineData("int a = 3 * 5;", "")]
    [InlineData("float a = 1.5f;", "DET001")]
    [InlineData("var a = Engine();", "DET001")]
    [InlineData("int a = (int)(3 * 0.5);", "DET001")]
    [InlineData("int a = (int)Engine();", "DET001")]
    [InlineData("System.Func<int, double> a = null!;", "DET001")]
    [InlineData("var a = System.Numerics.Vector3.One;", "DET001")]
    [InlineData("log(Engine());", "")]
    [InlineData("long a = System.DateTime.UtcNow.Ticks;", "DET002")]
    [InlineData("long a = System.Environment.TickCount64;", "DET002")]
    [InlineData("var a = new System.DateTime(2000, 1, 1);", "")]
    [InlineData("int a = new System.Random(1).Next();", "DET003")]
    [InlineData("foreach (var a in map) { }", "DET004")]
    [InlineData("foreach (var a in map.Values) { }", "DET004")]
    [InlineData("foreach (var a in new System.Collections.Generic.List<int>()) { }", "")]
    public async Task Non_deterministic_code_is_reported_in_marked_folders_only(string statement, string expected)
    {
        string source = $$"""
            class Logic
            {
                System.Collections.Generic.Dictionary<int, int> map = new();
                void log(brav.FormatValue value) { }
                void test() { {{statement}} }

            #pragma warning disable DET001
                float Engine() => 1;
            }

            namespace brav
            {
                struct FormatValue
                {
                    public static implicit operator FormatValue(float value) => default;
                }
            }
            """;
        Assert.Equal(expected, string.Join(' ', await analyse(source, marked: true)));
        Assert.Empty(await analyse(source, marked: false));
    }

    private static async Task<IEnumerable<string>> analyse(string source, bool marked)
    {
        var compilation = CSharpCompilation.Create(
            "Logic", [CSharpSyntaxTree.ParseText(source)], References.All, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        Assert.Empty(compilation.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));

        var options = new AnalyzerOptions([], new FolderOptions(marked));
        ImmutableArray<Diagnostic> found = await compilation
            .WithAnalyzers([new DeterminismAnalyzer()], options)
            .GetAnalyzerDiagnosticsAsync();
        return found.Select(diagnostic => diagnostic.Id);
    }

    private sealed class FolderOptions(bool marked) : AnalyzerConfigOptionsProvider
    {
        public override AnalyzerConfigOptions GlobalOptions => new Options(false);

        public override AnalyzerConfigOptions GetOptions(SyntaxTree tree) => new Options(marked);

        public override AnalyzerConfigOptions GetOptions(AdditionalText textFile) => GlobalOptions;

        private sealed class Options(bool marked) : AnalyzerConfigOptions
        {
            public override bool TryGetValue(string key, out string value)
            {
                value = "true";
                return marked && key == "deterministic_code";
            }
        }
    }
}
