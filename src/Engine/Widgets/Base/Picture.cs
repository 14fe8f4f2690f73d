using System.Numerics;
using Engine.Graphics;

namespace Engine.Widgets;

/// <summary>Shows a texture of its own, for large pictures that no atlas holds. Without a texture it draws nothing.</summary>
public partial class Picture : Widget
{
    private Texture? _texture;
    private Vector4 _uvRect = new(0, 0, 1, 1);
    private Vector4 _border;
    private bool _keepsAspect;

    [Stored(Main = true)]
    public virtual Texture? Texture
    {
        get => _texture;
        set => Set(ref _texture, value);
    }

    /// <summary>The visible part of the texture: left, bottom, width and height as fractions.</summary>
    [Stored]
    public Vector4 UvRect
    {
        get => _uvRect;
        set => Set(ref _uvRect, value);
    }

    /// <summary>The unstretched borders at the left, bottom, right and top, in texture pixels.</summary>
    [Stored]
    public Vector4 Border
    {
        get => _border;
        set => Set(ref _border, value);
    }

    /// <summary>Keeps the aspect ratio instead of stretching the texture.</summary>
    [Stored]
    public bool KeepsAspect
    {
        get => _keepsAspect;
        set => Set(ref _keepsAspect, value);
    }

    protected virtual QuadStyle Style => QuadStyle.Normal;

    /// <summary>The part of the widget that is drawn on.</summary>
    protected virtual Area DrawnArea
    {
        get
        {
            if (!_keepsAspect || _texture is not { } texture || Area.Height <= 0)
                return Area;
            var aspect = texture.Width / (float)texture.Height;
            var size = aspect < Area.Width / Area.Height
                ? new Vector2(Area.Height * aspect, Area.Height)
                : new Vector2(Area.Width, Area.Width / aspect);
            return Area.Centred(Area.Center, size);
        }
    }

    protected internal override void Draw(QuadList quads)
    {
        if (Texture is not { } texture)
            return;
        var uvMin = new Vector2(_uvRect.X, 1 - _uvRect.Y - _uvRect.W);
        var uvMax = new Vector2(_uvRect.X + _uvRect.Z, 1 - _uvRect.Y);
        var part = new TexturePart(texture, uvMin, uvMax, new Vector2(texture.Width, texture.Height) * (uvMax - uvMin), _border);
        if (_border == Vector4.Zero)
            Picturing.Stretch(quads, part, DrawnArea, Color, Style);
        else
            Picturing.Slice(quads, part, DrawnArea, Color, Style);
    }
}
