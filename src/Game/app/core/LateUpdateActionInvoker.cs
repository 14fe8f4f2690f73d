using Engine;

namespace game;

/// <summary>Calls its listeners after everything else in a frame.</summary>
public sealed class LateUpdateActionInvoker : Component, ILateFrameStep
{
    public static LateUpdateActionInvoker Instance;

    private readonly List<Action> m_callbacks = [];

    /// <summary>A listener that is added during the callbacks is first called in the next frame.</summary>
    public void addListener(Action callback) => m_callbacks.Add(callback);

    public void rmvListener(Action callback) => m_callbacks.Remove(callback);

    public void OnLateFrame()
    {
        var count = m_callbacks.Count;
        for (var i = 0; i < Math.Min(count, m_callbacks.Count); i++)
            m_callbacks[i]();
    }

    protected override void OnDestroyed() => m_callbacks.Clear();
}
