namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that act once on each hero and ignore other units.</summary>
public abstract class HeroTemplate : SkillTemplateLogic
{
    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isHero())
            apply(skill, unit);
    }

    protected abstract void apply(Skill skill, BattleUnit hero);
}
