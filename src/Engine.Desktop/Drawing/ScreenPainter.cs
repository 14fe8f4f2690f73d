using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// Renders the world off-screen, possibly smaller than the window, and copies it into the window
/// with bloom, tone mapping and vignette.
/// </summary>
internal sealed class ScreenPainter
{
    private const int GlowShrink = 4;

    /// <summary>The vignette is smooth, so it is computed in a small texture and stretched.</summary>
    private const int VignetteWidth = 160, VignetteHeight = 90;

    private readonly RenderTarget _picture = new(hasDepth: true);
    private readonly RenderTarget _glow = new(hasDepth: false);
    private readonly RenderTarget _glowAcross = new(hasDepth: false);
    private readonly RenderTarget _vignette = new(hasDepth: false);
    private readonly ShaderProgram _glowProgram = new("screen.vert", "glow.frag");
    private readonly ShaderProgram _finishProgram = new("screen.vert", "finish.frag");
    private readonly ShaderProgram _copyProgram = new("screen.vert", "copy.frag");
    private readonly ShaderProgram _vignetteProgram = new("screen.vert", "vignette.frag");
    private readonly int _direction, _texel, _glowStrength, _highRange, _vignetteColor, _aspect, _holes, _holeCount;
    private readonly uint _noVertices = Rlgl.LoadVertexArray();

    public ScreenPainter()
    {
        _direction = _glowProgram.Find("direction");
        _texel = _glowProgram.Find("texel");
        _glowProgram.Use();
        ShaderProgram.Set(_glowProgram.Find("picture"), 0);
        _glowStrength = _finishProgram.Find("glowStrength");
        _highRange = _finishProgram.Find("highRange");
        _vignetteColor = _vignetteProgram.Find("vignetteColor");
        _aspect = _vignetteProgram.Find("aspect");
        _holeCount = _vignetteProgram.Find("holeCount");
        _holes = _vignetteProgram.Find("holes");
        _finishProgram.Use();
        ShaderProgram.Set(_finishProgram.Find("picture"), 0);
        ShaderProgram.Set(_finishProgram.Find("glow"), 1);
    }

    public static bool IsNeeded(ScreenEffects? effects, in GraphicsQuality quality) =>
        effects != null && (effects.NeedsPass || quality.RenderScale < 1);

    public void Begin(int width, int height, ScreenEffects effects) => _picture.Use(width, height, effects.HighRange);

    /// <summary>Copies the off-screen image into its viewport.</summary>
    public void Finish(ScreenEffects effects, in WindowArea area)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        if (effects.Vignette)
            MakeVignette(effects);
        if (effects.Bloom || effects.HighRange)
        {
            CopyWithGlow(effects, area);
            Darken(effects);
            return;
        }

        // Darkening first is cheaper, since the picture may have only a quarter of the window's pixels.
        _picture.Use(_picture.Width, _picture.Height);
        Darken(effects);
        area.Use();
        _copyProgram.Use();
        Replace(_picture.Texture);
    }

    private void CopyWithGlow(ScreenEffects effects, in WindowArea area)
    {
        if (effects.Bloom)
            MakeGlow();
        area.Use();
        _finishProgram.Use();
        ShaderProgram.Set(_glowStrength, effects.Bloom ? 0.9f : 0f);
        ShaderProgram.Set(_highRange, effects.HighRange ? 1f : 0f);
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(effects.Bloom ? _glow.Texture : _picture.Texture);
        Replace(_picture.Texture);
    }

    private void MakeVignette(ScreenEffects effects)
    {
        _vignette.Use(VignetteWidth, VignetteHeight);
        _vignetteProgram.Use();
        ShaderProgram.Set(_vignetteColor, effects.VignetteColor.ToVector());
        ShaderProgram.Set(_aspect, _picture.Width / (float)_picture.Height);
        SetHoles(effects.Holes);
        Replace(Rlgl.GetTextureIdDefault());
    }

    /// <summary>Blends the vignette over the current target.</summary>
    private void Darken(ScreenEffects effects)
    {
        if (!effects.Vignette)
            return;
        _copyProgram.Use();
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.AlphaPremultiply);
        Cover(_vignette.Texture);
    }

    private void SetHoles(Vector4[] holes)
    {
        Span<Vector4> used = stackalloc Vector4[ScreenEffects.MaxHoles];
        var count = 0;
        foreach (var hole in holes)
        {
            if (hole.Z > 0 && count < used.Length)
                used[count++] = hole;
        }
        ShaderProgram.Set(_holeCount, count);
        ShaderProgram.Set(_holes, used);
    }

    private void MakeGlow()
    {
        var (width, height) = (Math.Max(_picture.Width / GlowShrink, 1), Math.Max(_picture.Height / GlowShrink, 1));
        _glowProgram.Use();
        ShaderProgram.Set(_texel, new Vector2(1f / _picture.Width, 1f / _picture.Height));
        Pass(_glow, _picture, Vector2.Zero);
        for (var i = 1; i <= 2; i++)
        {
            Pass(_glowAcross, _glow, new Vector2(1.4f * i / width, 0));
            Pass(_glow, _glowAcross, new Vector2(0, 1.4f * i / height));
        }

        void Pass(RenderTarget to, RenderTarget from, Vector2 direction)
        {
            to.Use(width, height);
            ShaderProgram.Set(_direction, direction);
            Replace(from.Texture);
        }
    }

    /// <summary>Like <see cref="Cover"/>, but without blending.</summary>
    private void Replace(uint texture)
    {
        Rlgl.DisableColorBlend();
        Cover(texture);
        Rlgl.EnableColorBlend();
    }

    /// <summary>Runs the current program on the whole target.</summary>
    private void Cover(uint texture)
    {
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }
}
