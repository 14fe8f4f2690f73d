using Microsoft.CodeAnalysis;

namespace Generators.Records;

/// <summary>Determines a field's wire form from its type.</summary>
internal static class WireType
{
    /// <summary>The field's form, or null for a type that has none.</summary>
    public static FieldModel? Classify(IFieldSymbol field, string name)
    {
        ITypeSymbol type = field.Type;
        string typeName = type.SourceName();
        if (field.Has("Secret"))
            return new FieldModel(name, WireForm.Secret);
        if (type.SpecialType == SpecialType.System_Boolean)
            return new FieldModel(name, WireForm.Bool, typeName, 1);
        if (SizeOf(type) is > 0 and int size)
            return new FieldModel(name, WireForm.Fixed, typeName, size);
        if (type.TypeKind == TypeKind.Enum)
            return type.Name == "UNIT_TYPE" ? new FieldModel(name, WireForm.Packed) : new FieldModel(name, WireForm.Enum, typeName, 1);
        if (type is INamedTypeSymbol { IsGenericType: true, TypeArguments.Length: 1 } container)
            return ClassifyContainer(container, name);
        return IsText(type) ? new FieldModel(name, WireForm.Packed) : ClassifyRecord(type, name);
    }

    private static FieldModel? ClassifyContainer(INamedTypeSymbol container, string name)
    {
        ITypeSymbol element = container.TypeArguments[0];
        bool isPlain = SizeOf(element) > 0 || element.SpecialType == SpecialType.System_Boolean || IsText(element);
        bool isObject = element.IsReferenceType && IsPackable(element);
        return container.Name switch
        {
            "List" when isObject => new FieldModel(name, WireForm.List, element.SourceName(), Creation: CreationOf(element)),
            "PyxoArray" when isObject => new FieldModel(name, WireForm.Array, element.SourceName(), Creation: CreationOf(element)),
            "List" or "PyxoArray" when isPlain || IsPackable(element) => new FieldModel(name, WireForm.Packed),
            "LinkedList" when isPlain => new FieldModel(name, WireForm.Packed),
            "FLinkedList" when IsPackable(element) => new FieldModel(name, WireForm.Packed, element.SourceName()),
            "Pool" when isObject => new FieldModel(name, WireForm.Packed, element.SourceName()),
            _ => ClassifyRecord(container, name),
        };
    }

    private static FieldModel? ClassifyRecord(ITypeSymbol type, string name) => !IsPackable(type)
        ? null
        : type.IsValueType
            ? new FieldModel(name, WireForm.Value)
            : new FieldModel(name, WireForm.Record, type.SourceName(), Creation: CreationOf(type));

    private static bool IsText(ITypeSymbol type) =>
        type.SpecialType == SpecialType.System_String || type.Name == "UTF8String";

    /// <summary>Unresolved types are left for the compiler to report.</summary>
    private static bool IsPackable(ITypeSymbol type) =>
        type.TypeKind == TypeKind.Error || type.IsRecord() || type.AllInterfaces.Any(candidate => candidate.Name == "Packable");

    private static string CreationOf(ITypeSymbol type) =>
        type.IsAbstract ? $"SpaceShip<{type.SourceName()}>.create()"
        : type.IsRecord() || type.HasFactory("create") ? $"{type.SourceName()}.create()"
        : $"new {type.SourceName()}()";

    private static int SizeOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_Byte or SpecialType.System_SByte => 1,
        SpecialType.System_Int16 or SpecialType.System_UInt16 => 2,
        SpecialType.System_Int32 or SpecialType.System_UInt32 or SpecialType.System_Single => 4,
        SpecialType.System_Int64 or SpecialType.System_UInt64 or SpecialType.System_Double => 8,
        _ => type.Marker("SameInMemory") is { } marker ? (int)marker.ConstructorArguments[0].Value! : 0,
    };
}
