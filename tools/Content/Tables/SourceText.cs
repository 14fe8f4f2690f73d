using System.Text;

namespace Content.Tables;

/// <summary>Parses a table's source into rows, fields and values.</summary>
internal sealed class SourceText(string text)
{
    private const char End = '\0';

    private int _at;
    private int _line = 1;

    private char Current => _at < text.Length ? text[_at] : End;
    private bool IsAtLineStart => _at == 0 || text[_at - 1] == '\n';

    /// <param name="parts">The parts of earlier files, if this one may use them.</param>
    public List<SourceRow> ReadRows(SourceParts? parts = null)
    {
        var rows = new List<SourceRow>();
        for (SkipBlanks(); Current != End; SkipBlanks())
        {
            if (!IsAtLineStart)
                throw new TableException(_line, $"unexpected {Current}");
            rows.Add(new SourceRow(_line, ReadHead(), ReadFields(End)));
        }
        return (parts ?? new SourceParts()).Expand(rows);
    }

    private string[] ReadHead()
    {
        var start = _at;
        while (Current is not (':' or '\n' or End))
            _at++;
        if (Current != ':')
            throw new TableException(_line, "a row begins with its number or name and a colon; continuation lines are indented");
        return text[start.._at++].Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>Reads fields up to the closing brace or, for a row, up to the next unindented line.</summary>
    private SourceFields ReadFields(char closing)
    {
        var fields = new List<(string?, SourceValue)>();
        var line = _line;
        while (!TryEnd(closing, line))
        {
            var value = ReadValue();
            if (Current != '=')
            {
                fields.Add((null, value));
                continue;
            }
            _at++;
            fields.Add((value is SourceWord name ? name.Text : throw new TableException(_line, "there is no name before the ="), ReadValue()));
        }
        return new SourceFields(line, fields);
    }

    private SourceList ReadList()
    {
        var items = new List<SourceValue>();
        var line = _line;
        while (!TryEnd(']', line))
            items.Add(ReadValue());
        return new SourceList(line, items);
    }

    /// <summary>Consumes the closing token if the list, the record or the row ends here. Returns false if it goes on.</summary>
    private bool TryEnd(char closing, int line)
    {
        SkipBlanks();
        if (closing == End)
            return Current == End || IsAtLineStart;
        if (Current == End)
            throw new TableException(line, $"the {closing} is missing");
        if (Current != closing)
            return false;
        _at++;
        return true;
    }

    private SourceValue ReadValue()
    {
        switch (Current)
        {
            case '[':
                _at++;
                return ReadList();
            case '{':
                _at++;
                return ReadFields('}');
            case '"':
                return ReadText();
        }
        var start = _at;
        while (!char.IsWhiteSpace(Current) && Current is not ('[' or ']' or '{' or '}' or '"' or '=' or End))
            _at++;
        return _at > start ? new SourceWord(_line, text[start.._at]) : throw new TableException(_line, $"there is no value before the {Current}");
    }

    /// <summary>A text may continue on the next line, whose indentation is ignored.</summary>
    private SourceWord ReadText()
    {
        var line = _line;
        var content = new StringBuilder();
        for (_at++; Current != '"'; _at++)
        {
            if (Current == End)
                throw new TableException(line, "the text has no closing quote");
            if (Current == '\\' && _at + 1 < text.Length && text[_at + 1] == '"')
                _at++;
            if (Current != '\n')
            {
                content.Append(Current);
                continue;
            }
            _line++;
            while (_at + 1 < text.Length && text[_at + 1] == ' ')
                _at++;
        }
        _at++;
        return new SourceWord(line, content.ToString());
    }

    private void SkipBlanks()
    {
        while (char.IsWhiteSpace(Current) || Current == '#')
        {
            if (Current == '\n')
                _line++;
            if (Current != '#')
                _at++;
            else
                while (Current is not ('\n' or End))
                    _at++;
        }
    }
}
