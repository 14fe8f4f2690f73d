using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The post-processing of the world: the vignette, and an off-screen target, possibly smaller than the window, that is copied
/// into the window with bloom and tone mapping.
/// </summary>
internal sealed class ScreenPainter
{
    private const int GlowShrink = 4;

    /// <summary>The vignette is smooth, so it is computed in a small texture and stretched.</summary>
    private const int VignetteWidth = 160, VignetteHeight = 90;

    private readonly RenderTarget _picture;
    private readonly SmoothTarget? _smooth;
    private readonly RenderTarget _glow = new(hasDepth: false);
    private readonly RenderTarget _glowAcross = new(hasDepth: false);
    private readonly RenderTarget _vignette = new(hasDepth: false);
    private readonly ShaderProgram _glowProgram = new("screen.vert", "glow.frag");
    private readonly ShaderProgram _finishProgram = new("screen.vert", "finish.frag");
    private readonly ShaderProgram _copyProgram = new("screen.vert", "copy.frag");
    private readonly ShaderProgram _vignetteProgram = new("screen.vert", "vignette.frag");
    private readonly int _direction, _texel, _hasGlow, _highRange, _vignetteColor, _aspect, _holes, _holeCount;
    private readonly uint _noVertices = Rlgl.LoadVertexArray();

    /// <param name="isSmooth">Whether the off-screen target is anti-aliased.</param>
    public ScreenPainter(bool isSmooth)
    {
        _picture = new RenderTarget(hasDepth: !isSmooth);
        _smooth = isSmooth ? new SmoothTarget() : null;
        _direction = _glowProgram.Find("direction");
        _texel = _glowProgram.Find("texel");
        _glowProgram.Use();
        ShaderProgram.Set(_glowProgram.Find("picture"), 0);
        _hasGlow = _finishProgram.Find("hasGlow");
        _highRange = _finishProgram.Find("highRange");
        _vignetteColor = _vignetteProgram.Find("vignetteColor");
        _aspect = _vignetteProgram.Find("aspect");
        _holeCount = _vignetteProgram.Find("holeCount");
        _holes = _vignetteProgram.Find("holes");
        _finishProgram.Use();
        ShaderProgram.Set(_finishProgram.Find("picture"), 0);
        ShaderProgram.Set(_finishProgram.Find("glow"), 1);
    }

    public void BeginOffScreen(ScreenEffects effects, in WindowArea target)
    {
        if (_smooth != null)
            _smooth.Use(target.Width, target.Height, effects.HighRange);
        else
            _picture.Use(target.Width, target.Height, effects.HighRange);
    }

    public void CopyToWindow(ScreenEffects effects, in WindowArea area)
    {
        _smooth?.CopyTo(_picture);
        if (effects.Bloom)
            MakeGlow();
        area.Use();
        if (effects.Bloom || effects.HighRange)
        {
            _finishProgram.Use();
            ShaderProgram.Set(_hasGlow, effects.Bloom ? 1f : 0f);
            ShaderProgram.Set(_highRange, effects.HighRange ? 1f : 0f);
            GpuTexture.Bind(1, effects.Bloom ? _glow.Texture : _picture.Texture);
        }
        else
        {
            _copyProgram.Use();
        }
        Replace(_picture.Texture);
    }

    /// <summary>Renders the vignette's texture. Call it before the world is drawn, since it changes the target.</summary>
    public void PrepareVignette(ScreenEffects effects, in WindowArea area)
    {
        _vignette.Use(VignetteWidth, VignetteHeight);
        _vignetteProgram.Use();
        ShaderProgram.Set(_vignetteColor, effects.VignetteColor.ToVector());
        ShaderProgram.Set(_aspect, area.Width / (float)area.Height);
        SetHoles(effects.Holes);
        Replace(Rlgl.GetTextureIdDefault());
    }

    /// <summary>Blends the vignette over the current target.</summary>
    public void DrawVignette()
    {
        Blending.Begin();
        _copyProgram.Use();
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
            Pass(_glowAcross, _glow, new Vector2(1.8f * i / width, 0));
            Pass(_glow, _glowAcross, new Vector2(0, 1.8f * i / height));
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
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        GpuTexture.Bind(0, texture);
        Rlgl.EnableVertexArray(_noVertices);
        Rlgl.DrawVertexArray(0, 3);
    }
}
