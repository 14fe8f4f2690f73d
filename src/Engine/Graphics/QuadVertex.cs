using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>How a quad's texture is sampled and blended.</summary>
[Flags]
public enum QuadStyle : byte
{
    /// <summary>Alpha-blended and tinted by the vertex colours.</summary>
    Normal = 0,

    /// <summary>The texture's colours are already multiplied by its alpha.</summary>
    Premultiplied = 1,

    /// <summary>Additive, for light and fire.</summary>
    Additive = 2,

    /// <summary>Greyscale; the vertex colour only supplies the alpha.</summary>
    Grey = 4,

    /// <summary>Snapped to whole pixels, so that text which is neither scaled nor rotated stays sharp.</summary>
    Snapped = 8,
}

/// <summary>
/// A corner of a quad. The corners follow each other around the quad: bottom left, top left, top right, bottom
/// right. The texture's top left is (0, 0).
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct QuadVertex(Vector3 position, Vector2 uv, Rgba color)
{
    public Vector3 Position = position;
    public Vector2 Uv = uv;
    public Rgba Color = color;

    // Filled in by the draw list: the texture's and the clip region's slot in the batch.
    internal byte TextureSlot;
    internal byte ClipSlot;
    internal QuadStyle Style;
    internal byte IsAlphaOnly;
}

public static class QuadCorners
{
    /// <summary>Writes an axis-aligned rectangle into the four corners of a quad.</summary>
    public static void Write(this Span<QuadVertex> corners, Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax, Rgba color)
    {
        Write(ref corners[0], min.X, min.Y, uvMin.X, uvMax.Y, color);
        Write(ref corners[1], min.X, max.Y, uvMin.X, uvMin.Y, color);
        Write(ref corners[2], max.X, max.Y, uvMax.X, uvMin.Y, color);
        Write(ref corners[3], max.X, min.Y, uvMax.X, uvMax.Y, color);
    }

    private static void Write(ref QuadVertex corner, float x, float y, float u, float v, Rgba color)
    {
        corner.Position = new Vector3(x, y, 0);
        corner.Uv = new Vector2(u, v);
        corner.Color = color;
    }
}
