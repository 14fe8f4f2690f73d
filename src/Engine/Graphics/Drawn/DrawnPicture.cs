namespace Engine.Graphics.Drawn;

/// <summary>Draws pictures that are described like the sprites of an atlas. It uses no assets, so any thread may call it.</summary>
public static class DrawnPicture
{
    /// <param name="layers">The lines of the layers, without indentation.</param>
    /// <param name="icons">The text of an icon set.</param>
    /// <returns>Null if a layer names an icon that the set lacks.</returns>
    public static Texture? Draw(int width, int height, IEnumerable<string> layers, string icons)
    {
        const string Name = "picture";
        var source = $"{Name}: size={width},{height}\n  {string.Join("\n  ", layers)}";
        return new DrawnAtlas(Name, source, new IconSet(icons)).DrawAlone(Name);
    }
}
