using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>The order in which a draw list is rendered.</summary>
public enum DrawOrder : byte
{
    /// <summary>Opaque meshes, then transparent ones from far to near, then quads by queue: for the world.</summary>
    Depth,

    /// <summary>In the order added, each on top: for screens.</summary>
    Added,
}

public enum DrawKind : byte
{
    Quads,
    Mesh,
    ClearDepth,
}

public readonly record struct DrawStep(DrawKind Kind, int Index);

/// <summary>One mesh to draw. Its bone matrices, if any, are in <see cref="DrawList.Poses"/>.</summary>
public readonly record struct MeshDraw(Mesh Mesh, Material Material, Matrix4x4 World, bool CastsShadow, int FirstBone, int BoneCount)
{
    public bool IsSkinned => BoneCount > 0;

    /// <summary>The largest of its scales along the three axes.</summary>
    public float Scale => MathF.Sqrt(Math.Max(World.X.LengthSquared(), Math.Max(World.Y.LengthSquared(), World.Z.LengthSquared())));
}

/// <summary>
/// Everything that one camera renders in a frame. The list and its buffers are reused in the next frame, so filling
/// it allocates nothing once it has grown.
/// </summary>
public sealed class DrawList
{
    /// <summary>The default render queue of quads.</summary>
    public const int QuadQueue = 3000;

    private readonly List<QuadBatch> _batches = [];
    private readonly List<DrawStep> _steps = [];
    private readonly List<MeshDraw> _meshes = [];
    private QuadVertex[] _vertices = new QuadVertex[1024];
    private Matrix4x4[] _poses = new Matrix4x4[64];
    private int _vertexCount;
    private int _poseCount;
    private int _batchCount;
    private bool _batchIsOpen;

    internal DrawList()
    {
    }

    public Viewpoint View { get; private set; } = null!;
    public Lighting Lighting { get; private set; } = null!;

    /// <summary>The post-processing effects; null for a screen.</summary>
    public ScreenEffects? Effects { get; private set; }

    public DrawOrder Order { get; private set; }

    /// <summary>Applies to the quads added from now on.</summary>
    public ClipRegion Clip { get; set; }

    public ReadOnlySpan<QuadVertex> Vertices => _vertices.AsSpan(0, _vertexCount);
    public ReadOnlySpan<Matrix4x4> Poses => _poses.AsSpan(0, _poseCount);
    public ReadOnlySpan<MeshDraw> Meshes => CollectionsMarshal.AsSpan(_meshes);
    public ReadOnlySpan<DrawStep> Steps => CollectionsMarshal.AsSpan(_steps);
    public ReadOnlySpan<QuadBatch> Batches => CollectionsMarshal.AsSpan(_batches)[.._batchCount];

    internal void Begin(Viewpoint view, Lighting lighting, DrawOrder order, ScreenEffects? effects)
    {
        (View, Lighting, Order, Effects) = (view, lighting, order, effects);
        Clip = ClipRegion.None;
        foreach (var batch in Batches)
            batch.Clear();
        _steps.Clear();
        _meshes.Clear();
        _vertexCount = _poseCount = _batchCount = 0;
        _batchIsOpen = false;
    }

    /// <summary>
    /// Reserves quads with one texture. The caller fills in position, uv and colour of four corners each, in
    /// the order that <see cref="QuadVertex"/> documents, before the next call.
    /// </summary>
    public Span<QuadVertex> AddQuads(Texture texture, int count, QuadStyle style = QuadStyle.Normal, int queue = QuadQueue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(count, QuadBatch.MaxQuads);
        var batch = FindBatch(texture, count, queue, out var textureSlot, out var clipSlot);
        batch.QuadCount += count;
        var first = _vertexCount;
        _vertexCount += count * 4;
        if (_vertexCount > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(_vertexCount, 2 * _vertices.Length));
        var vertices = _vertices.AsSpan(first, count * 4);
        var isAlphaOnly = texture.Format == PixelFormat.Alpha ? (byte)1 : (byte)0;
        foreach (ref var vertex in vertices)
        {
            vertex.TextureSlot = textureSlot;
            vertex.ClipSlot = clipSlot;
            vertex.Style = style;
            vertex.IsAlphaOnly = isAlphaOnly;
        }
        return vertices;
    }

