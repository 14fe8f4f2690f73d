namespace brav.vrk.battle.logic.core;

/// <summary>Turns reward groups into what drops.</summary>
[Pending]
public static class RewardVel
{
    /// <param name="unit">Who gets it.</param>
    /// <param name="deadUnit">Where it drops.</param>
    public static bool doReward(uint rewardID, int level, BattleUnit unit, BattleUnit deadUnit) => false;

    /// <summary>Pays what a treasure holds to the hero who has opened it.</summary>
    public static void doTreatureReward(BattleUnit treasure, BattleUnit hero) { }
}
