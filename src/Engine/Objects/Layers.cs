namespace Engine;

/// <summary>The render layers; cameras select theirs with a bit mask.</summary>
public static class Layers
{
    private static readonly string[] Names =
    [
        "Default", "Actor", "Floor", "Monster", "VFX", "UI", "", "", "Showroom", "Scenery", "LowWall", "MapCollider",
    ];

    public static readonly int Actor = IndexOf("Actor");
    public static readonly int Floor = IndexOf("Floor");
    public static readonly int Effects = IndexOf("VFX");
    public static readonly int Widgets = IndexOf("UI");

    /// <summary>Returns -1 for an unknown name.</summary>
    public static int IndexOf(string name) => name.Length == 0 ? -1 : Array.IndexOf(Names, name);
}
