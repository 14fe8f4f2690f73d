namespace brav.vrk.battle.perform.common;

/// <summary>Builds what is seen of a floor's map.</summary>
[Pending]
[RegisterControl(typeof(Battle), Routine = true)]
public sealed class Perform_RandomMapControl(Battle owner) : BattleControlBase(owner)
{
    /// <summary>Everything that the map is made of has been loaded.</summary>
    public bool isResLoaded => true;

    /// <summary>How much of it stands, from 0 to 1.</summary>
    public float getLoadingProgress() => 0;
}
