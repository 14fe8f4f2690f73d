namespace Engine.Graphics;

public enum PixelFormat
{
    /// <summary>Four bytes a pixel: red, green, blue, alpha.</summary>
    Rgba,

    /// <summary>One byte of coverage per pixel.</summary>
    Alpha,
}

/// <summary>
/// A texture. Its pixels stay here, top row first; a graphics device uploads a copy when it
/// first draws the texture, and releases that when the texture is collected.
/// </summary>
public sealed class Texture : DeviceResource
{
    private static readonly Lazy<Texture> s_white = new(() => new Texture(4, 4, pixels: Filled(4 * 4 * 4)) { Name = "white" });

    public Texture(int width, int height, PixelFormat format = PixelFormat.Rgba, byte[]? pixels = null)
    {
        var size = width * height * BytesPerPixel(format);
        if (pixels != null && pixels.Length != size)
            throw new ArgumentException($"{width} x {height} pixels take {size} bytes, not {pixels.Length}.", nameof(pixels));
        Width = width;
        Height = height;
        Format = format;
        Pixels = pixels ?? new byte[size];
    }

    /// <summary>A plain white one, for areas of one colour.</summary>
    public static Texture White => s_white.Value;

    public string Name { get; init; } = "";
    public int Width { get; }
    public int Height { get; }
    public PixelFormat Format { get; }
    public byte[] Pixels { get; }

    /// <summary>Uses bilinear filtering.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Keeps mipmaps, for textures that are also drawn much smaller than they are.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Wraps coordinates outside [0, 1] instead of clamping them.</summary>
    public bool Repeat { get; init; }

    /// <summary>The rows that changed since the last upload; empty if the end isn't after the start.</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>Call it after writing to <see cref="Pixels"/>.</summary>
    public void MarkChanged(int fromRow, int toRow) =>
        ChangedRows = ChangedRows.To <= ChangedRows.From
            ? (fromRow, toRow)
            : (Math.Min(ChangedRows.From, fromRow), Math.Max(ChangedRows.To, toRow));

    /// <summary>Called by devices after an upload.</summary>
    public void ClearChanges() => ChangedRows = default;

    private static int BytesPerPixel(PixelFormat format) => format == PixelFormat.Rgba ? 4 : 1;

    private static byte[] Filled(int size)
    {
        var bytes = new byte[size];
        bytes.AsSpan().Fill(255);
        return bytes;
    }
}
