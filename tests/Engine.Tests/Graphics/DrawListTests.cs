/*
 * Checks how a DrawList groups quads into batches and in which order it records its steps. Begin
 * restarts the shared _frame and takes a new list from it, the tests add quads and meshes, and
 * Counts and Kinds reduce the result to quad counts and step kinds that are easy to compare. No
 * graphics device draws anything here.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Tests.Graphics;

public class DrawListTests
{
    private readonly Frame _frame = new();
    private readonly Viewpoint _view = new();
    private readonly Lighting _lighting = new();
    /// <summary>
    /// Twelve are more than a batch can hold, which is 8, so that the texture limit is reached.
    /// </summary>
    private readonly Texture[] _textures = [.. Enumerable.Range(0, 12).Select(_ => new Texture(1, 1))];

    [Fact]
    public void Quads_share_a_batch_until_another_kind_of_step_interrupts_it()
    {
        var list = Begin(DrawOrder.Added);
        for (var i = 0; i < 100; i++)
        {
            // The clip region alternates from quad to quad, and yet the batch must not end, while
            // the textures stay within its limit.
            list.Clip = i % 2 == 0 ? ClipRegion.None : new ClipRegion(Vector2.Zero, Vector2.One);
            list.AddQuads(_textures[i % QuadBatch.MaxTextures], 1);
        }
        Assert.Equal([100], Counts(list));

        list.ClearDepth();
        list.AddMesh(new Mesh([], []), new Material(Shader.Lit), Matrix4x4.Identity);
        list.AddQuads(_textures[0], 2);
        Assert.Equal([100, 2], Counts(list));
        Assert.Equal([DrawKind.Quads, DrawKind.ClearDepth, DrawKind.Mesh, DrawKind.Quads], Kinds(list));
    }

    [Fact]
    public void A_batch_ends_at_its_texture_or_quad_limit()
    {
        var list = Begin(DrawOrder.Added);
        foreach (var texture in _textures)
            list.AddQuads(texture, 1);
        // The second batch has 4 quads, so a full load no longer fits and opens a third, even with
        // a texture it already has.
        list.AddQuads(_textures[^1], QuadBatch.MaxQuads);
        Assert.Equal([8, 4, QuadBatch.MaxQuads], Counts(list));

        list = Begin(DrawOrder.Depth);
        // In depth order quads of different queues stay apart, even with the same texture.
        list.AddQuads(_textures[0], 1, queue: 2900);
        list.AddQuads(_textures[0], 1);
        Assert.Equal([1, 1], Counts(list));
    }

    [Fact]
    public void A_warm_list_allocates_nothing()
    {
        QuadVertex[] corners = [default, default, default, default];
        var mesh = new Mesh([], []) { BindPoses = new Matrix4x4[20] };
        var material = new Material(Shader.Lit);
        Assert.Equal(0, Allocation.Of(Fill));

        void Fill()
        {
            var list = Begin(DrawOrder.Added);
            for (var i = 0; i < 2000; i++)
            {
                list.AddQuads(_textures[i % 12], corners, Matrix4x4.Identity, 0.5f);
                // Each tenth quad is followed by a skinned mesh, so 200 meshes with 20 bind poses
                // each also break up the batches.
                if (i % 10 == 0)
                    list.AddSkinned(mesh, material, Matrix4x4.Identity);
            }
        }
    }

    private DrawList Begin(DrawOrder order)
    {
        // Reusing one frame is what makes the list warm in the allocation test.
        _frame.Begin(new VirtualScreen(1920, 1080));
        return _frame.Add(_view, _lighting, order);
    }

    private static int[] Counts(DrawList list) => [.. list.Batches.ToArray().Select(b => b.QuadCount)];
    private static DrawKind[] Kinds(DrawList list) => [.. list.Steps.ToArray().Select(s => s.Kind)];
}
