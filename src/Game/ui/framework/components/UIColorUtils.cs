using Engine.Graphics;

/// <summary>Colours as they are stored in records: red in the lowest byte, alpha in the highest.</summary>
public static class UIColorUtils
{
    private const byte LOW_BYTE_MASK = 0xFF;

    public static Rgba parseColorUInt32(uint value) => new(
        (byte)(value & LOW_BYTE_MASK),
        (byte)(value >> 8 & LOW_BYTE_MASK),
        (byte)(value >> 16 & LOW_BYTE_MASK),
        (byte)(value >> 24 & LOW_BYTE_MASK));

    public static uint parseUint32Color(Color color) =>
        toByte(color.R) | toByte(color.G) << 8 | toByte(color.B) << 16 | toByte(color.A) << 24;

    private static uint toByte(float part) => (uint)(part * 255);
}
