namespace lumo.math;

/// <summary>
/// The stored function tables behind sine, tangent and arc cosine: little-endian 64-bit raw values,
/// read in place from the mapped assembly. Every client must hold the same bits, so nothing is computed here.
/// </summary>
internal static unsafe class TrigonometryTables
{
    private static readonly byte* s_sine = find("sine");
    private static readonly byte* s_tangent = find("tangent");
    private static readonly byte* s_arcCosine = find("arccosine");

    public static ReadOnlySpan<long> Sine => new(s_sine, VInt.LUT_SIZE);
    public static ReadOnlySpan<long> Tangent => new(s_tangent, VInt.LUT_SIZE);
    public static ReadOnlySpan<long> ArcCosine => new(s_arcCosine, VInt.LUT_SIZE);

    private static byte* find(string name)
    {
        // The assembly is never unloaded, so the pointer outlives the stream.
        using var stream = typeof(TrigonometryTables).Assembly.GetManifestResourceStream($"lumo.math.{name}") as UnmanagedMemoryStream;
        if (stream is not { Length: VInt.LUT_SIZE * sizeof(long) })
            throw new InvalidDataException($"The table {name} is missing or cut.");
        return stream.PositionPointer;
    }
}
