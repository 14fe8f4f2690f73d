using System.Text;
using System.Text.RegularExpressions;

namespace Content.Steps;

/// <summary>
/// Makes a stand-in for every path that code or data names and no resource exists for. Which stand-in a path gets is said in
/// "stand-ins.txt": the beginning of paths, an optional ending, and the resource that takes their place.
/// </summary>
internal sealed partial class StandInStep : IContentStep
{
    private sealed record Rule(string Start, string End, string StandIn);

    public string Name => "Stand-ins";

    public void Run(ContentBuild build)
    {
        var rules = ReadRules(Path.Combine(build.Source, "stand-ins.txt"));
        if (rules.Count == 0)
            return;
        var resources = build.MadeBelow(Layout.Resources).ToDictionary(WithoutExtension, StringComparer.OrdinalIgnoreCase);
        foreach (var path in FindNamed(build, rules).Distinct(StringComparer.OrdinalIgnoreCase).Order(StringComparer.Ordinal))
        {
            if (resources.ContainsKey(path))
                continue;
            var rule = rules.First(rule => Fits(rule, path));
            if (resources.TryGetValue(rule.StandIn, out var standIn))
                Make(build, path, standIn);
            else
                build.Report($"stand-ins.txt: there is no resource {rule.StandIn}");
        }
    }

    private static void Make(ContentBuild build, string path, string standIn)
    {
        var extension = Path.GetExtension(standIn);
        var file = Path.Combine(build.Output, Layout.Resources + standIn);
        // A template includes its stand-in, anything else is a copy.
        if (extension == ".tree")
            build.Make(Layout.Resources + path + extension, standIn, () => Encoding.UTF8.GetBytes($".: @{WithoutExtension(standIn)}\n"));
        else
            build.Make(Layout.Resources + path + extension, ContentBuild.StampOf(file), () => File.ReadAllBytes(file));
    }

    private static List<Rule> ReadRules(string file)
    {
        var rules = new List<Rule>();
        foreach (var line in File.Exists(file) ? File.ReadLines(file) : [])
        {
            var parts = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (parts.Length == 0 || parts[0][0] == '#')
                continue;
            var ends = parts[0].Split('*');
            rules.Add(new Rule(ends[0], ends.Length > 1 ? ends[1] : "", parts[1]));
        }
        return rules;
    }

    private static bool Fits(Rule rule, string path) =>
        path.StartsWith(rule.Start, StringComparison.OrdinalIgnoreCase) && path.EndsWith(rule.End, StringComparison.OrdinalIgnoreCase);

    private static IEnumerable<string> FindNamed(ContentBuild build, List<Rule> rules)
    {
        var starts = string.Join('|', rules.Select(rule => Regex.Escape(rule.Start)).Distinct());
        var named = new Regex($$"""(?<=["'\t,;=|\s])(?:{{starts}})[^"'\t,;|\r\n{}<>*?]+(?=["'\t,;|\r\n]|$)""", RegexOptions.IgnoreCase);
        var files = ContentBuild.FilesBelow(Path.Combine(build.Root, "src/Game")).Where(path => path.EndsWith(".cs") && !path.StartsWith("obj/") && !path.StartsWith("bin/"))
            .Select(path => Path.Combine(build.Root, "src/Game", path))
            .Concat(ContentBuild.FilesBelow(build.Source).Where(path => TextFile().IsMatch(path)).Select(path => Path.Combine(build.Source, path)));
        return files.SelectMany(file => named.Matches(File.ReadAllText(file)).Select(match => match.Value.Replace('\\', '/').TrimEnd(' ', '/')));
    }

    private static string WithoutExtension(string path) => path[..^Path.GetExtension(path).Length];

    [GeneratedRegex(@"\.(txt|csv|tsv|json|yaml|tree)$")]
    private static partial Regex TextFile();
}
