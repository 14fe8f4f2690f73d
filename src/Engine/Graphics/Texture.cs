namespace Engine.Graphics;

public enum PixelFormat
{
    /// <summary>Four bytes a pixel: red, green, blue, alpha.</summary>
    Rgba,

    /// <summary>One byte a pixel: how much of it is covered.</summary>
    Alpha,
}

/// <summary>
/// A picture that can be drawn. The pixels stay here, top row first; a graphics device makes its own copy when it
/// first draws the picture, and gives that up when the picture is no longer used.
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

    /// <summary>Blend neighbouring pixels when the picture is drawn larger or smaller.</summary>
    public bool Smooth { get; init; } = true;

    /// <summary>Keep smaller versions, for pictures that are also drawn much smaller than they are.</summary>
    public bool Mipmaps { get; init; }

    /// <summary>Repeat the picture outside 0 to 1 instead of stretching its border.</summary>
    public bool Repeat { get; init; }

    /// <summary>The rows that changed since a device last copied them; none when the end isn't after the start.</summary>
    public (int From, int To) ChangedRows { get; private set; }

    /// <summary>Call it after writing to <see cref="Pixels"/>.</summary>
    public void MarkChanged(int fromRow, int toRow) =>
        ChangedRows = ChangedRows.To <= ChangedRows.From
            ? (fromRow, toRow)
            : (Math.Min(ChangedRows.From, fromRow), Math.Max(ChangedRows.To, toRow));

    /// <summary>For devices: the changed rows have been copied.</summary>
    public void ClearChanges() => ChangedRows = default;

    private static int BytesPerPixel(PixelFormat format) => format == PixelFormat.Rgba ? 4 : 1;

    private static byte[] Filled(int size)
    {
        var bytes = new byte[size];
        bytes.AsSpan().Fill(255);
        return bytes;
    }
}
