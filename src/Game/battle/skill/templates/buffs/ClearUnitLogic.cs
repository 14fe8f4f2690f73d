namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Removes all of a unit's abilities, forbids and buffs.</summary>
[Record]
public partial class ClearUnitLogic : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        unit.ability.close();
        unit.buff.close();
    }
}
