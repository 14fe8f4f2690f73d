using brav.conf;
using brav.vrk.battle.logic.map;
using Content.Maps;
using Content.Tables;

namespace Content.Steps;

/// <summary>Makes the map data files of the stages. They name rows of tables.</summary>
internal sealed class MapStep : IContentStep
{
    private const string Folder = "maps/";

    private static readonly DataFiles Output = new(Config.MapDataPath);

    public string Name => "Maps";

    public void Run(ContentBuild build)
    {
        var files = build.SourcesBelow(Folder);
        if (files.Count > 0)
            Output.Update(build, [.. files, .. build.SourcesBelow(TableStep.Folder)], () => MakeMaps(build, files));
    }

    private static bool MakeMaps(ContentBuild build, List<string> files)
    {
        var tables = TableStep.ReadTables(build);
        var hasFaults = false;
        foreach (var file in files)
        {
            try
            {
                var stage = new StageReader(tables).Read(build.ReadSource(file));
                Output.Add(build, Path.GetFileNameWithoutExtension(file), Write(stage));
            }
            catch (TableFault fault)
            {
                hasFaults = true;
                build.Report(fault.Describe(file));
            }
        }
        return !hasFaults;
    }

    private static byte[] Write(ProtoC.MapConfigInfo stage)
    {
        using var file = new MemoryStream();
        MapGenerator.saveBytes(stage, file);
        return file.ToArray();
    }
}
