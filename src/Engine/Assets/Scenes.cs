namespace Engine;

/// <summary>
/// Scenes are templates below "Scenes/": loading one destroys all that doesn't persist and puts copies of the nodes
/// below the template's root at the top of the tree.
/// </summary>
public static class Scenes
{
    private static Node? s_next;

    /// <summary>The path of the loaded scene.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>
    /// Switches to a scene at the end of the frame. What it is made of is taken hold of now, so its pack may be closed
    /// right away. False when there is no such scene.
    /// </summary>
    public static bool Load(string path)
    {
        var scene = AssetStore.Load<Node>(path);
        if (scene == null)
        {
            Log.Error($"There is no scene {path}.");
            return false;
        }
        s_next = scene;
        World.RunAtFrameEnd(Switch);
        return true;
    }

    private static void Switch()
    {
        // Of several calls in one frame the last one counts.
        if (s_next is not { } scene)
            return;
        s_next = null;
        // The old scene is gone before the new one comes to life, so that neither meets the other.
        World.ClearScene();
        Current = scene.TemplatePath;
        foreach (var node in scene.Children)
            node.Clone();
    }
}
