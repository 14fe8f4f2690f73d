using Engine.Graphics;

/// <summary>The material properties that the presentation shares.</summary>
public static class VRK_SHADER_UNIFORM
{
    public static readonly MaterialProperty Color = MaterialProperty.Color;
    public static readonly MaterialProperty HairColor = MaterialProperty.HairColor;
    public static readonly MaterialProperty SkinColor = MaterialProperty.SkinColor;
    public static readonly MaterialProperty EyeColor = MaterialProperty.EyeColor;
    public static readonly MaterialProperty EquipColor = MaterialProperty.EquipColor;
    public static readonly MaterialProperty FresnelColor = MaterialProperty.RimColor;
    public static readonly MaterialProperty Gray = MaterialProperty.Gray;

    private static readonly MaterialProperty[] LOOK = [Color, HairColor, SkinColor, EyeColor, EquipColor, FresnelColor];

    /// <summary>Copies the colours and the texture that make up a figure's look.</summary>
    public static void copyProperties(Material source, Material destination)
    {
        foreach (MaterialProperty property in LOOK)
            destination.Set(property, source.GetColor(property));
        destination.Texture = source.Texture;
    }
}
