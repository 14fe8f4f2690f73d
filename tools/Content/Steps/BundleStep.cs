using Engine;

namespace Content.Steps;

/// <summary>Packs every resource into a bundle of its own, with a manifest that names the bundles it needs.</summary>
internal sealed class BundleStep : IContentStep
{
    public string Name => "Bundles";

    public void Run(ContentBuild build)
    {
        AssetStore.Clear();
        AssetStore.AddFolder(Directory.CreateDirectory(Path.Combine(build.Output, Layout.Resources)).FullName);
        var bundles = new BundleWriter(build, Layout.Packaged + Layout.Bundles);
        foreach (var path in build.OutputsBelow(Layout.Resources))
            if (!BundleWriter.IsDataFile(path) && !BundleWriter.IsShader(path))
                bundles.Make(path, build.StampOfOutput(Layout.Resources + path));
        bundles.MakeShaders(build.OutputsBelow(Layout.Resources).Where(BundleWriter.IsShader));
    }
}
