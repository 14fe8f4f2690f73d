using System.Numerics;
using Engine.Graphics;
using Raylib_cs;
using BlendMode = Engine.Graphics.BlendMode;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the meshes of a list; neighbours that share mesh, texture and shader take one call.</summary>
internal sealed class SurfacePainter
{
    private const int TextureSlot = 0, RecordSlot = 1, ShadowSlot = 2;

    private readonly SurfaceProgram _program = new();
    private readonly SurfaceProgram _plainProgram = new(SurfaceProgram.PlainVariant);
    private readonly ShadowMap _shadows = new();
    private readonly List<MeshQueue> _queues = [];

    /// <summary>Decides what is drawn in which order, and hands its data over.</summary>
    public void Load(int listIndex, DrawList list, in Matrix4x4 toClip, in GraphicsQuality quality)
    {
        while (_queues.Count <= listIndex)
            _queues.Add(new MeshQueue());
        var queue = _queues[listIndex];
        queue.HasShadows = list.Order == DrawOrder.Depth && list.Lighting.Sun.CastsShadows && quality.ShadowResolution > 0;
        if (queue.HasShadows)
            queue.ToShadow = ShadowMap.Fit(list.View, list.Lighting.Sun.Direction, quality.ShadowResolution);
        queue.Load(list, toClip);
    }

    /// <summary>Draws what the sun sees, before the picture itself is begun.</summary>
    public void DrawShadows(int listIndex, DrawList list, in GraphicsQuality quality)
    {
        var queue = _queues[listIndex];
        if (!queue.HasShadows || queue.Order.IsEmpty)
            return;
        _shadows.Begin(quality.ShadowResolution, queue.ToShadow, queue.Records);
        foreach (var run in queue.Runs)
        {
            if (run.First.CastsShadow && run.First.Material.Shader.Blend == BlendMode.Solid)
                _shadows.Draw(run.First.Mesh, run.Start, run.Count);
        }
        ShadowMap.End();
    }

    public void Begin(int listIndex, DrawList list, in Matrix4x4 toClip)
    {
        var queue = _queues[listIndex];
        var shadowResolution = queue.HasShadows ? _shadows.Resolution : 0;
        _program.Use(list, toClip, queue.ToShadow, shadowResolution);
        _plainProgram.Use(list, toClip, queue.ToShadow, shadowResolution);
        Bind(RecordSlot, queue.Records);
        Bind(ShadowSlot, queue.HasShadows ? _shadows.Texture : Rlgl.GetTextureIdDefault());
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);        // the world is left-handed, so its fronts are the driver's backs
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.AlphaPremultiply);
    }

    /// <summary>Draws all meshes of a list that sorts them itself.</summary>
    public void DrawAll(int listIndex)
    {
        foreach (var run in _queues[listIndex].Runs)
            Draw(run);
    }

    /// <summary>Draws one mesh of a list that keeps the order of its things.</summary>
    public void DrawOne(DrawList list, int mesh) => Draw(new MeshRun(list.Meshes[mesh], mesh, 1));

    private void Draw(in MeshRun run)
    {
        var material = run.First.Material;
        var shader = material.Shader;
        Bind(TextureSlot, GpuTexture.IdOf(material.Texture ?? Texture.White));
        if (shader.IsTwoSided)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
        if (shader.Blend == BlendMode.Solid)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        var isPlain = shader == Engine.Graphics.Shader.Lit && material.Texture == null && !run.First.Mesh.BlendsBones;
        (isPlain ? _plainProgram : _program).Select(shader, run.Start);
        GpuMesh.Draw(run.First.Mesh, run.Count);
    }

    private static void Bind(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }
}
