namespace Engine;

/// <summary>An asset's file, and the asset once it has been loaded.</summary>
public sealed class AssetFile
{
    private readonly Func<byte[]> _read;
    private readonly AssetReader? _reader;
    private readonly Lock _lock = new();
    private object? _asset;
    private WeakReference<object>? _abandoned;
    private bool _isDamaged;

    /// <param name="path">With slashes and without an extension.</param>
    /// <param name="extension">Includes the dot; selects the reader.</param>
    internal AssetFile(string path, string extension, Func<byte[]> read)
    {
        Path = path;
        Extension = extension;
        _read = read;
        _reader = AssetReader.For(extension);
    }

    public string Path { get; }
    public string Extension { get; }

    /// <summary>The file that this one overrides in the index.</summary>
    internal AssetFile? Covered { get; set; }

    public bool IsLoaded => _asset != null;

    public byte[] ReadBytes() => _read();

    public string ReadText() => FileText.Decode(_read());

    /// <summary>Returns the asset, or null if the file is damaged, which is logged once.</summary>
    public object? Load()
    {
        lock (_lock)
        {
            if (_asset != null || _isDamaged)
                return _asset;
            if (_abandoned?.TryGetTarget(out _asset) == true)
                return _asset;
            // A recursive load gets null instead of recursing for ever.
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

    /// <summary>Does the part of <see cref="Load"/> that may run on a background thread.</summary>
    internal void LoadAhead()
    {
        if (_reader is { WorksOnAnyThread: true })
            Load();
    }

    /// <summary>Keeps only a weak reference: while anything still uses the asset, loading returns the same object.</summary>
    /// <param name="isForgotten">Keeps no reference at all.</param>
    internal void Abandon(bool isForgotten)
    {
        if (isForgotten)
            _abandoned = null;
        else if (_asset != null)
            _abandoned = new WeakReference<object>(_asset);
        _asset = null;
    }
}
