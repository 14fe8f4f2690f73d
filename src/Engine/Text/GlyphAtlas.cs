using System.Numerics;
using Engine.Graphics;

namespace Engine.Text;

/// <summary>
/// A glyph's place in the atlas and its offset from the pen. <see cref="Min"/> and <see cref="Max"/> are
/// fractions of the font size, from the pen on the baseline, y up. A blank glyph has no page.
/// </summary>
public readonly record struct Glyph(Texture? Page, Vector2 Min, Vector2 Max, Vector2 UvMin, Vector2 UvMax);

/// <summary>Rasterises glyphs on first use, and caches them in shared textures.</summary>
public sealed class GlyphAtlas(Font font)
{
    private const int PageSize = 2048;
    private const int MaxPages = 4;
    private const int Gap = 1;
    private const float SizeSteps = 64;     // sizes closer than this share a bitmap
    private const float MaxPixelSize = 400;

    private readonly Dictionary<ulong, Glyph> _glyphs = [];
    private readonly List<(Texture Texture, ShelfPacker Free)> _pages = [];
    private readonly GlyphRasteriser _rasteriser = new();

    public static GlyphAtlas Default { get; } = new(Font.Default);

    public Font Font => font;

    /// <summary>Incremented when glyphs have moved, which invalidates earlier results.</summary>
    public int Version { get; private set; }

    /// <summary>Returns a glyph's bitmap for a font size in window pixels.</summary>
    public Glyph Get(GlyphId id, float pixelSize)
    {
        if (id.Face < 0)
            return default;
        var size = Math.Max(1, (int)MathF.Round(Math.Min(pixelSize, MaxPixelSize) * SizeSteps));
        var key = (ulong)id.Face << 48 | (ulong)id.Index << 32 | (uint)size;
        if (_glyphs.TryGetValue(key, out var glyph))
            return glyph;
        glyph = Draw(id, size / SizeSteps);
        _glyphs.Add(key, glyph);
        return glyph;
    }

    /// <summary>Starts afresh when the pages have filled up. Call it before a frame's drawing begins.</summary>
    public void Trim()
    {
        if (_pages.Count <= MaxPages)
            return;
        _pages.Clear();
        _glyphs.Clear();
        Version++;
    }

    private Glyph Draw(GlyphId id, float pixelSize)
    {
        var face = font.FaceOf(id);
        if (!face.TryGetBounds(id.Index, out var min, out var max))
            return default;
        var scale = pixelSize * face.Scale;
        var left = (int)MathF.Floor(min.X * scale);
        var bottom = (int)MathF.Floor(min.Y * scale);
        var width = (int)MathF.Ceiling(max.X * scale) - left;
        var height = (int)MathF.Ceiling(max.Y * scale) - bottom;
        var top = bottom + height;

        var (page, x, y) = Place(width, height);
        _rasteriser.Begin(width, height);
        face.Trace(id.Index, new Matrix3x2(scale, 0, 0, -scale, -left, top), _rasteriser);
        _rasteriser.Finish(page.Pixels.AsSpan(y * PageSize + x), PageSize);
        page.MarkChanged(y, y + height);

        return new Glyph(page,
            new Vector2(left, bottom) / pixelSize, new Vector2(left + width, top) / pixelSize,
            new Vector2(x, y) / PageSize, new Vector2(x + width, y + height) / PageSize);
    }

    private (Texture Page, int X, int Y) Place(int width, int height)
    {
        if (_pages.Count == 0 || !_pages[^1].Free.TryPlace(width + Gap, height + Gap, out var x, out var y))
        {
            var page = new Texture(PageSize, PageSize, PixelFormat.Alpha) { Name = "glyphs" };
            _pages.Add((page, new ShelfPacker(PageSize, PageSize)));
            if (!_pages[^1].Free.TryPlace(width + Gap, height + Gap, out x, out y))
                throw new InvalidOperationException($"A glyph of {width} x {height} pixels fits no page.");
        }
        return (_pages[^1].Texture, x, y);
    }
}
