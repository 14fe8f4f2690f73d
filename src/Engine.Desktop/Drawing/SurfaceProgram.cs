using System.Numerics;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>The program for surfaces, with the light and air of the list that is being drawn.</summary>
internal sealed class SurfaceProgram
{
    /// <summary>Leaves out textures, special looks and blended bones, which makes it several times cheaper without a graphics card.</summary>
    public const string PlainVariant = "PLAIN";

    private readonly ShaderProgram _program;
    private readonly int _toClip, _firstDraw, _look, _blend, _eye, _flatView, _ambient, _sunDirection, _sunColor;
    private readonly int _toShadow, _shadowTexel, _fogColor, _fogShape, _pointCount, _pointPlaces, _pointColors;
    private readonly Vector4[] _places = new Vector4[Lighting.MaxPoints];
    private readonly Vector4[] _colors = new Vector4[Lighting.MaxPoints];

    public SurfaceProgram(string? variant = null)
    {
        _program = new ShaderProgram("surface.vert", "surface.frag", variant);
        _toClip = _program.Find("toClip");
        _firstDraw = _program.Find("firstDraw");
        _look = _program.Find("look");
        _blend = _program.Find("blend");
        _eye = _program.Find("eye");
        _flatView = _program.Find("flatView");
        _ambient = _program.Find("ambient");
        _sunDirection = _program.Find("sunDirection");
        _sunColor = _program.Find("sunColor");
        _toShadow = _program.Find("toShadow");
        _shadowTexel = _program.Find("shadowTexel");
        _fogColor = _program.Find("fogColor");
        _fogShape = _program.Find("fogShape");
        _pointCount = _program.Find("pointCount");
        _pointPlaces = _program.Find("pointPlaces");
        _pointColors = _program.Find("pointColors");
        _program.Use();
        ShaderProgram.Set(_program.Find("mainTexture"), 0);
        ShaderProgram.Set(_program.Find("draws"), 1);
        ShaderProgram.Set(_program.Find("shadowMap"), 2);
    }

    public void Use(DrawList list, in Matrix4x4 toClip, in Matrix4x4 toShadow, int shadowResolution)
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
        ShaderProgram.Set(_shadowTexel, shadowResolution == 0 ? 0f : 1f / shadowResolution);
        ShaderProgram.Set(_fogColor, lighting.Fog.Color.ToVector());
        ShaderProgram.Set(_fogShape, QuadPainter.FogShape(lighting.Fog));
        var points = lighting.Points;
        for (var i = 0; i < points.Length; i++)
        {
            _places[i] = new Vector4(points[i].Position, points[i].Range);
            _colors[i] = points[i].Color.ToVector() * points[i].Intensity;
        }
        ShaderProgram.Set(_pointCount, points.Length);
        ShaderProgram.Set(_pointPlaces, _places);
        ShaderProgram.Set(_pointColors, _colors);
    }

    public void Select(Shader shader, int firstDraw)
    {
        _program.Use();
        ShaderProgram.Set(_look, (int)shader.Look);
        ShaderProgram.Set(_blend, (int)shader.Blend);
        ShaderProgram.Set(_firstDraw, firstDraw);
    }
}
