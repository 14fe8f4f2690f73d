using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>Follows the public fields of an owner to all fields that have a control's type.</summary>
internal sealed class BoundFieldSearch(Compilation compilation)
{
    private readonly INamedTypeSymbol control = compilation.GetTypeByMetadataName("brav.core.AbstractControl")!;
    private readonly INamedTypeSymbol anyOwner = compilation.GetTypeByMetadataName("brav.core.ControlOwner")!;
    private readonly Dictionary<ITypeSymbol, List<IFieldSymbol>> fields = new(SymbolEqualityComparer.Default);

    public List<BoundType> Find(INamedTypeSymbol owner)
    {
        Collect(owner);
        HashSet<ITypeSymbol> bound = FindBoundTypes();
        return bound.Contains(owner)
            ? bound.OrderBy(type => SymbolEqualityComparer.Default.Equals(type, owner) ? "" : type.SourceName(), StringComparer.Ordinal)
                .Select(type => new BoundType(type.SourceName(), new EquatableArray<BoundField>(Describe(fields[type], bound))))
                .ToList()
            : [];
    }

    private IEnumerable<BoundField> Describe(IEnumerable<IFieldSymbol> found, HashSet<ITypeSymbol> bound) => found
        .Select(field => new BoundField(field.Name, field.Type.SourceName(), field.Type.DerivesFrom(control), bound.Contains(field.Type)))
        .Where(field => field.IsControl || field.LeadsOn);

    private void Collect(ITypeSymbol type)
    {
        if (fields.ContainsKey(type))
            return;

        List<IFieldSymbol> found = fields[type] = [];
        for (ITypeSymbol? part = type; part != null && IsHere(part); part = part.BaseType)
            found.AddRange(part.GetMembers().OfType<IFieldSymbol>().Where(CanBeFollowed));
        foreach (IFieldSymbol field in found)
            Collect(field.Type);
    }

    /// <summary>An owner's controls stay with it, so the search stops at another owner.</summary>
    private bool CanBeFollowed(IFieldSymbol field) =>
        !field.IsStatic && !field.IsReadOnly && field.DeclaredAccessibility == Accessibility.Public
        && field.Type.TypeKind == TypeKind.Class && IsHere(field.Type) && !field.Type.DerivesFrom(anyOwner);

    private bool IsHere(ITypeSymbol type) => SymbolEqualityComparer.Default.Equals(type.ContainingAssembly, compilation.Assembly);

    /// <summary>The types that have a control's field, or a field of such a type.</summary>
    private HashSet<ITypeSymbol> FindBoundTypes()
    {
        var bound = new HashSet<ITypeSymbol>(SymbolEqualityComparer.Default);
        int before;
        do
        {
            before = bound.Count;
            foreach (KeyValuePair<ITypeSymbol, List<IFieldSymbol>> type in fields)
                if (type.Value.Any(field => field.Type.DerivesFrom(control) || bound.Contains(field.Type)))
                    bound.Add(type.Key);
        }
        while (bound.Count > before);
        return bound;
    }
}
