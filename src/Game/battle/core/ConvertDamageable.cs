namespace brav.vrk.battle.core;

/// <summary>Stands for a damage in lists that are sorted or cut by it.</summary>
public interface ConvertDamageable
{
    int convertDamage();
}
