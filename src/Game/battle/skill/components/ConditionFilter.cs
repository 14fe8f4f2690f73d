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

    /// <summary>Tests the unit, which is the skill's current one meanwhile.</summary>
    public bool checkCondition(Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        BattleUnit? before = skill.swapCurrentUnit(unit);
        bool holds = holdsAll(skill, data, unit) && holdsAny(skill, data, unit);
        skill.swapCurrentUnit(before);
        return holds;
    }

    private bool holdsAll(Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        foreach (TemplateCondition condition in m_andContidions)
            if (!condition.check(skill, data, unit))
                return false;
        return true;
    }

    private bool holdsAny(Skill skill, SkillTemplate data, BattleUnit? unit)
    {
        foreach (TemplateCondition condition in m_orContidions)
            if (condition.check(skill, data, unit))
                return true;
        return m_orContidions.Count == 0;
    }
}
