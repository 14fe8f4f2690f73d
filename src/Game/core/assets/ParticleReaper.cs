using Engine;
using Engine.Stage;

namespace brav.resource;

/// <summary>
/// Lets an effect die out before it is pooled. Hiding the effect cancels that without the callback. The reaper stays on a
/// pooled effect, disabled, so that using it again allocates nothing.
/// </summary>
public sealed class ParticleReaper : Component, IFrameStep
{
    private static readonly List<Renderer> sm_renderers = [];

    private double m_dueTime;
    private float invisibleDelay;
    private bool m_isEmitting;
    private Action? finishCallback;

    /// <summary>Ends emission after the first delay and calls back after the second, both in seconds.</summary>
    public static void Attach(Node particleGo, float stopEmitDelay, float invisibleDelay, Action? finishCallback)
    {
        var reaper = particleGo.GetOrAdd<ParticleReaper>();
        reaper.m_dueTime = World.Now + stopEmitDelay;
        reaper.invisibleDelay = invisibleDelay;
        reaper.m_isEmitting = true;
        reaper.finishCallback = finishCallback;
        reaper.Enabled = true;
    }

    public void OnFrame()
    {
        if (World.Now < m_dueTime)
            return;
        if (m_isEmitting)
        {
            stopEmitting();
            return;
        }
        Enabled = false;
        finishCallback?.Invoke();
    }

    protected override void OnDisabled() => Enabled = false;

    private void stopEmitting()
    {
        m_isEmitting = false;
        m_dueTime = World.Now + invisibleDelay;
        Node.GetAllBelow(sm_renderers, withInactive: false);
        foreach (Renderer renderer in sm_renderers)
        {
            (renderer as ParticleSystem)?.Stop();
            (renderer as Trail)?.Clear();
        }
        sm_renderers.Clear();
    }
}
