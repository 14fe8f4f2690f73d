namespace brav.vrk.battle.logic.money.e;

/// <summary>A hero's balances after a change.</summary>
public sealed class MoneyChangeEvent : EventBase
{
    public int gCash;
    public int rCash;

    public static void raise(CharacterDetailData character)
    {
        using var _ = Pooled.take(out MoneyChangeEvent e);
        (e.gCash, e.rCash) = (character.gcash, character.rcash);
        EventModule.getInstance().dispatchEvent(e);
    }
}
