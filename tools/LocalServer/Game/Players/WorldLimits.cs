using brav.vrk.battle.logic.attribute;

namespace LocalServer.Game;

/// <summary>How far characters can get in this world: as far as the tables go.</summary>
public static class WorldLimits
{
    public const int MaxDifficulty = (int)DIFFICULTY_TYPE.DT_COUNT - 1;

    public static int MaxLevel => (int)ExpInfoReader.getInstance().getAllItem().Values.Max(row => row.level);
}
