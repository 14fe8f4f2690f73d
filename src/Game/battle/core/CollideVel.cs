namespace brav.vrk.battle.logic.collide;

/// <summary>Finds what a unit's shape would hit.</summary>
public static partial class CollideVel
{
    /// <returns>Whether the unit takes part in the other unit's collision query.</returns>
    public delegate bool CheckFunc(BattleUnit focusUnit, BattleUnit collider);

    public delegate bool CheckFunc2(BattleUnit focusUnit);

    public delegate bool ConditionCheck(BattleUnit unit);
}
