namespace brav.vrk.battle.logic.core;

/// <summary>Owns the current battle and moves the player from one to the next.</summary>
[Pending]
public sealed class BattleModule : Module<BattleModule>
{
    public Battle? getBattle() => null;

    public void closeBattle() { }
}
