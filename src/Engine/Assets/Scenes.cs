namespace Engine;

/// <summary>
/// Scenes are templates below "Scenes/". Loading one destroys all nodes that aren't persistent and puts copies of the nodes
/// below the template's root at the top of the tree.
/// </summary>
public static class Scenes
{
    private static Node? s_next;

    /// <summary>The path of the loaded scene.</summary>
    public static string Current { get; private set; } = "";

    /// <summary>
    /// Switches to a scene at the end of the frame. Its assets are loaded now, so its pack may be closed
    /// right away. Returns false if there is no such scene.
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
        // The old scene is destroyed before the new one is activated, so that they never coexist.
        World.ClearScene();
        Current = scene.TemplatePath;
        foreach (var node in scene.Children)
            node.Clone();
    }
}
