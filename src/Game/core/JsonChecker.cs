using System.Text;
using System.Text.Json;

namespace brav.utils;

/// <summary>Tests whether a text is a JSON object or array, without building its tree.</summary>
public sealed class JsonChecker
{
    public const int NoDepthLimit = 0;

    private readonly int _depth;

    public JsonChecker() { }

    /// <param name="depth">The maximum nesting depth; the text itself is level 1.</param>
    public JsonChecker(int depth)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(depth);
        _depth = depth;
    }

    public bool hasError { get; private set; }

    public void Check(string text) => hasError = _depth == 1 || !isContainer(text);

    private bool isContainer(string text)
    {
        var options = new JsonReaderOptions { MaxDepth = _depth == NoDepthLimit ? int.MaxValue : _depth - 1 };
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), options);
        try
        {
            if (!reader.Read() || reader.TokenType is not (JsonTokenType.StartObject or JsonTokenType.StartArray))
                return false;
            while (reader.Read())
            {
            }
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
