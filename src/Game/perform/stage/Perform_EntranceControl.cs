using Engine;

namespace brav.vrk.battle.perform.common;

/// <summary>Lights the floor's entrance while a hero lands on it.</summary>
[RegisterControl(typeof(Battle))]
public sealed class Perform_EntranceControl(Battle owner) : BattlePerformControl(owner)
{
    private const string LIGHT = "Effects/Prefab/Lighting/RoleHHLight";

    private Node? m_light_go;

    public void putParticle()
    {
        if (battle.mapControl.getEntrancePos() is not [var entrance, ..])
            return;
        m_light_go ??= battle.resourceControl.load(LIGHT);
        m_light_go?.SetLocalPlace(Place.Identity with { Position = entrance.AsEngineVector3() });
        m_light_go?.Active = true;
    }

    public void finishLanding() => m_light_go?.Active = false;

    public override void close() => m_light_go?.Destroy();
}
