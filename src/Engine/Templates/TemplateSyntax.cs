/*
 * Turns template source into a tree of lines. Read walks the source once and keeps a stack of open
 * lines, whose indents decide which line becomes the parent of the next. ReadLine splits off the
 * name and its repeats and leaves the remainder to ReadParts, which cuts it into tokens with
 * TakeToken. The parts form one flat list in source order, and that order carries meaning: a field
 * belongs to whatever stands before it. Malformed input raises a TemplateException with the path
 * and line number.
 */
using System.Text;

namespace Engine.Templates;

/// <summary>
/// Parses templates. One node per line, with its children indented:
/// <code>
/// # a comment
/// params title="Bag" width=600
/// .: panel depth=10                        the root itself
/// Title: at=0,480 label "{title}" size=32  node fields, then components with theirs
/// Scroll View/Grid: grid cell=90,90        makes both nodes
///   Item ({0}) x24: @ItemSlot icon=none    24 nodes, each with the include's content
///     label: off                           a line that names an existing node adds to it
///   | sprite "frame"                       continues the line above
/// </code>
/// </summary>
internal static class TemplateSyntax
{
    public static TemplateText Read(string path, string source)
    {
        var template = new TemplateText(path);
        // Indents grow strictly from the bottom of the stack to the top, because lines as deep or
        // deeper are popped before a push. With 0, 2 and 4 open, a line at 2 pops two entries and
        // becomes a child of the line at 0.
        var open = new Stack<(int Indent, TemplateLine Line)>();
        var number = 0;
        foreach (var raw in source.AsSpan().EnumerateLines())
        {
            number++;
            var text = raw.TrimEnd();
            var indent = text.IndexOfAnyExcept(' ');
            // A blank line gives -1, so this test must come before text[indent] is read. Skipped
            // lines still count in number and leave the open lines alone.
            if (indent < 0 || text[indent] == '#')
                continue;
            if (text[indent] == '\t')
                throw new TemplateException(path, number, "indent with blanks, not with tabs");
            // Tested before the indent is cut off, so the markers count at column 0 and not
            // further in.
            if (text.StartsWith("<<<<<<<") || text.StartsWith("=======") || text.StartsWith(">>>>>>>"))
                throw new TemplateException(path, number, "unresolved merge conflict");
            text = text[indent..];
            // Recognised while no line is open. A bare "params" has lost its trailing blank to
            // TrimEnd and is read as a node of that name.
            if (open.Count == 0 && text.StartsWith("params "))
            {
                ReadParameters(template, number, text[7..]);
                continue;
            }
            while (open.Count > 0 && open.Peek().Indent >= indent)
                open.Pop();
            if (text[0] == '|')
            {
                // The loop above has popped lines as deep as the bar, so the bar adds to the
                // nearest open line with a smaller indent. At column 0 nothing stays open, and the
                // last root line is continued.
                var continued = open.Count > 0 ? open.Peek().Line : template.Lines.LastOrDefault();
                if (continued == null)
                    throw new TemplateException(path, number, "there is no line to go on with");
                ReadParts(path, number, text[1..], continued.Parts);
                continue;
            }
            var line = ReadLine(path, number, text);
            (open.Count > 0 ? open.Peek().Line.Children : template.Lines).Add(line);
            // Leaves are pushed too, since the next line may turn out to be a child.
            open.Push((indent, line));
        }
        return template;
    }

    /// <summary>The elements of "[a b c]"; a text without brackets is the only one.</summary>
    public static List<string> SplitItems(string text)
    {
        // Text without brackets comes back as it is, quotes included, whereas elements within
        // brackets are unquoted.
        if (!text.StartsWith('['))
            return text.Length == 0 ? [] : [text];
        var items = new List<string>();
        // A missing closing bracket is tolerated: "[a b" gives a and b.
        var rest = text.AsSpan(1, text.Length - (text.EndsWith(']') ? 2 : 1)).Trim();
        while (!rest.IsEmpty)
            items.Add(Unquote(TakeToken(ref rest)));
        return items;
    }

    /// <summary>
    /// Shares the syntax of node parts. A word without "=" becomes a parameter with an empty
    /// default, and a repeated name overwrites the earlier value.
    /// </summary>
    private static void ReadParameters(TemplateText template, int number, ReadOnlySpan<char> text)
    {
        var parts = new List<TemplatePart>();
        ReadParts(template.Path, number, text, parts);
        foreach (var part in parts)
            template.Parameters[part.Name] = part.Kind == PartKind.Field ? part.Value : "";
    }

    private static TemplateLine ReadLine(string path, int number, ReadOnlySpan<char> text)
    {
        var end = NameEnd(text);
        var name = text[..end].TrimEnd().ToString();
        var rest = text[end..];
        string[]? repeats = null;
        // The position must be above 0 so that a name remains. A suffix that is no repeat stays in
        // the name, as in "Box xl".
        if (name.LastIndexOf(" x", StringComparison.Ordinal) is > 0 and var at && ReadRepeats(name.AsSpan(at + 2)) is { } found)
        {
            repeats = found;
            name = name[..at].TrimEnd();
        }
        var line = new TemplateLine(number, name) { Repeats = repeats };
        if (!rest.IsEmpty)
            ReadParts(path, number, rest[1..], line.Parts);
        return line;
    }

