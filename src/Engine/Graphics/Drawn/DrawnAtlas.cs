using System.Numerics;
using Engine.Templates;

namespace Engine.Graphics.Drawn;

/// <summary>
/// Vector sprites, rasterised on first use at the resolution that the window
/// needs. Each sprite is a line with its size and border, and below it one line a layer:
/// <code>
/// Frame: size=64,64 border=16
///   box: inset=1 cut=8 fill=#2A2430..#14101A
///   line: inset=1 cut=8 width=2 fill=#C8A060..#6A4A28
/// icon/*: size=64,64
///   icon: name=* inset=4
/// Steel: size=64,64 names=[anvil broadsword]
///   icon: name=* fill=#FFFFFF..#8090A0
/// </code>
/// A star matches any name, and as an icon it is the one with that name. Of several icons the sprite's name decides.
/// A line with <c>names</c> describes all those sprites, and its own name is only a label.
/// </summary>
internal sealed class DrawnAtlas : Atlas
{
    private const int PageSide = 1024;
    private const int Gap = 1;

    /// <summary>How much a sprite may be stretched before it is rasterised in twice the size.</summary>
    private const float TolerableStretch = 1.2f;
    private const float MinZoom = 0.25f;
    private const float MaxZoom = 4;

    private readonly IconSet _icons;
    private readonly Dictionary<string, Entry> _entries = [];
    private readonly List<Entry> _patterns = [];
    private readonly Dictionary<string, Entry?> _matches = [];
    private readonly Dictionary<(string Name, float Zoom), AtlasSprite?> _zoomed = [];
    private readonly List<(Texture Texture, ShelfPacker Free)> _pages = [];
    private float _pixelsPerUnit = 1;

    private sealed record Entry(string Name, Vector2 Size, Vector4 Border, List<Layer> Layers)
    {
        /// <summary>False for sliced sprites, whose corners keep their size, and for gradients, which stretch well.</summary>
        public bool NeedsZoom { get; } = Border == Vector4.Zero && Layers.Exists(static layer => layer.HasSharpOutline);
    }

    /// <summary>The colours of the house style stand in braces, as in templates.</summary>
    public static DrawnAtlas Read(AssetFile file)
    {
        var source = file.ReadText();
        foreach (var (name, value) in AssetStore.Templates.Constants)
            source = source.Replace($"{{{name}}}", value, StringComparison.OrdinalIgnoreCase);
        return new DrawnAtlas(file.Path, source, AssetStore.Load<IconSet>(IconSet.Path) ?? new IconSet(""));
    }

    public DrawnAtlas(string path, string source, IconSet icons)
    {
        _icons = icons;
        foreach (var line in TemplateSyntax.Read(path, source).Lines)
        {
            var entry = ReadEntry(line, path);
            if (entry.Name.EndsWith('*'))
                _patterns.Add(entry);
            else
                foreach (var name in TemplateSyntax.SplitItems(line["names"] ?? "").DefaultIfEmpty(entry.Name))
                    _entries[name] = entry;
        }
    }

    /// <summary>Rasterises everything again when the window's scale changes.</summary>
    internal override void FitWindow(float pixelsPerUnit)
    {
        if (_pixelsPerUnit == pixelsPerUnit)
            return;
        _pixelsPerUnit = pixelsPerUnit;
        _pages.Clear();
        _zoomed.Clear();
        Clear();
    }

