using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>How surfaces and quads blend into the picture. Their colours are premultiplied by alpha.</summary>
internal static class Blending
{
    private const int One = 1, OneMinusAlpha = 0x0303, OneMinusSecondAlpha = 0x88FB, Add = 0x8006;

    /// <summary>Whether the picture's alpha tells the bloom what shines by itself.</summary>
    public static bool MarksGlow(DrawList list) => list.Effects is { Bloom: true };

    /// <summary>Call it before choosing a shader program, because a change of blending makes the drawing library drop that.</summary>
    public static void Begin() => Rlgl.SetBlendMode(Raylib_cs.BlendMode.AlphaPremultiply);

    /// <inheritdoc cref="Begin()"/>
    public static void Begin(DrawList list)
    {
        if (!MarksGlow(list))
        {
            Begin();
            return;
        }
        Rlgl.SetBlendFactorsSeparate(One, OneMinusAlpha, One, OneMinusSecondAlpha, Add, Add);
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.CustomSeparate);
    }
}
