using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Records;

/// <summary>Turns a marked declaration into its model. Only the fields of this declaration are on the wire.</summary>
internal sealed class RecordReader
{
    public const string MessageMarker = "lumo.pyxo.MessageAttribute";
    public const string RecordMarker = "lumo.pyxo.RecordAttribute";

    private const string Packable = "lumo.pyxo.Packable";

    private readonly List<Problem> problems = [];
    private readonly INamedTypeSymbol type;

    private RecordReader(INamedTypeSymbol type) => this.type = type;

    public static (RecordModel, EquatableArray<Problem>) Read(GeneratorAttributeSyntaxContext found)
    {
        var reader = new RecordReader((INamedTypeSymbol)found.TargetSymbol);
        RecordModel record = reader.ReadRecord((TypeDeclarationSyntax)found.TargetNode, found.SemanticModel, found.Attributes[0]);
        return (record, new EquatableArray<Problem>(reader.problems));
    }

    private RecordModel ReadRecord(TypeDeclarationSyntax declaration, SemanticModel semantics, AttributeData marker)
    {
        var holders = new Stack<string>();
        for (INamedTypeSymbol? holder = type.ContainingType; holder != null; holder = holder.ContainingType)
            holders.Push($"{(holder.IsStatic ? "static " : "")}partial {KeywordOf(holder)} {holder.Name}");

        for (SyntaxNode? part = declaration; part is TypeDeclarationSyntax part2; part = part.Parent)
            if (!part2.Modifiers.Any(SyntaxKind.PartialKeyword))
                Complain(part2.Identifier.GetLocation(), $"{part2.Identifier.Text} must be partial, for its codec is written beside it");

        IEnumerable<FieldModel> fields = declaration.Members
            .OfType<FieldDeclarationSyntax>()
            .SelectMany(line => line.Declaration.Variables)
            .Select(variable => (IFieldSymbol)semantics.GetDeclaredSymbol(variable)!)
            .Where(IsOnWire)
            .Select(ReadField);

        return new RecordModel(
            type.ContainingNamespace.IsGlobalNamespace ? "" : type.ContainingNamespace.ToDisplayString(),
            new EquatableArray<string>(holders),
            KeywordOf(type),
            type.Name,
            marker.ConstructorArguments.Length == 0 ? null : Convert.ToInt32(marker.ConstructorArguments[0].Value),
            ReadInheritance(),
            ReadWrittenMembers(),
            new EquatableArray<FieldModel>(fields));
    }

    private static string KeywordOf(INamedTypeSymbol type) => type.TypeKind == TypeKind.Struct ? "struct" : "class";

    private static bool IsOnWire(IFieldSymbol field) =>
        !field.IsStatic && !field.IsConst && MarkerOf(field, "NotOnWireAttribute") == null;

    private static AttributeData? MarkerOf(ISymbol symbol, string name) =>
        symbol.GetAttributes().FirstOrDefault(marker => marker.AttributeClass?.Name == name);

    private Inheritance ReadInheritance()
    {
        if (type.IsValueType || type.IsSealed && type.BaseType!.SpecialType == SpecialType.System_Object)
            return Inheritance.Final;
        for (INamedTypeSymbol? parent = type.BaseType; parent != null; parent = parent.BaseType)
        {
            if (MarkerOf(parent, "RecordAttribute") != null || MarkerOf(parent, "MessageAttribute") != null)
                return Inheritance.Fields;
            if (FindCodecMethod(parent, "dump") is { } dump)
                return dump.IsAbstract ? Inheritance.Abstract : Inheritance.Fields;
        }
        return Inheritance.None;
    }

    private Members ReadWrittenMembers()
    {
        Members written = Members.None;
        if (FindCodecMethod(type, "dump") != null)
            written |= Members.Dump;
        if (FindCodecMethod(type, "load") != null)
            written |= Members.Load;
        if (HasFactory("create"))
            written |= Members.Create;
        if (HasFactory("createList"))
            written |= Members.CreateList;
        if (HasFactory("createPool") || type.IsValueType)
            written |= Members.CreatePool;
        if (HasFactory("createPyxoArray"))
            written |= Members.CreatePyxoArray;
        return type.IsAbstract ? written | Members.Factories : written;
    }

    private static IMethodSymbol? FindCodecMethod(INamedTypeSymbol owner, string name) => owner.GetMembers(name)
        .OfType<IMethodSymbol>()
        .FirstOrDefault(method => method.Parameters.Length == 1 && method.Parameters[0].Type.Name == "Message");

