using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Graphics;
using Engine.Text;

namespace Engine.Widgets;

public enum TextOverflow
{
    /// <summary>The widget is as large as its text; with a <see cref="Label.MaxWidth"/> it breaks lines there.</summary>
    Grow,
    /// <summary>The width is fixed, the height follows the text.</summary>
    GrowHeight,
    /// <summary>The size is fixed; text that doesn't fit isn't shown.</summary>
    Clip,
    /// <summary>The size is fixed; the font shrinks until the text fits.</summary>
    Shrink,
}

public enum TextAlignment
{
    /// <summary>To the side on which the pivot lies.</summary>
    Auto,
    Left,
    Center,
    Right,
}

public enum TextEffect { None, Shadow, Outline }

/// <summary>
/// Shows a text with <see cref="Markup"/> tags. Its size is correct as soon as the text is set, and
/// setting the same text again costs nothing.
/// </summary>
public partial class Label : Widget
{
    /// <summary>Holds any counter or damage number, so that a pooled label never has to grow for one.</summary>
    private const int SmallestBuffer = 12;

    private const float SmallestShrunk = 8;

    private readonly TextLayout _layout = new();
    private char[] _text = [];
    private int _length;
    private string? _string = "";
    private Vector2? _laidOutFor;
    private int _glyphVersion;

    private float _fontSize = 24;
    private Vector2 _spacing;
    private float _maxWidth;
    private int _maxLines;
    private bool _hasTags = true;
    private TextOverflow _overflow;
    private TextAlignment _alignment;
    private TextEffect _effect;
    private Color _effectColor = new(0, 0, 0, 0.8f);
    private float _effectDistance = 2;

    /// <summary>Reads back exactly what was set.</summary>
    [Stored(Main = true)]
    [AllowNull]
    public string Text
    {
        get => _string ??= new string(_text, 0, _length);
        set
        {
            value ??= "";
            if (!SetText(value))
                return;
            _string = value;
        }
    }

    [Stored] public float FontSize { get => _fontSize; set => SetLayout(ref _fontSize, Math.Max(value, 1)); }

    /// <summary>Added to the width of each character and to the height of each line.</summary>
    [Stored] public Vector2 Spacing { get => _spacing; set => SetLayout(ref _spacing, value); }

    /// <summary>Where a growing label breaks its lines; 0 for never.</summary>
    [Stored] public float MaxWidth { get => _maxWidth; set => SetLayout(ref _maxWidth, value); }

    /// <summary>0 for any number.</summary>
    [Stored] public int MaxLines { get => _maxLines; set => SetLayout(ref _maxLines, value); }

    /// <summary>Whether tags in the text are parsed; otherwise they are shown literally.</summary>
    [Stored] public bool HasTags { get => _hasTags; set => SetLayout(ref _hasTags, value); }

    [Stored] public TextOverflow Overflow { get => _overflow; set => SetLayout(ref _overflow, value); }
    [Stored("align")] public TextAlignment Alignment { get => _alignment; set => Set(ref _alignment, value); }
    [Stored] public TextEffect Effect { get => _effect; set => Set(ref _effect, value); }
    [Stored] public Color EffectColor { get => _effectColor; set => Set(ref _effectColor, value); }
    [Stored] public float EffectDistance { get => _effectDistance; set => Set(ref _effectDistance, value); }

    /// <summary>Some of the text doesn't fit.</summary>
    public bool IsCut => Layout.Length < _length;

    /// <summary>The font size that is shown: a smaller one where the text had to shrink.</summary>
    public float ShownSize => Layout.Format.Size;

    private GlyphAtlas Glyphs => GlyphAtlas.Default;

