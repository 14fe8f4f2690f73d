/*
 * Checks which meshes of a DrawList a MeshQueue picks for the picture and for the shadows, and how
 * much detail they get. The constructor sets up the camera, the sun and a block model with
 * chamfered edges; AddBlock places copies of it in the list, and the tests queue them and look at
 * Draws or Runs.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Tests.Graphics;

public sealed class MeshQueueTests : WorldTest
{
    private readonly MeshQueue _queue = new();
    private readonly Material _material = new(Shader.Lit);
    private readonly DrawList _list;

    /// <summary>The camera looks straight down on a square of ground from -10 to 10; the sun shines towards +x at 45 degrees.</summary>
    public MeshQueueTests()
    {
        Write("Block.model", "Block: box cut=0.06");
        AssetStore.AddFolder(Folder);
        var view = new Viewpoint { Position = new Vector3(0, 10, 0), Rotation = Angles.ToRotation(new Vector3(90, 0, 0)), FieldOfView = 90, Aspect = 1 };
        var lighting = new Lighting { Sun = new Sunlight(Vector3.Normalize(new Vector3(1, -1, 0)), Color.White, 1, true) };
        _list = new Frame().Add(view, lighting);
    }

    /// <summary>
    /// At 10.4 the centre is outside but the block reaches in. From (-12, 3) the shadow falls 3 to
    /// the right, to -9 and into view; from (12, 3) it falls to 15, further away.
    /// </summary>
    [Theory]
    [InlineData(10.4f, 0, true, true)]
    [InlineData(12, 0, false, false)]
    [InlineData(-12, 0, false, false)]
    [InlineData(-12, 3, false, true)]
    [InlineData(12, 3, false, false)]
    public void A_mesh_outside_the_view_is_culled_but_its_shadow_may_fall_into_it(float x, float y, bool isSeen, bool isShadowSeen)
    {
        AddBlock(new Vector3(x, y, 0));
        _queue.QueueVisible(_list, height: 720);
        Assert.Equal(isSeen, !_queue.Draws.IsEmpty);
        _queue.QueueShadowCasters(_list, _list.View, resolution: 512);
        Assert.Equal(isShadowSeen, !_queue.Draws.IsEmpty);
    }

    /// <summary>
    /// A plain box has 12 triangles; chamfers add 2 for each of 12 edges and 1 for each of 8
    /// corners, giving 44. From 10 away the view is 20 high, so at 360 pixels a cut of 0.06 is
    /// about 1 pixel, but 4.3 at four times the scale or height.
    /// </summary>
    [Theory]
    [InlineData(360, 1, 12)]
    [InlineData(360, 4, 44)]
    [InlineData(1440, 1, 44)]
    public void Chamfers_are_left_out_when_they_are_too_small_to_see(int height, float scale, int triangles)
    {
        AddBlock(Vector3.UnitX, scale);
        AddBlock(-Vector3.UnitX, scale);
        _queue.QueueVisible(_list, height);
        // Both blocks share mesh and material, so they form one run.
        var run = Assert.Single(_queue.Runs.ToArray());
        Assert.Equal((2, triangles), (run.Count, run.First.Mesh.Indices.Length / 3));
    }

    private void AddBlock(Vector3 place, float scale = 1) =>
        _list.AddMesh(AssetStore.Load<Mesh>("Block")!, _material, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(place));
}
