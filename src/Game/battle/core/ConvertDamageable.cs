namespace brav.vrk.battle.core;

/// <summary>A list entry that has a damage value, by which the list can be sorted or filtered.</summary>
public interface ConvertDamageable
{
    int convertDamage();
}
