namespace brav.vrk.battle.logic.randomEvent;

/// <summary>Turns the marked places of a floor's stages into chests, altars, merchants, the entrance and the exit.</summary>
[Pending]
[RegisterControl(typeof(Battle))]
public sealed partial class RandomEventControl : BattleControlBase
{
    /// <summary>Chooses what one stage gets.</summary>
    public void preSpawnRandomEvent(
        int tileIndex, string stageName, MapInfo stage, MapConfigInfo data, int xOffset, int yOffset, SubtractiveRandom random)
    {
    }

    /// <summary>Chooses the entrance and the exit.</summary>
    public void rollEvents(SubtractiveRandom random) { }

    /// <summary>Makes all that was chosen.</summary>
    public void spawn(bool spawnExit) { }
}
