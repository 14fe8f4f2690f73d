/*
 * Steps the world by fixed times and checks how many particles and trail points are alive. Make
 * gives a system that waits for Play, so its counts can be worked out from burst, rate, duration
 * and lifetime.
 */
using System.Numerics;
using Engine.Stage;

namespace Engine.Tests.Stage;

public sealed class ParticleSystemTests : WorldTest
{
    private static ParticleSystem Make() =>
        new Node().Add(new ParticleSystem { Duration = 0.5f, Rate = 10, Burst = 3, Lifetime = 1, StartsByItself = false });

    [Fact]
    public void A_system_emits_for_its_duration_and_stops_with_its_last_particle()
    {
        var system = Make();
        Assert.True(system.IsStopped);
        system.Play();
        for (var i = 0; i < 5; i++)
            World.Step(0.1f);

        // The burst of 3 and 10 a second for 0.5 s make 8. Emission is over, but the system is
        // stopped only once its last particle has died.
        Assert.Equal((8, false, false), (system.Count, system.IsEmitting, system.IsStopped));
        World.Step(1.1f);
        Assert.True(system.IsStopped);
    }

    [Fact]
    public void Stopping_keeps_live_particles_and_clearing_removes_them()
    {
        var system = Make();
        // The node between has no system of its own, so Stop and Clear must reach deeper than
        // direct children.
        var inner = new Node("inner", new Node("between", system.Node)).Add(new ParticleSystem { Burst = 2, Loop = true });
        system.Play();
        World.Step(0.1f);
        system.Stop();
        World.Step(0.1f);

        Assert.Equal((4, 2), (system.Count, inner.Count));
        Assert.False(inner.IsEmitting);
        system.Clear();
        Assert.True(system.IsStopped && inner.IsStopped);
    }

    [Fact]
    public void Endless_systems_that_start_together_do_not_emit_in_step()
    {
        ParticleSystem[] systems = [.. Enumerable.Range(0, 8).Select(_ => new Node().Add(new ParticleSystem { Loop = true, Rate = 1, Lifetime = 5 }))];
        for (var i = 0; i < 5; i++)
            World.Step(0.1f);

        // With equal phases the systems would share one count; here some have emitted within 0.5 s
        // and others have not.
        Assert.Equal([0, 1], systems.Select(system => system.Count).Distinct().Order());
    }

    [Fact]
    public void A_trail_follows_its_node_and_fades()
    {
        var trail = new Node().Add(new Trail { Time = 0.3f });
        for (var i = 0; i < 10; i++)
        {
            trail.Node.LocalPosition += Vector3.UnitX;
            World.Step(0.1f);
        }
        // Points older than 0.3 s are dropped, so only the last few of ten steps remain.
        Assert.InRange(trail.Count, 3, 5);
        trail.Clear();
        Assert.Equal(0, trail.Count);
    }
}
