namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Takes back the last gem that was placed on a hero's compass at an altar.</summary>
[Record]
public partial class RevertTaoismCompassLogic : HeroTemplate
{
    protected override void apply(Skill skill, BattleUnit hero)
    {
        hero.asHero().taoismCompass.revert();
        hero.attribute.setDuty();
    }
}
