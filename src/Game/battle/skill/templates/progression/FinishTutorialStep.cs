/*
 * Sets the configured flag as a hero enters; another unit changes nothing and logs an error,
 * unless the battle runs in validate mode.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Marks a tutorial step as done for a hero.</summary>
[Record]
public partial class FinishTutorialStep : SkillTemplateLogic
{
    public TUTORIAL_FLAG flag;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.isHero())
            unit.asHero().tutorialControl.setFlag(flag);
        else if (!skill.getBattle().frame.isValidateMode())
            debuger.error("{0} is not a hero and can't finish a tutorial step", unit.ToString());
    }
}
