using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Graphics;

/// <summary>Consecutive entries of a <see cref="MeshQueue"/> that fit into one instanced call.</summary>
internal readonly record struct MeshRun(MeshDraw First, int Start, int Count);

/// <summary>The meshes of one pass over a draw list: culled, simplified to the resolution of the target, and sorted.</summary>
internal sealed class MeshQueue
{
    /// <summary>Details that would be no wider than this many pixels are left out. In a shadow only the outline shows.</summary>
    private const float SmallestDetail = 2.6f, SmallestShadowDetail = 6;

    private readonly List<MeshDraw> _draws = [];
    private readonly List<ulong> _keys = [];
    private readonly List<MeshRun> _runs = [];

    public ReadOnlySpan<MeshDraw> Draws => CollectionsMarshal.AsSpan(_draws);
    public ReadOnlySpan<MeshRun> Runs => CollectionsMarshal.AsSpan(_runs);

    /// <summary>Queues what the list's camera sees.</summary>
    /// <param name="height">Of the target, in pixels.</param>
    public void QueueVisible(DrawList list, int height)
    {
        Clear();
        var frustum = new Frustum(list.View);
        foreach (ref readonly var draw in list.Meshes)
        {
            if (frustum.Touches(draw))
                Add(draw, list.View, SmallestDetail / height);
        }
        Sort();
    }

    /// <summary>Queues the meshes whose shadows may fall where the list's camera sees them.</summary>
    /// <param name="resolution">The side of the shadow map in pixels.</param>
    public void QueueShadowCasters(DrawList list, Viewpoint sun, int resolution)
    {
        Clear();
        var frustum = new Frustum(list.View);
        foreach (ref readonly var draw in list.Meshes)
        {
            if (draw.CastsShadow && draw.Material.Shader.Blend == BlendMode.Solid && frustum.TouchesShadow(draw, list.Lighting.Sun.Direction))
                Add(draw, sun, SmallestShadowDetail / resolution);
        }
        Sort();
    }

    private void Clear()
    {
        _draws.Clear();
        _keys.Clear();
        _runs.Clear();
    }

    /// <param name="detail">The size of the details to leave out, as a share of the view's height.</param>
    private void Add(in MeshDraw draw, Viewpoint view, float detail)
    {
        var simplified = draw with { Mesh = draw.Mesh.Simplified(detail * view.HeightAt(draw.World.Translation) / draw.Scale) };
        _draws.Add(simplified);
        _keys.Add(KeyOf(simplified, view));
    }

    private void Sort()
    {
        CollectionsMarshal.AsSpan(_keys).Sort(CollectionsMarshal.AsSpan(_draws));
        var start = 0;
        for (var i = 1; i <= _draws.Count; i++)
        {
            if (i < _draws.Count && CanShareCall(Draws[start], Draws[i]))
                continue;
            _runs.Add(new MeshRun(Draws[start], start, i - start));
            start = i;
        }
    }

    private static bool CanShareCall(in MeshDraw a, in MeshDraw b) =>
        a.Mesh == b.Mesh && a.Material.Shader == b.Material.Shader && a.Material.Texture == b.Material.Texture;

    /// <summary>Opaque meshes by their shared resources; transparent ones from far to near.</summary>
    private static ulong KeyOf(in MeshDraw draw, Viewpoint view)
    {
        var material = draw.Material;
        var queue = (ulong)Math.Clamp(material.Queue, 0, 0xFFFF) << 48;
        if (material.Queue >= Shader.TransparentQueue)
            return queue | ~BitConverter.SingleToUInt32Bits(Vector3.DistanceSquared(draw.World.Translation, view.Position));

        // Figures, then scenery, then the ground, which casts no shadow: pixels that are already covered aren't shaded.
        var layer = draw.IsSkinned ? 0ul : draw.CastsShadow ? 1ul : 2ul;
        var texture = (ulong)(material.Texture?.Id ?? 0) & 0xFFFF;
        return queue | (layer << 44) | ((ulong)material.Shader.Look << 40) | (texture << 20) | ((ulong)draw.Mesh.Id & 0xFFFFF);
    }
}
