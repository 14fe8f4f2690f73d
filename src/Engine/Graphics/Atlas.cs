using System.Numerics;

namespace Engine.Graphics;

/// <summary>
/// A named picture inside a texture. <paramref name="Size"/> is how large it is in units of the screen, and
/// <paramref name="Border"/> how much of it at the left, bottom, right and top keeps its size when it is stretched.
/// </summary>
public sealed record AtlasSprite(Texture Texture, Vector2 UvMin, Vector2 UvMax, Vector2 Size, Vector4 Border = default);

/// <summary>Pictures that share textures, found by name.</summary>
public class Atlas
{
    /// <summary>The asset that <see cref="Common"/> is, unless it's set.</summary>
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

    /// <summary>Grows when pictures have changed, so that who has one asks again.</summary>
    public int Version { get; private set; }

    /// <summary>Null for a name that isn't there.</summary>
    public AtlasSprite? Find(string name)
    {
        if (!_sprites.TryGetValue(name, out var sprite))
            _sprites.Add(name, sprite = Make(name));
        return sprite;
    }

    public void Add(string name, AtlasSprite sprite)
    {
        _sprites[name] = sprite;
        Version++;
    }

    /// <summary>For pictures that can be made in any size: how many pixels of the window a unit of the screen has.</summary>
    internal virtual void FitWindow(float pixelsPerUnit) { }

    /// <summary>Makes a picture when it is first asked for.</summary>
    protected virtual AtlasSprite? Make(string name) => null;

    protected void Clear()
    {
        _sprites.Clear();
        Version++;
    }
}
