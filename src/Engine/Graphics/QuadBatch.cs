namespace Engine.Graphics;

/// <summary>Consecutive quads that fit into one draw call, which can use a few textures and clip regions.</summary>
public sealed class QuadBatch
{
    public const int MaxTextures = 8;
    public const int MaxClips = 16;

    /// <summary>Indices are 16 bits wide.</summary>
    public const int MaxQuads = 0x10000 / 4;

    private readonly Texture[] _textures = new Texture[MaxTextures];
    private readonly ClipRegion[] _clips = new ClipRegion[MaxClips];
    private int _textureCount;
    private int _clipCount;

    public int FirstQuad { get; private set; }
    public int QuadCount { get; internal set; }
    public int Queue { get; private set; }
    public ReadOnlySpan<Texture> Textures => _textures.AsSpan(0, _textureCount);
    public ReadOnlySpan<ClipRegion> Clips => _clips.AsSpan(0, _clipCount);

    internal void Begin(int firstQuad, int queue)
    {
        FirstQuad = firstQuad;
        Queue = queue;
        QuadCount = 0;
    }

    /// <summary>Releases its textures.</summary>
    internal void Clear()
    {
        _textures.AsSpan(0, _textureCount).Clear();
        _textureCount = _clipCount = 0;
    }

    /// <summary>Returns false if the batch has no free texture or region slot.</summary>
    internal bool TryFindSlots(Texture texture, in ClipRegion clip, out byte textureSlot, out byte clipSlot)
    {
        var t = _textureCount - 1;
        while (t >= 0 && _textures[t] != texture)
            t--;
        var c = _clipCount - 1;
        while (c >= 0 && _clips[c] != clip)
            c--;
        (textureSlot, clipSlot) = ((byte)t, (byte)c);
        if ((t < 0 && _textureCount == MaxTextures) || (c < 0 && _clipCount == MaxClips))
            return false;
        if (t < 0)
            _textures[textureSlot = (byte)_textureCount++] = texture;
        if (c < 0)
            _clips[clipSlot = (byte)_clipCount++] = clip;
        return true;
    }
}
