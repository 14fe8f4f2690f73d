using System.IO.Compression;
using System.Text;

namespace Engine;

/// <summary>
/// An archive of assets. While it is open they are found like all others. Objects created from them stay valid
/// after it is closed.
/// </summary>
public sealed class AssetPack
{
    /// <summary>The prefix of the assets' full names.</summary>
    public const string NameRoot = "assets/resources/";

    /// <summary>An empty name and two lengths.</summary>
    private const int SmallestEntry = 9;

    /// <summary>Deflate can't shrink data by a larger factor.</summary>
    private const int BestCompression = 1032;

    private const string SceneFolder = "scenes/";
    private static ReadOnlySpan<byte> Signature => "PACK1"u8;

    private readonly List<AssetFile> _files = [];

    private AssetPack()
    {
    }

    /// <summary>Full names with extensions, the main asset first.</summary>
    public IReadOnlyList<string> Names { get; private set; } = [];

    /// <summary>The paths of the scenes among the assets.</summary>
    public IEnumerable<string> Scenes =>
        _files.Select(file => file.Path).Where(path => path.StartsWith(SceneFolder, StringComparison.OrdinalIgnoreCase));

    /// <summary>Returns null if the bytes are damaged.</summary>
    public static AssetPack? Open(byte[] data)
    {
        var pack = new AssetPack();
        try
        {
            pack.ReadIndex(data);
        }
        catch (Exception error) when (error is InvalidDataException or IOException or ArgumentException or FormatException)
        {
            Log.Error($"An asset pack of {data.Length} bytes is damaged: {error.Message}");
            return null;
        }
        foreach (var file in pack._files)
            AssetStore.Add(file);
        return pack;
    }

    /// <summary>Starts reading a pack from its file.</summary>
    public static PackRequest OpenAsync(string file) => new(file);

    public object? Load(string name) => FileOf(name)?.Load();

    public AssetRequest LoadAsync(string name) => new(FileOf(name));

    public void Close()
    {
        foreach (var file in _files)
            AssetStore.Remove(file);
    }

    /// <summary>Writes files under their full names; the first one is the main asset.</summary>
    public static void Write(Stream stream, IReadOnlyList<(string Name, byte[] Data)> files)
    {
        using var writer = new BinaryWriter(stream, Encoding.UTF8, leaveOpen: true);
        writer.Write(Signature);
        writer.Write(files.Count);
        foreach (var (name, data) in files)
        {
            var packed = Pack(data);
            writer.Write(name);
            writer.Write(data.Length);
            writer.Write(packed.Length);
            writer.Write(packed);
        }
    }

    private AssetFile? FileOf(string name)
    {
        for (var i = 0; i < Names.Count; i++)
            if (AssetPaths.Comparer.Equals(Names[i], name))
                return _files[i];
        return null;
    }

    private void ReadIndex(byte[] data)
    {
        if (!data.AsSpan().StartsWith(Signature))
            throw new InvalidDataException("it doesn't begin as one");
        using var reader = new BinaryReader(new MemoryStream(data));
        reader.BaseStream.Position = Signature.Length;
        var count = reader.ReadInt32();
        if (count < 0 || count > data.Length / SmallestEntry)
            throw new InvalidDataException($"it can't hold {count} assets");
        var names = new string[count];
        for (var i = 0; i < names.Length; i++)
        {
            var name = names[i] = reader.ReadString();
            var (length, packedLength) = (reader.ReadInt32(), reader.ReadInt32());
            var start = (int)reader.BaseStream.Position;
            if (length < 0 || packedLength < 0 || start + (long)packedLength > data.Length)
                throw new InvalidDataException($"{name} reaches past its end");
            if (length > (long)packedLength * BestCompression)
                throw new InvalidDataException($"{name} can't unpack to {length} bytes");
            reader.BaseStream.Position += packedLength;
            var path = name.StartsWith(NameRoot, StringComparison.OrdinalIgnoreCase) ? name[NameRoot.Length..] : name;
            var extension = Path.GetExtension(path);
            _files.Add(new AssetFile(path[..^extension.Length], extension, () => Unpack(data.AsMemory(start, packedLength), length)));
        }
        Names = names;
    }

    private static byte[] Pack(byte[] data)
    {
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(data);
        return packed.ToArray();
    }

    private static unsafe byte[] Unpack(ReadOnlyMemory<byte> packed, int length)
    {
        var data = new byte[length];
        fixed (byte* start = packed.Span)
        {
            using var deflate = new DeflateStream(new UnmanagedMemoryStream(start, packed.Length), CompressionMode.Decompress);
            deflate.ReadExactly(data);
        }
        return data;
    }
}

/// <summary>A pack that is being read from its file.</summary>
public sealed class PackRequest : IPending
{
    private readonly Task<byte[]> _reading;
    private readonly Lazy<AssetPack?> _pack;

    internal PackRequest(string file)
    {
        _reading = Background.Track(Task.Run(() => SafeFile.ReadBytes(file)));
        _pack = new Lazy<AssetPack?>(OpenRead);
    }

    public bool IsDone => _reading.IsCompleted;

    /// <summary>The open pack; null when its file is missing or damaged.</summary>
    public AssetPack? Pack => _pack.Value;

    private AssetPack? OpenRead()
    {
        try
        {
            return AssetPack.Open(_reading.GetAwaiter().GetResult());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error(error.Message);
            return null;
        }
    }
}
