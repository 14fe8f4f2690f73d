/*
 * Raises counters on a shadow's control on entry and lowers them on leaving. Counters, unlike a
 * plain switch, let several of these templates overlap: with two running, the end of one takes the
 * count from 2 to 1.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Keeps shadows from following their hero or from repeating its skills while it runs.</summary>
[Record]
public partial class ForbidShadowLogic : SkillTemplateLogic
{
    public bool forbidFollow;
    public bool forbidSkill;

    public override void buildData(SkillTemplate data) => data.useForbidBody();

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // Once a shadow has entered, the flag stays set even if other units follow.
        data.body.forbidAbility.forbidFlag |= unit.isShadow();
        count(unit, +1);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.body.forbidAbility.forbidFlag)
            leaveEnteredUnits(skill, data);
        // Cleared so that a repeated leave can't lower the counters twice.
        data.body.forbidAbility.forbidFlag = false;
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => count(unit, -1);

    private void count(BattleUnit unit, int change)
    {
        if (!unit.isShadow())
            return;
        ShadowControl shadow = unit.asShadow().control;
        if (forbidFollow)
            shadow.forbidFollowReference = (byte)(shadow.forbidFollowReference + change);
        if (forbidSkill)
            shadow.forbidSkillReference = (byte)(shadow.forbidSkillReference + change);
    }
}
