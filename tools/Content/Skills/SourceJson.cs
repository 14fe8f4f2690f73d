using System.Text;
using System.Text.Json;
using Content.Tables;

namespace Content.Skills;

/// <summary>Takes JSON apart into the values that the sources of tables consist of, so that records are made of both alike.</summary>
internal ref struct SourceJson
{
    private readonly byte[] _text;
    private Utf8JsonReader _reader;
    private int _counted;
    private int _line = 1;

    private SourceJson(string text)
    {
        _text = Encoding.UTF8.GetBytes(text);
        _reader = new Utf8JsonReader(_text, new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
    }

    public static SourceValue Read(string text)
    {
        var source = new SourceJson(text);
        try
        {
            source._reader.Read();
            return source.ReadValue();
        }
        catch (JsonException error)
        {
            throw new TableFault((int)(error.LineNumber ?? 0) + 1, error.Message);
        }
    }

    private SourceValue ReadValue()
    {
        var line = CountLines();
        switch (_reader.TokenType)
        {
            case JsonTokenType.StartArray:
                var items = new List<SourceValue>();
                while (_reader.Read() && _reader.TokenType != JsonTokenType.EndArray)
                    items.Add(ReadValue());
                return new SourceList(line, items);
            case JsonTokenType.StartObject:
                var fields = new List<(string?, SourceValue)>();
                while (_reader.Read() && _reader.TokenType != JsonTokenType.EndObject)
                {
                    var name = _reader.GetString();
                    _reader.Read();
                    fields.Add((name, ReadValue()));
                }
                return new SourceFields(line, fields);
            case JsonTokenType.String:
                return new SourceWord(line, _reader.GetString()!);
            default:
                return new SourceWord(line, Encoding.UTF8.GetString(_reader.ValueSpan));
        }
    }

    private int CountLines()
    {
        var start = (int)_reader.TokenStartIndex;
        _line += _text.AsSpan(_counted, start - _counted).Count((byte)'\n');
        _counted = start;
        return _line;
    }
}
