using System.Numerics;
using Engine.Graphics;

namespace Engine.Desktop.Drawing;

/// <summary>Consecutive draws that fit into one instanced call; their records start at <paramref name="Start"/>.</summary>
internal readonly record struct MeshRun(MeshDraw First, int Start, int Count);

/// <summary>Sorts the meshes of one draw list.</summary>
internal sealed class MeshQueue
{
    private readonly DrawRecords _records = new();
    private readonly List<MeshRun> _runs = [];
    private ulong[] _keys = new ulong[64];
    private int[] _order = new int[64];
    private int _count;

    public bool HasShadows;
    public Matrix4x4 ToShadow;

    public uint Records => _records.Texture;
    public ReadOnlySpan<int> Order => _order.AsSpan(0, _count);
    public List<MeshRun> Runs => _runs;

    public void Load(DrawList list, in Matrix4x4 toClip)
    {
        var meshes = list.Meshes;
        _count = 0;
        _runs.Clear();
        if (meshes.IsEmpty)
            return;
        if (meshes.Length > _keys.Length)
        {
            _keys = new ulong[2 * meshes.Length];
            _order = new int[2 * meshes.Length];
        }
        var isSorted = list.Order == DrawOrder.Depth;
        for (var i = 0; i < meshes.Length; i++)
        {
            if (isSorted && !IsVisible(meshes[i], toClip) && !(HasShadows && IsVisible(meshes[i], ToShadow)))
                continue;
            _keys[_count] = isSorted ? KeyOf(meshes[i], list.View) : (ulong)i;
            _order[_count++] = i;
        }
        if (_count == 0)
            return;
        _keys.AsSpan(0, _count).Sort(_order.AsSpan(0, _count));
        _records.Load(list, Order);
        if (isSorted)
            FindRuns(meshes);
    }

    private void FindRuns(ReadOnlySpan<MeshDraw> meshes)
    {
        var start = 0;
        for (var i = 1; i <= _count; i++)
        {
            if (i < _count && CanShareCall(meshes[_order[start]], meshes[_order[i]]))
                continue;
            _runs.Add(new MeshRun(meshes[_order[start]], start, i - start));
            start = i;
        }
    }

    private static bool CanShareCall(in MeshDraw a, in MeshDraw b) =>
        a.Mesh == b.Mesh && a.Material.Shader == b.Material.Shader && a.Material.Texture == b.Material.Texture
        && a.CastsShadow == b.CastsShadow;

    /// <summary>Opaque meshes by their shared resources; transparent ones from far to near.</summary>
    private static ulong KeyOf(in MeshDraw draw, Viewpoint view)
    {
        var queue = (ulong)Math.Clamp(draw.Material.Queue, 0, 0xFFFF) << 48;
        if (draw.Material.Queue < Shader.TransparentQueue)
        {
            var texture = (ulong)(draw.Material.Texture?.Id ?? 0) & 0xFFFF;
            return queue | (ulong)draw.Material.Shader.Look << 44 | (draw.CastsShadow ? 1ul << 40 : 0) | texture << 20 | (ulong)draw.Mesh.Id & 0xFFFFF;
        }
        var far = Vector3.DistanceSquared(draw.World.Translation, view.Position);
        return queue | ~BitConverter.SingleToUInt32Bits(far);
    }

    /// <summary>Tests a mesh's bounding sphere. A skinned one may reach twice as far as it does at rest.</summary>
    private static bool IsVisible(in MeshDraw draw, in Matrix4x4 toClip)
    {
        var center = Vector3.Transform(draw.Mesh.Center, draw.World);
        var scale = MathF.Sqrt(Math.Max(RowLength(draw.World, 0), Math.Max(RowLength(draw.World, 1), RowLength(draw.World, 2))));
        var radius = draw.Mesh.Size.Length() * scale * (draw.IsSkinned ? 1 : 0.5f);
        var x = new Vector4(toClip.M11, toClip.M21, toClip.M31, toClip.M41);
        var y = new Vector4(toClip.M12, toClip.M22, toClip.M32, toClip.M42);
        var z = new Vector4(toClip.M13, toClip.M23, toClip.M33, toClip.M43);
        var w = new Vector4(toClip.M14, toClip.M24, toClip.M34, toClip.M44);
        return IsInFront(w + x) && IsInFront(w - x) && IsInFront(w + y) && IsInFront(w - y) && IsInFront(w + z) && IsInFront(w - z);

        bool IsInFront(Vector4 plane)
        {
            var normal = new Vector3(plane.X, plane.Y, plane.Z);
            return Vector3.Dot(normal, center) + plane.W > -radius * normal.Length();
        }
    }

    private static float RowLength(in Matrix4x4 m, int row) => row switch
    {
        0 => m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13,
        1 => m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23,
        _ => m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33,
    };
}
