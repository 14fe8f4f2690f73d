using Generators.Registration;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Generators.Tests;

public class RegistrationTests
{
    private const string SOURCE = """
        namespace brav.core
        {
            class RegistrationMarker : System.Attribute { public RegistrationMarker(string list, System.Type type) { } }
            [RegistrationMarker("things", typeof(object))] class Thing : System.Attribute { }
        }

        [brav.core.Thing] class A { }
        class First { [brav.core.Thing] public class B { } }
        class Second { [brav.core.Thing] public class B { } }
        """;

    [Theory]
    [InlineData("A\nB", "B in registration/things.txt could be First.B or Second.B")]
    [InlineData("First.B\nSecond.B", "A is marked, but registration/things.txt doesn't list it")]
    [InlineData("First.B\nA\nFirst.B", "lists First.B twice")]
    public void A_list_that_does_not_match_the_code_fails_the_build(string list, string expected)
    {
        var compilation = CSharpCompilation.Create("Marked", [CSharpSyntaxTree.ParseText(SOURCE)], [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)]);
        var result = CSharpGeneratorDriver
            .Create([new RegistrationGenerator().AsSourceGenerator()], [new ListFile("registration/things.txt", list)])
            .RunGenerators(compilation)
            .GetRunResult();
        Assert.Contains(result.Diagnostics, found => found.Severity == DiagnosticSeverity.Error && found.GetMessage().Contains(expected));
    }

    private sealed class ListFile(string path, string text) : AdditionalText
    {
        public override string Path => path;

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
