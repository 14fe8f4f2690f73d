using System.Diagnostics;
using System.Runtime.CompilerServices;
using brav.ui;
using Content.Steps;

namespace Content;

/// <summary>
/// Builds what the game loads from the sources: built-in resources, bundles, the packaged files and patches. Only what
/// changed since the last run is built again.
/// </summary>
public static class ContentTool
{
    /// <summary>The order matters: later steps use what earlier ones wrote.</summary>
    private static readonly IContentStep[] Steps =
    [
        new ResourceStep(),
        new TableStep(),
        new MapStep(),
        new SkillStep(),
        new ReferenceStep(),
        new UnusedStep(),
        new BundleStep(),
        new SettingStep(),
        new FloorStep(),
        new ScreenStep(),
        new LauncherTextStep(),
        new PackageStep(),
        new PatchStep(),
    ];

    /// <summary>Builds everything below a project's folder and returns the errors in the sources.</summary>
    public static IReadOnlyList<string> Build(string root, TextWriter? progress = null)
    {
        // Templates name components of the game, which register themselves when its assembly is first used.
        RuntimeHelpers.RunModuleConstructor(typeof(UIDataLoader).Module.ModuleHandle);
        var build = new ContentBuild(Path.Combine(root, Repository.Source), Path.Combine(root, Repository.Output), root);
        // Two processes may build the content at the same time.
        using var turn = WaitForTurn(build.Output);
        build.Begin();
        foreach (var step in Steps)
        {
            var watch = Stopwatch.StartNew();
            var written = build.WrittenCount;
            step.Run(build);
            progress?.WriteLine($"{step.Name}: {build.WrittenCount - written} files written in {watch.ElapsedMilliseconds} ms");
        }
        build.End();
        return build.Problems;
    }

    private static FileStream WaitForTurn(string output)
    {
        Directory.CreateDirectory(output);
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(output, ".lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(100);
            }
        }
    }
}
