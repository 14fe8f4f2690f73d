namespace Engine;

/// <summary>A text or binary file that the game parses itself.</summary>
public sealed class RawAsset(string path, byte[] bytes)
{
    private string? _text;

    public string Path { get; } = path;
    public byte[] Bytes { get; } = bytes;
    public string Text => _text ??= FileText.Decode(Bytes);
}
