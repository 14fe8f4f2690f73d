using brav.conf;
using Content.Maps;
using Content.Tables;
using lumo.pyxo;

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
        var tables = ReadTables(build);
        var hasFaults = false;
        foreach (var file in files)
        {
            try
            {
                var stage = new StageReader(file, tables).Read(build.ReadSource(file));
                Output.Add(build, Path.GetFileNameWithoutExtension(file), Write(stage));
            }
            catch (TableFault fault)
            {
                hasFaults = true;
                build.Report($"{file}:{fault.Line}: {(fault.Field.Length > 0 ? $"{fault.Field}: " : "")}{fault.Message}");
            }
        }
        return !hasFaults;
    }

    /// <summary>For the names of their rows only; their own faults have been told before.</summary>
    private static TableSet ReadTables(ContentBuild build)
    {
        var writer = new TableWriter(_ => { });
        foreach (var file in build.SourcesBelow(TableStep.Folder))
            writer.AddSource(file, build.ReadSource(file));
        return writer.Tables;
    }

    private static byte[] Write(ProtoC.MapConfigInfo stage)
    {
        var message = new StreamMessage();
        stage.dump(message);
        using var file = new MemoryStream();
        message.save(file, id: 0);
        return file.ToArray();
    }
}