    private bool HasFactory(string name) =>
        type.GetMembers(name).OfType<IMethodSymbol>().Any(method => method.IsStatic && method.Parameters.Length == 0);

    private FieldModel ReadField(IFieldSymbol field)
    {
        var members = new EquatableArray<FieldModel>([]);
        string holderType = "";
        if (MarkerOf(field, "BodyAttribute") is { } body)
        {
            holderType = field.Type.WithNullableAnnotation(NullableAnnotation.None).ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat);
            members = new EquatableArray<FieldModel>(ReadUnion(field, body));
        }
        else
        {
            CheckType(field);
        }

        return new FieldModel(field.Name, ReadCondition(field), ReadEnd(field), holderType, members);
    }

    private IEnumerable<FieldModel> ReadUnion(IFieldSymbol body, AttributeData marker)
    {
        foreach (IFieldSymbol member in body.Type.GetMembers().OfType<IFieldSymbol>())
        {
            IEnumerable<string> kinds = member.GetAttributes()
                .Where(candidate => candidate.AttributeClass?.Name == "CaseAttribute")
                .Select(kind => Compare(body, marker.ConstructorArguments[0], "==", kind.ConstructorArguments[0]));
            string condition = string.Join(" || ", kinds);
            if (condition == "")
                continue;
            CheckType(member);
            yield return new FieldModel($"{body.Name}.{member.Name}", condition, "", "", default);
        }
    }

    private string ReadCondition(IFieldSymbol field)
    {
        var conditions = new List<string>();
        if (MarkerOf(field, "OnlyWhenAttribute") is { } when)
            conditions.Add(Compare(field, when.ConstructorArguments[0], "==", when.ConstructorArguments[1]));
        if (MarkerOf(field, "OnlyUnlessAttribute") is { } unless)
            conditions.Add(Compare(field, unless.ConstructorArguments[0], "!=", unless.ConstructorArguments[1]));
        return string.Join(" && ", conditions);
    }

    private static string ReadEnd(IFieldSymbol field) => MarkerOf(field, "EndsUnlessAttribute") is { } end
        ? $"{field.Name} != {Literal(field.Type, end.ConstructorArguments[0])}"
        : "";

    private string Compare(IFieldSymbol field, TypedConstant otherName, string relation, TypedConstant value)
    {
        IFieldSymbol? other = null;
        for (INamedTypeSymbol? owner = type; owner != null && other == null; owner = owner.BaseType)
            other = owner.GetMembers((string)otherName.Value!).OfType<IFieldSymbol>().FirstOrDefault();
        if (other != null)
            return $"{other.Name} {relation} {Literal(other.Type, value)}";
        Complain(field.Locations[0], $"{type.Name} has no field {otherName.Value} on which {field.Name} could depend");
        return "true";
    }

    private static string Literal(ITypeSymbol type, TypedConstant value) => value.Value switch
    {
        bool flag => flag ? "true" : "false",
        string text => SymbolDisplay.FormatLiteral(text, quote: true),
        { } number when type.TypeKind == TypeKind.Enum => $"({type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}){number}",
        { } number => number.ToString(),
        null => "null",
    };

    private void CheckType(IFieldSymbol field)
    {
        ITypeSymbol element = field.Type is INamedTypeSymbol { IsGenericType: true, TypeArguments.Length: 1 } container
            ? container.TypeArguments[0]
            : field.Type;
        if (!HasWireForm(element))
            Complain(field.Locations[0], $"{field.Type.ToDisplayString()} {field.Name} has no wire form; if it is a local field, mark it [NotOnWire]");
    }

    private static bool HasWireForm(ITypeSymbol type) => type switch
    {
        { TypeKind: TypeKind.Error or TypeKind.TypeParameter or TypeKind.Enum } => true,
        { SpecialType: >= SpecialType.System_Boolean and <= SpecialType.System_String } =>
            type.SpecialType is not (SpecialType.System_Char or SpecialType.System_Decimal),
        { TypeKind: TypeKind.Class or TypeKind.Struct } =>
            MarkerOf(type, "RecordAttribute") != null
            || MarkerOf(type, "MessageAttribute") != null
            || type.AllInterfaces.Any(candidate => candidate.ToDisplayString() == Packable),
        _ => false,
    };

    private void Complain(Location location, string text) => problems.Add(Problem.At(location, text));
}
