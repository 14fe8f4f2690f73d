using System.Text;
using System.Text.RegularExpressions;
using static ProtoC;

namespace Content.Tables;

/// <summary>
/// The texts of all tables in all languages. A text is written with its languages between bars: Simplified Chinese,
/// English, Traditional Chinese, Japanese, Korean. Its Chinese form alone stands for a text that is written out elsewhere.
/// </summary>
internal sealed partial class TextBook
{
    private const char Separator = '|';

    private static readonly int LanguageCount = Enum.GetValues<LANG_TYPE>().Length;

    /// <summary>Maps table name prefixes to text sheets.</summary>
    private static readonly (string Start, LANG_SHEET_CODE Sheet)[] Sheets =
    [
        ("Item", LANG_SHEET_CODE.LSC_ITEM),
        ("Suit", LANG_SHEET_CODE.LSC_ITEM),
        ("Affix", LANG_SHEET_CODE.LSC_ITEM),
        ("Taoism", LANG_SHEET_CODE.LSC_COMPASS),
        ("Gem", LANG_SHEET_CODE.LSC_COMPASS),
        ("Skill", LANG_SHEET_CODE.LSC_SKILL),
        ("Buff", LANG_SHEET_CODE.LSC_SKILL),
        ("Ability", LANG_SHEET_CODE.LSC_SKILL),
        ("Dialogue", LANG_SHEET_CODE.LSC_DIALOG),
        ("Unit", LANG_SHEET_CODE.LSC_UNIT),
        ("Merchant", LANG_SHEET_CODE.LSC_UNIT),
        ("Floor", LANG_SHEET_CODE.LCS_FLOOR),
        ("Difficult", LANG_SHEET_CODE.LCS_FLOOR),
        ("Transport", LANG_SHEET_CODE.LCS_FLOOR),
        ("Drawing", LANG_SHEET_CODE.LCS_FORGE),
        ("Achievement", LANG_SHEET_CODE.LCS_ACHIEVEMENT),
        ("Quest", LANG_SHEET_CODE.LCS_QUEST),
        ("Season", LANG_SHEET_CODE.LCS_QUEST),
        ("Reward", LANG_SHEET_CODE.LCS_REWARD),
        ("MPRaid", LANG_SHEET_CODE.LCS_RAID),
        ("Hunting", LANG_SHEET_CODE.LCS_RAID),
        ("Activity", LANG_SHEET_CODE.LCS_ACTIVITY),
        ("Endless", LANG_SHEET_CODE.LCS_ENDLESS),
        ("Fashion", LANG_SHEET_CODE.LCS_FASHION),
        ("Shop", LANG_SHEET_CODE.LCS_SHOP),
        ("Goods", LANG_SHEET_CODE.LCS_SHOP),
        ("Convenient", LANG_SHEET_CODE.LCS_EXPRESSION),
        ("Bubble", LANG_SHEET_CODE.LCS_EXPRESSION),
    ];

    private sealed record Text(uint Id, string[] Languages)
    {
        public string Chinese => Languages[0];

        public override string ToString() => string.Join(Separator, Languages);
    }

    private sealed record Shortened(string Path, SourceWord Word, LangText Reference);

    private readonly SortedDictionary<LANG_SHEET_CODE, OrderedDictionary<uint, Text>> _sheets = [];
    private readonly List<Shortened> _shortened = [];

    /// <summary>Registers a text of a table's row, and returns the reference that the row stores instead.</summary>
    public LangText Refer(SourceWord word, Table table, string path)
    {
        if (word.Text.Length == 0)
            return new LangText();
        var sheet = Sheets.FirstOrDefault(area => table.Name.StartsWith(area.Start), (Start: "", Sheet: LANG_SHEET_CODE.LCS_GLOBAL)).Sheet;
        if (word.Text.Contains(Separator))
            return new LangText { langID = Add(word, sheet), langSheet = (byte)sheet };
        var reference = new LangText { langID = IdOf(word.Text), langSheet = (byte)sheet };
        _shortened.Add(new Shortened(path, word, reference));
        return reference;
    }

    /// <summary>Registers a text that the row stores as it is. The game looks it up like a text of its code.</summary>
    public void ReferPlain(SourceWord word, string path)
    {
        if (Chinese().IsMatch(word.Text))
            _shortened.Add(new Shortened(path, word, new LangText { langID = IdOf(word.Text), langSheet = (byte)LANG_SHEET_CODE.LCS_OTHER }));
    }

