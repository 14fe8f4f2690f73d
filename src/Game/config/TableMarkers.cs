namespace brav.resource;

/// <summary>The field holds an id of another table; 0 and -1 stand for none. For the tools that build and check tables.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RowOfAttribute<TRecord> : Attribute;

/// <summary>The field holds a value of an enumeration, whose names tables are written with.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamedByAttribute<TEnum> : Attribute where TEnum : Enum;
