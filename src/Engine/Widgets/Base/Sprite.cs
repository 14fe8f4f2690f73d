using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

public enum SpriteKind
{
    /// <summary>Sliced when the picture has a border, else stretched.</summary>
    Auto,
    Simple,
    Sliced,
    Tiled,
}

/// <summary>How a partly filled sprite is cut.</summary>
public enum FillMode
{
    Horizontal,
    Vertical,
    /// <summary>A sector around the centre, from the top on.</summary>
    Radial,
}

/// <summary>
/// A sprite from an atlas. An unknown or empty name draws nothing. A colour with green but no red
/// selects greyscale.
/// </summary>
public partial class Sprite : Widget
{
    private string _name = "";
    private Atlas? _atlas;
    private SpriteKind _kind;
    private FillMode _fillMode;
    private float _fill = 1;
    private bool _isFillReversed;
    private int _atlasVersion;

    [Stored("name", Main = true)]
    public string SpriteName
    {
        get => _name;
        set => Set(ref _name, value ?? "");
    }

    /// <summary>The common one when it isn't set.</summary>
    [Stored]
    public Atlas? Atlas
    {
        get => _atlas;
        set => Set(ref _atlas, value);
    }

    [Stored]
    public SpriteKind Kind
    {
        get => _kind;
        set => Set(ref _kind, value);
    }

    /// <summary>The visible fraction in [0, 1]. It doesn't change the widget's size.</summary>
    [Stored]
    public float Fill
    {
        get => _fill;
        set => Set(ref _fill, Math.Clamp(value, 0, 1));
    }

    [Stored]
    public FillMode FillMode
    {
        get => _fillMode;
        set => Set(ref _fillMode, value);
    }

    /// <summary>Fills from the right, from the top, or counter-clockwise.</summary>
    [Stored("fillreversed")]
    public bool IsFillReversed
    {
        get => _isFillReversed;
        set => Set(ref _isFillReversed, value);
    }

    public AtlasSprite? Picture => _name.Length == 0 ? null : UsedAtlas.Find(_name);

    private Atlas UsedAtlas => _atlas ?? Atlas.Common;

    internal override bool IsStale => _atlasVersion != UsedAtlas.Version;

    internal static bool SelectsGreyscale(Color color) => color is { R: 0, G: > 0 };

    protected internal override void Draw(QuadList quads)
    {
        UsedAtlas.FitWindow(quads.PixelsPerUnit);
        _atlasVersion = UsedAtlas.Version;
        if (_fill <= 0 || _name.Length == 0 || FindShown() is not { } picture)
            return;
        var part = new TexturePart(picture);
        var style = SelectsGreyscale(Color) ? QuadStyle.Grey : QuadStyle.Normal;
        if (_fill < 1 && _fillMode == FillMode.Radial)
        {
            Picturing.Sweep(quads, part, Area, _fill, _isFillReversed, Color, style);
            return;
        }
        var share = FilledShare();
        var area = new Area(Area.At(share.Min), Area.At(share.Max));
        switch (_kind)
        {
            case SpriteKind.Tiled:
                Picturing.Tile(quads, part, area, Color, style);
                break;
            case SpriteKind.Sliced:
            case SpriteKind.Auto when part.Border != Vector4.Zero:
                Picturing.Slice(quads, part, area, Color, style);
                break;
            default:
                Picturing.Cut(quads, part, Area, share, Color, style);
                break;
        }
    }

    /// <summary>In the 3D world a widget's size says nothing about its size in the window.</summary>
    private AtlasSprite? FindShown() => Panel.Above(Node) is { InWorld: true } ? Picture : UsedAtlas.Find(_name, Size);

    private Area FilledShare()
    {
        var size = _fillMode == FillMode.Vertical ? new Vector2(1, _fill) : new Vector2(_fillMode == FillMode.Radial ? 1 : _fill, 1);
        return _isFillReversed ? new Area(Vector2.One - size, Vector2.One) : new Area(Vector2.Zero, size);
    }
}
