/*
 * Holds colours in two forms, floats for calculation and four bytes for vertices, and converts
 * between them implicitly. The float form does its arithmetic through Vector4, so mixing and
 * tinting treat alpha like the other components. Going to bytes limits each component to [0, 1],
 * so the excess of a bright light is lost; coming back from bytes loses nothing.
 */
using System.Globalization;
using System.Numerics;

namespace Engine.Graphics;

/// <summary>A colour with components in [0, 1]; lights may exceed 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White { get; } = new(1, 1, 1);
    public static Color Black { get; } = new(0, 0, 0);
    public static Color Clear { get; } = new(0, 0, 0, 0);

    public static Color Lerp(Color from, Color to, float t) => new(Vector4.Lerp(from.ToVector(), to.ToVector(), t));

    public Color(Vector4 v) : this(v.X, v.Y, v.Z, v.W)
    {
    }

    public Vector4 ToVector() => new(R, G, B, A);

    public static Color operator *(Color a, Color b) => new(a.ToVector() * b.ToVector());

    /// <summary>Parses "#RRGGBB" or "#RRGGBBAA".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (7 or 9) || text[0] != '#'
            || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        // Without alpha digits the colour is opaque: "#FF8000" is read as 0xFF8000 and becomes
        // 0xFF8000FF, so the same unpacking serves both lengths.
        if (text.Length == 7)
            value = value << 8 | 0xFF;
        color = new Color((value >> 24) / 255f, (value >> 16 & 0xFF) / 255f, (value >> 8 & 0xFF) / 255f, (value & 0xFF) / 255f);
        return true;
    }
}

/// <summary>A colour in four bytes, as stored in vertices.</summary>
public readonly record struct Rgba(byte R, byte G, byte B, byte A = 255)
{
    public static Rgba White { get; } = new(255, 255, 255);

    public static implicit operator Rgba(Color color) => new(ToByte(color.R), ToByte(color.G), ToByte(color.B), ToByte(color.A));

    public static implicit operator Color(Rgba color) => new(color.R / 255f, color.G / 255f, color.B / 255f, color.A / 255f);

    /// <summary>
    /// Adding a half makes the cast round instead of truncate: 0.5 gives 127.5 + 0.5 = 128.
    /// </summary>
    private static byte ToByte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
