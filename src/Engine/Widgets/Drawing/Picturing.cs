using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>A part of a texture: its corners, its size in units of the screen, and the border that isn't stretched.</summary>
public readonly record struct TexturePart(Texture Texture, Vector2 UvMin, Vector2 UvMax, Vector2 Size, Vector4 Border)
{
    public TexturePart(AtlasSprite sprite) : this(sprite.Texture, sprite.UvMin, sprite.UvMax, sprite.Size, sprite.Border) { }
}

/// <summary>The ways to map a texture onto a rectangle. Its v runs down, the rectangle's y up.</summary>
internal static class Picturing
{
    private const int MostTiles = 4096;

    public static void Stretch(QuadList quads, in TexturePart part, Area area, Rgba color, QuadStyle style) =>
        quads.Add(part.Texture, 1, style).Write(area.Min, area.Max, part.UvMin, part.UvMax, color);

    /// <summary>Shows only a part of the rectangle, given in fractions, y up.</summary>
    public static void Cut(QuadList quads, in TexturePart part, Area area, Area share, Rgba color, QuadStyle style)
    {
        var uvSize = part.UvMax - part.UvMin;
        quads.Add(part.Texture, 1, style).Write(area.At(share.Min), area.At(share.Max),
            part.UvMin + uvSize * new Vector2(share.Min.X, 1 - share.Max.Y),
            part.UvMin + uvSize * new Vector2(share.Max.X, 1 - share.Min.Y), color);
    }

    /// <summary>Nine-slice: keeps the corners and stretches what lies between them.</summary>
    public static void Slice(QuadList quads, in TexturePart part, Area area, Rgba color, QuadStyle style)
    {
        // A rectangle smaller than the borders gets smaller corners.
        var borders = new Vector2(part.Border.X + part.Border.Z, part.Border.Y + part.Border.W);
        var fit = Vector2.Min(area.Size / Vector2.Max(borders, new Vector2(1e-3f)), Vector2.One);
        var uvUnit = (part.UvMax - part.UvMin) / part.Size;
        Span<float> x = [area.Min.X, area.Min.X + part.Border.X * fit.X, area.Max.X - part.Border.Z * fit.X, area.Max.X];
        Span<float> y = [area.Min.Y, area.Min.Y + part.Border.Y * fit.Y, area.Max.Y - part.Border.W * fit.Y, area.Max.Y];
        Span<float> u = [part.UvMin.X, part.UvMin.X + part.Border.X * uvUnit.X, part.UvMax.X - part.Border.Z * uvUnit.X, part.UvMax.X];
        Span<float> v = [part.UvMax.Y, part.UvMax.Y - part.Border.Y * uvUnit.Y, part.UvMin.Y + part.Border.W * uvUnit.Y, part.UvMin.Y];
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                    quads.Add(part.Texture, 1, style).Write(
                        new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]),
                        new Vector2(u[column], v[row + 1]), new Vector2(u[column + 1], v[row]), color);
    }

    /// <summary>Repeats the picture in its own size from the lower left corner on.</summary>
    public static void Tile(QuadList quads, in TexturePart part, Area area, Rgba color, QuadStyle style)
    {
        var size = part.Size;
        if (size.X < 1 || size.Y < 1 || area.Width * area.Height / (size.X * size.Y) > MostTiles)
            return;
        for (var y = area.Min.Y; y < area.Max.Y; y += size.Y)
            for (var x = area.Min.X; x < area.Max.X; x += size.X)
            {
                var min = new Vector2(x, y);
                var room = Vector2.Min((area.Max - min) / size, Vector2.One);
                Cut(quads, part, new Area(min, min + size), new Area(Vector2.Zero, room), color, style);
            }
    }

    /// <summary>Shows a sector that begins at the top and grows clockwise or counter-clockwise.</summary>
    public static void Sweep(QuadList quads, in TexturePart part, Area area, float share, bool reversed, Rgba color, QuadStyle style)
    {
        // The sector meets the rectangle's border in up to five straight pieces; they change at the corners.
        ReadOnlySpan<float> corners = [0, 0.125f, 0.375f, 0.625f, 0.875f, 1];
        for (var i = 0; i + 1 < corners.Length && corners[i] < share; i++)
        {
            var from = OnBorder(corners[i], reversed);
            var to = OnBorder(Math.Min(corners[i + 1], share), reversed);
            var quad = quads.Add(part.Texture, 1, style);
            quad[0] = Corner(part, area, new Vector2(0.5f), color);
            quad[1] = Corner(part, area, from, color);
            quad[2] = quad[3] = Corner(part, area, to, color);
        }
    }

    /// <summary>Returns where a ray from the centre meets the unit square's border.</summary>
    private static Vector2 OnBorder(float turn, bool reversed)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var direction = new Vector2(reversed ? -sin : sin, cos);
        return new Vector2(0.5f) + direction * 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
    }

    private static QuadVertex Corner(in TexturePart part, Area area, Vector2 share, Rgba color)
    {
        var uv = part.UvMin + (part.UvMax - part.UvMin) * new Vector2(share.X, 1 - share.Y);
        return new QuadVertex(new Vector3(area.At(share), 0), uv, color);
    }
}
