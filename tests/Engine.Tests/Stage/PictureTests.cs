/*
 * Checks meshes built from model text, the draw list of a frame, materials, and picking by
 * pointer. Tests either write small asset files, add their folder to the AssetStore and load them
 * by name, or build nodes in code. Picture runs one frame and returns its only draw list, so the
 * nodes and a camera must be in place before it is called.
 */
using System.Numerics;
using Engine.Graphics;
using Engine.Stage;

namespace Engine.Tests.Stage;

public sealed class PictureTests : WorldTest
{
    private static DrawList Picture()
    {
        Platform.RunFrame(0.1f);
        return Assert.Single(Platform.Frame.Lists.ToArray());
    }

    [Theory]
    [InlineData("box")]
    [InlineData("box cut=0.1 top=0.6,0.8")]
    [InlineData("scale=-1,1,1 turned outline=[0.5,-0.5 0,0.5]")]
    [InlineData("scale=1,3,1 ball sides=6")]
    [InlineData("plate outline=[-1,-1 1,-1 0,1] thickness=0.1")]
    public void Triangles_face_outward_and_have_their_normal_in_their_last_vertex(string shape)
    {
        Write("Solid.model", $"Solid: {shape}");
        AssetStore.AddFolder(Folder);
        var mesh = AssetStore.Load<Mesh>("Solid")!;
        // Corners must be shared between faces. A plain box has 12 triangles and so 36 indices,
        // which allows fewer than 18 vertices; four for each face would make 24.
        Assert.True(mesh.Vertices.Length < mesh.Indices.Length / 2);
        foreach (var triangle in mesh.Indices.Select(index => mesh.Vertices[index]).Chunk(3))
        {
            var (a, b, c) = (triangle[0].Position, triangle[1].Position, triangle[2].Position);
            var front = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // The shapes lie around the origin, so a front that points away from it looks outward.
            // A mirroring scale such as -1,1,1 reverses the order of the corners, which has to be
            // undone.
            Assert.True(Vector3.Dot(front, a) > 0);
            // Only the third vertex has to carry the face's normal, which leaves the other two
            // free to serve neighbouring faces.
            Assert.Equal(1, Vector3.Dot(front, triangle[2].Normal), 0.01f);
        }
    }

    [Fact]
    public void Separately_loaded_parts_share_one_skeleton()
    {
        Write("Bones.tree", "Hip: at=0,1\n  Hand: at=1");
        Write("Glove.model", """
            skeleton: @Bones
            Palm: box size=2,2,2 bone=Hand color=#ff0000
              Thumb: at=0,5 box
            """);
        Write("Figure.tree", "Bones: @Bones\nGlove: skin \"Glove\"\nCamera: at=0,0,-10 camera");
        Write("Bad.model", "skeleton: @Bones\nPalm: box bone=Foot");
        AssetStore.AddFolder(Folder);
        AssetStore.Load<Node>("Figure")!.Clone().Find("Bones/Hip")!.LocalPosition = new Vector3(0, 3, 0);

        var picture = Picture();
        var draw = Assert.Single(picture.Meshes.ToArray());
        var mesh = draw.Mesh;
        // Thumb names no bone and takes Hand from Palm. Hip is left out because no part is bound
        // to it.
        Assert.Equal(["Hand"], mesh.BoneNames);
        // Hand rests at (1, 1, 0). Palm reaches from y = 0 to 2 and Thumb, centred at 1 + 5, from
        // 5.5 to 6.5, so the whole is 6.5 high with its middle at 3.25.
        Assert.Equal((new Vector3(1, 3.25f, 0), new Vector3(2, 6.5f, 2)), (mesh.Center, mesh.Size));
        // The pose takes a point from its rest position to the current one: with Hip raised from 1
        // to 3, Hand's place moves up by 2.
        Assert.Equal(new Vector3(1, 3, 0), Vector3.Transform(new Vector3(1, 1, 0), picture.Poses[draw.FirstBone]));

        Assert.Null(AssetStore.Load("Bad"));
        Assert.Contains("its skeleton has no bone Foot", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void Cameras_show_their_layers_and_renderers_own_their_materials()
    {
        var mesh = new Mesh([], []);
        var shown = new Node().Add(new MeshRenderer { Mesh = mesh });
        // Mask 1 has only the bit of layer 0 set, so this renderer in layer 3 is not drawn.
        _ = new Node { Layer = 3 }.Add(new MeshRenderer { Mesh = mesh });
        var hidden = new Node().Add(new MeshRenderer { Mesh = mesh });
        _ = new Node().Add(new Camera { LayerMask = 1 });
        _ = new Node().Add(new SceneMood { Fog = true, FogEnd = 33 });
        var shared = shown.SharedMaterial = new Material(Shader.Unlit);
        hidden.Node.Active = false;

        var picture = Picture();
        Assert.Same(shared, Assert.Single(picture.Meshes.ToArray()).Material);
        Assert.Equal((true, 33f), (picture.Lighting.Fog.IsOn, picture.Lighting.Fog.End));

        // Reading Material gives the renderer a copy of its own, and later reads return the same
        // copy, so the change does not reach the shared material.
        shown.Material.Set(MaterialProperty.Gray, 1);
        Assert.Same(shown.Material, shown.Material);
        Assert.Equal((0f, 1f), (shared.GetFloat(MaterialProperty.Gray), shown.Material.GetFloat(MaterialProperty.Gray)));
    }

    [Fact]
    public void Picking_returns_the_nearest_collider_under_the_pointer()
    {
        var camera = new Node { LocalPosition = new Vector3(0, 1, -10) }.Add(new Camera { LayerMask = 1 });
        var far = new Node { LocalPosition = new Vector3(0, 0, 5), LocalAngles = new Vector3(0, 45, 0) }.Add<Collider>();
        var near = new Node { LocalScale = new Vector3(0.5f) }.Add<Collider>();
        // Large enough to enclose the camera and both other colliders, but in a layer outside the
        // camera's mask, so picking must pass over it.
        _ = new Node { Layer = 4 }.Add(new Collider { Size = new Vector3(50) });

        // The middle ray runs level at height 1 and passes above the small near collider. A
        // slightly lower pointer meets that one first.
        Assert.Same(far, Collider.Pick(camera, new Vector2(0.5f, 0.5f)));
        Assert.Same(near, Collider.Pick(camera, new Vector2(0.5f, 0.45f)));
        Assert.Null(Collider.Pick(camera, new Vector2(0.9f, 0.5f)));
    }

    [Fact]
    public void Materials_are_read_from_text()
    {
        Write("Ice.material", ".: shader=Figure/Frozen queue=2500 _Color=#0000ff _gray=0.5");
        Write("Wrong.material", ".: shader=None");
        AssetStore.AddFolder(Folder);

        var ice = AssetStore.Load<Material>("Ice")!;
        Assert.Equal((Shader.Frozen, 2500, new Color(0, 0, 1), 0.5f), (ice.Shader, ice.Queue, ice.GetColor(MaterialProperty.Color), ice.GetFloat(MaterialProperty.Gray)));
        Assert.Null(AssetStore.Load("Wrong"));
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Fact]
    public void A_clone_keeps_its_material_when_the_original_changes()
    {
        var original = new Node("figure").Add<MeshRenderer>();
        original.Material.Set(MaterialProperty.Gray, 0.5f);
        var copy = original.Node.Clone().Get<MeshRenderer>()!;
        original.Material.Set(MaterialProperty.Gray, 1);
        Assert.Equal(0.5f, copy.Material.GetFloat(MaterialProperty.Gray));
    }
}
