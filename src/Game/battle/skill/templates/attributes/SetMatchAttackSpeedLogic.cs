namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Makes the rest of the skill run at its user's attack speed.</summary>
[Record]
public partial class SetMatchAttackSpeedLogic : SkillTemplateLogic
{
    public SKILL_TARGET param; // has no effect

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        skill.matchAttackSpeed = true;
        return true;
    }
}
