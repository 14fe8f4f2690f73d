using Engine;
using Engine.Stage;

namespace brav.resource;

public static class ParticleUtils
{
    /// <summary>Removes all particles of a node and its descendants; systems that had ended start again.</summary>
    public static void ClearEmiitedParticles(Node particle)
    {
        if (particle.Get<ParticleSystem>() is { } system)
        {
            system.Clear();
            if (system.IsStopped)
                system.Play();
        }
        particle.Get<Trail>()?.Clear();
        for (var i = 0; i < particle.ChildCount; i++)
            ClearEmiitedParticles(particle.Children[i]);
    }
}
