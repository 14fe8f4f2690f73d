using System.Text.RegularExpressions;
using Content.Steps;

namespace Content.Unused;

/// <summary>Tells which names the game's code leaves to the content to choose.</summary>
internal sealed partial class NamesInCode
{
    private readonly HashSet<string> _handled;
    private readonly HashSet<string> _chosen;

    public NamesInCode(string folder)
    {
        var files = ContentBuild.FilesBelow(folder).Where(ReferenceStep.IsCode).Select(file => File.ReadAllText(Path.Combine(folder, file))).ToList();
        _handled = [.. files.SelectMany(text => Word().Matches(text)).CountBy(word => word.Value).Where(word => word.Value > 1).Select(word => word.Key)];
        _chosen = [.. files.SelectMany(FindChosen)];
    }

    /// <summary>
    /// Whether the code tests for the name, but never chooses it itself. An enumerator that is only declared isn't handled.
    /// </summary>
    public bool IsForContent(string name) => _handled.Contains(name) && !_chosen.Contains(name) && !Limit().IsMatch(name);

    private static IEnumerable<string> FindChosen(string text) =>
        Result().Matches(text).Select(match => match.Groups[1].Value)
            .Concat(Change().Matches(text).SelectMany(call => Word().Matches(call.Groups[1].Value)).Select(word => word.Value));

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>What is assigned, returned, or the outcome of a switch or a condition.</summary>
    [GeneratedRegex(@"(?:(?<![=!<>])=>?|\breturn|[?:])\s*(?:\(\w+\))?(?:\w+\.)*([A-Z]\w*)\b(?![.(<])")]
    private static partial Regex Result();

    /// <summary>The arguments of a call that changes something.</summary>
    [GeneratedRegex(@"\b(?:set|select|change|finish|start|add|create)\w*\(((?:[^();]|\(\w*\))*)")]
    private static partial Regex Change();

    /// <summary>Enumerators that only mark the end of the list, or no value.</summary>
    [GeneratedRegex("^([A-Za-z]+_)?(Count|COUNT|END|MAX|INVALID|INVALIDE|NONE)$")]
    private static partial Regex Limit();
}
