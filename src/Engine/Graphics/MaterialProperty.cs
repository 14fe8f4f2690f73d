namespace Engine.Graphics;

/// <summary>
/// A named value of a material. All materials have the same ones; each has a fixed offset in a material's
/// values, so that setting one is a plain write.
/// </summary>
public readonly record struct MaterialProperty
{
    /// <summary>The number of four-component vectors in a material.</summary>
    internal const int GroupCount = 10;

    private static readonly Dictionary<string, MaterialProperty> s_byName = new(StringComparer.OrdinalIgnoreCase);

    private readonly byte _place;

    private MaterialProperty(string name, int group, int? part = null)
    {
        _place = (byte)(1 + group * 4 + (part ?? 0));
        IsColor = part == null;
        s_byName.Add(name, this);
    }

    /// <summary>Multiplies the texture.</summary>
    public static readonly MaterialProperty Color = new("_Color", 0);

    /// <summary>These four tint the regions of a model that are marked for them.</summary>
    public static readonly MaterialProperty EquipColor = new("_EquipColor", 1);
    public static readonly MaterialProperty HairColor = new("_HairColor", 2);
    public static readonly MaterialProperty SkinColor = new("_SkinColor", 3);
    public static readonly MaterialProperty EyeColor = new("_EyeColor", 4);

    /// <summary>The rim light; its alpha is the strength.</summary>
    public static readonly MaterialProperty RimColor = new("_FrenselColor", 5);

    /// <summary>A second rim light, which effects switch on for a while.</summary>
    public static readonly MaterialProperty EffectRimColor = new("_FrenselRTColor", 6);
    public static readonly MaterialProperty EffectRimOn = new("_FrenselRTParam", 7, 0);
    public static readonly MaterialProperty EffectRimAlpha = new("_FrenselRTAlpha", 7, 1);

    /// <summary>The strength of a pulsing rim light.</summary>
    public static readonly MaterialProperty RimPulse = new("_FrenselAlphaMultiply", 7, 2);

    /// <summary>The emissive strength.</summary>
    public static readonly MaterialProperty Emission = new("_emissionMultiply", 7, 3);

    /// <summary>0 is unchanged, 1 is greyscale.</summary>
    public static readonly MaterialProperty Gray = new("_gray", 8, 0);

    /// <summary>0 is unchanged, 1 is stone.</summary>
    public static readonly MaterialProperty Petrified = new("_PatrifyBlend", 8, 1);

    /// <summary>The visible fraction of a ring.</summary>
    public static readonly MaterialProperty RingAngle = new("_Angle", 8, 2);

    /// <summary>Scale (x, y) and offset (z, w) of the texture.</summary>
    public static readonly MaterialProperty TextureArea = new("_TextureArea", 9);

    public static MaterialProperty None => default;

    public bool Exists => _place != 0;

    /// <summary>Whether it is a colour rather than a single number.</summary>
    public bool IsColor { get; }

    internal int Index => _place - 1;

    /// <summary>Returns <see cref="None"/> for an unknown name; setting that does nothing.</summary>
    public static MaterialProperty Find(string name) => s_byName.GetValueOrDefault(name);
}
