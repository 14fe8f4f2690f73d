namespace brav.vrk.battle.core;

/// <summary>Stands for a unit in lists that are sorted or cut by unit.</summary>
public interface ConvertUnitable
{
    BattleUnit? toUnit(Battle battle);
}
