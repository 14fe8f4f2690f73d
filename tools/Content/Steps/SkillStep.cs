using brav.vrk.battle.logic.skill;
using Content.Skills;
using Content.Tables;

namespace Content.Steps;

/// <summary>Makes the definition files of skills, buffs and scripts. Each row of a source is one definition, headed by its path.</summary>
internal sealed class SkillStep : IContentStep
{
    public const string Folder = "skills/";

    /// <summary>Declares the parts that all other files may use.</summary>
    private const string SharedParts = Folder + "parts.txt";

    private static readonly DataFiles Output = new("Data/", "skill/", "ai/");

    public string Name => "Skills";

    public void Run(ContentBuild build)
    {
        var files = build.SourcesBelow(Folder);
        if (files.Count > 0)
            Output.Update(build, [.. files, .. build.SourcesBelow(TableStep.Folder)], () => MakeSkills(build, files));
    }

    private static bool MakeSkills(ContentBuild build, List<string> files)
    {
        var reader = new DefinitionReader(TableStep.ReadTables(build));
        var parts = new SourceParts();
        var paths = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var problems = build.Problems.Count;
        foreach (var file in files.OrderBy(file => file != SharedParts))
        {
            var rows = new List<SourceRow>();
            build.Try(file, () => rows = new SourceText(build.ReadSource(file)).ReadRows(parts));
            foreach (var row in rows)
                build.Try(file, () => MakeSkill(build, reader, row, paths));
        }
        return build.Problems.Count == problems;
    }

    private static void MakeSkill(ContentBuild build, DefinitionReader reader, SourceRow row, HashSet<string> paths)
    {
        if (row.Head is not [var path] || !Output.Covers(path))
            throw new TableFault(row.Line, "a definition begins with its path, below skill/ or ai/");
        if (!paths.Add(path))
            throw new TableFault(row.Line, $"{path} is defined twice");
        Output.Add(build, path, SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), reader.Read(row.Fields)));
    }
}
