using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using brav.resource;
using Content.Tables;

namespace Content.Steps;

/// <summary>Reports scripts, models, effects, sounds and table rows that the content or the game's code refers to, but that don't exist.</summary>
internal sealed partial class ReferenceStep : IContentStep
{
    private const string Code = "src/Game/";
    private const string Scripts = "Data/";

    /// <summary>The folders of rows, definitions and stages.</summary>
    public static readonly string[] Data = [TableStep.Folder, SkillStep.Folder, MapStep.Folder];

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

    /// <summary>Checks the constants of the code that are marked as ids of rows.</summary>
    private static void CheckRowsOfCode(ContentBuild build)
    {
        var tables = TableStep.ReadTables(build);
        var constants = typeof(ProtoC).Assembly.GetTypes().Where(type => !type.IsEnum && !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly));
        foreach (var constant in constants)
            foreach (var mark in constant.GetCustomAttributes<RowOfAttribute>())
                foreach (var id in constant.GetValue(null) is IEnumerable ids ? ids : new[] { constant.GetValue(null) })
                    CheckRow(build, tables, mark.Record, $"{id}", $"{constant.DeclaringType!.Name}.{constant.Name}");
    }

    private static void CheckRow(ContentBuild build, TableSet tables, Type record, string id, string user)
    {
        try
        {
            tables.Find(record).FindId(new SourceWord(0, id), tables);
        }
        catch (TableException error)
        {
            build.Report($"{Code}: {error.Message}, which {user} names");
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
