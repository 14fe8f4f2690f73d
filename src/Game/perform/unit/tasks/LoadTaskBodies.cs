/*
 * Loads a node in the background and gives it to the unit as its model or as an avatar part. A
 * subclass's start calls load, which keeps the loader's placeholder so that stop can destroy it.
 * When the node arrives, onLoadComplete passes it to receive and then finishes the task. Without a
 * resource control, the task fails at once.
 */
using Engine;

namespace brav.vrk.battle.perform.common.task;

/// <summary>A task that loads a template and finishes in a later frame.</summary>
public abstract class LoadTaskBody : PerformTaskBody
{
    private Node? m_proxy;

    /// <summary>Destroying the placeholder stops its loader, so a stopped task never reports.</summary>
    public sealed override void stop()
    {
        m_proxy?.Destroy();
        m_proxy = null;
    }

    protected void load(string path)
    {
        if (m_unit.getBattle()?.resourceControl is { } resources)
            m_proxy = resources.loadAsync(path, onLoadComplete).getProxy();
        else
            m_task.finish(false);
    }

    protected abstract void receive(Node loaded);

    private void onLoadComplete(Node loaded)
    {
        // A node that isn't alive counts as a failed load: receive is skipped and the task
        // finishes with false.
        bool isLoaded = loaded.IsAlive();
        if (isLoaded)
        {
            // Taken off its parent first, so that destroying the parent later doesn't take the
            // node along.
            loaded.SetParent(null);
            receive(loaded);
        }
        m_task.finish(isLoaded);
    }
}

public sealed class LoadModel : LoadTaskBody
{
    private string m_modelPath;
    private uint m_defaultSoundFxInfoID;

    public PerformTask init(string path, uint defaultSoundFxInfoID)
    {
        (m_modelPath, m_defaultSoundFxInfoID) = (path, defaultSoundFxInfoID);
        return m_task;
    }

    public override void start() => load(m_modelPath);

    protected override void receive(Node loaded) => m_unit.pgoControl!.updateGameObject(loaded, m_defaultSoundFxInfoID);
}

public sealed class LoadAvatarPart : LoadTaskBody
{
    /// <summary>In the overlay layer, stands for the part that the base layer has in the same slot.</summary>
    private const string SAME_AS_BASE = "??";

    private byte m_slotType;
    private byte m_renderLayer;
    private string m_assetPath;

    public PerformTask init(byte slot, string path, byte layer)
    {
        (m_slotType, m_assetPath, m_renderLayer) = (slot, path, layer);
        return m_task;
    }

    public override void start()
    {
        // Looked up at start and not in init, so the overlay gets the path that the base layer has
        // by then.
        if (m_renderLayer == Perform_AvatarControl.SUPER_LAYER && m_assetPath == SAME_AS_BASE)
            m_assetPath = m_unit.avatarControl!.getPartAssetPath(m_slotType, Perform_AvatarControl.BASE_LAYER);
        // An empty path means there is nothing to load, which counts as success. This also covers
        // an empty path taken from the base layer.
        if (m_assetPath.Length == 0)
            m_task.finish(true);
        else
            load(m_assetPath);
    }

    protected override void receive(Node loaded) => m_unit.avatarControl!.attachPart(m_slotType, m_renderLayer, loaded);
}
