using System.Text.RegularExpressions;
using Content.Tables;
using static ProtoC;

namespace Content.Steps;

/// <summary>Reports scripts, models, effects, sounds and table rows that the content or the game's code refers to, but that don't exist.</summary>
internal sealed partial class ReferenceStep : IContentStep
{
    private const string Code = "src/Game/";
    private const string Scripts = "Data/";

    /// <summary>The folders of rows, definitions and stages.</summary>
    public static readonly string[] Data = [TableStep.Folder, SkillStep.Folder, MapStep.Folder];

    /// <summary>The rows that the game's code refers to by number.</summary>
    private static readonly (Type Record, int[] IDs)[] RowsOfCode =
    [
        (typeof(UnitInfo), [1, 3, 12, 16, 25, 26, 32, 41, 99, 136, 196, 198, 283, 300, 400, 401, 2004, 4113, 4123, 9998]),
        (typeof(ItemInfo), [1, 2, 3, 4, 21, 1000]),
        (typeof(BuffInfo), [259]),
        (typeof(AbilityInfo), [321]),
        (typeof(DialogueOperationInfo), [13, 235]),
    ];

    public string Name => "References";

    public void Run(ContentBuild build)
    {
        // The outputs of a faulty source are missing too, and reporting them would only bury the real error.
        if (build.Problems.Count > 0)
            return;

        var made = build.OutputsBelow(Layout.Resources).Select(path => Path.ChangeExtension(path, null)).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Data.SelectMany(build.SourcesBelow))
            Check(build, made, file, build.ReadSource(file), PathInData());
        foreach (var file in ContentBuild.FilesBelow(Path.Combine(build.Root, Code)).Where(IsCode))
            Check(build, made, Code + file, File.ReadAllText(Path.Combine(build.Root, Code, file)), PathInCode());
        if (Directory.Exists(Path.Combine(build.Root, Code)))
            CheckRowsOfCode(build);
    }

    private static void CheckRowsOfCode(ContentBuild build)
    {
        var tables = TableStep.ReadTables(build);
        foreach (var (record, ids) in RowsOfCode)
        {
            foreach (var id in ids)
            {
                try
                {
                    tables.Find(record).FindId(new SourceWord(0, $"{id}"), tables);
                }
                catch (TableException error)
                {
                    build.Report($"{Code}: {error.Message}, which the code uses");
                }
            }
        }
    }

    public static bool IsCode(string file) => file.EndsWith(".cs") && !file.StartsWith("obj/") && !file.StartsWith("bin/");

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
