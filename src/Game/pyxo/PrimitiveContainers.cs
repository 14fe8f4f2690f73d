using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace lumo.pyxo;

/// <summary>
/// The codec's forms of enums and of containers of primitives and texts. Lists of primitives are transferred in one
/// copy: they have the same little-endian form in memory.
/// </summary>
public static class PrimitiveContainers
{
    /// <summary>An enumeration takes one byte.</summary>
    public static void pack<E>(this Message message, E value) where E : struct, Enum =>
        message.pack((byte)toLong(value));

    public static void unpack<E>(this Message message, ref E value) where E : struct, Enum
    {
        byte number = 0;
        message.unpack(ref number);
        value = default;
        Unsafe.As<E, byte>(ref value) = number;
    }

    public static void pack<T>(this Message message, List<T>? list) where T : unmanaged
    {
        ReadOnlySpan<T> items = CollectionsMarshal.AsSpan(list);
        message.packLength(items.Length);
        message.writeData(MemoryMarshal.AsBytes(items));
    }

    public static void unpack<T>(this Message message, [NotNull] ref List<T>? list) where T : unmanaged
    {
        int count = (int)message.unpackLength();
        message.readAll(list ??= [], count);
    }

    public static void pack<T>(this Message message, PyxoArray<T>? array) where T : unmanaged
    {
        ReadOnlySpan<T> items = CollectionsMarshal.AsSpan(array);
        message.packArrayLength(items.Length);
        message.writeData(MemoryMarshal.AsBytes(items));
    }

    public static void unpack<T>(this Message message, [NotNull] ref PyxoArray<T>? array) where T : unmanaged
    {
        int count = message.unpackArrayLength();
        message.readAll(array ??= [], count);
    }

    public static void pack<T>(this Message message, LinkedList<T>? list) where T : unmanaged
    {
        message.packLength(list?.Count ?? 0);
        for (LinkedListNode<T>? node = list?.First; node != null; node = node.Next)
            message.writeData(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in node.ValueRef)));
    }

    public static void unpack<T>(this Message message, [NotNull] ref LinkedList<T>? list) where T : unmanaged
    {
        int count = (int)message.unpackLength();
        clearForLoad(list ??= []);
        for (int i = 0; i < count; i++)
            list.AddLast(message.takePrimitive<T>());
    }

    public static void pack(this Message message, List<string>? list)
    {
        message.packLength(list?.Count ?? 0);
        message.packAll(list);
    }

    public static void unpack(this Message message, [NotNull] ref List<string>? list)
    {
        int count = (int)message.unpackLength();
        message.unpackAll(list ??= [], count);
    }

    public static void pack(this Message message, PyxoArray<string>? array)
    {
        message.packArrayLength(array?.Count ?? 0);
        message.packAll(array);
    }

    public static void unpack(this Message message, [NotNull] ref PyxoArray<string>? array)
    {
        int count = message.unpackArrayLength();
        message.unpackAll(array ??= [], count);
    }

    public static void pack(this Message message, LinkedList<string>? list)
    {
        message.packLength(list?.Count ?? 0);
        for (LinkedListNode<string>? node = list?.First; node != null; node = node.Next)
            message.pack(node.Value);
    }

    public static void unpack(this Message message, [NotNull] ref LinkedList<string>? list)
    {
        int count = (int)message.unpackLength();
        message.unpackAll(list ??= [], count);
    }

    private static long toLong<E>(E value) where E : struct, Enum => Unsafe.SizeOf<E>() switch
    {
        1 => Unsafe.As<E, byte>(ref value),
        2 => Unsafe.As<E, ushort>(ref value),
        _ => Unsafe.As<E, uint>(ref value),
    };

    private static void packAll(this Message message, List<string>? texts)
    {
        foreach (string text in CollectionsMarshal.AsSpan(texts))
            message.pack(text);
    }

    private static void unpackAll(this Message message, ICollection<string> texts, int count)
    {
        clearForLoad(texts);
        for (int i = 0; i < count; i++)
        {
            string? text = null;
            message.unpack(ref text);
            texts.Add(text);
        }
    }

    private static void readAll<T>(this Message message, List<T> list, int count) where T : unmanaged
    {
        clearForLoad(list);
        // A count larger than the remaining data fails at the first missing element.
        int present = Math.Min(count, message.getRemainingRData() / Unsafe.SizeOf<T>());
        message.takePrimitives(list, present);
        if (present < count)
            message.takePrimitive<T>();
    }

    private static void clearForLoad<T>(ICollection<T> collection)
    {
        if (Message.ClearCollectionWhenLoad)
            collection.Clear();
    }
}
