namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lifts one of a hero's curses.</summary>
[Record]
public partial class RemoveCurseLogic : HeroTemplate
{
    protected override void apply(Skill skill, BattleUnit hero) => hero.asHero().curse.tryRemoveCurse();
}
