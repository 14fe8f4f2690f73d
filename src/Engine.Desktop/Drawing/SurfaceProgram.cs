using System.Numerics;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>What a surface program is compiled for. Each variant leaves out the work that its surfaces don't need.</summary>
internal readonly record struct SurfaceVariant(
    SurfaceLook Look, BlendMode Blend, bool HasTexture, bool BlendsBones, bool HasShadows, bool HasFog, bool HasLargeFaces, bool MarksGlow)
{
    public string Constants =>
        ShaderProgram.Constant("look", (int)Look) + ShaderProgram.Constant("blend", (int)Blend)
        + ShaderProgram.Constant("hasTexture", HasTexture) + ShaderProgram.Constant("blendsBones", BlendsBones)
        + ShaderProgram.Constant("hasShadows", HasShadows) + ShaderProgram.Constant("hasFog", HasFog)
        + ShaderProgram.Constant("hasLargeFaces", HasLargeFaces) + ShaderProgram.Constant("marksGlow", MarksGlow);
}

/// <summary>One variant of the program for surfaces, with the lighting and fog of the list that is being drawn.</summary>
internal sealed class SurfaceProgram
{
    public const int TextureSlot = 0, RecordSlot = 1, ShadowSlot = 2;

    private readonly ShaderProgram _program;
    private readonly int _toClip, _firstDraw, _eye, _flatView, _ambient, _sunDirection, _sunColor;
    private readonly int _toShadow, _fogColor, _fogShape, _pointPlaces, _pointColors;
    private readonly Vector4[] _places = new Vector4[Lighting.MaxPoints];
    private readonly Vector4[] _colors = new Vector4[Lighting.MaxPoints];

    public SurfaceProgram(SurfaceVariant variant)
    {
        _program = new ShaderProgram("surface.vert", "surface.frag", variant.Constants);
        _toClip = _program.Find("toClip");
        _firstDraw = _program.Find("firstDraw");
        _eye = _program.Find("eye");
        _flatView = _program.Find("flatView");
        _ambient = _program.Find("ambient");
        _sunDirection = _program.Find("sunDirection");
        _sunColor = _program.Find("sunColor");
        _toShadow = _program.Find("toShadow");
        _fogColor = _program.Find("fogColor");
        _fogShape = _program.Find("fogShape");
        _pointPlaces = _program.Find("pointPlaces");
        _pointColors = _program.Find("pointColors");
        _program.Use();
        ShaderProgram.Set(_program.Find("mainTexture"), TextureSlot);
        ShaderProgram.Set(_program.Find("draws"), RecordSlot);
        ShaderProgram.Set(_program.Find("shadowMap"), ShadowSlot);
    }

    public void Use(DrawList list, in Matrix4x4 toClip, in Matrix4x4 toShadow)
    {
        _program.Use();
        ShaderProgram.Set(_toClip, toClip);
        ShaderProgram.Set(_eye, list.View.Position);
        ShaderProgram.Set(_flatView, list.View.IsFlat ? Vector3.Transform(Vector3.UnitZ, list.View.Rotation) : Vector3.Zero);
        var lighting = list.Lighting;
        ShaderProgram.Set(_ambient, lighting.Ambient.ToVector().AsVector3());
        ShaderProgram.Set(_sunDirection, Vector3.Normalize(lighting.Sun.Direction));
        ShaderProgram.Set(_sunColor, lighting.Sun.Color.ToVector().AsVector3() * lighting.Sun.Intensity);
        ShaderProgram.Set(_toShadow, toShadow);
        ShaderProgram.Set(_fogColor, lighting.Fog.Color.ToVector());
        ShaderProgram.Set(_fogShape, QuadPainter.FogShape(lighting.Fog));
        var points = lighting.Points;
        Array.Clear(_colors);
        for (var i = 0; i < points.Length; i++)
        {
            _places[i] = new Vector4(points[i].Position, 1 / Math.Max(points[i].Range, 1e-3f));
            _colors[i] = points[i].Color.ToVector() * points[i].Intensity;
        }
        ShaderProgram.Set(_pointPlaces, _places);
        ShaderProgram.Set(_pointColors, _colors);
    }

    public void Select(int firstDraw)
    {
        _program.Use();
        ShaderProgram.Set(_firstDraw, firstDraw);
    }
}
