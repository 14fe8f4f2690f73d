using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.utils;

/// <summary>One part of a figure (a head, a weapon), taken apart and fitted onto a skeleton.</summary>
public sealed class FittedPart
{
    public const string DEFAULT_HEAD = "Prefab/Char/Dodovez/head";
    public const string DEFAULT_BODY = "Prefab/Char/Dodovez/body";

    private static readonly List<Renderer> sm_found = [];

    public readonly List<RendererEx> renderers = [];
    public readonly List<Node> gameObjects = [];

    public bool hasContent => gameObjects.Count > 0;

    /// <summary>
    /// Moves the pieces of a loaded part into a skeleton: skinned meshes are bound to its bones by name, rigid meshes hang on the
    /// socket, and effects go to the bone that is named like their parent. What is left of the part is destroyed.
    /// </summary>
    public void fit(Node part, Node skeleton, Node socket)
    {
        GameObjectUtils.clearPosAndRot(part);
        var walk = new Queue<Node>([part]);
        while (walk.TryDequeue(out Node? node))
        {
            if (tryMove(node, skeleton, socket))
            {
                collect(node);
                continue;
            }
            foreach (Node child in node.Children)
                walk.Enqueue(child);
        }
        if (!gameObjects.Contains(part))
            part.Destroy();
    }

    public void setColor(MaterialProperty property, Color color)
    {
        foreach (RendererEx entry in renderers)
        {
            if (!entry.isEffectNode)
                entry.renderer.Material.Set(property, color);
        }
    }

    public void setRenderersEnabled(bool enabled)
    {
        foreach (RendererEx entry in renderers)
            entry.renderer.Enabled = enabled;
    }

    /// <summary>Renderers that cast no shadow when they were fitted never get one.</summary>
    public void setCastingShadow(bool casts)
    {
        foreach (RendererEx entry in renderers)
            entry.renderer.CastsShadow = casts && entry.castShadow;
    }

    public void setActive(bool active)
    {
        foreach (Node piece in gameObjects)
            piece.Active = active;
    }

    public void destroy()
    {
        foreach (Node piece in gameObjects)
            piece.Destroy();
        gameObjects.Clear();
        renderers.Clear();
    }

    private static bool tryMove(Node node, Node skeleton, Node socket)
    {
        if (node.Layer == Layers.Effects)
        {
            node.SetParent(node.Parent == null ? socket : skeleton.FindBelow(node.Parent.Name) ?? socket);
        }
        else if (node.Get<SkinnedRenderer>() is { } skin)
        {
            skin.BindTo(skeleton);
            node.SetParent(socket);
        }
        else if (node.Get<MeshRenderer>() != null)
        {
            // The part stands at the origin, so its place in the world is its offset from the socket.
            var offset = new Place(node.WorldPosition, node.WorldRotation, node.WorldScale);
            node.SetParent(socket);
            node.SetLocalPlace(offset);
        }
        else
        {
            return false;
        }
        return true;
    }

    private void collect(Node piece)
    {
        gameObjects.Add(piece);
        piece.GetAllBelow(sm_found);
        foreach (Renderer renderer in sm_found)
            renderers.Add(new RendererEx(renderer, renderer.CastsShadow, GameObjectUtils.isParticleNode(renderer.Node)));
        sm_found.Clear();
    }

    public readonly record struct RendererEx(Renderer renderer, bool castShadow, bool isEffectNode);
}
