using System.Numerics;

namespace Engine.Graphics;

/// <summary>
/// A named picture inside a texture. <paramref name="Size"/> is how large it is in units of the screen, and
/// <paramref name="Border"/> how much of it at the left, bottom, right and top keeps its size when it is stretched.
/// </summary>
public sealed record AtlasSprite(Texture Texture, Vector2 UvMin, Vector2 UvMax, Vector2 Size, Vector4 Border = default);

/// <summary>Pictures that share textures, found by name.</summary>
public sealed class Atlas
{
    readonly Dictionary<string, AtlasSprite> _sprites = [];

    /// <summary>Holds the pictures that all screens share; used where no other atlas is named.</summary>
    public static Atlas Common { get; set; } = new();

    public IReadOnlyDictionary<string, AtlasSprite> Sprites => _sprites;

    /// <summary>Grows when a picture was added, so that who asked in vain asks again.</summary>
    public int Version { get; private set; }

    /// <summary>Null for a name that isn't there.</summary>
    public AtlasSprite? Find(string name) => _sprites.GetValueOrDefault(name);

    public void Add(string name, AtlasSprite sprite)
    {
        _sprites[name] = sprite;
        Version++;
    }
}
