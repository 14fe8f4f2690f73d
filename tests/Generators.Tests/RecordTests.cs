using Generators.Records;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators.Tests;

public class RecordTests
{
    [Theory]
    [InlineData("public int a; public List<string> b; public List<Part> c; [NotOnWire] public object d; public static object e;", "")]
    [InlineData("public object a;", "object a has no wire form; a local field is marked [NotOnWire]")]
    [InlineData("public int[] a;", "int[] a has no wire form; a local field is marked [NotOnWire]")]
    [InlineData("public Dictionary<int, int> a;", "System.Collections.Generic.Dictionary<int, int> a has no wire form; a local field is marked [NotOnWire]")]
    [InlineData("public List<List<int>> a;", "System.Collections.Generic.List<System.Collections.Generic.List<int>> a has no wire form; a local field is marked [NotOnWire]")]
    [InlineData("public readonly int a;", "a can't be read from the wire while it is readonly")]
    [InlineData("[OnlyWhen(\"b\", 1)] public int a; public int b;", "a depends on b, which comes later")]
    [InlineData("[OnlyUnless(\"b\", 1)] public int a;", "Sample has no field b, on which a depends")]
    [InlineData("public byte kind; [Body(\"kind\")] public Part a;", "No member of Part is marked [Case], so a would always be empty")]
    [InlineData("} [Message(5)] public partial class Other {", "The identifier 5 is given to Sample and Other")]
    [InlineData("} [Message(65530)] public partial class Other {", "The identifier 65530 of Other is reserved")]
    [InlineData("} [Record] public class Other {", "Other must be partial: a record's codec is written beside it")]
    public void Invalid_records_are_reported(string members, string expected)
    {
        GeneratorDriverRunResult result = CreateDriver().RunGenerators(Compile(members)).GetRunResult();
        Assert.Equal(expected, string.Join("; ", result.Diagnostics.Select(problem => problem.GetMessage())));
    }

    [Fact]
    public void An_unrelated_edit_regenerates_nothing()
    {
        CSharpCompilation compilation = Compile("public int a; public List<Part> b;");
        GeneratorDriver driver = CreateDriver().RunGenerators(compilation);
        driver = driver.RunGenerators(compilation.AddSyntaxTrees(CSharpSyntaxTree.ParseText("class Elsewhere;")));

        IEnumerable<IncrementalStepRunReason> reasons = driver.GetRunResult().Results[0].TrackedOutputSteps
            .SelectMany(step => step.Value)
            .SelectMany(step => step.Outputs)
            .Select(output => output.Reason);
        Assert.Equal([IncrementalStepRunReason.Cached], reasons.Distinct());
    }

    private static CSharpCompilation Compile(string members) => CSharpCompilation.Create("Records",
        [CSharpSyntaxTree.ParseText($$"""
            using System.Collections.Generic;
            using lumo.pyxo;
            [Record] public partial class Part { public int value; }
            [Message(5)] public partial class Sample { {{members}} }
            """)],
        References.All,
        new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary));

    private static GeneratorDriver CreateDriver() => CSharpGeneratorDriver.Create(
        [new RecordGenerator().AsSourceGenerator()],
        driverOptions: new GeneratorDriverOptions(IncrementalGeneratorOutputKind.None, trackIncrementalGeneratorSteps: true));
}
