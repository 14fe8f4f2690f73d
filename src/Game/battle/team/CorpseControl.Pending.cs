namespace brav.vrk.battle.logic.team;

/// <summary>Turns a player who died on a floor into a text and back into a corpse.</summary>
[Pending]
public static class CorpseControl
{
    public static void corpseToHero(BattleUnit corpse, string text) { }
}
