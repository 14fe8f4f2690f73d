using Engine.Graphics;
using Engine.Templates;

namespace Engine.Stage;

/// <summary>
/// Makes the soft pictures of particles: ".: size=64 shape=ring width=0.2". Shapes are glow, ring, star and smoke; they are white,
/// so that particles can give them any colour, unless "color" tints them.
/// </summary>
internal static class TextureText
{
    private delegate float Pattern(float x, float y, float width);

    private static readonly Dictionary<string, Pattern> Shapes = new()
    {
        ["glow"] = static (x, y, width) => MathF.Pow(Math.Max(0, 1 - Distance(x, y)), 1 / width),
        ["ring"] = static (x, y, width) => Soften(1 - Math.Abs(Distance(x, y) - 1 + width) / width),
        ["star"] = static (x, y, width) => Soften(1 - Distance(x, y)) * Math.Min(1, width / 10 / (Math.Abs(x * y) + 0.002f)),
        ["smoke"] = static (x, y, width) => Soften(1 - Distance(x, y)) * (0.6f + 0.4f * Noise(x / width, y / width)),
    };

    public static Texture Read(string path, string source)
    {
        var parts = TemplateSyntax.Read(path, source).Lines.SelectMany(line => line.Parts).ToDictionary(part => part.Name, part => part.Value);
        var size = int.Parse(parts.GetValueOrDefault("size", "64"));
        var width = TextForms.TryNumber(parts.GetValueOrDefault("width", "0.5"), out var number) && number > 0 ? number : 0.5f;
        if (!Shapes.TryGetValue(parts.GetValueOrDefault("shape", "glow"), out var shape))
            throw new TemplateException(path, 1, $"the shape is one of {string.Join(", ", Shapes.Keys)}");
        Rgba tint = Color.TryParse(parts.GetValueOrDefault("color", ""), out var color) ? color : Color.White;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < pixels.Length; i += 4)
            (pixels[i], pixels[i + 1], pixels[i + 2]) = (tint.R, tint.G, tint.B);
        for (var y = 0; y < size; y++)
            for (var x = 0; x < size; x++)
                pixels[(y * size + x) * 4 + 3] = (byte)(255 * Math.Clamp(shape((x + 0.5f) * 2 / size - 1, (y + 0.5f) * 2 / size - 1, width), 0, 1));
        return new Texture(size, size, pixels: pixels) { Name = path, Mipmaps = true };
    }

    private static float Distance(float x, float y) => MathF.Sqrt(x * x + y * y);

    private static float Soften(float value)
    {
        value = Math.Clamp(value, 0, 1);
        return value * value * (3 - 2 * value);
    }

    private static float Noise(float x, float y) => MathF.Sin(x * 3.1f + MathF.Sin(y * 4.3f) * 1.7f) * MathF.Cos(y * 2.7f + MathF.Sin(x * 3.7f));
}
