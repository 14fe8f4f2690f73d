/*
 * Reads and writes single values as extension methods on Stream. Fixed-size values go through the
 * private read and write, which copy the value's memory as it stands, without type tags or padding
 * between values. A reader must therefore ask for the same types in the same order as they were
 * written.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace brav.utils;

/// <summary>Single values in a byte stream, little-endian; a text ends with a zero.</summary>
public static class ClassExtends
{
    /// <summary>
    /// Any byte other than 0 reads as true, though WriteBool writes only 1.
    /// </summary>
    public static bool ReadBool(this Stream stream) => stream.read<byte>() != 0;

    public static int ReadInt32(this Stream stream) => stream.read<int>();

    public static uint ReadUInt32(this Stream stream) => stream.read<uint>();

    public static long ReadInt64(this Stream stream) => stream.read<long>();

    public static ulong ReadUInt64(this Stream stream) => stream.read<ulong>();

    public static float ReadFloat32(this Stream stream) => stream.read<float>();

    public static Vector3 ReadVector3(this Stream stream) => stream.read<Vector3>();

    public static string ReadString(this Stream stream)
    {
        List<byte> bytes = [];
        // If the stream ends before the zero, read throws instead of returning a partial text.
        while (stream.read<byte>() is var next and not 0)
            bytes.Add(next);
        return Encoding.UTF8.GetString(CollectionsMarshal.AsSpan(bytes));
    }

    public static void WriteBool(this Stream stream, bool value) => stream.WriteByte(value ? (byte)1 : (byte)0);

    public static void WriteInt32(this Stream stream, int value) => stream.write(value);

    public static void WriteUInt32(this Stream stream, uint value) => stream.write(value);

    public static void WriteInt64(this Stream stream, long value) => stream.write(value);

    public static void WriteUInt64(this Stream stream, ulong value) => stream.write(value);

    public static void WriteFloat32(this Stream stream, float value) => stream.write(value);

    public static void WriteVector3(this Stream stream, Vector3 value) => stream.write(value);

    public static void WriteString(this Stream stream, string value)
    {
        stream.Write(Encoding.UTF8.GetBytes(value));
        // No length is written, so this zero is the only end mark and the text itself must not
        // contain one. An empty text is this single byte.
        stream.WriteByte(0);
    }

    private static T read<T>(this Stream stream) where T : unmanaged
    {
        var value = default(T);
        // ReadExactly fills the whole value or throws at the end of the stream.
        stream.ReadExactly(MemoryMarshal.AsBytes(new Span<T>(ref value)));
        return value;
    }

    private static void write<T>(this Stream stream, T value) where T : unmanaged =>
        stream.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)));
}
