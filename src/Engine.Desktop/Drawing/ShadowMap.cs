using System.Numerics;
using Engine.Graphics;
using Raylib_cs;
using Mesh = Engine.Graphics.Mesh;

namespace Engine.Desktop.Drawing;

/// <summary>The depth map of the sun's shadows.</summary>
internal sealed class ShadowMap
{
    /// <summary>Nothing casts a shadow farther away from the camera than this.</summary>
    private const float Distance = 80;

    /// <summary>Shadows fall on the ground from things up to this high.</summary>
    private const float Height = 4;

    private const float Depth = 60;

    private static readonly Viewpoint s_sun = new() { IsFlat = true, Aspect = 1 };

    private readonly ShaderProgram _program = new("surface.vert", "shadow.frag", default(SurfaceVariant).Constants);
    private readonly int _toClip, _firstDraw;
    private uint _buffer;

    public ShadowMap()
    {
        _toClip = _program.Find("toClip");
        _firstDraw = _program.Find("firstDraw");
        _program.Use();
        ShaderProgram.Set(_program.Find("draws"), 1);
    }

    public int Resolution { get; private set; }
    public uint Texture { get; private set; }

    /// <summary>
    /// The sun's view of the ground that the camera sees. It moves in whole texels and grows in steps, so that
    /// the edges of shadows stand still while the camera moves.
    /// </summary>
    public static Matrix4x4 Fit(Viewpoint view, Vector3 sunDirection, int resolution)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            var far = view.FromViewport(new Vector3(corner & 1, corner >> 1, Distance));
            foreach (var height in (ReadOnlySpan<float>)[0, Height])
            {
                var share = far.Y < height && view.Position.Y > height ? (view.Position.Y - height) / (view.Position.Y - far.Y) : 1;
                var point = Vector3.Lerp(view.Position, far, share);
                min = Vector3.Min(min, point);
                max = Vector3.Max(max, point);
            }
        }
        var radius = MathF.Ceiling(Vector3.Distance(min, max) / 2 / 2) * 2;
        var rotation = Angles.Looking(sunDirection);
        var center = Vector3.Transform((min + max) / 2, Quaternion.Conjugate(rotation));
        var pixel = 2 * radius / resolution;
        center.X = MathF.Floor(center.X / pixel) * pixel;
        center.Y = MathF.Floor(center.Y / pixel) * pixel;
        s_sun.Height = 2 * radius;
        s_sun.Rotation = rotation;
        s_sun.Position = Vector3.Transform(center, rotation);
        s_sun.Near = -radius - Depth;
        s_sun.Far = radius + Depth;
        return s_sun.View * s_sun.Projection * GraphicsDevice.DepthToDriver;
    }

    public void Begin(int resolution, in Matrix4x4 toClip, uint records)
    {
        if (resolution != Resolution)
            Resize(resolution);
        Rlgl.EnableFramebuffer(_buffer);
        Rlgl.Viewport(0, 0, resolution, resolution);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        Rlgl.DisableBackfaceCulling();
        _program.Use();
        ShaderProgram.Set(_toClip, toClip);
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(records);
    }

    public void Draw(Mesh mesh, int firstDraw, int count)
    {
        ShaderProgram.Set(_firstDraw, firstDraw);
        GpuMesh.Draw(mesh, count);
    }

    public static void End() => Rlgl.DisableFramebuffer();

    private void Resize(int resolution)
    {
        if (_buffer != 0)
            Rlgl.UnloadFramebuffer(_buffer);        // together with its texture
        Resolution = resolution;
        Texture = Rlgl.LoadTextureDepth(resolution, resolution, false);
        _buffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_buffer, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }
}
