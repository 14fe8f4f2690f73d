using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Components;

/// <summary>What the generator knows of one component class.</summary>
/// <param name="Word">Names the component in templates.</param>
/// <param name="Nesting">The class and the ones around it, outermost first.</param>
/// <param name="Members">The stored ones of the class itself; its base class brings its own.</param>
/// <param name="AllFields">The names of all stored fields, inherited ones too.</param>
/// <param name="Problem">What is wrong with the class, if anything.</param>
internal sealed record ComponentModel(
    string FullName,
    string Namespace,
    string Word,
    EquatableArray<string> Nesting,
    EquatableArray<StoredMember> Members,
    EquatableArray<string> AllFields,
    string MainField,
    bool CanBeMade,
    string Problem)
{
    /// <summary>The class's name as reflection reports it.</summary>
    public string RuntimeName => (Namespace.Length > 0 ? Namespace + "." : "") + string.Join("+", Nesting);

    public static ComponentModel? From(GeneratorSyntaxContext context)
    {
        var syntax = (ClassDeclarationSyntax)context.Node;
        if (context.SemanticModel.GetDeclaredSymbol(syntax) is not { IsStatic: false, IsGenericType: false } type
            || !StoredMember.IsComponent(type.BaseType) || FirstWithBaseList(type) != syntax)
            return null;
        var problem = "";
        var own = StoredMembersOf(type, ref problem);
        var all = new List<StoredMember>(own);
        for (var from = type.BaseType; from != null; from = from.BaseType)
            all.AddRange(StoredMembersOf(from, ref problem));
        if (own.Count > 0 && !syntax.Modifiers.Any(SyntaxKind.PartialKeyword))
            problem = $"{type.Name} has stored fields and must be partial";
        return new ComponentModel(
            type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat),
            type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString(),
            MarkOf(type)?.ConstructorArguments.FirstOrDefault().Value is string { Length: > 0 } word ? word : type.Name,
            new EquatableArray<string>(AroundAndSelf(type).Reverse().Select(outer => outer.Name)),
            new EquatableArray<StoredMember>(own),
            new EquatableArray<string>(all.Select(member => member.Key)),
            all.FirstOrDefault(member => member.IsMain)?.Key ?? "",
            HasMaker(type),
            problem);
    }

    /// <summary>Only declarations with a base list reach the generator, and a partial class may have several.</summary>
    private static SyntaxNode FirstWithBaseList(INamedTypeSymbol type) =>
        type.DeclaringSyntaxReferences.Select(reference => reference.GetSyntax()).First(node => node is ClassDeclarationSyntax { BaseList: not null });

    private static List<StoredMember> StoredMembersOf(INamedTypeSymbol type, ref string problem)
    {
        var members = new List<StoredMember>();
        foreach (var member in type.GetMembers())
        {
            if (MarkOf(member) is not { } mark)
                continue;
            if (StoredMember.From(member, mark, type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)) is { } stored)
                members.Add(stored);
            else
                problem = $"{type.Name}.{member.Name} is of a type that templates can't hold";
        }
        return members;
    }

    private static AttributeData? MarkOf(ISymbol symbol) =>
        symbol.GetAttributes().FirstOrDefault(a => a.AttributeClass is { Name: "StoredAttribute", ContainingNamespace.Name: "Engine" });

    private static IEnumerable<INamedTypeSymbol> AroundAndSelf(INamedTypeSymbol type)
    {
        for (var outer = type; outer != null; outer = outer.ContainingType)
            yield return outer;
    }

    private static bool HasMaker(INamedTypeSymbol type) =>
        !type.IsAbstract
        && AroundAndSelf(type).All(outer => outer.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal)
        && type.InstanceConstructors.Any(c => c.Parameters.Length == 0 && c.DeclaredAccessibility is Accessibility.Public or Accessibility.Internal);
}
