/*
 * Walks one file's syntax tree and reports floating point, clocks, random numbers and loops over
 * unordered collections. Visit sees each node first and asks Report about every expression; a true
 * answer means the matter is settled, and the walk doesn't go below it. That keeps one finding
 * from being repeated for its parts. Variable declarations and foreach loops have overrides of
 * their own, since there the type or the collection is what counts.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generators.Determinism;

/// <summary>Reports the outermost expression of each finding, once.</summary>
internal sealed class DeterminismWalker(SemanticModelAnalysisContext context) : CSharpSyntaxWalker
{
    private readonly SemanticModel semantics = context.SemanticModel;

    public override void Visit(SyntaxNode? node)
    {
        // For floats a, b and c, a * b + c is reported once as a whole, and its operands aren't
        // visited.
        if (node is not ExpressionSyntax expression || !Report(expression))
            base.Visit(node);
    }

    /// <summary>
    /// Left empty on purpose: the names in a using directive are expressions too, and an alias for
    /// System.Random would be reported without being a use.
    /// </summary>
    public override void VisitUsingDirective(UsingDirectiveSyntax node)
    {
    }

    // Reporting the declared type is enough; its values would only repeat it.
    public override void VisitVariableDeclaration(VariableDeclarationSyntax node)
    {
        if (!Report(node.Type))
            base.VisitVariableDeclaration(node);
    }

    public override void VisitForEachStatement(ForEachStatementSyntax node)
    {
        if (Unordered(semantics.GetTypeInfo(node.Expression).Type) is { } collection)
            Report(DeterminismAnalyzer.Order, node.Expression, collection);
        // The walk goes on, so the collection expression and the loop's body are still checked for
        // the other rules.
        base.VisitForEachStatement(node);
    }

    private bool Report(ExpressionSyntax expression)
    {
        TypeInfo value = semantics.GetTypeInfo(expression);
        if (IsFloating(value.Type))
            return IsText(value.ConvertedType) || Report(DeterminismAnalyzer.FloatingPoint, expression);

        if (expression is not (SimpleNameSyntax or MemberAccessExpressionSyntax or BaseObjectCreationExpressionSyntax))
            return false;

        ISymbol? symbol = semantics.GetSymbolInfo(expression).Symbol;
        // A name may stand for a type or for a member, whose containing type then counts. For new
        // Random() that is the constructor's type. A local variable of type Random has no
        // containing type that matches.
        ITypeSymbol? type = symbol as ITypeSymbol ?? symbol?.ContainingType;
        string typeName = NameOf(type);
        // In DateTime.Now.Ticks the outer expression names Ticks and passes; the walk then goes
        // down to DateTime.Now, which is reported.
        if (IsClock(typeName, symbol?.Name))
            return Report(DeterminismAnalyzer.Clock, expression, type!.Name);
        return typeName == "System.Random" && Report(DeterminismAnalyzer.Chance, expression, type!.Name);
    }

    private bool Report(DiagnosticDescriptor rule, SyntaxNode place, params object[] values)
    {
        context.ReportDiagnostic(Diagnostic.Create(rule, place.GetLocation(), values));
        return true;
    }

    /// <summary>
    /// Looks into arrays and type arguments, so float[], float? and Dictionary&lt;int,
    /// List&lt;double&gt;&gt; all count as floating point.
    /// </summary>
    private static bool IsFloating(ITypeSymbol? type) => type switch
    {
        null => false,
        { SpecialType: SpecialType.System_Single or SpecialType.System_Double } => true,
        IArrayTypeSymbol array => IsFloating(array.ElementType),
        INamedTypeSymbol { IsGenericType: true } generic => generic.TypeArguments.Any(IsFloating),
        _ => NameOf(type) is "System.Half" or "System.Numerics.Vector2" or "System.Numerics.Vector3"
            or "System.Numerics.Vector4" or "System.Numerics.Quaternion" or "System.Numerics.Matrix4x4",
    };

    /// <summary>A value that is only formatted into a text can't affect the battle.</summary>
    private static bool IsText(ITypeSymbol? type) => NameOf(type) == "brav.FormatValue";

    private static bool IsClock(string type, string? member) => type switch
    {
        "System.DateTime" or "System.DateTimeOffset" => member is "Now" or "UtcNow" or "Today",
        "System.Environment" => member is "TickCount" or "TickCount64",
        "System.Diagnostics.Stopwatch" or "System.TimeProvider" or "lumo.pyxo.Clock" => true,
        _ => false,
    };

    /// <summary>
    /// Goes up the base classes to catch types derived from the two collections. The containing
    /// type covers nested ones: for dictionary.Keys, the type KeyCollection leads to Dictionary.
    /// </summary>
    private static string? Unordered(ITypeSymbol? type)
    {
        for (; type != null; type = type.BaseType)
        {
            if (NameOf(type.ContainingType ?? type) is "System.Collections.Generic.Dictionary" or "System.Collections.Generic.HashSet")
                return (type.ContainingType ?? type).Name;
        }

        return null;
    }

    /// <summary>
    /// Gives the namespace and the bare name, without type arguments or containing types, so every
    /// Dictionary&lt;,&gt; compares equal to one string. A type parameter gives an empty text and
    /// matches nothing.
    /// </summary>
    private static string NameOf(ITypeSymbol? type) =>
        type is null or { TypeKind: TypeKind.TypeParameter } ? "" : $"{type.ContainingNamespace?.ToDisplayString()}.{type.Name}";
}
