using brav.vrk.battle.logic.attribute;

namespace LocalServer.Game;

/// <summary>The level and difficulty caps, taken from the tables.</summary>
public static class WorldLimits
{
    public const int MaxDifficulty = (int)DIFFICULTY_TYPE.DT_COUNT - 1;

    public static int MaxLevel => (int)ExpInfoReader.getInstance().getAllItem().Values.Max(row => row.level);
}
