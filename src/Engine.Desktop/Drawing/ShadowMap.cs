using System.Numerics;
using Engine.Graphics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The depth map of the sun's shadows.</summary>
internal sealed class ShadowMap
{
    /// <summary>Nothing casts a shadow farther away from the camera than this.</summary>
    private const float Distance = 80;

    /// <summary>Shadows fall on the ground from things up to this high.</summary>
    private const float Height = 4;

    private const float Depth = 60;

    private readonly Viewpoint _sun = new() { IsFlat = true, Aspect = 1 };
    private readonly MeshQueue _casters = new();
    private readonly DrawRecords _records = new();
    private readonly ShaderProgram _program = new("shadow.vert", "shadow.frag", ShaderProgram.Constant("blendsBones", false));
    private readonly int _toClip, _firstDraw;
    private uint _buffer;
    private int _resolution;

    public ShadowMap()
    {
        _toClip = _program.Find("toClip");
        _firstDraw = _program.Find("firstDraw");
        _program.Use();
        ShaderProgram.Set(_program.Find("draws"), SurfaceProgram.RecordSlot);
    }

    public uint Texture { get; private set; }

    /// <summary>Projects the world into the map as it was last rendered, with a bias that keeps thin things from shadowing themselves.</summary>
    public Matrix4x4 Lookup { get; private set; }

    public void Render(DrawList list, int resolution)
    {
        if (resolution != _resolution)
            Resize(resolution);
        Fit(list.View, list.Lighting.Sun.Direction);
        _casters.QueueShadowCasters(list, _sun, resolution);
        _records.Load(_casters.Draws, list.Poses);

        Rlgl.EnableFramebuffer(_buffer);
        Rlgl.Viewport(0, 0, resolution, resolution);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        // Only the sides that face away from the sun are drawn, so that a lit surface can't shadow itself.
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(1);
        _program.Use();
        ShaderProgram.Set(_toClip, GraphicsDevice.ToClip(_sun));
        GpuTexture.Bind(SurfaceProgram.RecordSlot, _records.Texture);
        foreach (ref readonly var run in _casters.Runs)
        {
            ShaderProgram.Set(_firstDraw, run.Start);
            GpuMesh.Draw(run.First.Mesh, run.Count);
        }
    }

    /// <summary>
    /// Aims the sun's view at the ground that the camera sees. It moves in whole texels and grows in steps, so that
    /// the edges of shadows stand still while the camera moves.
    /// </summary>
    private void Fit(Viewpoint view, Vector3 sunDirection)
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
        var pixel = 2 * radius / _resolution;
        center.X = MathF.Floor(center.X / pixel) * pixel;
        center.Y = MathF.Floor(center.Y / pixel) * pixel;
        _sun.Height = 2 * radius;
        _sun.Rotation = rotation;
        _sun.Position = Vector3.Transform(center, rotation);
        _sun.Near = -radius - Depth;
        _sun.Far = radius + Depth;
        Lookup = Matrix4x4.CreateTranslation(-sunDirection * pixel) * GraphicsDevice.ToClip(_sun);
    }

    private void Resize(int resolution)
    {
        if (_buffer != 0)
            Rlgl.UnloadFramebuffer(_buffer);        // together with its texture
        _resolution = resolution;
        Texture = Rlgl.LoadTextureDepth(resolution, resolution, false);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(Texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Driver.EnableDepthComparison(Texture);
        _buffer = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(_buffer, Texture, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
    }
}
