using Engine;

namespace brav.resource;

/// <summary>The base of the component on each scene's root. The enabled one is the current one.</summary>
public class SceneRoot : Component, IFrameStep
{
    private static SceneRoot? sm_Instance;

    private bool quited;

    public static SceneRoot? getCurrent() => sm_Instance;

    public virtual void onEnter() { }

    public virtual void onLeave() { }

    public virtual void onUpdate() { }

    public void OnFrame() => onUpdate();

    protected override void OnEnabled()
    {
        sm_Instance = this;
        onEnter();
    }

    protected override void OnDisabled()
    {
        if (!quited)
            onLeave();
        if (sm_Instance == this)
            sm_Instance = null;
    }

    protected override void OnQuit()
    {
        onLeave();
        quited = true;
    }
}
