/*
 * Searches screen templates and C# source for names that lead nowhere. Two queries feed the two
 * faultsOf overloads, one for a node and one for a line of code; both rely on textFault and
 * soundFault, which return null when the entry exists. assertNone gathers the findings, so one run
 * reports them all.
 */
using System.Text.RegularExpressions;
using brav.audio;
using brav.localization;
using brav.ui;
using Content;
using Engine;
using Engine.Widgets;
using static ProtoC;

namespace Game.Tests.ui;

/// <summary>Checks the texts, sounds, sprites and classes that templates and code name, whether a sample shows them or not.</summary>
public sealed partial class ScreenSourceTests : SampleContent
{
    /// <summary>
    /// Only templates whose root has a UIDataLoader are checked, with all nodes below that root.
    /// </summary>
    [Fact]
    public void Templates_refer_only_to_existing_assets_and_translate_their_texts() => assertNone(
        from file in ContentBuild.FilesBelow(Path.Combine(Repository.Root, Repository.Source, "UI"))
        where file.EndsWith(".tree")
        let root = AssetStore.Load<Node>("UI/" + file[..^".tree".Length])
        where root?.Get<UIDataLoader>() != null
        from node in nodesOf(root)
        from fault in faultsOf(node)
        select $"content/UI/{file}: {node}: {fault}");

    /// <summary>
    /// Build output below obj/ is skipped. Index counts from 0, hence the 1 added for the reported
    /// line.
    /// </summary>
    [Fact]
    public void Code_refers_only_to_existing_texts_and_sounds() => assertNone(
        from file in ContentBuild.FilesBelow(Path.Combine(Repository.Root, "src", "Game"))
        where file.EndsWith(".cs") && !file.StartsWith("obj/")
        from line in File.ReadLines(Path.Combine(Repository.Root, "src", "Game", file)).Index()
        from fault in faultsOf(line.Item)
        select $"src/Game/{file}:{line.Index + 1}: {fault}");

    private static IEnumerable<string> faultsOf(Node node)
    {
        // An unknown class gives null, which is not a UIBaseData either, so it is reported like a
        // class of the wrong kind.
        if (node.Get<UIDataLoader>() is { } loader && ComponentKind.OfClass(loader.typename)?.Make() is not UIBaseData)
            yield return $"there is no screen class {loader.typename}";
        if (node.Get<UISFXSound>() is { soundName.Length: > 0 } sound && soundFault(sound.soundName) is { } silent)
            yield return silent;
        if (node.Get<Sprite>() is { SpriteName.Length: > 0, Picture: null } sprite)
            yield return $"the atlas has no sprite \"{sprite.SpriteName}\"";

        // An input's default text goes before a label's. Only text with Chinese characters needs
        // translating, so digits or Latin text end the check here.
        var text = node.Get<TextInput>()?.DefaultText ?? node.Get<Label>()?.Text ?? "";
        if (!Chinese().IsMatch(text))
            yield break;
        if (node.Get<LangTextUIComponent>() is not { } translator)
            yield return $"\"{text}\" needs langtext; a label that code fills stays empty in the template";
        else if (textFault(text, translator.sheetCode) is { } untranslated)
            yield return untranslated;
    }

    /// <summary>
    /// Sees one line at a time. Unescape turns the source's escapes, such as \n, into the
    /// characters that the table holds, and OfType drops the nulls of names that were found.
    /// </summary>
    private static IEnumerable<string> faultsOf(string line) =>
        NamedText().Matches(line).Select(match => textFault(Regex.Unescape(match.Groups["text"].Value), sheetOf(match)))
            .Concat(NamedSound().Matches(line).Select(match => soundFault(match.Groups[1].Value)))
            .OfType<string>();

    /// <summary>
    /// A call that names no sheet is looked up in LCS_OTHER.
    /// </summary>
    private static LANG_SHEET_CODE sheetOf(Match match) =>
        match.Groups["sheet"].Success ? Enum.Parse<LANG_SHEET_CODE>(match.Groups["sheet"].Value) : LANG_SHEET_CODE.LCS_OTHER;

    /// <summary>
    /// findID gives 0 for a text that it does not know; empty text needs no entry.
    /// </summary>
    private static string? textFault(string text, LANG_SHEET_CODE sheet) =>
        text.Length > 0 && LangInfoReader.getInstance().findID(text, (byte)sheet, region: 0) == 0 ? $"LangInfo lacks \"{text}\" in {sheet}" : null;

    /// <summary>
    /// The key must have a row in the table, and the path in that row must lead to an asset.
    /// </summary>
    private static string? soundFault(string key) =>
        UISFXInfoReader.getInstance().getUISoundPath(key) is { } path && AssetStore.Find(path) != null ? null : $"UISFXInfo has no sound \"{key}\"";

    private static IEnumerable<Node> nodesOf(Node root) => root.Children.SelectMany(nodesOf).Prepend(root);

    private static void assertNone(IEnumerable<string> faults)
    {
        var report = string.Join('\n', faults.Distinct());
        Assert.True(report.Length == 0, report);
    }

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    /// <summary>
    /// Matches getText only with a literal string, escaped quotes included, and an optional sheet.
    /// getText("a", LANG_SHEET_CODE.LCS_OTHER) gives the text a and the sheet LCS_OTHER; a call
    /// with a variable does not match.
    /// </summary>
    [GeneratedRegex("""getText\("(?<text>(?:[^"\\]|\\.)*)"(?:, LANG_SHEET_CODE\.(?<sheet>\w+))?\)""")]
    private static partial Regex NamedText();

    [GeneratedRegex("""playByName\("([^"]+)"\)""")]
    private static partial Regex NamedSound();
}
