/*
 * Builds up one picture from layers and hands it out as bytes. Box and Line share a painter that
 * turns each pixel's distance to the layer's edge into coverage, while Icon gets its coverage from
 * a glyph rasteriser; both then shade and blend into the same buffer. That buffer starts
 * transparent, so the order of calls is the stacking order, and CopyTo belongs after the last
 * layer. Layers are measured in units, which pixelsPerUnit converts.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Text;

namespace Engine.Graphics.Drawn;

/// <summary>Paints layers over each other, pixel by pixel.</summary>
internal sealed class Canvas(int width, int height, Vector2 pixelsPerUnit)
{
    /// <summary>
    /// Colours are premultiplied by alpha, row by row from the top.
    /// </summary>
    private readonly Vector4[] _pixels = new Vector4[width * height];
    // One for each thread: a local server in this process draws its pictures while the main thread draws sprites.
    [ThreadStatic] private static GlyphRasteriser? s_rasteriser;

    public void Box(Layer layer) => Paint(layer, static (layer, distance) => -distance);

    /// <summary>Stays inside the edge, as wide as the layer says.</summary>
    public void Line(Layer layer) => Paint(layer, static (layer, distance) => -Math.Max(distance, -distance - layer.Width));

    /// <param name="outline">In a square of 512 units, y down.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Icon(Layer layer, Outline outline)
    {
        var (min, max) = Room(layer);
        var side = Math.Min(max.X - min.X, max.Y - min.Y);
        var corner = (min + max - new Vector2(side)) / 2;
        // An initialiser on a thread-static field would run for one thread only, so each thread
        // creates its own here.
        s_rasteriser ??= new GlyphRasteriser();
        s_rasteriser.Begin(width, height);
        outline.Trace(Matrix3x2.CreateScale(side / Outline.Side) * Matrix3x2.CreateTranslation(corner), s_rasteriser);
        var covered = new byte[width * height];
        s_rasteriser.Finish(covered, width);
        // Each of the two passes spreads by the reach, so it is half the blur: 6 units at 2 pixels
        // each give a reach of 6 and a glow 12 pixels wide.
        if (layer.Blur > 0)
            Spread(covered, (int)(layer.Blur * Math.Min(pixelsPerUnit.X, pixelsPerUnit.Y) / 2));
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (covered[y * width + x] is > 0 and var part)
                    Blend(ref _pixels[y * width + x], layer, Shade(layer, new Vector2(x + 0.5f, y + 0.5f), min, max) * (part / 255f));
    }

    /// <summary>Blurs a shape outwards into a glow or shadow: two box blurs, then a gain.</summary>
    private void Spread(byte[] covered, int reach)
    {
        // At a straight edge the blurs leave about half the coverage; doubled, the shape stays
        // solid up to there and fades only outside.
        const int Strength = 2;
        var from = new byte[covered.Length];
        for (var pass = 0; pass < 2; pass++)
        {
            // Average reads neighbours on both sides, so it needs a copy that its own output
            // doesn't overwrite.
            covered.CopyTo(from, 0);
            for (var y = 0; y < height; y++)
                Average(from, covered, y * width, width, 1, reach);
            covered.CopyTo(from, 0);
            for (var x = 0; x < width; x++)
                Average(from, covered, x, height, width, reach);
        }
        for (var i = 0; i < covered.Length; i++)
            covered[i] = (byte)Math.Min(covered[i] * Strength, 255);
    }

    /// <summary>A box blur along a row or column.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Average(byte[] from, byte[] to, int first, int count, int step, int reach)
    {
        var sum = 0;
        for (var i = 0; i < Math.Min(reach, count); i++)
            sum += from[first + i * step];
        // The sum slides over the samples from i - reach to i + reach. Those past the ends count
        // as zero, since the divisor stays the same. With a reach of 1, a lone 255 becomes 85, 85,
        // 85.
        for (var i = 0; i < count; i++)
        {
            if (i + reach < count)
                sum += from[first + (i + reach) * step];
            if (i - reach > 0)
                sum -= from[first + (i - reach - 1) * step];
            to[first + i * step] = (byte)(sum / (2 * reach + 1));
        }
    }

    /// <summary>Writes the pixels with straight (not premultiplied) alpha.</summary>
    public void CopyTo(Span<byte> pixels)
    {
        for (var i = 0; i < _pixels.Length; i++)
        {
            var p = _pixels[i];
            // Pixels without alpha skip the division by zero and become transparent black, even if
            // an adding layer has lit them.
            var color = p.W <= 0 ? Vector4.Zero : new Vector4(p.X / p.W, p.Y / p.W, p.Z / p.W, p.W);
            color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            (pixels[4 * i], pixels[4 * i + 1], pixels[4 * i + 2], pixels[4 * i + 3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
        }
    }

    /// <param name="inside">Returns a point's coverage, from the layer and the point's distance to the edge in units.</param>
    private void Paint(Layer layer, Func<Layer, float, float> inside)
    {
        var (min, max) = Room(layer);
        var center = (min + max) / 2;
        var half = (max - min) / 2 / pixelsPerUnit;
        var scale = Math.Min(pixelsPerUnit.X, pixelsPerUnit.Y);
        // Nothing reaches more than a pixel beyond the layer's bounds.
        var from = Vector2.Max(min - new Vector2(2), Vector2.Zero);
        var to = Vector2.Min(max + new Vector2(2), new Vector2(width, height));
        for (var y = (int)from.Y; y < to.Y; y++)
            for (var x = (int)from.X; x < to.X; x++)
            {
                var point = new Vector2(x + 0.5f, y + 0.5f);
                var depth = inside(layer, Distance((point - center) / pixelsPerUnit, half, layer));
                // A sharp edge fades over one pixel, with half coverage at distance 0. A blurred
                // one fades inwards instead, from nothing at the edge to full at the blur's depth.
                var covered = layer.Blur > 0 ? Smooth(depth / layer.Blur) : Math.Clamp(depth * scale + 0.5f, 0, 1);
                if (covered > 0)
                    Blend(ref _pixels[y * width + x], layer, Shade(layer, point, min, max) * covered);
            }
    }

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The signed distance to the edge of a box; negative inside.</summary>
    private static float Distance(Vector2 point, Vector2 half, Layer layer)
    {
        var beyond = Vector2.Abs(point) - half;
        var straight = Math.Max(beyond.X, beyond.Y);
        var radius = Math.Min(layer.Radius, Math.Min(half.X, half.Y));
        if (radius <= 0)
            return straight;
        switch (layer.Corner)
        {
            case Corner.Cut:
                // With a radius of 8, the box's corner lies 8 * 0.707 = 5.7 units outside the cut,
                // which joins the points 8 units along both sides.
                return Math.Max(straight, (beyond.X + beyond.Y + radius) * 0.70710678f);
            case Corner.Notch:
                return Math.Max(straight, radius - beyond.Length());
            default:
                // q is measured from the centre of the corner's arc. With a radius of 8, the box's
                // corner has q = (8, 8) and lies 11.3 - 8 = 3.3 units outside.
                var q = beyond + new Vector2(radius);
                return Vector2.Max(q, Vector2.Zero).Length() + Math.Min(Math.Max(q.X, q.Y), 0) - radius;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector4 Shade(Layer layer, Vector2 point, Vector2 min, Vector2 max)
    {
        var share = (point - min) / (max - min);
        var way = layer.IsRadial ? (share - new Vector2(0.5f)).Length() * 2 : layer.IsAcross ? share.X : share.Y;
        var color = layer.Fill.At(way);
        return new Vector4(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Blend(ref Vector4 pixel, Layer layer, Vector4 color)
    {
        // Scaled by the alpha painted so far, the layer shows only where earlier ones have left
        // something.
        if (layer.StaysInside)
            color *= pixel.W;
        // An adding layer brightens the colour but leaves alpha alone, so it doesn't make a pixel
        // more opaque.
        var light = layer.Adds ? new Vector4(color.X, color.Y, color.Z, 0) : color;
        pixel = layer.Adds ? pixel + light : pixel * (1 - color.W) + color;
    }

    /// <summary>A layer's bounds, in pixels.</summary>
    private (Vector2 Min, Vector2 Max) Room(Layer layer) => (
        new Vector2(layer.Inset.X, layer.Inset.W) * pixelsPerUnit,
        new Vector2(width, height) - new Vector2(layer.Inset.Z, layer.Inset.Y) * pixelsPerUnit);
}
