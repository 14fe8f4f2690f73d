namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Reacts when a unit uses a skill that meets conditions. The conditions see the used skill as their skill.</summary>
[Record]
public partial class ListenUseSkillLogic2 : ListenUseSkillLogic
{
    public List<TemplateCondition> m_andContidions = [];
    public List<TemplateCondition> m_orContidions = [];

    protected override bool isWanted(Skill skill, SkillTemplate data, BattleUnit unit, StatisticsInfo record)
    {
        if (!base.isWanted(skill, data, unit, record)
            || skill.getBattle().skillPool.findActiveObject(record.body.useSkill.handle) is not { } used)
            return false;
        return ConditionFilter.check(m_andContidions, m_orContidions, used, data, unit);
    }
}
