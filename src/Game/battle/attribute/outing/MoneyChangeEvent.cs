namespace brav.vrk.battle.logic.money.e;

/// <summary>The balances of the player's own hero after a change.</summary>
public sealed class MoneyChangeEvent : EventBase
{
    public int gCash;
    public int rCash;

    /// <summary>Does nothing for other players' heroes, whose balances no screen shows.</summary>
    public static void raise(BattleUnit hero)
    {
        if (!hero.shouldSaveDB())
            return;

        CharacterDetailData character = hero.asHero().charDetailData;
        using var _ = Pooled.take(out MoneyChangeEvent e);
        (e.gCash, e.rCash) = (character.gcash, character.rcash);
        EventModule.getInstance().dispatchEvent(e);
    }
}
