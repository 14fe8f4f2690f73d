namespace Engine.Graphics;

/// <summary>The variants of the surface shader.</summary>
public enum SurfaceLook : byte
{
    /// <summary>Lit by the scene, with shadows and fog.</summary>
    Lit,

    /// <summary>Ignores lighting.</summary>
    Unlit,

    /// <summary>Covered in ice.</summary>
    Frozen,

    /// <summary>Turns to stone as <see cref="MaterialProperty.Petrified"/> says.</summary>
    Stone,

    /// <summary>Nearly invisible, but for its edges.</summary>
    Stealth,

    /// <summary>A dark ghost with glowing edges.</summary>
    Shadow,

    /// <summary>A flat ring, of which <see cref="MaterialProperty.RingAngle"/> shows a part.</summary>
    Ring,
}

public enum BlendMode : byte
{
    /// <summary>Opaque.</summary>
    Solid,
    Transparent,
    Additive,
}

/// <summary>A named way to draw a surface.</summary>
public sealed class Shader
{
    /// <summary>From this queue on, meshes are drawn from far to near, after all opaque ones.</summary>
    public const int TransparentQueue = 2501;

    private static readonly Dictionary<string, Shader> s_byName = [];

    private Shader(string name, SurfaceLook look, BlendMode blend = BlendMode.Solid, bool twoSided = false)
    {
        Name = name;
        Look = look;
        Blend = blend;
        IsTwoSided = twoSided;
        s_byName.Add(name, this);
    }

    public static readonly Shader Lit = new("Lit", SurfaceLook.Lit);
    public static readonly Shader LitTransparent = new("Lit/Transparent", SurfaceLook.Lit, BlendMode.Transparent);
    public static readonly Shader Unlit = new("Unlit", SurfaceLook.Unlit);
    public static readonly Shader UnlitTransparent = new("Unlit/Transparent", SurfaceLook.Unlit, BlendMode.Transparent, twoSided: true);
    public static readonly Shader Glow = new("Unlit/Additive", SurfaceLook.Unlit, BlendMode.Additive, twoSided: true);
    public static readonly Shader Ring = new("Effect/Ring", SurfaceLook.Ring, BlendMode.Additive, twoSided: true);
    public static readonly Shader Frozen = new("Figure/Frozen", SurfaceLook.Frozen);
    public static readonly Shader Stone = new("Figure/Stone", SurfaceLook.Stone);
    public static readonly Shader Stealth = new("Figure/Stealth", SurfaceLook.Stealth, BlendMode.Transparent);
    public static readonly Shader Shadow = new("Figure/Shadow", SurfaceLook.Shadow, BlendMode.Transparent);

    public string Name { get; }
    public SurfaceLook Look { get; }
    public BlendMode Blend { get; }
    public bool IsTwoSided { get; }
    public int DefaultQueue => Blend == BlendMode.Solid ? 2000 : 3000;

    public static Shader? Find(string name) => s_byName.GetValueOrDefault(name);
}
