namespace brav.vrk.battle.core;

/// <summary>
/// A control, a unit or a battle with state that affects the outcome, but is neither in its record nor derivable from it.
/// That state is saved behind the battle's record; a save without it still loads.
/// </summary>
public interface ISaveTail
{
    void dumpTail(Message message);

    /// <summary>
    /// A unit and its controls read their tails between <c>openFromBuff</c> and <c>onOwnerDataPrepared</c>. A battle and
    /// its controls read theirs last, when all units are back on the map.
    /// </summary>
    void loadTail(Message message);
}
