namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the rest of the skill run at its user's cast speed.</summary>
[Record]
public partial class SetMatchCastSpeedLogic : SkillTemplateLogic
{
    public SKILL_TARGET param; // has no effect

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        skill.matchCastSpeed = true;
        return true;
    }
}
