namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a hero its spent attribute points back.</summary>
[Record]
public partial class ResetIncrease : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isHero())
            unit.body.hero.attributeIncrease.clearIncrease();
    }
}
