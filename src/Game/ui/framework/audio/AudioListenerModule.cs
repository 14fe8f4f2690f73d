using System.Numerics;
using Engine;
using Engine.Stage;

namespace brav.audio;

/// <summary>Keeps the one audio listener at the node that it is told to follow.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class AudioListenerModule : Module<AudioListenerModule>
{
    /// <summary>Far from every floor, so that nothing positional is heard.</summary>
    private static readonly Vector3 INIT_POS = new(-200, 0, -200);

    private readonly Node m_listener = new("AudioListenerGo") { Persistent = true, WorldPosition = INIT_POS };
    private Node? m_followTarget;

    public AudioListenerModule() => m_listener.Add<AudioListener>();

    /// <summary>Null moves the listener away, but a node that was followed and still exists takes it back.</summary>
    public void setTraceTarget(Node? target)
    {
        if (target == null)
            m_listener.WorldPosition = INIT_POS;
        else
            m_followTarget = target;
    }

    public override int routine(int deltaTime)
    {
        if (m_followTarget.IsAlive())
            m_listener.WorldPosition = m_followTarget.WorldPosition;
        return 0;
    }

    public override int stop()
    {
        m_listener.Destroy();
        m_followTarget = null;
        return 0;
    }
}
