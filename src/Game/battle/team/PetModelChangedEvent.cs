namespace brav.vrk.battle.logic.pet.e;

/// <summary>A pet is to look like another kind of unit, because its hero's pet fashion has changed.</summary>
public sealed class PetModelChangedEvent : EventBase
{
    public UnitInfo fashionInfo;
    public BattleUnit unit;
}
