using System.Numerics;
using Engine.Graphics;
using Raylib_cs;
using BlendMode = Engine.Graphics.BlendMode;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the meshes of a list; consecutive ones that share mesh, texture and shader take one call.</summary>
internal sealed class SurfacePainter
{
    /// <summary>Point lights are computed at the vertices, unless these are farther apart than this.</summary>
    private const float LongestEdgeLitByVertex = 3;

    private readonly Dictionary<SurfaceVariant, SurfaceProgram> _programs = [];
    private readonly ShadowMap _shadows = new();
    private readonly MeshQueue _queue = new();

    /// <summary>One for each list of a frame, because overwriting records that are in use would wait for the driver.</summary>
    private readonly List<DrawRecords> _records = [];

    /// <summary>The programs that have been given the current list's camera and lighting.</summary>
    private readonly HashSet<SurfaceProgram> _prepared = [];
    private (DrawList List, DrawRecords Records, Matrix4x4 ToClip, bool HasShadows) _current;

    /// <summary>Makes a list the current one: uploads its meshes' data and renders its shadow map.</summary>
    /// <param name="height">Of the target, in pixels.</param>
    public void Load(int listIndex, DrawList list, in Matrix4x4 toClip, int height, int shadowResolution)
    {
        while (_records.Count <= listIndex)
            _records.Add(new DrawRecords());
        var isWorld = list.Order == DrawOrder.Depth;
        var hasShadows = isWorld && list.Lighting.Sun.CastsShadows && shadowResolution > 0;
        _current = (list, _records[listIndex], toClip, hasShadows);
        if (isWorld)
            _queue.QueueVisible(list, height);
        _current.Records.Load(isWorld ? _queue.Draws : list.Meshes, list.Poses);
        if (hasShadows)
            _shadows.Render(list, shadowResolution);
    }

    public void Begin()
    {
        _prepared.Clear();
        GpuTexture.Bind(SurfaceProgram.RecordSlot, _current.Records.Texture);
        GpuTexture.Bind(SurfaceProgram.ShadowSlot, _shadows.Texture);
        Rlgl.EnableDepthTest();
        Rlgl.SetCullFace(0);        // the world is left-handed, so its front faces are the driver's back faces
        Blending.Begin(_current.List);
    }

    /// <summary>Draws all meshes of a depth-sorted list.</summary>
    public void DrawAll()
    {
        foreach (ref readonly var run in _queue.Runs)
            Draw(run);
    }

    /// <summary>Draws one mesh of a list that is drawn in the order added.</summary>
    public void DrawOne(int mesh) => Draw(new MeshRun(_current.List.Meshes[mesh], mesh, 1));

    private void Draw(in MeshRun run)
    {
        var (mesh, material) = (run.First.Mesh, run.First.Material);
        var shader = material.Shader;
        if (material.Texture != null)
            GpuTexture.Bind(SurfaceProgram.TextureSlot, material.Texture);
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
        var hasLargeFaces = mesh.LongestEdge > LongestEdgeLitByVertex;
        var hasFog = _current.List.Lighting.Fog.IsOn;
        var marksGlow = Blending.MarksGlow(_current.List);
        var variant = new SurfaceVariant(
            shader.Look, shader.Blend, material.Texture != null, mesh.BlendsBones, _current.HasShadows, hasFog, hasLargeFaces, marksGlow);
        Prepare(variant).Select(run.Start);
        GpuMesh.Draw(mesh, run.Count);
        Rlgl.EnableColorBlend();
    }

    private SurfaceProgram Prepare(SurfaceVariant variant)
    {
        if (!_programs.TryGetValue(variant, out var program))
            _programs[variant] = program = new SurfaceProgram(variant);
        if (_prepared.Add(program))
            program.Use(_current.List, _current.ToClip, _shadows.Lookup);
        return program;
    }
}
