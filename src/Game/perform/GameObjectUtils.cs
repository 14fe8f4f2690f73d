using Engine;
using Engine.Stage;

namespace brav.vrk.battle.perform.utils;

public static class GameObjectUtils
{
    /// <summary>Looks a name or path up below the parent, then below each child in turn. Returns null if there is none.</summary>
    public static Node? getChild(Node? parent, string name)
    {
        if (parent == null)
            return null;
        if (parent.Find(name) is { } direct)
            return direct;
        for (var i = 0; i < parent.ChildCount; i++)
        {
            if (getChild(parent.Children[i], name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Returns the named socket of a model, or null for a blank or unknown name.</summary>
    public static Node? getSocket(Node model, string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            return null;
        Node? socket = getChild(model, name);
        if (socket == null && model.ChildCount > 0)
            Log.WarningOnce($"The model '{model.Name}' has no socket '{name}'.");
        return socket;
    }

    public static void attach(Node parent, Node child) => child.Attach(parent);

    /// <summary>Attaches the child in front of its siblings.</summary>
    public static void insert(Node parent, Node child)
    {
        attach(parent, child);
        child.SiblingIndex = 0;
    }

    public static void clearPosAndRot(Node node) => node.SetLocalPlace(Place.Identity);

    public static bool isParticleNode(Node node) => node.Get<Renderer>() is ParticleSystem or Trail or Line;
}
