namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives a hero its spent attribute points back.</summary>
[Record]
public partial class ResetIncrease : HeroTemplate
{
    protected override void apply(Skill skill, BattleUnit hero) => hero.asHero().attributeIncrease.clearIncrease();
}
