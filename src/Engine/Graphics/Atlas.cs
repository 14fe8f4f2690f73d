using System.Numerics;

namespace Engine.Graphics;

/// <summary>
/// A named region of a texture. <paramref name="Size"/> is in screen units, and
/// <paramref name="Border"/> how much of it at the left, bottom, right and top keeps its size when it is stretched.
/// </summary>
public sealed record AtlasSprite(Texture Texture, Vector2 UvMin, Vector2 UvMax, Vector2 Size, Vector4 Border = default);

/// <summary>Named sprites that share textures.</summary>
public class Atlas
{
    /// <summary>The default asset of <see cref="Common"/>.</summary>
    public const string CommonPath = "UI/Common";

    private static readonly Atlas s_empty = new();
    private static Atlas? s_common;

    private readonly Dictionary<string, AtlasSprite?> _sprites = [];

    /// <summary>Holds the pictures that all screens share; used where no other atlas is named.</summary>
    public static Atlas Common
    {
        get => s_common ??= AssetStore.Load<Atlas>(CommonPath) ?? s_empty;
        set => s_common = value;
    }

    /// <summary>Incremented when sprites change, so that their users look them up again.</summary>
    public int Version { get; private set; }

    /// <summary>Returns null for an unknown name.</summary>
    public AtlasSprite? Find(string name)
    {
        if (!_sprites.TryGetValue(name, out var sprite))
            _sprites.Add(name, sprite = Make(name));
        return sprite;
    }

    /// <summary>Like <see cref="Find(string)"/>, in the resolution that suits a widget of that size.</summary>
    internal virtual AtlasSprite? Find(string name, Vector2 shownSize) => Find(name);

    public void Add(string name, AtlasSprite sprite)
    {
        _sprites[name] = sprite;
        Version++;
    }

    /// <summary>Tells scalable sprites how many window pixels one screen unit has.</summary>
    internal virtual void FitWindow(float pixelsPerUnit) { }

    /// <summary>Creates a sprite on first use.</summary>
    protected virtual AtlasSprite? Make(string name) => null;

    protected void Clear()
    {
        _sprites.Clear();
        Version++;
    }
}
