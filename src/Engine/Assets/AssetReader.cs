/*
 * Maps a file's extension to the function that turns the file into an asset. An AssetFile looks up
 * its reader once, through For in its constructor, and calls Read from Load, which logs
 * exceptions. WorksOnAnyThread decides whether LoadAhead may do this work early on a background
 * thread or leaves it to a later Load.
 */
using Engine.Audio;
using Engine.Audio.Written;
using Engine.Graphics;
using Engine.Graphics.Drawn;
using Engine.Stage;

namespace Engine;

/// <summary>Creates assets from the files with one extension.</summary>
/// <param name="WorksOnAnyThread">True if it only computes. Nodes are created, and other assets found, on the main thread alone.</param>
public sealed record AssetReader(Func<AssetFile, object?> Read, bool WorksOnAnyThread)
{
    /// <summary>
    /// Must stay above ByExtension: static fields are initialized in textual order, so below it the
    /// table would hold null for the raw extensions.
    /// </summary>
    private static readonly AssetReader Raw = new(static file => new RawAsset(file.Path, file.ReadBytes()), WorksOnAnyThread: true);

    /// <summary>
    /// Keys include the dot, as Path.GetExtension returns it.
    /// </summary>
    private static readonly Dictionary<string, AssetReader> ByExtension = new(StringComparer.OrdinalIgnoreCase)
    {
        [".tree"] = new AssetReader(static file => AssetStore.Templates.Build(file.Path), WorksOnAnyThread: false),
        [".png"] = new AssetReader(static file => PictureReader.Read(file.ReadBytes(), file.Path), WorksOnAnyThread: true),
        [".shader"] = new AssetReader(static file => Shader.Find(file.ReadText().Trim()), WorksOnAnyThread: true),
        [".icons"] = new AssetReader(static file => new IconSet(file.ReadText()), WorksOnAnyThread: true),
        [".atlas"] = new AssetReader(static file => DrawnAtlas.Read(file), WorksOnAnyThread: false),
        [".txt"] = Raw,
        [".json"] = Raw,
        [".bytes"] = Raw,
        [".wav"] = new AssetReader(static file => AudioClip.ReadWave(file.ReadBytes(), file.Path), WorksOnAnyThread: true),
        [".sound"] = new AssetReader(static file => SoundText.Read(file.Path, file.ReadText()), WorksOnAnyThread: true),
        [".model"] = new AssetReader(static file => ModelReader.Read(file.Path), WorksOnAnyThread: false),
        [".motions"] = new AssetReader(static file => MotionText.Read(file.Path, file.ReadText()), WorksOnAnyThread: true),
        [".texture"] = new AssetReader(static file => TextureText.Read(file.Path, file.ReadText()), WorksOnAnyThread: true),
        [".material"] = new AssetReader(static file => MaterialText.Read(file.Path, file.ReadText()), WorksOnAnyThread: false),
    };

    /// <summary>Call it before assets with that extension are added.</summary>
    public static void Add(string extension, AssetReader reader) => ByExtension[extension] = reader;

    /// <summary>
    /// Gives null for an unknown extension; such a file can still be read as bytes or text, but its
    /// Load returns null.
    /// </summary>
    public static AssetReader? For(string extension) => ByExtension.GetValueOrDefault(extension);
}
