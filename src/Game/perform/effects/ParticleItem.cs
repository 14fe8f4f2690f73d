using System.Numerics;
using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Where an effect stands relative to its target, and how it ends.</summary>
public readonly record struct ParticlePlacement
{
    /// <summary>Takes the place of the target if it is given.</summary>
    public Node? socket { get; init; }

    /// <summary>In thousandths of a unit.</summary>
    public VInt3 offset { get; init; }

    /// <summary>Null leaves the size unchanged.</summary>
    public float? scale { get; init; }

    /// <summary>Degrees added to the target's rotation under <see cref="followDir"/>.</summary>
    public int yawRot { get; init; }

    public bool followPos { get; init; }

    /// <summary>The offset turns with the target.</summary>
    public bool followRot { get; init; }

    /// <summary>The effect itself turns with the target.</summary>
    public bool followDir { get; init; }

    /// <summary>Milliseconds from the removal until emission stops.</summary>
    public int stopEmitDelay { get; init; }

    /// <summary>Further milliseconds until the effect is hidden.</summary>
    public int invisibleDelay { get; init; }
}

/// <summary>One live effect of <see cref="Perform_ParticleControl"/>. It is pooled, so drop it once you have removed it.</summary>
public sealed class ParticleItem : IClassObject
{
    private string m_path = "";
    private Vector3 m_offset;

    public Node? target { get; internal set; }

    public Node? particle { get; private set; }

    public ParticlePlacement placement { get; private set; }

    /// <summary>Returns true if the effect still exists and is known by this name or asset path.</summary>
    public bool isNamed(string name) =>
        particle.IsAlive() && (particle.Name == name || m_path == name || Path.GetFileName(m_path.AsSpan()).SequenceEqual(name));

    public void onClassObjectRelease()
    {
        target = particle = null;
        placement = default;
    }

    internal void initParticleItem(string path, Node effect, Node owner, in ParticlePlacement where)
    {
        m_path = path;
        m_offset = Thousandths.toVector(where.offset);
        placement = where;
        particle = effect;
        target = where.socket.IsAlive() ? where.socket : owner;

        effect.WorldPosition = target.WorldPosition + (where.followRot ? Vector3.Transform(m_offset, target.WorldRotation) : m_offset);
        effect.LocalScale = new Vector3(where.scale ?? 1);
        turn(effect, target);
        effect.Active = true;
        performParticle();
        ParticleUtils.ClearEmiitedParticles(effect);
    }

    /// <summary>Follows the target; an effect whose target is gone stays where it is.</summary>
    internal void performParticle()
    {
        if (!placement.followPos || !particle.IsAlive() || !target.IsAlive())
            return;
        particle.WorldPosition = placement.followRot ? target.ToWorld(m_offset) : target.WorldPosition + m_offset;
        turn(particle, target);
    }

    private void turn(Node effect, Node towards)
    {
        if (placement.followDir)
            effect.WorldRotation = towards.WorldRotation * Angles.ToRotation(new Vector3(0, placement.yawRot, 0));
    }
}
