using System.Numerics;

namespace Engine.Graphics;

/// <summary>What is done to a finished picture of the world.</summary>
public sealed class ScreenEffects
{
    public const int MaxHoles = 15;

    /// <summary>Bright places shine over their surroundings.</summary>
    public bool Bloom { get; set; }

    /// <summary>Bright colours keep their differences until the picture is finished.</summary>
    public bool HighRange { get; set; }

    /// <summary>Darkness around the middle of the picture, but for the holes.</summary>
    public bool Vignette { get; set; }

    public Color VignetteColor { get; set; } = Color.Black;

    /// <summary>Circles of light in the vignette: centre (0 to 1), radius as a share of the width, strength. All zero: none.</summary>
    public Vector4[] Holes { get; set; } = new Vector4[MaxHoles];

    internal bool NeedsPass => Bloom || HighRange || Vignette;
}