    /// <summary>Sets the text without allocating a string; returns false if it is unchanged.</summary>
    public bool SetText(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(_text.AsSpan(0, _length)))
            return false;
        if (text.Length > _text.Length)
            _text = new char[Math.Max(text.Length, Math.Max(_text.Length * 2, SmallestBuffer))];
        text.CopyTo(_text);
        _length = text.Length;
        _string = null;
        MarkText();
        return true;
    }

    internal override bool IsStale => _glyphVersion != Glyphs.Version;

    protected override void UpdateSize()
    {
        base.UpdateSize();
        LayOut();
    }

    protected internal override void Draw(QuadList quads)
    {
        var layout = Layout;
        _glyphVersion = Glyphs.Version;
        if (_effect != TextEffect.None)
            DrawEffect(quads, layout);
        DrawText(quads, layout, Vector2.Zero, Color, isTinted: true);
    }

    private TextLayout Layout
    {
        get
        {
            UpdateSize();
            return _layout;
        }
    }

    private void DrawEffect(QuadList quads, TextLayout layout)
    {
        var color = _effectColor with { A = _effectColor.A * Alpha };
        var d = _effectDistance;
        DrawText(quads, layout, new Vector2(d, -d), color, isTinted: false);
        if (_effect != TextEffect.Outline)
            return;
        DrawText(quads, layout, new Vector2(-d, -d), color, isTinted: false);
        DrawText(quads, layout, new Vector2(-d, d), color, isTinted: false);
        DrawText(quads, layout, new Vector2(d, d), color, isTinted: false);
    }

    private void DrawText(QuadList quads, TextLayout layout, Vector2 shift, Color color, bool isTinted)
    {
        Rgba plain = color;
        var size = layout.Format.Size;
        for (var i = 0; i < layout.Lines.Length; i++)
        {
            var line = layout.Lines[i];
            var start = Start(layout, i) + shift - new Vector2(0, layout.Format.Font.Ascent * size);
            for (var g = line.First; g < line.End; g++)
            {
                ref readonly var placed = ref layout.Glyphs[g];
                var glyph = Glyphs.Get(placed.Glyph, size * quads.PixelsPerUnit);
                if (glyph.Page == null)
                    continue;
                var pen = start + new Vector2(placed.X, 0);
                var shade = isTinted && placed.Tint != Rgba.White ? Tinted(color, placed.Tint) : plain;
                quads.Add(glyph.Page, 1, QuadStyle.Snapped)
                    .Write(pen + glyph.Min * size, pen + glyph.Max * size, glyph.UvMin, glyph.UvMax, shade);
            }
        }
    }

    private static Rgba Tinted(Color color, Rgba tint) =>
        new Color(color.R * tint.R / 255, color.G * tint.G / 255, color.B * tint.B / 255, color.A * tint.A / 255);

    /// <summary>The upper left corner of a line in the space of the node.</summary>
    private Vector2 Start(TextLayout layout, int line)
    {
        var area = Area;
        var toRight = _alignment switch
        {
            TextAlignment.Left => 0,
            TextAlignment.Center => 0.5f,
            TextAlignment.Right => 1,
            _ => Pivot.X,
        };
        return new Vector2(
            area.Min.X + (area.Width - layout.Lines[line].Width) * toRight,
            area.Max.Y - (area.Height - layout.Size.Y) * (1 - Pivot.Y) - line * layout.Format.LineHeight);
    }

    private void LayOut()
    {
        var box = OwnSize;
        if (_laidOutFor is { } known && (_overflow == TextOverflow.Grow || known == box))
            return;
        _laidOutFor = box;
        Fill(_layout, _text.AsSpan(0, _length), box);
        if (_overflow is TextOverflow.Clip or TextOverflow.Shrink)
            return;
        var size = new Vector2(MathF.Ceiling(_layout.Size.X), MathF.Ceiling(_layout.Size.Y));
        size = _overflow == TextOverflow.Grow ? size : size with { X = box.X };
        _laidOutFor = size;
        Resize(size);
    }

    private void Fill(TextLayout layout, ReadOnlySpan<char> text, Vector2 box)
    {
        var format = new TextFormat(Glyphs.Font, _fontSize, _spacing, _overflow == TextOverflow.Grow ? Limit(_maxWidth) : box.X, _maxLines, _hasTags);
        if (_overflow == TextOverflow.Clip)
        {
            var room = Math.Max((int)((box.Y + _spacing.Y + 1) / format.LineHeight), 1);
            format = format with { MaxLines = _maxLines == 0 ? room : Math.Min(_maxLines, room) };
        }
        if (_overflow == TextOverflow.Shrink && _maxLines == 1)
            format = format with { Width = float.PositiveInfinity };
        layout.Set(text, format);
        while (_overflow == TextOverflow.Shrink && format.Size > SmallestShrunk && (layout.Size.X > box.X + 1 || layout.Size.Y > box.Y + 1))
        {
            format = format with { Size = Math.Max(MathF.Floor(format.Size * 0.93f), SmallestShrunk) };
            layout.Set(text, format);
        }
    }

    private static float Limit(float width) => width > 0 ? width : float.PositiveInfinity;

    private void SetLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkText();
    }

    private void MarkText()
    {
        _laidOutFor = null;
        MarkResized();
    }
}
