/*
 * Packs one argument into a tag plus either 64 raw bits or a string reference. The implicit
 * operators are the way in: each picks the kind and encodes the value through a private
 * constructor. A reader must check the kind first, since the same bits mean different numbers
 * under different kinds.
 */
namespace brav;

/// <summary>One value for a placeholder, held without boxing. What converts to it can be formatted.</summary>
public readonly struct FormatValue
{
    internal enum Kind : byte
    {
        /// <summary>
        /// Being zero, this is the kind of a default value that no operator has filled.
        /// </summary>
        None,
        Boolean,
        Signed,
        Unsigned,
        Single,
        Double,
        Text,
    }

    internal readonly string? text;
    internal readonly ulong bits;
    internal readonly Kind kind;

    private FormatValue(Kind kind, ulong bits)
    {
        this.kind = kind;
        this.bits = bits;
    }

    /// <summary>
    /// A null string still gets the kind Text, so it stays distinct from None.
    /// </summary>
    private FormatValue(string? text)
    {
        kind = Kind.Text;
        this.text = text;
    }

    public static implicit operator FormatValue(bool value) => new(Kind.Boolean, value ? 1u : 0u);
    public static implicit operator FormatValue(byte value) => new(Kind.Unsigned, value);
    public static implicit operator FormatValue(short value) => new(Kind.Signed, (ulong)value);
    public static implicit operator FormatValue(ushort value) => new(Kind.Unsigned, value);
    /// <summary>
    /// The cast extends the sign: -1 becomes 64 one-bits, and casting back to long gives -1 again.
    /// </summary>
    public static implicit operator FormatValue(int value) => new(Kind.Signed, (ulong)value);
    public static implicit operator FormatValue(uint value) => new(Kind.Unsigned, value);
    public static implicit operator FormatValue(long value) => new(Kind.Signed, (ulong)value);
    public static implicit operator FormatValue(ulong value) => new(Kind.Unsigned, value);
    /// <summary>
    /// Stores the float's own 32 bits, not a widened double, which would turn 0.1 into
    /// 0.10000000149011612.
    /// </summary>
    public static implicit operator FormatValue(float value) => new(Kind.Single, BitConverter.SingleToUInt32Bits(value));
    public static implicit operator FormatValue(double value) => new(Kind.Double, BitConverter.DoubleToUInt64Bits(value));
    public static implicit operator FormatValue(string? value) => new(value);

    [Obsolete("A single character would be written as a number; pass a text.", error: true)]
    public static implicit operator FormatValue(char value) => throw new NotSupportedException();

    /// <summary>An enum is written as its number.</summary>
    public static implicit operator FormatValue(Enum value) => value.GetTypeCode() == TypeCode.UInt64
        ? new(Kind.Unsigned, Convert.ToUInt64(value))
        : new(Kind.Signed, (ulong)Convert.ToInt64(value));
}
