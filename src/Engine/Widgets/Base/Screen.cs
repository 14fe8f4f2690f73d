using System.Numerics;

namespace Engine.Widgets;

/// <summary>
/// The fixed screen that all widgets are laid out on, whatever the size of the window: the origin is its centre,
/// y points up, and it is two world units high.
/// </summary>
public static class Screen
{
    public const int Width = 1920;
    public const int Height = 1080;
    public const float UnitsPerWorldUnit = Height / 2f;

    public static Vector2 Size => new(Width, Height);

    /// <summary>The area that no notch or round corner covers, measured from the lower left corner: everything on a desktop.</summary>
    public static Area SafeArea { get; set; } = new(Vector2.Zero, Size);

    public static Vector3 ToWorld(Vector2 point) => new(point / UnitsPerWorldUnit, 0);

    public static Vector2 FromWorld(Vector3 point) => new Vector2(point.X, point.Y) * UnitsPerWorldUnit;

    /// <summary>Creates a root node for widgets, scaled so that its children use screen units.</summary>
    public static Node CreateRoot(string name)
    {
        var root = new Node(name) { Layer = Layers.Widgets };
        Fit(root);
        return root;
    }

    /// <summary>Scales a node so that its children use screen units.</summary>
    public static void Fit(Node root) => root.LocalScale = new Vector3(1 / UnitsPerWorldUnit);
}
