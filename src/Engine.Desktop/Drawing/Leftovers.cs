using System.Collections.Concurrent;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>
/// GPU objects whose owners were collected. Only the rendering thread may free them, so finalisers
/// queue them here.
/// </summary>
internal static class Leftovers
{
    private static readonly ConcurrentQueue<uint> s_textures = new();
    private static readonly ConcurrentQueue<(uint Array, uint Vertices, uint Indices)> s_meshes = new();

    public static void AddTexture(uint id) => s_textures.Enqueue(id);

    public static void AddMesh(uint array, uint vertices, uint indices) => s_meshes.Enqueue((array, vertices, indices));

    public static void Free()
    {
        while (s_textures.TryDequeue(out var texture))
            Rlgl.UnloadTexture(texture);
        while (s_meshes.TryDequeue(out var mesh))
        {
            Rlgl.UnloadVertexArray(mesh.Array);
            Rlgl.UnloadVertexBuffer(mesh.Vertices);
            Rlgl.UnloadVertexBuffer(mesh.Indices);
        }
    }
}
