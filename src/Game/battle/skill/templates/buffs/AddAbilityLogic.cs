namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Grants an ability for as long as the running skill or buff lasts.</summary>
[Record]
public partial class AddAbilityLogic : SkillTemplateLogic
{
    [RowOf<AbilityInfo>] public int abilityID;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (AbilityReader.getInstance().getItem((uint)abilityID) is not { } info)
        {
            skill.addLog(data, $"find ability:{abilityID} failed");
            return;
        }
        unit.ability.addAbilityByBuff(info.id, skill, getLimitSkill(skill));
        if (info.refreshAttribute)
            unit.attribute.setDuty();
    }

    /// <summary>Returns the only skill that may use the ability, or null if all may.</summary>
    protected virtual Skill? getLimitSkill(Skill skill) => null;
}
