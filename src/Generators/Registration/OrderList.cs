using System.Collections.Immutable;
using Microsoft.CodeAnalysis;

namespace Generators.Registration;

/// <summary>An order list: one class per line, nested classes after a dot, comments after a hash.</summary>
internal sealed record OrderList(string Name, EquatableArray<string> Entries)
{
    public static IncrementalValueProvider<ImmutableArray<OrderList>> ReadAll(IncrementalGeneratorInitializationContext context) =>
        context.AdditionalTextsProvider.Select(Read).Where(static list => list != null).Select(static (list, _) => list!).Collect();

    private static OrderList? Read(AdditionalText file, CancellationToken cancellation)
    {
        if (Path.GetFileName(Path.GetDirectoryName(file.Path)) != "registration" || file.GetText(cancellation) is not { } text)
            return null;

        IEnumerable<string> entries = text.Lines
            .Select(line => line.ToString().Split('#')[0].Trim())
            .Where(entry => entry != "");
        return new OrderList(Path.GetFileNameWithoutExtension(file.Path), new EquatableArray<string>(entries));
    }

    /// <summary>
    /// Sorts classes into the order of the list. An entry names a class by as much of its full name as it takes to
    /// be unique. Entries without a class are skipped.
    /// </summary>
    public IEnumerable<T> Sort<T>(IReadOnlyCollection<T> classes, Action<Diagnostic> report) where T : IMarkedClass
    {
        ILookup<string, T> bySimpleName = classes.ToLookup(c => SimpleName(c.FullName));
        var listed = new HashSet<string>();
        foreach (string entry in Entries)
        {
            List<T> found = Find(bySimpleName[SimpleName(entry)], entry);
            if (found.Count > 1)
                report(Problems.Ambiguous(Name, entry, found.Select(c => c.FullName)));
            else if (found.Count == 1 && !listed.Add(found[0].FullName))
                report(Problems.Double(Name, entry));
            else if (found.Count == 1)
                yield return found[0];
        }

        foreach (T missing in classes.Where(c => !listed.Contains(c.FullName)))
            report(Problems.NotListed(Name, missing));
    }

    private static List<T> Find<T>(IEnumerable<T> classes, string entry) where T : IMarkedClass
    {
        List<T> found = classes.Where(c => ("." + c.FullName).EndsWith("." + entry, StringComparison.Ordinal)).ToList();
        return found.Exists(c => c.FullName == entry) ? found.FindAll(c => c.FullName == entry) : found;
    }

    private static string SimpleName(string name) => name.Substring(name.LastIndexOf('.') + 1);
}

/// <summary>A class with a marker: its full name with dots throughout, and its location.</summary>
internal interface IMarkedClass
{
    string FullName { get; }

    Place Place { get; }
}
