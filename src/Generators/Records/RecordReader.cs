using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generators.Records;

/// <summary>Builds the model of a marked declaration. Only the fields of this declaration are on the wire.</summary>
internal sealed class RecordReader
{
    public const string MessageMarker = "lumo.pyxo.MessageAttribute";
    public const string RecordMarker = "lumo.pyxo.RecordAttribute";

    private readonly INamedTypeSymbol type;
    private readonly List<Problem> problems = [];

    private RecordReader(INamedTypeSymbol type) => this.type = type;

    public static (RecordModel, EquatableArray<Problem>) Read(GeneratorAttributeSyntaxContext found)
    {
        var reader = new RecordReader((INamedTypeSymbol)found.TargetSymbol);
        RecordModel record = reader.ReadRecord((TypeDeclarationSyntax)found.TargetNode, found.SemanticModel, found.Attributes[0]);
        return (record, new EquatableArray<Problem>(reader.problems));
    }

    private RecordModel ReadRecord(TypeDeclarationSyntax declaration, SemanticModel semantics, AttributeData marker)
    {
        foreach (TypeDeclarationSyntax part in declaration.AncestorsAndSelf().OfType<TypeDeclarationSyntax>())
            if (!part.Modifiers.Any(SyntaxKind.PartialKeyword))
                Complain(part.Identifier.GetLocation(), $"{part.Identifier.Text} must be partial: a record's codec is written beside it");

        var holders = new Stack<string>();
        for (INamedTypeSymbol? holder = type.ContainingType; holder != null; holder = holder.ContainingType)
            holders.Push($"partial {KeywordOf(holder)} {holder.Name}");

        IEnumerable<FieldModel> fields = declaration.Members
            .OfType<FieldDeclarationSyntax>()
            .SelectMany(line => line.Declaration.Variables)
            .Select(variable => semantics.GetDeclaredSymbol(variable))
            .OfType<IFieldSymbol>()
            .Where(field => !field.IsStatic && !field.IsConst && !field.Has("NotOnWire"))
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

    private Inheritance ReadInheritance()
    {
        for (INamedTypeSymbol? parent = type.BaseType; parent != null; parent = parent.BaseType)
        {
            if (parent.IsRecord())
                return Inheritance.Fields;
            if (parent.CodecMethod("dump") is { } dump)
                return dump.IsAbstract ? Inheritance.Abstract : Inheritance.Fields;
        }
        return type.IsSealed ? Inheritance.Final : Inheritance.None;
    }

    private Members ReadWrittenMembers()
    {
        Members written = Members.None;
        if (type.CodecMethod("dump") != null)
            written |= Members.Dump;
        if (type.CodecMethod("load") != null)
            written |= Members.Load;
        if (type.HasFactory("create"))
            written |= Members.Create;
        if (type.HasFactory("createList"))
            written |= Members.CreateList;
        if (type.HasFactory("createPool") || type.IsValueType)
            written |= Members.CreatePool;
        if (type.HasFactory("createPyxoArray"))
            written |= Members.CreatePyxoArray;
        return type.IsAbstract ? written | Members.Factories : written;
    }

    private FieldModel ReadField(IFieldSymbol field)
    {
        if (field.IsReadOnly)
            Complain(field, $"{field.Name} can't be read from the wire while it is readonly");
        FieldModel model = field.Marker("Body") is { } body
            ? ReadUnion(field, body)
            : ReadForm(field, field.Access());
        return model with { Condition = ReadCondition(field), EndsWhen = ReadEnd(field) };
    }

    private FieldModel ReadForm(IFieldSymbol field, string name)
    {
        if (WireType.Classify(field, name) is { } form)
            return form;
        Complain(field, $"{field.Type.ToDisplayString()} {field.Name} has no wire form; a local field is marked [NotOnWire]");
        return new FieldModel(name, WireForm.Packed);
    }

    private FieldModel ReadUnion(IFieldSymbol body, AttributeData marker)
    {
        IFieldSymbol? kind = FindField(body, marker.ConstructorArguments[0]);
        var cases = new List<CaseModel>();
        foreach (IFieldSymbol member in body.Type.GetMembers().OfType<IFieldSymbol>())
        {
            var kinds = new EquatableArray<string>(member.Markers("Case")
                .Select(candidate => Literal(kind?.Type, candidate.ConstructorArguments[0])));
            if (kinds.Count > 0)
                cases.Add(new CaseModel(kinds, ReadForm(member, $"{body.Access()}.{member.Name}")));
        }
        if (cases.Count == 0)
            Complain(body, $"No member of {body.Type.Name} is marked [Case], so {body.Name} would always be empty");
        return new FieldModel(
            body.Access(),
            WireForm.Union,
            body.Type.SourceName(),
            Kind: kind?.Access() ?? "0",
            Cases: new EquatableArray<CaseModel>(cases));
    }

    private string ReadCondition(IFieldSymbol field) => string.Join(" && ", new[]
    {
        ReadCondition(field, field.Marker("OnlyWhen"), "=="),
        ReadCondition(field, field.Marker("OnlyUnless"), "!="),
    }.Where(condition => condition != ""));

    private string ReadCondition(IFieldSymbol field, AttributeData? marker, string relation) =>
        marker != null && FindField(field, marker.ConstructorArguments[0]) is { } other
            ? $"{other.Access()} {relation} {Literal(other.Type, marker.ConstructorArguments[1])}"
            : "";

    private static string ReadEnd(IFieldSymbol field) => field.Marker("EndsUnless") is { } end
        ? $"{field.Access()} != {Literal(field.Type, end.ConstructorArguments[0])}"
        : "";

    /// <summary>The field on which another one depends: it must have been read by then.</summary>
    private IFieldSymbol? FindField(IFieldSymbol dependent, TypedConstant name)
    {
        for (INamedTypeSymbol? owner = type; owner != null; owner = owner.BaseType)
        {
            IFieldSymbol? found = owner.GetMembers((string)name.Value!).OfType<IFieldSymbol>().FirstOrDefault();
            if (found == null)
                continue;
            Location place = found.Locations[0], end = dependent.Locations[0];
            if (place.SourceTree == end.SourceTree && place.SourceSpan.Start > end.SourceSpan.Start)
                Complain(dependent, $"{dependent.Name} depends on {found.Name}, which comes later");
            return found;
        }
        Complain(dependent, $"{type.Name} has no field {name.Value}, on which {dependent.Name} depends");
        return null;
    }

    private static string Literal(ITypeSymbol? type, TypedConstant value) => value.Value switch
    {
        bool flag => flag ? "true" : "false",
        string text => SymbolDisplay.FormatLiteral(text, quote: true),
        { } number when type?.TypeKind == TypeKind.Enum => $"({type.SourceName()}){number}",
        { } number => number.ToString(),
        null => "null",
    };

    private void Complain(ISymbol symbol, string text) => Complain(symbol.Locations[0], text);

    private void Complain(Location location, string text) => problems.Add(Problem.At(location, text));
}
