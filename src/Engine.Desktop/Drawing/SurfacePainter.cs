using System.Numerics;
using Engine.Graphics;
using Raylib_cs;
using BlendMode = Engine.Graphics.BlendMode;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the meshes of a list; consecutive ones that share mesh, texture and shader take one call.</summary>
internal sealed class SurfacePainter
{
    private const int TextureSlot = 0, RecordSlot = 1, ShadowSlot = 2;

    private readonly Dictionary<SurfaceVariant, SurfaceProgram> _programs = [];
    private readonly ShadowMap _shadows = new();
    private readonly List<MeshQueue> _queues = [];

    /// <summary>The programs that have been given the current list's camera and lighting.</summary>
    private readonly HashSet<SurfaceProgram> _prepared = [];
    private (DrawList List, MeshQueue Queue, Matrix4x4 ToClip) _current;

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

    /// <summary>Renders the shadow map, before the main pass.</summary>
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
        _current = (list, queue, toClip);
        _prepared.Clear();
        Bind(RecordSlot, queue.Records);
        Bind(ShadowSlot, queue.HasShadows ? _shadows.Texture : Rlgl.GetTextureIdDefault());
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);        // the world is left-handed, so its front faces are the driver's back faces
        Rlgl.SetBlendMode(Raylib_cs.BlendMode.AlphaPremultiply);
    }

    /// <summary>Draws all meshes of a depth-sorted list.</summary>
    public void DrawAll(int listIndex)
    {
        foreach (var run in _queues[listIndex].Runs)
            Draw(run);
    }

    /// <summary>Draws one mesh of a list that is drawn in the order added.</summary>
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
        {
            Rlgl.EnableDepthMask();
            Rlgl.DisableColorBlend();
        }
        else
        {
            Rlgl.DisableDepthMask();
        }
        var variant = new SurfaceVariant(shader.Look, shader.Blend, material.Texture != null, run.First.Mesh.BlendsBones, _current.Queue.HasShadows);
        Prepare(variant).Select(run.Start);
        GpuMesh.Draw(run.First.Mesh, run.Count);
        Rlgl.EnableColorBlend();
    }

    private SurfaceProgram Prepare(SurfaceVariant variant)
    {
        if (!_programs.TryGetValue(variant, out var program))
            _programs[variant] = program = new SurfaceProgram(variant);
        if (_prepared.Add(program))
            program.Use(_current.List, _current.ToClip, _current.Queue.ToShadow, _shadows.Resolution);
        return program;
    }

    private static void Bind(int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
    }
}
