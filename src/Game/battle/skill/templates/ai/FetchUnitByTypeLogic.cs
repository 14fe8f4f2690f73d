/*
 * Each run collects the matching units of the whole battle, lets the components edit the list,
 * then runs the filter on what is left.
 */
using brav.vrk.battle.logic.collide;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Runs a filter on every unit of a type in the battle, including dead ones.</summary>
[Record]
public partial class FetchUnitByTypeLogic : UnitSearchTemplate
{
    /// <summary>
    /// Accepted as any type, just like HT_COUNT: a stored 255 matches every unit.
    /// </summary>
    private const UNIT_TYPE ANY_TYPE_ON_FILE = (UNIT_TYPE)byte.MaxValue;

    public UnitFilter fliter = new();
    public UNIT_TYPE unitType; // HT_COUNT for any

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        using var _ = Pooled.takeList(out List<BattleUnit> units);
        CollideVel.ConditionCheck? conditionCheckFunc = bindConditionCheck(skill, data);
        // Collecting first keeps the filter's effects out of this loop, where a change to the pool
        // could disturb the enumeration.
        foreach (BattleUnit candidate in skill.getBattle().unitPool)
            if (hasType(candidate) && conditionCheckFunc?.Invoke(candidate) != false)
                units.Add(candidate);

        // Passed by reference, so the loop below uses whichever list the components leave.
        applyComponents(skill, data, unit, ref units);
        foreach (BattleUnit found in units)
            fliter.excute(unit, unit, found, skill, data);
    }

    private bool hasType(BattleUnit unit) => unitType is UNIT_TYPE.HT_COUNT or ANY_TYPE_ON_FILE || (UNIT_TYPE)unit.type == unitType;
}
