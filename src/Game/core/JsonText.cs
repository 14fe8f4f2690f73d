using System.Text.Json;
using System.Text.Json.Nodes;

namespace brav;

/// <summary>Parses JSON that comes from files and services.</summary>
public static class JsonText
{
    // By default a repeated key only fails later, with an ArgumentException at the first look-up.
    private static readonly JsonDocumentOptions s_options = new() { AllowDuplicateProperties = false };

    /// <exception cref="JsonException">The text is malformed, repeats a key or contains half an emoji.</exception>
    public static JsonNode? parse(string text)
    {
        try
        {
            var node = JsonNode.Parse(text, documentOptions: s_options);
            node?.ToJsonString(); // Half an emoji would otherwise only fail when its text is read.
            return node;
        }
        catch (InvalidOperationException error)
        {
            throw new JsonException(error.Message, error);
        }
    }
}