    /// <summary>Registers the texts that code and templates use; their table is just a list of them for each sheet.</summary>
    public void AddSheet(SourceRow row)
    {
        if (!Enum.TryParse<LANG_SHEET_CODE>(row.Head.FirstOrDefault(), out var sheet))
            throw new TableException(row.Line, $"expected a sheet: {string.Join(", ", Enum.GetNames<LANG_SHEET_CODE>())}");
        foreach (var (_, value) in row.Fields.Items)
            Add(value as SourceWord ?? throw new TableException(value.Line, "expected a text"), sheet);
    }

    /// <summary>Finds the other languages of the texts that were written in Chinese alone, once all tables are read.</summary>
    public IEnumerable<(string Path, TableException Error)> Complete()
    {
        foreach (var (path, word, reference) in _shortened)
        {
            var sheet = SheetOf((LANG_SHEET_CODE)reference.langSheet);
            if (sheet.ContainsKey(reference.langID))
                continue;
            var candidates = _sheets.Values.Select(other => other.GetValueOrDefault(reference.langID));
            if (candidates.FirstOrDefault(text => text?.Chinese == word.Text) is { } text)
                sheet.Add(text.Id, text);
            else
                yield return (path, new TableException(word.Line, $"the other languages of \"{word.Text}\" are not defined anywhere"));
        }
    }

    /// <summary>The rows of the language table.</summary>
    public IEnumerable<LangInfo> ToRows() => _sheets.Select(sheet => new LangInfo
    {
        id = (uint)sheet.Key,
        langInfoDetails = [.. sheet.Value.Values.Select(ToDetail)],
    });

    /// <summary>
    /// Returns what is wrong if a translation lacks a placeholder of the Chinese text, or has another one or a brace beside them. Without
    /// placeholders a text is never formatted, so it may hold any braces.
    /// </summary>
    public static string? FindFormatError(string translation, string chinese)
    {
        var placeholders = PlaceholdersOf(chinese);
        var isRight = PlaceholdersOf(translation).SetEquals(placeholders)
            && (placeholders.Count == 0 || !Placeholder().Replace(translation, "").AsSpan().ContainsAny('{', '}'));
        return isRight ? null : $"\"{translation}\" needs the placeholders of \"{chinese}\" and no other braces";
    }

    private static LangInfoDetail ToDetail(Text text) => new() { id = text.Id, langInfo = [.. text.Languages.Select(Scalars.ToCodecText)] };

    private uint Add(SourceWord word, LANG_SHEET_CODE code)
    {
        var text = new Text(IdOf(word.Text.Split(Separator)[0]), word.Text.Split(Separator));
        if (text.Languages.Length != LanguageCount || text.Languages.Any(string.IsNullOrWhiteSpace))
            throw new TableException(word.Line, $"the text \"{text.Chinese}\" needs {LanguageCount} languages with {Separator} between them");
        if (text.Languages.Select(language => FindFormatError(language, text.Chinese)).OfType<string>().FirstOrDefault() is { } error)
            throw new TableException(word.Line, error);
        var sheet = SheetOf(code);
        if (!sheet.TryAdd(text.Id, text) && !sheet[text.Id].Languages.SequenceEqual(text.Languages))
            throw new TableException(word.Line, $"the text \"{text.Chinese}\" already has other translations: \"{sheet[text.Id]}\"");
        return text.Id;
    }

    /// <summary>Returns the format placeholders, such as {0} or {1:00}.</summary>
    private static HashSet<string> PlaceholdersOf(string text) => [.. Placeholder().Matches(text).Select(match => match.Value)];

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Chinese();

    [GeneratedRegex(@"\{\d[^{}]*\}")]
    private static partial Regex Placeholder();

    private OrderedDictionary<uint, Text> SheetOf(LANG_SHEET_CODE code) =>
        _sheets.TryGetValue(code, out var sheet) ? sheet : _sheets[code] = [];

    /// <summary>A hash of the text alone (FNV-1a), so that a new text changes no other id.</summary>
    private static uint IdOf(string chinese)
    {
        var id = 2166136261;
        foreach (var unit in Encoding.UTF8.GetBytes(chinese))
            id = (id ^ unit) * 16777619;
        return id;
    }
}
