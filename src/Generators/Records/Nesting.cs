namespace Generators.Records;

/// <summary>Finds the records that may contain records of their own kind, which bytes can nest without end.</summary>
internal static class Nesting
{
    public static IEnumerable<string> FindSelfContaining(IEnumerable<RecordModel> records)
    {
        Dictionary<string, string[]> parts = records
            .GroupBy(record => "global::" + record.FullName)
            .ToDictionary(same => same.Key, same => same.First().Parts.ToArray());
        return parts.Keys.Where(name => Reaches(name, name, parts, [])).Select(name => name.Substring("global::".Length));
    }

    private static bool Reaches(string from, string target, Dictionary<string, string[]> parts, HashSet<string> seen) =>
        parts.TryGetValue(from, out string[] next)
        && next.Any(part => part == target || (seen.Add(part) && Reaches(part, target, parts, seen)));
}
