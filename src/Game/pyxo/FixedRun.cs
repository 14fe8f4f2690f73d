using System.Runtime.CompilerServices;

namespace lumo.pyxo;

/// <summary>
/// A part of a message that holds neighbouring fields of known size, checked once for all of them. Only generated code
/// uses it: it knows each field's place. The machine is little-endian like the wire.
/// </summary>
public readonly ref struct FixedRun
{
    private readonly ref byte m_start;

    internal FixedRun(ref byte start) => m_start = ref start;

    /// <summary>The fields don't fit as a whole and go one by one, so that the first that doesn't fit fails.</summary>
    public bool isMissing => Unsafe.IsNullRef(ref m_start);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void put<T>(int offset, T value) where T : unmanaged =>
        Unsafe.WriteUnaligned(ref Unsafe.Add(ref m_start, offset), value);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public T get<T>(int offset) where T : unmanaged => Unsafe.ReadUnaligned<T>(ref Unsafe.Add(ref m_start, offset));
}
