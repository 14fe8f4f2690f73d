using Engine;
using Engine.Stage;

/// <summary>Plays the effects below a widget's or model's node "Effects", one at a time.</summary>
public static class UIParticle
{
    public enum Type
    {
        IDLE,
        DEAD,
        ACTIVE,
        LINKED,
        SLEEP,
        SUCCESS,
        FAILURE,
        COUNT,
    }

    private static readonly string[] m_particle_names = ["Idle", "Dead", "Active", "Linked", "Sleep", "Success", "Failure"];

    /// <summary>The effects of the last target.</summary>
    private static readonly Node?[] m_particles = new Node?[(int)Type.COUNT];
    private static readonly List<ParticleSystem> m_systems = [];

    /// <summary>The duration of the last effect in seconds; 0 if there was none to play.</summary>
    public static float duration { get; private set; }

    /// <summary>Hides the other effects of the target. One that is running goes on, so that this may be called in every frame.</summary>
    public static void playParticle(Node target, Type type)
    {
        if (type is < 0 or >= Type.COUNT)
            return;
        resetParticles(target, type);
        if (m_particles[(int)type] is not { } effect)
            return;
        effect.Active = true;
        m_systems.Clear();
        effect.GetAllBelow(m_systems);
        foreach (var system in m_systems)
        {
            // A burst belongs to this moment. It mustn't start whenever the screen is shown later.
            system.StartsByItself = system.Loop;
            if (!system.Node.ActiveInTree)
                continue;
            system.Play();
            duration = Math.Max(duration, system.Delay + system.Duration + system.MaxLifetime);
        }
    }

    /// <summary>Plays the target's active effect, or else its idle one.</summary>
    public static void setActive(Node target, bool isActive) => playParticle(target, isActive ? Type.ACTIVE : Type.IDLE);

    /// <summary>Whether the last target shows this effect now.</summary>
    public static bool checkSameType(Type type) => m_particles[(int)type] is { ActiveInTree: true };

    private static void resetParticles(Node target, Type next)
    {
        duration = 0;
        var effects = target.FindBelow("Effects");
        for (var i = 0; i < m_particles.Length; i++)
        {
            m_particles[i] = effects?.FindBelow(m_particle_names[i]);
            if (i != (int)next && m_particles[i] is { } other)
                other.Active = false;
        }
    }
}
