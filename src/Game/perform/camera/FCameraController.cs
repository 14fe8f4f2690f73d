using Engine;

namespace brav.vrk.battle.perform.camera;

/// <summary>Moves one camera of the battle's camera group.</summary>
public interface FCameraController
{
    Node? TracedObject { get; set; }

    void SetEnable(bool active);

    /// <summary>Runs once per rendered frame while its camera is the current one.</summary>
    void Routine(int deltaTime);
}
