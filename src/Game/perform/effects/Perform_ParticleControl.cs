using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Runs the pooled effects that are placed at units and sockets.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_ParticleControl(Battle owner) : BattlePerformControl(owner)
{
    private readonly List<ParticleItem> m_activeParicles = [];

    public int count => m_activeParicles.Count;

    /// <summary>Starts late, so that effects follow their targets after the units have moved.</summary>
    public override bool checkStart() => battle.unitPool.isStarted();

    public ParticleItem addParticleToTarget(string path, Node target, in ParticlePlacement placement)
    {
        ParticleItem item = ClassObjectPool<ParticleItem>.getInstance().get();
        item.initParticleItem(path, battle.resourcePoolControl.get(path), target, placement);
        m_activeParicles.Add(item);
        return item;
    }

    /// <summary>Lets an effect die out and go back to the pool. Does nothing for one that isn't live.</summary>
    public void removeParticle(ParticleItem? item)
    {
        if (item == null || !m_activeParicles.Remove(item))
            return;
        cleaner(item);
        ClassObjectPool<ParticleItem>.getInstance().release(item);
    }

    /// <summary>Removes all effects of a list and empties it.</summary>
    public void removeParticles(List<ParticleItem> items)
    {
        foreach (ParticleItem item in items)
            removeParticle(item);
        items.Clear();
    }

    /// <summary>Leaves the effects on a model where they are, as if the model had been destroyed.</summary>
    public void stopFollowing(Node model)
    {
        foreach (ParticleItem item in m_activeParicles)
        {
            if (item.target?.IsBelow(model) == true)
                item.target = null;
        }
    }

    /// <summary>Adds the effects that are placed at a model to a list.</summary>
    public void getEffectsOf(Node model, List<Node> into)
    {
        foreach (ParticleItem item in m_activeParicles)
        {
            if (item.particle.IsAlive() && item.target.IsAlive() && item.target.IsBelow(model))
                into.Add(item.particle);
        }
    }

    public void clear()
    {
        while (m_activeParicles.Count > 0)
            removeParticle(m_activeParicles[^1]);
    }

    public override void routinePerform(int deltaTime)
    {
        foreach (ParticleItem item in m_activeParicles)
            item.performParticle();
    }

    public override int stop()
    {
        clear();
        return base.stop();
    }

    private static void cleaner(ParticleItem item)
    {
        if (!item.particle.IsAlive())
            return;
        ParticleReaper.Attach(
            item.particle,
            Thousandths.toFloat(item.placement.stopEmitDelay),
            Thousandths.toFloat(item.placement.invisibleDelay),
            item.particle.Get<SceneObjectResourcePoolItem>()!.putAway);
    }
}
