/*
 * Samples sine, tangent and arc cosine at LUT_SIZE evenly spaced points, and writeListing prints
 * each set as raw 32-fraction-bit integers into a C# file named after its table.
 */
namespace lumo.math;

#pragma warning disable DET001 // For looking at the rules behind the stored tables; the game never runs this.

// Each writes a table as source text into the working directory.
public partial struct VInt
{
    private const int ENTRIES_PER_LINE = 8;

    public static void GenerateSinLut() => writeListing(nameof(SinLut), index => (long)(Math.Sin(quarterTurnPart(index)) * ONE));

    public static void GenerateTanLut() => writeListing(nameof(TanLut), index =>
    {
        // The last angle is a quarter turn, where the tangent is about 1.6e16, or negative if
        // rounding puts the angle just past it. Both cases are stored as MaxValue.
        double tangent = Math.Tan(quarterTurnPart(index));
        return tangent < 0 || tangent > MaxValue.AsDouble() ? MaxValue.RawValue : (long)(tangent * ONE);
    });

    /// <summary>
    /// The entries fall from pi/2 at index 0 to 0 at the last. The float cast makes the quotient
    /// single precision, which shows in the low bits.
    /// </summary>
    public static void GenerateAcosLut() => writeListing(nameof(AcosLut), index => (long)(Math.Acos(index / (float)LUT_LAST) * ONE));

    private static double quarterTurnPart(int index) => index * Math.PI * 0.5 / LUT_LAST;

    private static void writeListing(string table, Func<int, long> entryAt)
    {
        using var listing = new StreamWriter($"{table}.cs");
        listing.Write($"namespace lumo.math;\n\npublic partial struct VInt\n{{\n    public static readonly long[] {table} =\n        [");
        for (int index = 0; index < LUT_SIZE; index++)
        {
            if (index % ENTRIES_PER_LINE == 0)
                listing.Write("\n            ");
            listing.Write("0x{0:X}L, ", entryAt(index));
        }

        listing.Write("\n        ];\n}\n");
    }
}
