using brav.vrk.battle.logic.skill;
using Content.Skills;
using Content.Tables;

namespace Content.Steps;

/// <summary>Makes the definition files of skills, buffs and scripts. They name rows of tables.</summary>
internal sealed class SkillStep : IContentStep
{
    private const string Folder = "skills/";
    private const string Extension = ".json";

    /// <summary>What paths in tables begin with.</summary>
    private static readonly DataFiles Output = new("Data/skill/");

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
        var hasFaults = false;
        foreach (var file in files)
        {
            try
            {
                var content = SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), reader.Read(build.ReadSource(file)));
                Output.Add(build, file[Folder.Length..^Extension.Length], content);
            }
            catch (TableFault fault)
            {
                hasFaults = true;
                build.Report(fault.Describe(file));
            }
        }
        return !hasFaults;
    }
}
