using System.Text;

namespace Engine;

/// <summary>One file that holds an asset, and the asset once it was made of it.</summary>
public sealed class AssetFile
{
    private readonly Func<byte[]> _read;
    private readonly AssetReader? _reader;
    private readonly Lock _lock = new();
    private object? _asset;
    private WeakReference<object>? _abandoned;
    private bool _isDamaged;

    /// <param name="path">With slashes and without an extension.</param>
    /// <param name="extension">With its dot; tells what the file holds.</param>
    internal AssetFile(string path, string extension, Func<byte[]> read)
    {
        Path = path;
        Extension = extension;
        _read = read;
        _reader = AssetReader.For(extension);
    }

    public string Path { get; }
    public string Extension { get; }

    /// <summary>The file that had this path in the index before.</summary>
    internal AssetFile? Covered { get; set; }

    public bool IsLoaded => _asset != null;

    public byte[] ReadBytes() => _read();

    public string ReadText()
    {
        var bytes = _read().AsSpan();
        return Encoding.UTF8.GetString(bytes.StartsWith(Encoding.UTF8.Preamble) ? bytes[3..] : bytes);
    }

    /// <summary>The asset; null when the file is damaged, which is told once.</summary>
    public object? Load()
    {
        lock (_lock)
        {
            if (_asset != null || _isDamaged)
                return _asset;
            if (_abandoned?.TryGetTarget(out _asset) == true)
                return _asset;
            // Whoever asks for it while it is being made gets nothing, so that it can't wait for itself.
            _isDamaged = true;
            try
            {
                _asset = _reader?.Read(this);
            }
            catch (Exception error)
            {
                Log.Error($"{Path}{Extension} can't be read: {error.Message}");
            }
            _isDamaged = _asset == null;
            return _asset;
        }
    }

    /// <summary>Does ahead of <see cref="Load"/> what may run beside the main thread.</summary>
    internal void LoadAhead()
    {
        if (_reader is { WorksOnAnyThread: true })
            Load();
    }

    /// <summary>Lets go of the asset; as long as anything still uses it, loading gives the same one again.</summary>
    internal void Abandon()
    {
        if (_asset == null)
            return;
        _abandoned = new WeakReference<object>(_asset);
        _asset = null;
    }
}
