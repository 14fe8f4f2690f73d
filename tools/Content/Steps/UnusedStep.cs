using System.Text;
using Content.Tables;
using Content.Unused;

namespace Content.Steps;

/// <summary>
/// Lists what the game's code leaves to the content, but no row, definition or stage uses. A source explains what is left
/// out on purpose; it is refused once that isn't true any more.
/// </summary>
internal sealed class UnusedStep : IContentStep
{
    /// <summary>Each row is a reason and the names that it holds for.</summary>
    private const string Reasons = "unused.txt";

    /// <summary>The list, in the folder of outputs.</summary>
    public const string Output = "unused.txt";

    private const string Code = "src/Game/";

    public string Name => "Unused";

    public void Run(ContentBuild build)
    {
        if (build.Problems.Count > 0 || !File.Exists(Path.Combine(build.Source, Reasons)))
            return;
        var code = Path.Combine(build.Root, Code);
        var inputs = ContentBuild.FilesBelow(code).Where(ReferenceStep.IsCode).Select(file => Path.Combine(code, file))
            .Concat(ReferenceStep.Data.SelectMany(build.SourcesBelow).Append(Reasons).Select(file => Path.Combine(build.Source, file)));
        var stamp = ContentBuild.StampOf(inputs.Select(file => file + ContentBuild.StampOf(file)));
        var list = build.IsCurrent(Output, stamp) ? "" : MakeList(build, new NamesInCode(code));
        build.Make(Output, build.Problems.Count == 0 ? stamp : "", () => Encoding.UTF8.GetBytes(list));
    }

    private static string MakeList(ContentBuild build, NamesInCode code)
    {
        var used = new UsedKinds();
        foreach (var record in TableStep.ReadRecords(build).Concat(MapStep.ReadStages(build)))
            used.Add(record);
        foreach (var definition in SkillStep.ReadDefinitions(build))
            used.AddDefinition(definition);
        var unused = used.FindUnused(code).ToList();

        var explained = new StringBuilder("Left out on purpose\n");
        build.Try(Reasons, () =>
        {
            foreach (var row in new SourceText(build.ReadSource(Reasons)).ReadRows())
            {
                var names = row.Fields.Items.Select(item => item.Value).OfType<SourceWord>().ToList();
                foreach (var name in names)
                    if (unused.Sum(kind => kind.Names.RemoveAll(name.Text.Equals)) == 0)
                        build.Report($"{Reasons}:{name.Line}: {name.Text} is used, unknown, or explained twice");
                explained.Append($"{string.Join(' ', row.Head)}: {string.Join(' ', names.Select(name => name.Text))}\n");
            }
        });
        var open = unused.Where(kind => kind.Names.Count > 0).Select(kind => $"{kind.Kind} ({kind.Names.Count}): {string.Join(' ', kind.Names)}\n");
        return $"Without an explanation\n{string.Concat(open)}\n{explained}";
    }
}
