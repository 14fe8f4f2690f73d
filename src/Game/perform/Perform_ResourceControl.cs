using brav.setting;
using Engine;
using Engine.Audio;
using Engine.Graphics;

namespace brav.vrk.battle.perform.common;

/// <summary>Loads what a battle shows, and unloads all of it when the battle closes.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_ResourceControl(Battle owner) : BattlePerformControl(owner)
{
    private const uint LOW_MEMORY = 300 * 1024 * 1024;

    /// <summary>How often each asset was loaded.</summary>
    private readonly Dictionary<string, int> m_ref_map = [];

    public override bool isEnabled() => true;

    /// <summary>Returns a new instance of a template, or null if there is none.</summary>
    public Node? load(string path) => loadAsset<Node>(path)?.Clone();

    /// <summary>Returns a separate copy of a material, or null if there is none.</summary>
    public Material? loadMaterial(string path) => loadAsset<Material>(path)?.Copy();

    public AudioClip? loadAudio(string path) => loadAsset<AudioClip>(path);

    /// <summary>Returns a placeholder that receives an instance of the template once it has loaded.</summary>
    public AsyncObject loadAsync(string path, Action<Node>? onLoadComplete = null)
    {
        string name = AssetBundleUtils.formatLoadName(path);
        addRef(name);
        return new AsyncObject(name) { onLoadComplete = onLoadComplete };
    }

    /// <summary>Loads a template ahead of its first use.</summary>
    public void preload(string path) => loadAsset<Node>(path);

    /// <summary>Loads a template ahead of its first use, in the background.</summary>
    public void preloadAsync(string path)
    {
        string name = AssetBundleUtils.formatLoadName(path);
        if (SceneRoot.getCurrent() is not { } scene)
            return;
        addRef(name);
        scene.Run(load(ResourceAsyncRequest.tryStart(name), scene));
    }

    public void addRef(string name) => m_ref_map[name] = m_ref_map.GetValueOrDefault(name) + 1;

    public bool shouldControlGC() =>
        GameSetting.shouldControlGC
        && (DIFFICULTY_TYPE)battle.floor.difficulty != DIFFICULTY_TYPE.DT_TEAMRAID
        && battle.frame.getFrameMode() is not (FrameSynchr.FRAME_MODE.FM_REPLAY or FrameSynchr.FRAME_MODE.FM_VALIDATE);

    /// <summary>Collects garbage now if memory is low.</summary>
    public void rquestCollectGC()
    {
        if (!GameSetting.shouldControlGC || gc.freeSize() > LOW_MEMORY)
            return;
        gc.force_enable();
        GC.Collect();
    }

    public override void close()
    {
        if (shouldControlGC())
            gc.force_enable();
        if (m_ref_map.Count == 0)
            return;
        var bank = ResourceBank.getInstance();
        foreach ((string name, int count) in m_ref_map)
        {
            for (var i = 0; i < count; i++)
                bank.Unload(name);
        }
        m_ref_map.Clear();
        bank.UnLoadUnusedResource();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    protected override void init()
    {
        if (shouldControlGC())
            gc.force_disable();
    }

    private static IEnumerator<Wait> load(ResourceAsyncRequest request, SceneRoot scene)
    {
        yield return Wait.For(request);
        if (!request.IsAssetReady)
            yield return Wait.For(scene.Run(request.asyncLoadAsset()));
    }

    private T? loadAsset<T>(string path) where T : class
    {
        T? asset = ResourceBank.getInstance().tryLoad<T>(path, out string name);
        if (asset != null)
            addRef(name);
        return asset;
    }
}
