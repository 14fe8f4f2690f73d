using System.Globalization;

namespace lumo.math;

#pragma warning disable DET001 // Conversions between fixed and floating point, for presentation and text.

public partial struct VInt
{
    private const float RAW_PER_UNIT = ONE;

    /// <summary>
    /// For values that come from outside the battle (input, settings) and are shared as fixed point from here on.
    /// Values outside the range are clamped.
    /// </summary>
    public static VInt FromFloat_carefully(float value) => FromRaw((long)(value * RAW_PER_UNIT));

    public static explicit operator float(VInt value) => value.AsFloat();

    public static explicit operator double(VInt value) => value.AsDouble();

    public readonly float AsFloat() => _serializedValue / RAW_PER_UNIT;

    public readonly double AsDouble() => _serializedValue / (double)RAW_PER_UNIT;

    public static float ToFloat(VInt value) => value.AsFloat();

    public override readonly string ToString() => AsFloat().ToString("G7", CultureInfo.CurrentCulture);
}
