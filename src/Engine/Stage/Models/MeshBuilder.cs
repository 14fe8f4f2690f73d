using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Graphics;

namespace Engine.Stage;

/// <summary>
/// Collects flat-shaded solids. Only the last vertex of a triangle has to carry its normal, so the faces of a solid share
/// their corners: a box takes 8 vertices instead of 24.
/// </summary>
internal sealed class MeshBuilder
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<ushort> _indices = [];

    /// <summary>The vertices of the current solid, by position.</summary>
    private readonly Dictionary<Vector3, int> _corners = [];
    private readonly List<int> _face = [];
    private MeshVertex _style;
    private bool _isMirrored;

    public MeshVertex[] Vertices => [.. _vertices];
    public ushort[] Indices => [.. _indices];

    /// <summary>Lofts a closed solid through the outlines of a <see cref="Shape"/>.</summary>
    /// <param name="style">The colour, tint and bone of its vertices.</param>
    public void AddSolid(Vector3[][] outlines, in Matrix4x4 place, in MeshVertex style)
    {
        _corners.Clear();
        _style = style;
        _isMirrored = place.GetDeterminant() < 0;
        for (var ring = outlines.Length - 1; ring > 0; ring--)
        {
            var (low, high) = (outlines[ring - 1], outlines[ring]);
            for (var i = 0; i < low.Length; i++)
            {
                var next = (i + 1) % low.Length;
                AddFace([low[next], low[i], high[i], high[next]], place);
            }
        }
        AddFace([.. Enumerable.Reverse(outlines[^1])], place);
        AddFace(outlines[0], place);
    }

    /// <summary>Adds a convex face; seen from its front, its corners go clockwise.</summary>
    private void AddFace(ReadOnlySpan<Vector3> corners, in Matrix4x4 place)
    {
        // Corners coincide where an outline shrinks to a line or a point.
        _face.Clear();
        foreach (var corner in corners)
        {
            var vertex = FindOrAddCorner(Vector3.Transform(corner, place));
            if (!_face.Contains(vertex))
                _face.Add(vertex);
        }
        if (_isMirrored)
            _face.Reverse();
        var normal = FaceNormal();
        if (normal == Vector3.Zero)
            return;

        var last = GiveNormalToCorner(normal);
        for (var i = 2; i < _face.Count; i++)
            _indices.AddRange([IndexAt(last + i - 1), IndexAt(last + i), IndexAt(last)]);

        ushort IndexAt(int corner) => checked((ushort)_face[corner % _face.Count]);
    }

    private int FindOrAddCorner(Vector3 position)
    {
        if (_corners.TryAdd(position, _vertices.Count))
            _vertices.Add(_style with { Position = position });
        return _corners[position];
    }

    /// <summary>Returns zero for a face without area.</summary>
    private Vector3 FaceNormal()
    {
        var first = _vertices[_face[0]].Position;
        var sum = Vector3.Zero;
        for (var i = 2; i < _face.Count; i++)
            sum += Vector3.Cross(_vertices[_face[i - 1]].Position - first, _vertices[_face[i]].Position - first);
        return sum.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(sum);
    }

    /// <summary>Stores the face's normal in a corner that has none yet, or else in a copy of the first; returns that corner.</summary>
    private int GiveNormalToCorner(Vector3 normal)
    {
        var corner = _face.FindIndex(vertex => _vertices[vertex].Normal == Vector3.Zero);
        if (corner < 0)
        {
            corner = 0;
            _vertices.Add(_vertices[_face[corner]]);
            _face[corner] = _vertices.Count - 1;
        }
        CollectionsMarshal.AsSpan(_vertices)[_face[corner]].Normal = normal;
        return corner;
    }
}
