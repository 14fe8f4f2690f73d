using Raylib_cs;

namespace Engine.Desktop;

internal static unsafe class WindowIcon
{
    private const int HeadLength = 6;
    private const int EntryLength = 16;

    /// <summary>Gives the window all sizes of an icon.</summary>
    /// <param name="file">An .ico file with pictures in the PNG format.</param>
    public static void Set(Stream file)
    {
        using var reader = new BinaryReader(file);
        file.Position = HeadLength - sizeof(short);
        var pictures = new Image[reader.ReadInt16()];
        for (var i = 0; i < pictures.Length; i++)
        {
            // Each entry ends with the length and the position of its picture.
            file.Position = HeadLength + (i + 1) * EntryLength - 2 * sizeof(int);
            var length = reader.ReadInt32();
            file.Position = reader.ReadInt32();
            pictures[i] = Raylib.LoadImageFromMemory(".png", reader.ReadBytes(length));
        }
        fixed (Image* first = pictures)
            Raylib.SetWindowIcons(first, pictures.Length);
        foreach (var picture in pictures)
            Raylib.UnloadImage(picture);
    }
}