    /// <summary>The colon that ends a name is followed by a space or by nothing.</summary>
    private static int NameEnd(ReadOnlySpan<char> text)
    {
        // A colon inside a word doesn't count: "At 12:30: label" ends its name at the second one.
        // Without such a colon the whole text is the name.
        for (var i = 0; i < text.Length; i++)
            if (text[i] == ':' && (i + 1 == text.Length || text[i + 1] == ' '))
                return i;
        return text.Length;
    }

    /// <summary>"24", "100..106" or "[Idle Dead Active]".</summary>
    private static string[]? ReadRepeats(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("["))
            return [.. SplitItems(text.ToString())];
        var dots = text.IndexOf("..");
        // Null tells ReadLine that the suffix belongs to the name.
        if (dots < 0)
            return int.TryParse(text, out var count) ? Numbers(0, count) : null;
        // Both ends are included: "100..106" gives 106 - 100 + 1 = 7 copies.
        return int.TryParse(text[..dots], out var first) && int.TryParse(text[(dots + 2)..], out var last) ? Numbers(first, last - first + 1) : null;

        // Enumerable.Range throws on a negative count, so "5..3" is clamped to an empty array.
        // That still differs from null, which means not repeated.
        static string[] Numbers(int first, int count) => [.. Enumerable.Range(first, Math.Max(count, 0)).Select(i => i.ToString())];
    }

    private static void ReadParts(string path, int number, ReadOnlySpan<char> text, List<TemplatePart> parts)
    {
        text = text.Trim();
        while (!text.IsEmpty)
        {
            var token = TakeToken(ref text);
            if (token[0] == '"')
            {
                // The preceding part may come from the line that a bar continues, because both
                // share one list. A second quoted text fails, as the first one is then the last
                // part.
                if (parts.Count == 0 || parts[^1].Kind is not (PartKind.Component or PartKind.FurtherComponent))
                    throw new TemplateException(path, number, $"the text {token} belongs right behind a component's word");
                parts.Add(new TemplatePart(PartKind.MainField, "", Unquote(token), number));
                continue;
            }
            // The first "=" splits, so a value may contain more of them. Field names are
            // lowercased here, and TemplateLine's indexer compares exactly, so lookups need
            // lowercase names.
            var equals = token.IndexOf('=');
            if (equals == 0)
                throw new TemplateException(path, number, $"{token} lacks the name of its field");
            if (equals > 0)
                parts.Add(new TemplatePart(PartKind.Field, token[..equals].ToString().ToLowerInvariant(), Unquote(token[(equals + 1)..]), number));
            else if (token[0] == '@')
                parts.Add(new TemplatePart(PartKind.Include, token[1..].ToString(), "", number));
            else if (token[0] == '+')
                parts.Add(new TemplatePart(PartKind.FurtherComponent, token[1..].ToString(), "", number));
            else
                parts.Add(new TemplatePart(PartKind.Component, token.ToString(), "", number));
        }
    }

    /// <summary>Reads up to the next space outside quotes and brackets.</summary>
    private static ReadOnlySpan<char> TakeToken(ref ReadOnlySpan<char> text)
    {
        // From "cell=[a "b ]" c] x" this takes all but the x: the quotes hide the inner bracket,
        // and the brackets hide the blanks. An unclosed quote or bracket takes the rest of the
        // text.
        var quoted = false;
        var depth = 0;
        var end = 0;
        for (; end < text.Length; end++)
        {
            var c = text[end];
            if (c == '\\' && quoted)
                end++;
            else if (c == '"')
                quoted = !quoted;
            else if (quoted)
                continue;
            else if (c == '[')
                depth++;
            else if (c == ']')
                depth--;
            else if (c == ' ' && depth <= 0)
                break;
        }
        // A backslash at the very end inside quotes moves end one past the text.
        end = Math.Min(end, text.Length);
        var token = text[..end];
        text = text[end..].TrimStart();
        return token;
    }

    private static string Unquote(ReadOnlySpan<char> token)
    {
        if (token.IsEmpty || token[0] != '"')
            return token.ToString();
        // The length test keeps a lone quote from serving as both the opening and the closing one.
        // A missing closing quote is accepted.
        token = token.Length > 1 && token[^1] == '"' ? token[1..^1] : token[1..];
        if (!token.Contains('\\'))
            return token.ToString();
        var text = new StringBuilder(token.Length);
        for (var i = 0; i < token.Length; i++)
        {
            // "\n" becomes a line break, and any other escaped character stands for itself. A
            // single backslash at the end is kept.
            if (token[i] == '\\' && i + 1 < token.Length)
                text.Append(token[++i] == 'n' ? '\n' : token[i]);
            else
                text.Append(token[i]);
        }
        return text.ToString();
    }
}
