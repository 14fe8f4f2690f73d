using brav.ui;
using Engine;
using Engine.Templates;
using game.ui.samples;

namespace Content.Steps;

/// <summary>
/// Makes every screen once, as the game does when it is first opened, and reports the templates whose class doesn't exist
/// or misses a part. Tests check them again whenever a class changes.
/// </summary>
internal sealed class ScreenStep : IContentStep
{
    private const string Folder = "UI/";

    /// <summary>Remembers the resources with which all screens could last be made. Many screens read tables when they are made.</summary>
    private const string State = "screens.state";

    public string Name => "Screens";

    public void Run(ContentBuild build)
    {
        if (build.Problems.Count > 0)
            return;
        var resources = build.OutputsBelow(Layout.Resources);
        var stamp = ContentBuild.StampOf(resources.Select(path => path + build.StampOfOutput(Layout.Resources + path)));
        if (!build.IsCurrent(State, stamp))
        {
            foreach (var path in resources.Where(path => path.StartsWith(Folder) && path.EndsWith(".tree")))
                Check(build, path[..^".tree".Length]);
            ScreenSample.beginAnew();
        }
        build.Make(State, build.Problems.Count == 0 ? stamp : "", () => []);
    }

    private static void Check(ContentBuild build, string path)
    {
        if (AssetStore.Load<Node>(path)?.Get<UIDataLoader>() == null)
            return;
        try
        {
            foreach (var part in MissingParts.During(() => UIModule.getInstance().preload(path[Folder.Length..])))
                build.Report(part.ToString());
        }
        catch (Exception error)
        {
            build.Report($"{path}: {error.Message}{error.StackTrace}");
        }
    }
}
