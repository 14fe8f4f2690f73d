using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Registration;

/// <summary>Writes for each owner class the table of its controls, which makes a control's look-up one array access.</summary>
[Generator]
public sealed class ControlGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        IncrementalValueProvider<ImmutableArray<MarkedControl>> controls = context.SyntaxProvider.ForAttributeWithMetadataName(
            "brav.core.RegisterControl",
            static (node, _) => node is ClassDeclarationSyntax,
            static (found, _) => MarkedControl.Read(found)).Collect();
        IncrementalValueProvider<EquatableArray<FieldBinding>> bindings = controls
            .Select(static (found, _) => new EquatableArray<string>(found.Select(c => c.Owner.MetadataName).Distinct()))
            .Combine(context.CompilationProvider)
            .Select(static (found, _) => new EquatableArray<FieldBinding>(
                found.Left.Select(owner => FieldBinding.Read(found.Right, owner)).OfType<FieldBinding>()));

        context.RegisterSourceOutput(controls.Combine(OrderList.ReadAll(context)).Combine(bindings), static (output, found) =>
        {
            foreach (IGrouping<ControlledOwner, MarkedControl> owner in found.Left.Left.GroupBy(control => control.Owner))
                Write(output, owner.Key, owner.ToList(), found.Left.Right, found.Right);
        });
    }

    private static void Write(
        SourceProductionContext output,
        ControlledOwner owner,
        List<MarkedControl> controls,
        ImmutableArray<OrderList> lists,
        IEnumerable<FieldBinding> bindings)
    {
        string listName = $"controls.{owner.Name}";
        if (!owner.IsHere)
        {
            controls.ForEach(control => output.ReportDiagnostic(Problems.ForeignOwner(control, owner.FullName)));
            return;
        }
        if (lists.FirstOrDefault(list => list.Name == listName) is not { } order)
        {
            controls.ForEach(control => output.ReportDiagnostic(Problems.NoList(listName, control)));
            return;
        }

        // A control that replaces another stands at the other's place, which is the one that the list has.
        ILookup<string, MarkedControl> replacements = controls.Where(c => c.Replaces != "").ToLookup(c => c.Replaces);
        List<MarkedControl> keys = order.Sort(controls.Where(c => c.Replaces == "").ToList(), output.ReportDiagnostic).ToList();
        List<MarkedControl> made = keys.Select(key => replacements[key.FullName].LastOrDefault() ?? key).ToList();
        FieldBinding? binding = bindings.FirstOrDefault(found => found.Owner == owner.MetadataName);
        output.AddSource($"{owner.FullName}.controls.g.cs", new ControlTableWriter(owner, keys, made, binding).Write());
    }
}
