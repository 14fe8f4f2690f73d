/*
 * Builds a square texture from a short text. Read takes the settings, picks a pattern by its name
 * and evaluates it once per pixel. The colour is the same everywhere; the pattern goes only into
 * alpha. No random numbers are involved, so equal text gives equal pixels.
 */
using Engine.Graphics;
using Engine.Templates;

namespace Engine.Stage;

/// <summary>
/// Generates particle textures: ".: size=64 shape=ring width=0.2". Shapes are glow, ring, star, smoke and
/// island, a contour map. They are white, so that particles can give them any colour, unless "color" tints them.
/// </summary>
internal static class TextureText
{
    private delegate float Pattern(float x, float y, float width);

    /// <summary>
    /// Patterns get coordinates from -1 to 1, and Read clamps their results. A ring of width 0.2
    /// peaks at distance 0.8 and fades to nothing at 0.6 and 1.
    /// </summary>
    private static readonly Dictionary<string, Pattern> Shapes = new()
    {
        ["glow"] = static (x, y, width) => MathF.Pow(Math.Max(0, 1 - Distance(x, y)), 1 / width),
        ["ring"] = static (x, y, width) => Soften(1 - Math.Abs(Distance(x, y) - 1 + width) / width),
        ["star"] = static (x, y, width) => Soften(1 - Distance(x, y)) * Math.Min(1, width / 10 / (Math.Abs(x * y) + 0.002f)),
        ["smoke"] = static (x, y, width) => Soften(1 - Distance(x, y)) * (0.6f + 0.4f * Noise(x / width, y / width)),
        ["island"] = Island,
    };

    public static Texture Read(string path, string source)
    {
        // Settings may be spread over several lines, but a repeated name makes ToDictionary throw.
        var parts = TemplateSyntax.Read(path, source).Lines.SelectMany(line => line.Parts).ToDictionary(part => part.Name, part => part.Value);
        var size = int.Parse(parts.GetValueOrDefault("size", "64"));
        // Patterns divide by the width, so zero, negative and unreadable widths become 0.5.
        var width = TextForms.TryNumber(parts.GetValueOrDefault("width", "0.5"), out var number) && number > 0 ? number : 0.5f;
        if (!Shapes.TryGetValue(parts.GetValueOrDefault("shape", "glow"), out var shape))
            throw new TemplateException(path, 1, $"the shape is one of {string.Join(", ", Shapes.Keys)}");
        Rgba tint = Color.TryParse(parts.GetValueOrDefault("color", ""), out var color) ? color : Color.White;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 2]) = (tint.R, tint.G, tint.B);
        // Sampling at pixel centres keeps the picture symmetric: at size 64, x runs from -0.984 to
        // 0.984.
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
                pixels[(y * size + x) * 4 + 3] = (byte)(255 * Math.Clamp(shape((x + 0.5f) * 2 / size - 1, (y + 0.5f) * 2 / size - 1, width), 0, 1));
        return new Texture(size, size, pixels: pixels) { Name = path, Mipmaps = true };
    }

    /// <summary>Terraced land with a bright coast. It is meant to be shown twice as wide as high; the width is the size of its hills.</summary>
    private static float Island(float x, float y, float width)
    {
        const float Terraces = 6;
        // The picture is shown twice as wide as high, so x advances the noise twice as fast as y
        // to keep hills from looking stretched.
        var (u, v) = (x * 0.5f / width + 7 * width, y * 0.25f / width + 3 * width);
        var hills = 0.3f * Noise(u, v) + 0.12f * Noise(2.3f * u + 1, 2.3f * v) + 0.04f * Noise(6.1f * u, 6.1f * v + 2);
        // Level 0 is the coast. Without hills, the centre lies at 4.32 and the middle of a side at
        // -2.58, under water.
        var level = Terraces * (0.72f - MathF.Pow(MathF.Pow(x, 4) + MathF.Pow(y, 4), 0.75f) * 1.15f + hills);
        // A contour line surrounds each whole level and fades out a ninth of a level away.
        var contour = Soften(1 - 9 * Math.Abs(level - MathF.Round(level)));
        if (Math.Abs(level) < 0.5f)
            return Math.Max(0.85f * contour, level > 0 ? 0.16f : 0.05f);
        return level > 0 ? 0.16f + 0.035f * MathF.Floor(level) + 0.12f * contour : Math.Max(0, 0.05f + 0.015f * level) * (1 + 2 * contour);
    }

    private static float Distance(float x, float y) => MathF.Sqrt(x * x + y * y);

    private static float Soften(float value)
    {
        value = Math.Clamp(value, 0, 1);
        return value * value * (3 - 2 * value);
    }

    /// <summary>
    /// Ranges from -1 to 1, unlike the Noise class, which this method hides here.
    /// </summary>
    private static float Noise(float x, float y) => MathF.Sin(x * 3.1f + MathF.Sin(y * 4.3f) * 1.7f) * MathF.Cos(y * 2.7f + MathF.Sin(x * 3.7f));
}