    /// <summary>Adds cached quads, transformed and faded.</summary>
    public void AddQuads(Texture texture, ReadOnlySpan<QuadVertex> corners, in Matrix4x4 place, float alpha = 1,
        QuadStyle style = QuadStyle.Normal, int queue = QuadQueue)
    {
        if (alpha <= 0 || corners.IsEmpty)
            return;
        var vertices = AddQuads(texture, corners.Length / 4, style, queue);
        var fade = (int)(Math.Min(alpha, 1) * 256);
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            ref var vertex = ref vertices[i];
            vertex.Position = Vector3.Transform(corner.Position, place);
            vertex.Uv = corner.Uv;
            vertex.Color = corner.Color with { A = (byte)(corner.Color.A * fade >> 8) };
        }
    }

    /// <summary>Adds a rigid mesh.</summary>
    public void AddMesh(Mesh mesh, Material material, in Matrix4x4 world, bool castsShadow = true) =>
        Add(new MeshDraw(mesh, material, world, castsShadow, 0, 0));

    /// <summary>
    /// Adds a skinned mesh and returns a span with one matrix per bone, in the mesh's order: the bone's
    /// bind pose times its world matrix. The caller fills it before the next call.
    /// <paramref name="world"/> is only the approximate position.
    /// </summary>
    public Span<Matrix4x4> AddSkinned(Mesh mesh, Material material, in Matrix4x4 world, bool castsShadow = true)
    {
        var count = mesh.BindPoses.Length;
        var first = _poseCount;
        _poseCount += count;
        if (_poseCount > _poses.Length)
            Array.Resize(ref _poses, Math.Max(_poseCount, 2 * _poses.Length));
        Add(new MeshDraw(mesh, material, world, castsShadow, first, count));
        return _poses.AsSpan(first, count);
    }

    /// <summary>Clears the depth buffer before the meshes added from now on, for a model inside a screen.</summary>
    public void ClearDepth()
    {
        _steps.Add(new DrawStep(DrawKind.ClearDepth, 0));
        _batchIsOpen = false;
    }

    /// <summary>Sorts the batches by render queue, for <see cref="DrawOrder.Depth"/>.</summary>
    internal void SortBatches() =>
        CollectionsMarshal.AsSpan(_batches)[.._batchCount].Sort(static (a, b) =>
            a.Queue != b.Queue ? a.Queue.CompareTo(b.Queue) : a.FirstQuad.CompareTo(b.FirstQuad));

    private void Add(in MeshDraw draw)
    {
        _steps.Add(new DrawStep(DrawKind.Mesh, _meshes.Count));
        _meshes.Add(draw);
        if (Order == DrawOrder.Added)
            _batchIsOpen = false;
    }

    private QuadBatch FindBatch(Texture texture, int count, int queue, out byte textureSlot, out byte clipSlot)
    {
        if (_batchIsOpen)
        {
            var open = _batches[_batchCount - 1];
            var fits = open.QuadCount + count <= QuadBatch.MaxQuads && (open.Queue == queue || Order == DrawOrder.Added);
            if (fits && open.TryFindSlots(texture, Clip, out textureSlot, out clipSlot))
                return open;
        }
        if (_batchCount == _batches.Count)
            _batches.Add(new QuadBatch());
        var batch = _batches[_batchCount];
        batch.Begin(_vertexCount / 4, queue);
        _steps.Add(new DrawStep(DrawKind.Quads, _batchCount++));
        _batchIsOpen = true;
        batch.TryFindSlots(texture, Clip, out textureSlot, out clipSlot);
        return batch;
    }
}
