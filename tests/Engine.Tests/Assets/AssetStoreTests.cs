/*
 * Checks how assets are found, loaded and dropped through the static AssetStore, from a folder as
 * well as from packs. The constructor writes three small files into the test's Folder and adds it
 * to the store, so the tests share these names. Tests that provoke faults look at Errors or clear
 * it themselves. The last test goes on to Scenes, which takes its trees from the same store and
 * swaps the nodes of World.
 */
namespace Engine.Tests.Assets;

public sealed class AssetStoreTests : WorldTest
{
    public AssetStoreTests()
    {
        Write("UI/VRK/Window.tree", "Title");
        Write("Data/config/Table.bytes", "rows");
        Write("Broken.png", "no picture");
        AssetStore.AddFolder(Folder);
    }

    [Fact]
    public void Paths_ignore_case_and_the_direction_of_slashes()
    {
        Assert.Equal("rows", AssetStore.Load<RawAsset>("data\\CONFIG/table")!.Text);
        Assert.Equal("Title", AssetStore.Load<Node>("ui/vrk/window")!.Children[0].Name);
        // The path exists, but its asset is no Node, so asking for the wrong type gives null
        // rather than a failed cast.
        Assert.Null(AssetStore.Load<Node>("Data/config/Table"));
        Assert.Null(AssetStore.Load("UI/VRK/Other"));
        Assert.Null(AssetStore.LoadAsync("UI/VRK/Other").Asset);
        Assert.Same(AssetStore.Load("UI/VRK/Window"), AssetStore.LoadAsync("UI/VRK/Window").Asset);
    }

    [Fact]
    public void A_damaged_file_loads_as_null_and_logs_one_error()
    {
        Assert.Null(AssetStore.Load("Broken"));
        Assert.Null(AssetStore.Load("Broken"));

        Assert.Single(Errors, error => error.StartsWith("Broken.png can't be read"));
        Errors.Clear();
    }

    [Fact]
    public void Used_assets_survive_unloading()
    {
        var used = AssetStore.Load("UI/VRK/Window");
        // The local is read again below, so the asset is still referenced while unloading runs.
        AssetStore.UnloadUnused();
        Assert.Same(used, AssetStore.Load("UI/VRK/Window"));
    }

    [Fact]
    public void Packs_add_their_files_while_they_are_open()
    {
        using var stream = new MemoryStream();
        // Camp refers to Tent with @, so loading Camp must also bring in the Pole of the other
        // tree.
        AssetPack.Write(stream, [("assets/resources/Scenes/Camp.tree", "Root: @Tent"u8.ToArray()), ("assets/resources/Scenes/Tent.tree", "Pole"u8.ToArray())]);
        var data = stream.ToArray();

        var pack = AssetPack.Open(data)!;
        Assert.Equal(["Scenes/Camp", "Scenes/Tent"], pack.Scenes);
        Assert.NotNull(((Node)pack.Load(pack.Names[0])!).Find("Root/Pole"));
        Assert.NotNull(AssetStore.Find("scenes/tent"));
        pack.Close();
        Assert.Null(AssetStore.Find("scenes/tent"));

        // Three faulty packs, namely one cut short, an empty one and one with a huge number after
        // its mark, log an error each, hence 3.
        Assert.Null(AssetPack.Open(data[..^5]));
        Assert.Null(AssetPack.Open([]));
        Assert.Null(AssetPack.Open([.. "PACK1"u8, 0xFF, 0xFF, 0xFF, 0x7F]));
        Assert.Equal(3, Errors.Count);
        Errors.Clear();
    }

    [Fact]
    public void Loading_a_scene_destroys_the_nodes_that_are_not_persistent()
    {
        Write("Scenes/One.tree", "Root\n  Sun");
        // The scene is written after the constructor added the folder, so the folder is added anew
        // to take it in.
        AssetStore.Clear();
        AssetStore.AddFolder(Folder);
        _ = new Node("old");
        _ = new Node("kept") { Persistent = true };

        Assert.True(Scenes.Load("scenes/one"));
        // Load only announces the change: the old nodes live on until the next step.
        Assert.NotNull(World.Find("old"));
        World.Step(0.1f);

        Assert.Equal(["kept", "Root"], World.TopNodes.Select(node => node.Name));
        Assert.Equal("Scenes/One", Scenes.Current);
        Assert.False(Scenes.Load("Scenes/Two"));
        Errors.Clear();
    }
}
