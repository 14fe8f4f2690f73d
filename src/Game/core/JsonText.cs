using System.Text.Json;
using System.Text.Json.Nodes;

namespace brav;

/// <summary>Parses JSON that comes from files and services.</summary>
public static class JsonText
{
    // By default a repeated key only fails later, with an ArgumentException at the first look-up.
    private static readonly JsonDocumentOptions s_options = new() { AllowDuplicateProperties = false };

    /// <exception cref="JsonException">The text is malformed or repeats a key.</exception>
    public static JsonNode? parse(string text) => JsonNode.Parse(text, documentOptions: s_options);
}
