using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Registration;

/// <summary>
/// Generates each owner class's table of controls, which makes a control's look-up one array access, and the
/// constructors of each control that declares none.
/// </summary>
[Generator]
public sealed class ControlGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValuesProvider<MarkedControl> marked = context.SyntaxProvider.ForAttributeWithMetadataName(
            "brav.core.RegisterControl",
            static (node, _) => node is ClassDeclarationSyntax,
            static (found, _) => MarkedControl.Read(found));
        context.RegisterSourceOutput(marked.Where(static control => !control.HasConstructors), WriteConstructors);

        IncrementalValueProvider<ImmutableArray<MarkedControl>> controls = marked.Collect();
        IncrementalValueProvider<EquatableArray<FieldBinding>> bindings = controls
            .Select(static (found, _) => new EquatableArray<string>(found.Select(c => c.Owner.MetadataName).Distinct()))
            .Combine(context.CompilationProvider)
            .Select(static (found, _) => new EquatableArray<FieldBinding>(
                found.Left.Select(owner => FieldBinding.Read(found.Right, owner)).OfType<FieldBinding>()));

        context.RegisterSourceOutput(controls.Combine(OrderList.ReadAll(context)).Combine(bindings), static (output, found) =>
        {
            foreach (IGrouping<PartialClass, MarkedControl> owner in found.Left.Left.GroupBy(control => control.Owner))
                WriteTable(output, owner.Key, owner.ToList(), found.Left.Right, found.Right);
        });
    }

    private static void WriteConstructors(SourceProductionContext output, MarkedControl control)
    {
        SourceBuilder source = control.Class.Open();
        source.Line($"public {control.Class.Name}(global::{control.Owner.FullName} owner) : base(owner) {{ }}");
        if (control.IsRecord)
            source.Line($"public {control.Class.Name}() {{ }}");
        source.CloseAll();
        output.AddSource($"{control.FullName}.constructors.g.cs", source.ToString());
    }

    private static void WriteTable(
        SourceProductionContext output,
        PartialClass owner,
        List<MarkedControl> controls,
        ImmutableArray<OrderList> lists,
        IEnumerable<FieldBinding> bindings)
    {
        string listName = $"controls.{owner.Name}";
        if (!controls[0].IsOwnerHere)
        {
            controls.ForEach(control => output.ReportDiagnostic(Problems.ForeignOwner(control, owner.FullName)));
            return;
        }
        if (lists.FirstOrDefault(list => list.Name == listName) is not { } order)
        {
            controls.ForEach(control => output.ReportDiagnostic(Problems.NoList(listName, control)));
            return;
        }

        // A control that replaces another takes the other's slot, which is the one in the list.
        ILookup<string, MarkedControl> replacements = controls.Where(c => c.Replaces != "").ToLookup(c => c.Replaces);
        List<MarkedControl> keys = order.Sort(controls.Where(c => c.Replaces == "").ToList(), output.ReportDiagnostic).ToList();
        List<MarkedControl> made = keys.Select(key => replacements[key.FullName].LastOrDefault() ?? key).ToList();
        FieldBinding? binding = bindings.FirstOrDefault(found => found.Owner == owner.MetadataName);
        output.AddSource($"{owner.FullName}.controls.g.cs", new ControlTableWriter(owner, keys, made, binding).Write());
    }
}
