/*
 * Keeps a shader, a texture, a queue and one flat block of property values, laid out by the
 * offsets in MaterialProperty. A colour fills a whole vector, a number one component. The setters
 * ignore a property of the other kind or None, and Copy duplicates the values but shares the
 * shader and texture.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>A shader, a texture and the values of its properties.</summary>
public sealed class Material
{
    private readonly Vector4[] _values;

    public Material(Shader shader, Texture? texture = null)
    {
        Shader = shader;
        Texture = texture;
        Queue = shader.DefaultQueue;
        _values = new Vector4[MaterialProperty.GroupCount];
        // The array starts at 0, and a Color of 0 would multiply the texture to black.
        foreach (var white in (ReadOnlySpan<MaterialProperty>)[MaterialProperty.Color, MaterialProperty.EquipColor,
            MaterialProperty.HairColor, MaterialProperty.SkinColor, MaterialProperty.EyeColor])
            Set(white, Color.White);
        Set(MaterialProperty.TextureArea, new Color(1, 1, 0, 0));
        Set(MaterialProperty.RingAngle, 1);
    }

    private Material(Material other)
    {
        Name = other.Name;
        Shader = other.Shader;
        Texture = other.Texture;
        Queue = other.Queue;
        _values = [.. other._values];
    }

    public string Name { get; set; } = "";
    /// <summary>
    /// Replacing it leaves Queue unchanged, as only the constructor reads the shader's default.
    /// </summary>
    public Shader Shader { get; set; }
    public Texture? Texture { get; set; }

    /// <summary>Lower ones are drawn first; see <see cref="Shader.TransparentQueue"/>.</summary>
    public int Queue { get; set; }

    internal ReadOnlySpan<Vector4> Values => _values;

    public Material Copy() => new(this);

    public void Set(MaterialProperty property, float value)
    {
        // Index counts floats: RingAngle is part 2 of group 8, so it is 8 * 4 + 2 = 34, the Z of
        // _values[8].
        if (property.Exists && !property.IsColor)
            MemoryMarshal.Cast<Vector4, float>(_values.AsSpan())[property.Index] = value;
    }

    public void Set(MaterialProperty property, Color value)
    {
        if (property.IsColor)
            _values[property.Index / 4] = value.ToVector();
    }

    /// <summary>
    /// For a colour, this returns its first component.
    /// </summary>
    public float GetFloat(MaterialProperty property) =>
        property.Exists ? MemoryMarshal.Cast<Vector4, float>(_values.AsSpan())[property.Index] : 0;

    public Color GetColor(MaterialProperty property) => property.IsColor ? new Color(_values[property.Index / 4]) : default;
}
