using System.Text;
using brav.conf;
using brav.vrk.battle.logic.map;
using Content.Maps;
using Content.Tables;

namespace Content.Steps;

/// <summary>Makes the map data files of the stages, and their scenes.</summary>
internal sealed class MapStep : IContentStep
{
    public const string Folder = "maps/";

    private static readonly DataFiles Output = new(Config.MapDataPath);

    public string Name => "Maps";

    public void Run(ContentBuild build)
    {
        var files = build.SourcesBelow(Folder);
        if (files.Count == 0)
            return;

        var tables = TableStep.ReadTables(build);
        foreach (var file in files)
            build.Try(file, () => MakeStage(build, file, tables));
    }

    public static IEnumerable<object> ReadStages(ContentBuild build)
    {
        var tables = TableStep.ReadTables(build);
        return build.SourcesBelow(Folder).Select(file => new StageReader(tables).Read(build.ReadSource(file)));
    }

    private static void MakeStage(ContentBuild build, string file, TableSet tables)
    {
        var reader = new StageReader(tables);
        var data = Write(reader.Read(build.ReadSource(file)));
        var layout = Path.GetFileNameWithoutExtension(file);
        if (reader.Kits.Count == 0)
            Output.Add(build, layout, data);
        foreach (var kit in reader.Kits)
        {
            Output.Add(build, $"{kit}/{layout}", data);
            foreach (var (path, text) in new StageScene(build, kit, layout, reader.Picture).Write())
                build.Make(Layout.Resources + path, ContentBuild.StampOf([text]), () => Encoding.UTF8.GetBytes(text));
        }
    }

    private static byte[] Write(ProtoC.MapConfigInfo stage)
    {
        using var file = new MemoryStream();
        MapGenerator.saveBytes(stage, file);
        return file.ToArray();
    }
}
