/*
 * Tests units against the inherited condition, in two ways. Collision code gets the cached
 * delegates and asks about one unit at a time, while doUnitList removes the failing entries from a
 * finished list. Both ways end in check, which calls checkCondition and logs a failure. The
 * delegates take only units, so they read the inherited currentSkill and data, whereas doUnitList
 * is given its own skill and template.
 */
using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.logic.skill.components;

/// <summary>Filters the units that a template finds, hits or lists. It doesn't vote on whether the template runs.</summary>
[Record]
public partial class UnitFliter : ConditionFilter
{
    // Cached, because converting a method to a delegate allocates.
    [NotOnWire] private CollideVel.CheckFunc? m_checkUnit;
    [NotOnWire] private CollideVel.CheckFunc2? m_checkUnit2;
    [NotOnWire] private CollideVel.ConditionCheck? m_conditionCheck;

    public override void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result) { }

    public override CollideVel.CheckFunc getUnitCheckFunc() => m_checkUnit ??= checkUnit;

    public override CollideVel.CheckFunc2 getUnitCheckFunc2() => m_checkUnit2 ??= checkUnit2;

    public override CollideVel.ConditionCheck getConditionCheck() => m_conditionCheck ??= conditionCheck;

    public bool check(Skill currentSkill, SkillTemplate data, BattleUnit? currentUnit)
    {
        bool holds = checkCondition(currentSkill, data, currentUnit);
        if (!holds)
            currentSkill.addLog(data, $"unitFliter check failed,{currentUnit}");
        return holds;
    }

    /// <summary>Walls never pass.</summary>
    public bool checkUnit(BattleUnit focusUnit, BattleUnit collider)
    {
        // A negative handle marks a wall. Leaving before the swap keeps the skill's current unit
        // as it was.
        if (focusUnit.handle.handle < 0)
            return false;

        // The collider stands in as the skill's current unit while the condition is evaluated, and
        // the previous unit has to be put back afterwards.
        BattleUnit? before = currentSkill.swapCurrentUnit(collider);
        bool holds = check(currentSkill, data, focusUnit);
        currentSkill.swapCurrentUnit(before);
        return holds;
    }

    public bool checkUnit2(BattleUnit focusUnit) => check(currentSkill, data, focusUnit);

    public bool conditionCheck(BattleUnit unit) => check(currentSkill, data, unit);

    public bool validate(BattleUnit unit) => true;

    public override void doUnitList<T>(
        Skill currentSkill, SkillTemplate data, BattleUnit currentUnit, ref List<T> list, ReleaseFunc? releaseFunc)
    {
        // Runs backwards because RemoveAt shifts later entries down: removing index 2 of 5 moves
        // only 3 and 4, which are already tested.
        for (int i = list.Count - 1; i >= 0; i--)
        {
            if (check(currentSkill, data, list[i].toUnit(currentSkill.getBattle())))
                continue;
            // Release comes before RemoveAt, after which index i no longer refers to this entry.
            releaseFunc?.Invoke(list[i]);
            list.RemoveAt(i);
        }

        currentSkill.addLog(data, $"list result after sort,count:{list.Count}");
        for (var i = 0; i < list.Count; i++)
            currentSkill.addLog(data, $"\t[{i}]:{list[i]}");
    }
}
