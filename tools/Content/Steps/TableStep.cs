using brav.conf;
using Content.Tables;

namespace Content.Steps;

/// <summary>
/// Builds the data files of all configuration tables, and checks the references between them.
/// </summary>
internal sealed class TableStep : IContentStep
{
    public const string Folder = "tables/";

    private static readonly DataFiles Output = new(Config.DatFilePath);

    public string Name => "Tables";

    public void Run(ContentBuild build)
    {
        var files = Sources(build);
        if (files.Count > 0)
            Output.Update(build, [.. files, .. SpriteNames.Sources(build)], () => MakeTables(build, files));
    }

    /// <summary>Parses the tables to resolve row names. Their errors have been reported already.</summary>
    public static TableSet ReadTables(ContentBuild build)
    {
        var writer = new TableWriter(_ => { });
        foreach (var file in Sources(build))
            writer.AddSource(file, build.ReadSource(file));
        return writer.Tables;
    }

    /// <summary>Returns the rows of all tables except the texts.</summary>
    public static IEnumerable<object> ReadRecords(ContentBuild build)
    {
        var tables = ReadTables(build);
        return tables.Tables.Where(table => table.Record != typeof(ProtoC.LangInfo)).SelectMany(tables.Read);
    }

    /// <summary>A table's main file comes before those of the areas, so its rows stay first.</summary>
    private static List<string> Sources(ContentBuild build) => [.. build.SourcesBelow(Folder).OrderBy(file => file.Count('.'))];

    private static bool MakeTables(ContentBuild build, List<string> files)
    {
        var writer = new TableWriter(build.Report, new SpriteNames(build));
        foreach (var file in files)
            writer.AddSource(file, build.ReadSource(file));
        foreach (var (name, content) in writer.Write())
            Output.Add(build, name, content);
        return !writer.HasErrors;
    }
}
