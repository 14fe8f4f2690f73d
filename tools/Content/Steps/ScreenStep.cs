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
    private const string Folder = Layout.Resources + "UI/";

    /// <summary>Remembers the templates with which all screens could last be made.</summary>
    private const string State = "screens.state";

    public string Name => "Screens";

    public void Run(ContentBuild build)
    {
        if (build.Problems.Count > 0)
            return;
        var templates = build.OutputsBelow(Folder);
        var stamp = ContentBuild.StampOf(templates.Select(path => path + build.StampOfOutput(Folder + path)));
        if (!build.IsCurrent(State, stamp))
        {
            foreach (var path in templates.Where(path => path.EndsWith(".tree")))
                Check(build, path[..^".tree".Length]);
            ScreenSample.beginAnew();
        }
        build.Make(State, build.Problems.Count == 0 ? stamp : "", () => []);
    }

    private static void Check(ContentBuild build, string screen)
    {
        if (AssetStore.Load<Node>($"UI/{screen}")?.Get<UIDataLoader>() == null)
            return;
        try
        {
            foreach (var part in MissingParts.During(() => UIModule.getInstance().preload(screen)))
                build.Report(part.ToString());
        }
        catch (Exception error)
        {
            build.Report($"UI/{screen}: {error.Message}{error.StackTrace}");
        }
    }
}
