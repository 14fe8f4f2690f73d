using System.IO.Compression;
using brav.resource;
using Content;
using Engine;

public sealed class ContentToolTests : AssetTest
{
    private string packaged => Path.Combine(folder.FullName, Repository.Output, "packaged");

    private void write(string path, string text)
    {
        var file = Path.Combine(folder.FullName, Repository.Source, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private IReadOnlyList<string> build()
    {
        var problems = ContentTool.Build(folder.FullName);
        AssetStore.Clear();
        return problems;
    }

    [Fact]
    public void Sources_become_bundles_that_bring_what_they_need()
    {
        write("UI/Window.tree", "Slot: @Parts/Slot");
        write("UI/Parts/Slot.tree", "Icon");
        write("UI/List.txt", "model\tPrefab/Char/Wolf\thp 3");
        write("Units/Any.tree", "Body");
        write("stand-ins.txt", "# what takes the place of models\nPrefab/Char/  Units/Any\n");
        write("packaged/version", "1");

        Assert.Empty(build());
        Folders.Packaged = packaged;

        var window = (Node)ResourceBank.getInstance().LoadResource("UI/Window");
        Assert.NotNull(window.Find("Slot/Icon"));
        Assert.Equal(1, AssetBundleUtils.getFAssetBundle("ui/parts/slot").RefCount);
        Assert.NotNull(((Node)ResourceBank.getInstance().LoadResource("Prefab/Char/Wolf")).Find("Body"));
    }

    [Fact]
    public void Only_changes_are_made_again_and_old_outputs_go()
    {
        write("UI/Window.tree", "Old");
        write("UI/Other.tree", "Other");
        write("packaged/version", "1");
        build();
        var (window, other) = (fileOf("window"), fileOf("other"));
        var written = File.GetLastWriteTimeUtc(other);

        write("UI/Window.tree", "New content");
        build();
        Assert.Equal(written, File.GetLastWriteTimeUtc(other));
        Assert.Equal("New content", ((Node)AssetPack.Open(File.ReadAllBytes(window))!.Load("assets/resources/UI/Window.tree")!).Children[0].Name);

        File.Delete(Path.Combine(folder.FullName, Repository.Source, "UI/Other.tree"));
        build();
        Assert.False(File.Exists(other));

        string fileOf(string name) => Path.Combine(packaged, FAssetBundleConstants.PLATFORM_HEAD, $"ui/{name}.assetbundle");
    }

    [Fact]
    public void Patches_hold_what_changed_since_a_version()
    {
        write("UI/Window.tree", "First");
        write("packaged/version", "1");
        write("patches/2/UI/Window.tree", "Second");
        write("patches/3/UI/Other.tree", "Third");
        Assert.Empty(build());

        Assert.Equal(["android/ui/other.assetbundle", "android/ui/other.assetbundle.manifest"], entriesOf("3/2"));
        Assert.Equal(4, entriesOf("3/1").Count);
        Assert.Equal(entriesOf("3/1"), entriesOf("3/0"));
        Assert.Equal(2, entriesOf("2/0").Count);

        List<string> entriesOf(string name)
        {
            using var archive = ZipFile.OpenRead(Path.Combine(folder.FullName, Repository.Output, "patches/android", name + ".zip"));
            return [.. archive.Entries.Select(entry => entry.FullName)];
        }
    }

    [Fact]
    public void Faults_in_templates_are_told_every_time()
    {
        write("UI/Window.tree", "Title: nothing");
        write("packaged/version", "1");

        Assert.Equal(["UI/Window:1: there is no component nothing"], build());
        Assert.Equal(["UI/Window:1: there is no component nothing"], build());
        errors.Clear();
    }

    [Fact]
    public void The_game_s_own_content_has_no_faults() => Assert.Empty(ContentTool.Build(Repository.Root));
}
