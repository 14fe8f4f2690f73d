using Engine.Graphics;
using Raylib_cs;
using Mesh = Engine.Graphics.Mesh;

namespace Engine.Desktop.Drawing;

/// <summary>The GPU copy of a mesh.</summary>
internal sealed unsafe class GpuMesh
{
    private readonly uint _array = Rlgl.LoadVertexArray();
    private readonly uint _vertices;
    private readonly uint _indices;
    private readonly int _indexCount;

    private GpuMesh(Mesh mesh)
    {
        Rlgl.EnableVertexArray(_array);
        fixed (MeshVertex* vertices = mesh.Vertices)
            _vertices = Rlgl.LoadVertexBuffer(vertices, mesh.Vertices.Length * sizeof(MeshVertex), false);
        fixed (ushort* indices = mesh.Indices)
            _indices = Rlgl.LoadVertexBufferElement(indices, mesh.Indices.Length * sizeof(ushort), false);
        _indexCount = mesh.Indices.Length;

        var offset = 0;
        Point(0, 3, Rlgl.FLOAT, 12, ref offset);                            // position
        Point(1, 3, Rlgl.FLOAT, 12, ref offset);                            // normal
        Point(2, 2, Rlgl.FLOAT, 8, ref offset);                             // uv
        Point(3, 4, Rlgl.UNSIGNED_BYTE, 4, ref offset, normalized: true);   // colour
        Point(4, 4, Rlgl.UNSIGNED_BYTE, 4, ref offset);                     // bones
        Point(5, 4, Rlgl.UNSIGNED_BYTE, 4, ref offset, normalized: true);   // weights
        Point(6, 1, Rlgl.UNSIGNED_BYTE, 4, ref offset);                     // tint
        Rlgl.DisableVertexArray();
    }

    ~GpuMesh() => Leftovers.AddMesh(_array, _vertices, _indices);

    public static void Draw(Mesh mesh, int instances)
    {
        var copy = mesh.DeviceCopy as GpuMesh;
        if (copy == null)
            mesh.DeviceCopy = copy = new GpuMesh(mesh);
        Rlgl.EnableVertexArray(copy._array);
        Rlgl.DrawVertexArrayElementsInstanced(0, copy._indexCount, null, instances);
    }

    private static void Point(uint attribute, int parts, int type, int size, ref int offset, bool normalized = false)
    {
        Rlgl.SetVertexAttribute(attribute, parts, type, normalized, sizeof(MeshVertex), offset);
        Rlgl.EnableVertexAttribute(attribute);
        offset += size;
    }
}
