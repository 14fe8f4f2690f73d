/*
 * Turns classes that derive from Engine's Component into two kinds of source. Each class
 * declaration with a base list goes through ComponentModel.From, which drops those that aren't
 * components. WriteMembers then writes a partial class with the copy and read overrides for one
 * component, and WriteRegistry writes one class for the whole assembly that registers the
 * components that can be created. The models carry the finished code of each stored member, so
 * this class only joins text.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Components;

/// <summary>
/// Generates each component class's factory, and the code that reads and copies its stored fields, so that templates
/// and copies need no reflection.
/// </summary>
[Generator]
public sealed class ComponentGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor CannotStore =
        new("ENG001", "Stored field", "{0}", "Components", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var components = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
                static (syntax, _) => ComponentModel.From(syntax))
            .Where(static model => model != null)
            .Select(static (model, _) => model!);
        context.RegisterSourceOutput(components, WriteMembers);
        var assembly = context.CompilationProvider.Select(static (compilation, _) => compilation.AssemblyName ?? "");
        // The registry needs all components at once, hence Collect; the members above are written
        // for each component by itself.
        context.RegisterSourceOutput(components.Collect().Combine(assembly), static (source, all) => WriteRegistry(source, all.Left, all.Right));
    }

    private static void WriteMembers(SourceProductionContext context, ComponentModel component)
    {
        if (component.Problem.Length > 0)
            context.ReportDiagnostic(Diagnostic.Create(CannotStore, Location.None, component.Problem));
        // A class without stored members of its own needs no overrides, as the inherited ones
        // serve it. One with a problem gets only the error, not code that might fail to compile as
        // well.
        if (component.Members.Count == 0 || component.Problem.Length > 0)
            return;
        var code = new StringBuilder("#nullable enable\n");
        if (component.Namespace.Length > 0)
            code.Append($"namespace {component.Namespace};\n");
        foreach (var outer in component.Nesting)
            code.Append($"partial class {outer} {{\n");
        // Each level copies only its own members and leaves the inherited ones to the base call.
        code.Append("protected override void CopyStored(global::Engine.Component source)\n{\n    base.CopyStored(source);\n");
        foreach (var member in component.Members)
            code.Append($"    {member.Copy};\n");
        code.Append("}\nprotected override bool ReadStored(string field, global::Engine.FieldText text)\n{\n    switch (field)\n    {\n");
        foreach (var member in component.Members)
            code.Append($"        case \"{member.Key}\": {member.Read}; return true;\n");
        // An unknown field goes up to the base class, which is how inherited fields are found.
        // Nesting includes the class itself, so its count closes every brace opened above.
        code.Append("    }\n    return base.ReadStored(field, text);\n}\n").Append('}', component.Nesting.Count);
        context.AddSource($"{component.FullName.Replace("global::", "")}.Stored.g.cs", code.ToString());
    }

    private static void WriteRegistry(SourceProductionContext context, ImmutableArray<ComponentModel> components, string assembly)
    {
        // Sorted by name, so that the output doesn't depend on the order in which the classes were
        // found.
        var made = components.Where(component => component.CanBeMade).OrderBy(component => component.FullName, StringComparer.Ordinal).ToList();
        if (made.Count == 0)
            return;
        // The runtime calls a module initializer by itself before other code of the assembly runs,
        // so nobody has to call Register.
        var code = new StringBuilder($$"""
            #pragma warning disable CA2255
            namespace {{assembly}}.Generated;

            internal static class StoredComponents
            {
                [global::System.Runtime.CompilerServices.ModuleInitializer]
                internal static void Register()
                {

            """);
        foreach (var component in made)
        {
            var fields = string.Concat(component.AllFields.Select(field => $", \"{field}\""));
            // A class Game.Door with the one stored field m_width and no word of its own gives
            // "Door", "Game.Door", a factory, an empty main field and "width".
            code.Append($"        global::Engine.ComponentKind.Add(new(\"{component.Word}\", \"{component.RuntimeName}\", static () => new {component.FullName}(), \"{component.MainField}\"{fields}));\n");
        }
        code.Append("    }\n}\n");
        context.AddSource("StoredComponents.g.cs", code.ToString());
    }
}
