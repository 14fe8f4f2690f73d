using System.Collections;
using System.Reflection;

namespace brav.utils;

public static class CloneHelper
{
    /// <summary>Copies a record into another by serialising it, so the copy is as deep as the wire form.</summary>
    public static void Copy<T>(T destination, T source) where T : Packable => ProtoTypeCopy(source, destination);

    /// <summary>Returns a new object with the same value fields; its other fields keep their initial values.</summary>
    public static object Clone(object source)
    {
        var copy = Activator.CreateInstance(source.GetType())!;
        Copy(copy, source, source.GetType());
        return copy;
    }

    /// <summary>Copies the public fields that hold numbers, texts and other values; references are left alone.</summary>
    public static void Copy(object destination, object source, Type type)
    {
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (isValue(field.FieldType))
                field.SetValue(destination, field.GetValue(source));
    }

    /// <summary>Returns a deep copy of an object and its public fields, which must not contain cycles.</summary>
    public static object? CopyEx(object? source)
    {
        if (source == null || isValue(source.GetType()))
            return source;

        var copy = Activator.CreateInstance(source.GetType())!;
        if (source is IList elements)
            foreach (var element in elements)
                ((IList)copy).Add(CopyEx(element));
        foreach (var field in source.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(copy, CopyEx(field.GetValue(source)));
        return copy;
    }

    private static bool isValue(Type type) => type.IsValueType || type == typeof(string);
}
