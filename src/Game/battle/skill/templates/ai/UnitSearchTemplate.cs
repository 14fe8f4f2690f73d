using brav.vrk.battle.logic.collide;
using brav.vrk.battle.logic.skill.components;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of the templates that collect units and let their components filter and sort them.</summary>
public abstract class UnitSearchTemplate : SkillTemplateLogic
{
    /// <summary>Returns the condition of the first component that has one, bound to this run.</summary>
    protected CollideVel.ConditionCheck? bindConditionCheck(Skill skill, SkillTemplate data)
    {
        if (m_components == null)
            return null;
        foreach (SkillComponent component in m_components)
        {
            if (component.getConditionCheck() is not { } check)
                continue;
            component.setData(skill, data);
            return check;
        }
        return null;
    }

    protected void applyComponents(Skill skill, SkillTemplate data, BattleUnit unit, ref List<BattleUnit> units)
    {
        if (m_components == null)
            return;
        foreach (SkillComponent component in m_components)
            component.doUnitList(skill, data, unit, ref units, releaseFunc: null);
    }
}
