using brav.resource;
using Content;
using Engine;

/// <summary>The base of the tests that use the game's own content, as the content build makes it.</summary>
public abstract class SampleContent : GameFixture, IDisposable
{
    private readonly string packaged = Folders.Packaged;

    protected SampleContent()
    {
        ContentTool.Build(Repository.Root);
        AssetStore.Clear();
        Folders.Packaged = Path.Combine(Repository.Root, Repository.Output, "packaged");
        AssetStore.AddFolder(Path.Combine(Repository.Root, Repository.Output, "resources"));
        ResourceBankConfig.isLoadFromResources = true;
    }

    public void Dispose()
    {
        TearDown();
        ResourceBankConfig.isLoadFromResources = true;
        Folders.Packaged = packaged;
        AssetStore.Clear();
        GC.SuppressFinalize(this);
    }

    /// <summary>Runs while the content is still there.</summary>
    protected virtual void TearDown()
    {
    }
}
