using System.Numerics;

namespace Engine.Graphics;

/// <summary>Post-processing of a rendered view of the world.</summary>
public sealed class ScreenEffects
{
    public const int MaxHoles = 15;

    /// <summary>Bright areas bleed into their surroundings.</summary>
    public bool Bloom { get; set; }

    /// <summary>Renders in high dynamic range.</summary>
    public bool HighRange { get; set; }

    /// <summary>Darkens the edges of the view, except for the holes.</summary>
    public bool Vignette { get; set; }

    public Color VignetteColor { get; set; } = Color.Black;

    /// <summary>Circles of light in the vignette: centre (0 to 1), radius as a fraction of the width, strength. All zero: none.</summary>
    public Vector4[] Holes { get; set; } = new Vector4[MaxHoles];
}
