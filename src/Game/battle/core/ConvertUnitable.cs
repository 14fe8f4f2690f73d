namespace brav.vrk.battle.core;

/// <summary>A list entry that refers to a unit, by which the list can be sorted or filtered.</summary>
public interface ConvertUnitable
{
    BattleUnit? toUnit(Battle battle);
}
