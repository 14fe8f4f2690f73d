namespace brav.vrk.battle.logic.map;

/// <summary>Fills a floor with monsters and trigger areas while its map is being built.</summary>
[Pending]
[RegisterControl(typeof(Battle))]
public sealed partial class SpawnMonsterControl : BattleControlBase
{
    /// <summary>Plans what comes onto one stage.</summary>
    public void preSpawnMonster(
        int tileIndex, string stageName, FloorConfigInfo floor, MapInfo stage, MapConfigInfo data, int xOffset, int yOffset, SubtractiveRandom random)
    {
    }

    /// <summary>Makes all that was planned.</summary>
    public void spawn() { }
}
