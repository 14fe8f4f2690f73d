/*
 * Finds writes to a skill template's own state. CheckType runs for each type and registers the
 * operation checks only for SkillTemplateBase and the classes under it. Assignments, increments,
 * ref and out arguments and collection calls each yield a target, and all of them end in Check.
 * There FindOwnMember traces the target back to a member of the current object; if it reaches one,
 * the write is reported under that member's name.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Generators.Determinism;

/// <summary>
/// Reports skill templates that write to their own fields or change the collections there. All running skills share one
/// template, and no save holds what it keeps there.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class SharedTemplateAnalyzer : DiagnosticAnalyzer
{
    private const string Template = "brav.vrk.battle.logic.skill.templates.SkillTemplateBase";

    /// <summary>How the names of those methods begin that change a collection.</summary>
    private static readonly string[] Changes =
        ["Add", "Clear", "Dequeue", "Enqueue", "Insert", "Pop", "Push", "Remove", "Reverse", "Sort", "TryAdd", "TryDequeue", "TryPop"];

    private static readonly DiagnosticDescriptor Rule = new(
        "DET005",
        "Shared template",
        "All running skills share {0}; keep state in data.body",
        "Determinism",
        DiagnosticSeverity.Warning,
        isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        // A symbol start action lets the operation checks be registered for one type alone, so
        // code in other classes isn't examined operation by operation.
        context.RegisterSymbolStartAction(CheckType, SymbolKind.NamedType);
    }

    private static void CheckType(SymbolStartAnalysisContext context)
    {
        if (!IsShared((INamedTypeSymbol)context.Symbol))
            return;
        context.RegisterOperationAction(
            static found => Check(found, ((IAssignmentOperation)found.Operation).Target),
            OperationKind.SimpleAssignment, OperationKind.CompoundAssignment, OperationKind.CoalesceAssignment, OperationKind.DeconstructionAssignment);
        context.RegisterOperationAction(
            static found => Check(found, ((IIncrementOrDecrementOperation)found.Operation).Target),
            OperationKind.Increment, OperationKind.Decrement);
        context.RegisterOperationAction(CheckArgument, OperationKind.Argument);
        context.RegisterOperationAction(CheckCall, OperationKind.Invocation);
    }

    private static bool IsShared(INamedTypeSymbol type)
    {
        // The short name is compared first, so the full name is built only for a likely match.
        for (INamedTypeSymbol? parent = type; parent != null; parent = parent.BaseType)
            if (parent.Name == "SkillTemplateBase" && parent.ToDisplayString() == Template)
                return true;
        return false;
    }

    private static void CheckArgument(OperationAnalysisContext context)
    {
        var argument = (IArgumentOperation)context.Operation;
        // A ref or out argument lets the called method write to the member, as in
        // Interlocked.Increment(ref m_count). An in argument can't be assigned there and is passed
        // over.
        if (argument.Parameter?.RefKind is RefKind.Ref or RefKind.Out)
            Check(context, argument.Value);
    }

    private static void CheckCall(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        // Static calls have no instance, and so nothing that could belong to the template.
        if (call.Instance != null && IsChange(call.TargetMethod))
            Check(context, call.Instance);
    }

    /// <summary>
    /// Matches by prefix, so "Add" covers AddRange and "Remove" covers RemoveAt. The namespace test
    /// keeps methods of other types with such names out.
    /// </summary>
    private static bool IsChange(IMethodSymbol method) =>
        method.ContainingNamespace.ToDisplayString() == "System.Collections.Generic"
        && Changes.Any(change => method.Name.StartsWith(change, StringComparison.Ordinal));

    private static void Check(OperationAnalysisContext context, IOperation target)
    {
        // Constructors and methods named load or unpack may write, as that is where a template
        // gets its content. The test goes by name alone, so renaming such a method brings its
        // writes under the rule.
        if (context.ContainingSymbol is IMethodSymbol { MethodKind: MethodKind.Constructor } or IMethodSymbol { Name: "load" or "unpack" })
            return;
        // A deconstruction such as (m_a, m_b) = pair has a tuple as its target; each element is
        // checked by itself, nested tuples included.
        if (target is ITupleOperation tuple)
            foreach (IOperation element in tuple.Elements)
                Check(context, element);
        else if (FindOwnMember(target) is { } member)
            context.ReportDiagnostic(Diagnostic.Create(Rule, target.Syntax.GetLocation(), member.Name));
    }

    /// <summary>Returns the member of this object through which the target is reached, or null.</summary>
    private static ISymbol? FindOwnMember(IOperation? target)
    {
        // Steps from the target to what it is reached through. For m_slots[2].count = 1 it goes
        // from count to the array element, then to m_slots, whose owner is this, and returns
        // m_slots. A target that starts at a parameter or local, such as data.body, ends with
        // null.
        while (target != null)
        {
            IOperation? owner = target switch
            {
                IMemberReferenceOperation reference => reference.Instance,
                IArrayElementReferenceOperation element => element.ArrayReference,
                _ => null,
            };
            // The cast holds because only a member reference can have this as its owner; an array
            // element's owner is an array.
            if (owner is IInstanceReferenceOperation { ReferenceKind: InstanceReferenceKind.ContainingTypeInstance })
                return ((IMemberReferenceOperation)target).Member;
            target = owner;
        }
        return null;
    }
}
