/*
 * Puts the gem at the configured layer and position, then calls setDuty on the hero's attributes,
 * as RevertTaoismCompassLogic does.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Places a gem on a hero's compass.</summary>
[Record]
public partial class SetTaoismCompassLogic : HeroTemplate
{
    public int layer;
    public int pos;
    public GEM_TYPE gem;

    protected override void apply(Skill skill, BattleUnit hero)
    {
        hero.asHero().taoismCompass.setupGem(layer, pos, gem);
        hero.attribute.setDuty();
    }
}
