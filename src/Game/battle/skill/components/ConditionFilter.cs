using brav.vrk.battle.logic.skill.components;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a template run only for units that meet all conditions of one list and any of another.</summary>
[Record]
public partial class ConditionFilter : UnitSkillComponent
{
    public List<TemplateCondition> m_andContidions = [];
    public List<TemplateCondition> m_orContidions = [];

    public override void getRoutineCount(Skill skill, SkillTemplate data, BattleUnit? unit, ref RoutineCount result)
    {
        if (checkCondition(skill, data, unit))
            result.merge(TEMPLATE_ROUTINE_INFO.TRI_NORMAL, 1);
        else
            result.merge(TEMPLATE_ROUTINE_INFO.TRI_FORCE_SKIP, 0);
    }

    /// <summary>Tests the unit, making it the skill's current unit during the test.</summary>
    public bool checkCondition(Skill skill, SkillTemplate data, BattleUnit? unit) =>
        check(m_andContidions, m_orContidions, skill, data, unit);

    /// <summary>Returns whether all conditions of one list hold, and any of the other unless that is empty.</summary>
    public static bool check(List<TemplateCondition> allOf, List<TemplateCondition> anyOf,
        Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        BattleUnit? before = skill.swapCurrentUnit(unit);
        bool holds = holdsAll(allOf, skill, data, unit) && holdsAny(anyOf, skill, data, unit);
        skill.swapCurrentUnit(before);
        return holds;
    }

    private static bool holdsAll(List<TemplateCondition> conditions, Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        foreach (TemplateCondition condition in conditions)
            if (!condition.check(skill, data, unit))
                return false;
        return true;
    }

    private static bool holdsAny(List<TemplateCondition> conditions, Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        foreach (TemplateCondition condition in conditions)
            if (condition.check(skill, data, unit))
                return true;
        return conditions.Count == 0;
    }
}
