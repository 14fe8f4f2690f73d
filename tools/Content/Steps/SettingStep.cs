using brav.vrk.common.etc;
using static ProtoC;

namespace Content.Steps;

/// <summary>Reports a setting that is missing or misspelt: the game's reader stops there, which leaves all later ones at 0.</summary>
internal sealed class SettingStep : IContentStep
{
    private const string Source = $"{TableStep.Folder}{nameof(GlobalConfigInfo)}.txt";

    public string Name => "Settings";

    public void Run(ContentBuild build)
    {
        if (build.Problems.Count == 0 && File.Exists(Path.Combine(build.Source, Source)) && new GlobalConfigReader().refused is { } name)
            build.Report($"{Source}: there is no setting {name}, and the game reads none after it");
    }
}
