namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sends a hero to the result screen.</summary>
[Record]
public partial class EnterSummationLogic : HeroTemplate
{
    protected override void apply(Skill skill, BattleUnit hero)
    {
        // The request is an action of the local player, so only the hero's own client may send it.
        if (hero.shouldSaveDB())
            hero.tryEnterSummation();
    }
}
