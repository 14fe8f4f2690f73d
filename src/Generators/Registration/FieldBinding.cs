using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>
/// The public fields that hold an owner's controls, in its record and in the objects that it references.
/// </summary>
/// <param name="Owner">The owner's metadata name.</param>
/// <param name="Types">The types that have such fields or lead to them, the owner first.</param>
internal sealed record FieldBinding(string Owner, EquatableArray<BoundType> Types)
{
    public static FieldBinding? Read(Compilation compilation, string ownerName)
    {
        INamedTypeSymbol? owner = compilation.GetTypeByMetadataName(ownerName);
        INamedTypeSymbol? recordOwner = compilation.GetTypeByMetadataName("brav.core.ControlOwner_Proto");
        if (owner == null || recordOwner == null || !owner.DerivesFrom(recordOwner))
            return null;

        List<BoundType> types = new BoundFieldSearch(compilation).Find(owner);
        return types.Count == 0 ? null : new FieldBinding(ownerName, new EquatableArray<BoundType>(types));
    }

    public void WriteTo(SourceBuilder source)
    {
        source.Line();
        source.Line("public override void bindFields(ControlOwner owner) => bind(owner, (" + Types[0].Name + ")owner);");
        foreach (BoundType type in Types)
        {
            source.Line();
            source.Open($"private static void bind(ControlOwner owner, {type.Name} target)");
            source.Line("if (target == null) return;");
            foreach (BoundField field in type.Fields)
            {
                if (field.IsControl)
                    source.Line($"target.{field.Name} = attached<{field.Type}>(owner);");
                if (field.LeadsOn)
                    source.Line($"bind(owner, target.{field.Name});");
            }
            source.Close();
        }
    }
}

internal sealed record BoundType(string Name, EquatableArray<BoundField> Fields);

/// <param name="IsControl">The field is for a control.</param>
/// <param name="LeadsOn">Its object has such fields in turn.</param>
internal sealed record BoundField(string Name, string Type, bool IsControl, bool LeadsOn);
