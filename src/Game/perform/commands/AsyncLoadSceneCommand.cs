/*
 * Waits for a scene's bundle without blocking the command queue. The constructor names the scene
 * for the progress display, start resets the bar, and routine is polled until the bundle is there,
 * then switches scenes and finishes. When resources are read directly, the first routine call does
 * it all.
 */
namespace brav.vrk.battle.perform.command;

/// <summary>Loads a scene's bundle asynchronously, then switches to the scene.</summary>
public sealed class AsyncLoadSceneCommand : Command
{
    private readonly string m_scene_name;
    private FAssetBundleRequest? m_request;

    public AsyncLoadSceneCommand(string sceneName)
    {
        m_scene_name = sceneName;
        LoadSceneProgress.SetSceneName(sceneName);
    }

    public override bool needRoutine => true;

    public override void start() => LoadSceneProgress.SetProgress(0);

    public override void routine()
    {
        if (!ResourceBankConfig.isLoadFromResources)
        {
            // Only the first call creates the request; later calls poll the same one.
            m_request ??= AssetBundleUtils.loadAsync(m_scene_name);
            if (!m_request.IsDone)
                return;
        }
        ResourceBank.getInstance().LoadScene(m_scene_name);
        if (m_request != null)
            ResourceBank.getInstance().UnloadSafePath(m_scene_name);
        LoadSceneProgress.SetProgress(1);
        finish(true);
    }
}
