using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Nodes;

namespace brav.conf;

internal static class JsonNodeExtension
{
    /// <exception cref="KeyNotFoundException">The member is missing.</exception>
    public static JsonNode need([NotNull] this JsonNode? source, string key) =>
        (source ?? throw new KeyNotFoundException("There is nothing."))[key] ?? throw new KeyNotFoundException($"There is no \"{key}\".");
}
