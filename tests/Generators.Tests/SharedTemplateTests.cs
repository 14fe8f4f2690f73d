using Generators.Determinism;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Tests;

public class SharedTemplateTests
{
    [Theory]
    [InlineData("count = 1;", "count")]
    [InlineData("count += 1;", "count")]
    [InlineData("this.count++;", "count")]
    [InlineData("part.count = 1;", "part")]
    [InlineData("parts[0].count = 1;", "parts")]
    [InlineData("part ??= new();", "part")]
    [InlineData("(count, _) = (1, 2);", "count")]
    [InlineData("int.TryParse(\"1\", out count);", "count")]
    [InlineData("list.Add(1);", "list")]
    [InlineData("part.numbers.RemoveAt(0);", "part")]
    [InlineData("int local = count; local++;", "")]
    [InlineData("list.Contains(1); data.numbers.Add(1);", "")]
    [InlineData("data.count = count;", "")]
    [InlineData("data = new Part { count = 2 };", "")]
    public async Task Templates_must_not_write_to_their_own_fields(string statement, string expected)
    {
        Assert.Equal(expected, await analyse(statement, "brav.vrk.battle.logic.skill.templates.SkillTemplateBase"));
        Assert.Equal("", await analyse(statement, "object"));
    }

    private static async Task<string> analyse(string statement, string parent)
    {
        string source = $$"""
            class Part { public int count; public System.Collections.Generic.List<int> numbers; }

            class Sample : {{parent}}
            {
                int count;
                Part part;
                Part[] parts;
                System.Collections.Generic.List<int> list;
                Sample() => count = 1;
                void run(Part data) { {{statement}} }
            }

            namespace brav.vrk.battle.logic.skill.templates
            {
                class SkillTemplateBase;
            }
            """;
        var compilation = CSharpCompilation.Create(
            "Logic", [CSharpSyntaxTree.ParseText(source)], References.All, new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));
        Assert.Empty(compilation.GetDiagnostics().Where(found => found.Severity == DiagnosticSeverity.Error));
        var found = await compilation.WithAnalyzers([new SharedTemplateAnalyzer()]).GetAnalyzerDiagnosticsAsync();
        return string.Join(' ', found.Select(diagnostic => diagnostic.GetMessage().Split(' ', ';')[4]));
    }
}
