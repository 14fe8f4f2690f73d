using System.Text;
using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>
/// The code that puts an owner's controls into the public fields of its record that have a control's type, in the owner
/// itself and in the objects that hang on it.
/// </summary>
internal sealed record FieldBinding(string Owner, string Source)
{
    public static FieldBinding? Read(Compilation compilation, string ownerName)
    {
        INamedTypeSymbol? owner = compilation.GetTypeByMetadataName(ownerName);
        INamedTypeSymbol? recordOwner = compilation.GetTypeByMetadataName("brav.core.ControlOwner_Proto");
        return owner == null || recordOwner == null || !DerivesFrom(owner, recordOwner)
            ? null
            : new FieldBinding(ownerName, new Walk(owner, compilation).Write());
    }

    private static bool DerivesFrom(ITypeSymbol? type, ITypeSymbol parent)
    {
        for (; type != null; type = type.BaseType)
            if (SymbolEqualityComparer.Default.Equals(type, parent))
                return true;
        return false;
    }

    private sealed class Walk(INamedTypeSymbol owner, Compilation compilation)
    {
        private readonly INamedTypeSymbol control = compilation.GetTypeByMetadataName("brav.core.AbstractControl")!;
        private readonly INamedTypeSymbol anyOwner = compilation.GetTypeByMetadataName("brav.core.ControlOwner")!;
        private readonly Dictionary<ITypeSymbol, List<IFieldSymbol>> fields = new(SymbolEqualityComparer.Default);

        public string Write()
        {
            Collect(owner);
            HashSet<ITypeSymbol> bound = FindBoundTypes();
            if (!bound.Contains(owner))
                return "";

            var source = new StringBuilder("\n        public override void bindFields(ControlOwner owner) => ");
            source.Append($"bind(owner, ({Names.Of(owner)})owner);\n");
            foreach (KeyValuePair<ITypeSymbol, List<IFieldSymbol>> type in fields.Where(type => bound.Contains(type.Key)))
            {
                source.Append($"\n        private static void bind(ControlOwner owner, {Names.Of(type.Key)} target)\n        {{\n");
                source.Append("            if (target == null) return;\n");
                foreach (IFieldSymbol field in type.Value)
                {
                    if (DerivesFrom(field.Type, control))
                        source.Append($"            target.{field.Name} = attached<{Names.Of(field.Type)}>(owner);\n");
                    if (bound.Contains(field.Type))
                        source.Append($"            bind(owner, target.{field.Name});\n");
                }
                source.Append("        }\n");
            }
            return source.ToString();
        }

        private void Collect(ITypeSymbol type)
        {
            if (fields.ContainsKey(type))
                return;

            fields[type] = [];
            for (ITypeSymbol? part = type; part != null && SymbolEqualityComparer.Default.Equals(part.ContainingAssembly, compilation.Assembly); part = part.BaseType)
                fields[type].AddRange(part.GetMembers().OfType<IFieldSymbol>().Where(CanBeWalked));
            foreach (IFieldSymbol field in fields[type].ToArray())
                Collect(field.Type);
        }

        private bool CanBeWalked(IFieldSymbol field) =>
            !field.IsStatic && !field.IsReadOnly && field.DeclaredAccessibility == Accessibility.Public
            && field.Type.TypeKind == TypeKind.Class
            && SymbolEqualityComparer.Default.Equals(field.Type.ContainingAssembly, compilation.Assembly)
            && !DerivesFrom(field.Type, anyOwner);

        /// <summary>The types that have a control's field, or a field of such a type.</summary>
        private HashSet<ITypeSymbol> FindBoundTypes()
        {
            var bound = new HashSet<ITypeSymbol>(SymbolEqualityComparer.Default);
            int before;
            do
            {
                before = bound.Count;
                foreach (KeyValuePair<ITypeSymbol, List<IFieldSymbol>> type in fields)
                    if (type.Value.Any(field => DerivesFrom(field.Type, control) || bound.Contains(field.Type)))
                        bound.Add(type.Key);
            }
            while (bound.Count > before);
            return bound;
        }
    }
}