    /// <summary>Zooms in powers of two, so that large and small icons are sharp and a sprite has few copies.</summary>
    internal override AtlasSprite? Find(string name, Vector2 shownSize)
    {
        if (Match(name) is not { NeedsZoom: true } entry)
            return Find(name);
        var stretch = Math.Max(shownSize.X / entry.Size.X, shownSize.Y / entry.Size.Y);
        var zoom = MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Clamp(stretch / TolerableStretch, MinZoom, MaxZoom))));
        if (zoom == 1)
            return Find(name);
        if (!_zoomed.TryGetValue((name, zoom), out var sprite))
            _zoomed.Add((name, zoom), sprite = Rasterise(entry, name, zoom));
        return sprite;
    }

    protected override AtlasSprite? Make(string name) => Match(name) is { } entry ? Rasterise(entry, name, zoom: 1) : null;

    private Entry? Match(string name)
    {
        if (!_matches.TryGetValue(name, out var entry))
            _matches.Add(name, entry = name.Length == 0 ? null : _entries.GetValueOrDefault(name) ?? FindPattern(name));
        return entry;
    }

    private Entry? FindPattern(string name) => _patterns.Find(pattern => name.AsSpan().StartsWith(pattern.Name.AsSpan()[..^1]));

    private AtlasSprite? Rasterise(Entry entry, string name, float zoom)
    {
        var size = entry.Size * _pixelsPerUnit * zoom;
        size *= Math.Min((PageSide - (2 * Gap)) / Math.Max(size.X, size.Y), 1);
        var (width, height) = (Math.Max((int)MathF.Round(size.X), 1), Math.Max((int)MathF.Round(size.Y), 1));
        return Draw(entry, name, width, height) is { } pixels ? Place(entry, pixels, width, height) : null;
    }

    /// <summary>Rasterises a sprite into its own texture, one pixel per unit. Returns null for an unknown name.</summary>
    public Texture? DrawAlone(string name)
    {
        if (!_entries.TryGetValue(name, out var entry))
            return null;
        var (width, height) = ((int)entry.Size.X, (int)entry.Size.Y);
        return Draw(entry, name, width, height) is { } pixels ? new Texture(width, height, pixels: pixels) : null;
    }

    private byte[]? Draw(Entry entry, string name, int width, int height)
    {
        var rest = entry.Name.EndsWith('*') ? name[(entry.Name.Length - 1)..] : name;
        var canvas = new Canvas(width, height, new Vector2(width, height) / entry.Size);
        foreach (var layer in entry.Layers.SelectMany(layer => layer.Repeat(rest)))
            if (!Paint(canvas, layer, rest))
                return null;
        var pixels = new byte[width * height * 4];
        canvas.CopyTo(pixels);
        return pixels;
    }

    private bool Paint(Canvas canvas, Layer layer, string name)
    {
        switch (layer.Kind)
        {
            case "box":
                canvas.Box(layer);
                return true;
            case "line":
                canvas.Line(layer);
                return true;
            default:
                if (Choose(layer.Icons, name) is not { } outline)
                    return false;
                canvas.Icon(layer, outline);
                return true;
        }
    }

    private Outline? Choose(List<string> names, string sprite)
    {
        var any = 0;
        if (names.Count > 0 && names[0] == "*")
        {
            if (_icons.Find(sprite) is { } own)
                return own;
            any = 1;
        }
        if (names.Count == any)
            return null;
        var hash = 0u;
        foreach (var c in sprite)
            hash = hash * 31 + c;
        return _icons.Find(names[any + (int)(hash % (uint)(names.Count - any))]);
    }

    private AtlasSprite Place(Entry entry, byte[] pixels, int width, int height)
    {
        if (_pages.Count == 0 || !_pages[^1].Free.TryPlace(width + 2 * Gap, height + 2 * Gap, out var x, out var y))
        {
            _pages.Add((new Texture(PageSide, PageSide) { Name = "sprites" }, new ShelfPacker(PageSide, PageSide)));
            _pages[^1].Free.TryPlace(width + 2 * Gap, height + 2 * Gap, out x, out y);
        }
        var page = _pages[^1].Texture;
        // The outermost pixels are duplicated, so that a stretched sprite doesn't bleed into its neighbour.
        for (var row = -Gap; row < height + Gap; row++)
            for (var column = -Gap; column < width + Gap; column++)
            {
                var from = (Math.Clamp(row, 0, height - 1) * width + Math.Clamp(column, 0, width - 1)) * 4;
                var to = ((y + Gap + row) * PageSide + x + Gap + column) * 4;
                pixels.AsSpan(from, 4).CopyTo(page.Pixels.AsSpan(to));
            }
        page.MarkChanged(y, y + height + 2 * Gap);
        var corner = new Vector2(x + Gap, y + Gap);
        return new AtlasSprite(page, corner / PageSide, (corner + new Vector2(width, height)) / PageSide, entry.Size, entry.Border);
    }

    private static Entry ReadEntry(TemplateLine line, string path)
    {
        var size = new Vector2(64);
        var border = Vector4.Zero;
        foreach (var part in line.Parts)
        {
            var isRead = part.Name switch
            {
                "size" => TextForms.TryVector(part.Value, out size),
                "border" => TryBorder(part.Value, out border),
                "names" => true,
                _ => false,
            };
            if (!isRead)
                Log.Error($"{path}:{part.Line}: {part.Name}={part.Value} means nothing for a sprite");
        }
        return new Entry(line.Name, size, border, [.. line.Children.Select(child => Layer.Read(child, path))]);
    }

    private static bool TryBorder(string text, out Vector4 border)
    {
        Span<float> n = stackalloc float[4];
        var isRead = TextForms.TryNumbers(text, n, out var count);
        border = count == 1 ? new Vector4(n[0]) : count == 2 ? new Vector4(n[0], n[1], n[0], n[1]) : new Vector4(n);
        return isRead;
    }
}
