namespace Engine.Widgets;

/// <summary>Binds handlers to nodes by path. A missing node or touch area is reported like any other missing part.</summary>
public static class TouchBindings
{
    /// <param name="path">Empty for the node itself.</param>
    /// <returns>The bound node.</returns>
    public static Node OnClick(this Node root, string path, Action handler)
    {
        var node = root.Need<TouchArea>(path).Node;
        Listener.Of(node).Clicked = _ => handler();
        return node;
    }

    /// <param name="handler">Gets true when the touch begins and false when it ends.</param>
    /// <returns>The bound node.</returns>
    public static Node OnPress(this Node root, string path, Action<bool> handler)
    {
        var node = root.Need<TouchArea>(path).Node;
        Listener.Of(node).Pressed = (_, isDown) => handler(isDown);
        return node;
    }
}
