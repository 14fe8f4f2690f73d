using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.skill.templates;
using Content.Skills;
using Content.Tables;

namespace Content.Steps;

/// <summary>Makes the definition files of skills, buffs and scripts. Each row of a source is one definition, headed by its path.</summary>
internal sealed class SkillStep : IContentStep
{
    public const string Folder = "skills/";

    /// <summary>Declares the parts that all other files may use.</summary>
    private const string SharedParts = Folder + "parts.txt";

    private const string Motions = "Motions/";

    private static readonly DataFiles Output = new("Data/", "skill/", "ai/");

    public string Name => "Skills";

    public void Run(ContentBuild build)
    {
        var files = build.SourcesBelow(Folder);
        if (files.Count > 0)
            Output.Update(build, [.. files, .. build.SourcesBelow(TableStep.Folder), .. build.SourcesBelow(Motions)], () => MakeSkills(build, files));
    }

    private static bool MakeSkills(ContentBuild build, List<string> files)
    {
        var tables = TableStep.ReadTables(build);
        var (reader, calls) = (new DefinitionReader(tables), new EndlessCalls(tables));
        var motions = build.SourcesBelow(Motions).SelectMany(file => build.ReadSource(file).Split('\n'))
            .Select(line => line.Split(':')[0]).ToHashSet();
        var paths = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var problems = build.Problems.Count;
        var rows = ReadRows(build, files).ToList();
        foreach (var (file, row) in rows)
            build.Try(file, () => calls.Add(row.Head[0], MakeSkill(build, reader, row, paths, motions)));
        foreach (var (file, row) in rows.Where(definition => calls.IsEndless(definition.Row.Head[0])))
            build.Report($"{file}:{row.Line}: {row.Head[0]} starts itself in its first frame, perhaps through others");
        return build.Problems.Count == problems;
    }

    /// <summary>Returns the templates of each definition.</summary>
    public static IEnumerable<List<SkillTemplateBase>> ReadDefinitions(ContentBuild build)
    {
        var reader = new DefinitionReader(TableStep.ReadTables(build));
        return ReadRows(build, build.SourcesBelow(Folder)).Select(definition => reader.Read(definition.Row.Fields));
    }

    private static IEnumerable<(string File, SourceRow Row)> ReadRows(ContentBuild build, List<string> files)
    {
        var parts = new SourceParts();
        foreach (var file in files.OrderBy(file => file != SharedParts))
        {
            var rows = new List<SourceRow>();
            build.Try(file, () => rows = new SourceText(build.ReadSource(file)).ReadRows(parts));
            foreach (var row in rows)
                yield return (file, row);
        }
    }

    private static List<SkillTemplateBase> MakeSkill(ContentBuild build, DefinitionReader reader, SourceRow row, HashSet<string> paths, HashSet<string> motions)
    {
        if (row.Head is not [var path] || !Output.Covers(path))
            throw new TableException(row.Line, "a definition begins with its path, below skill/ or ai/");
        if (!paths.Add(path))
            throw new TableException(row.Line, $"{path} is defined twice");
        var templates = reader.Read(row.Fields);
        if (templates.OfType<PlayAnimation>().FirstOrDefault(play => !motions.Contains(play.animation)) is { } unknown)
            throw new TableException(row.Line, $"there is no motion {unknown.animation}");
        if (ParameterRules.FindError(templates) is { } error)
            throw new TableException(row.Line, error);
        if (EndlessCalls.FindTemplate(templates) is { } endless)
            throw new TableException(row.Line, $"{endless.GetType().Name} calls itself, perhaps through others");
        if (!path.StartsWith("skill/buff/") && ParameterRules.FindUnreached(templates) is { } unreached)
            throw new TableException(row.Line, $"{unreached.GetType().Name} at {unreached.time} ms begins after the skill has ended");
        Output.Add(build, path, SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), templates));
        return templates;
    }
}
