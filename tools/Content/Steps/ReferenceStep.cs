using System.Text.RegularExpressions;

namespace Content.Steps;

/// <summary>Refuses scripts, models, effects and sounds that tables, maps, skills or the game's code name, and that nothing has made.</summary>
internal sealed partial class ReferenceStep : IContentStep
{
    private const string Code = "src/Game/";
    private const string Scripts = "Data/";

    private static readonly string[] Data = [TableStep.Folder, SkillStep.Folder, "maps/"];

    public string Name => "References";

    public void Run(ContentBuild build)
    {
        // What a faulty source would have made is missing too, which would only bury the fault.
        if (build.Problems.Count > 0)
            return;

        var made = build.MadeBelow(Layout.Resources).Select(path => Path.ChangeExtension(path, null)).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Data.SelectMany(build.SourcesBelow))
            Check(build, made, file, build.ReadSource(file), PathInData());
        foreach (var file in ContentBuild.FilesBelow(Path.Combine(build.Root, Code)).Where(IsCode))
            Check(build, made, Code + file, File.ReadAllText(Path.Combine(build.Root, Code, file)), PathInCode());
    }

    private static bool IsCode(string file) => file.EndsWith(".cs") && !file.StartsWith("obj/") && !file.StartsWith("bin/");

    private static void Check(ContentBuild build, HashSet<string> made, string file, string text, Regex pattern)
    {
        foreach (Match path in pattern.Matches(text))
        {
            if (!made.Contains(path.Value) && !made.Contains(Scripts + path.Value))
                build.Report($"{file}:{text.AsSpan(0, path.Index).Count('\n') + 1}: there is no {path.Value}");
        }
    }

    [GeneratedRegex("""(?<=^[^#\n]*["=\s{])(skill|ai|Prefab|Effects|Sound)(/\w+)+(?=["\s,}]|$)""", RegexOptions.Multiline)]
    private static partial Regex PathInData();

    /// <summary>Whole literals only; the beginning of a path that the code completes ends in a slash or an underscore.</summary>
    [GeneratedRegex("""(?<=")(skill|ai|Prefab|Effects/Prefab|Sound)(/\w+)+(?<!_)(?=")""")]
    private static partial Regex PathInCode();
}
