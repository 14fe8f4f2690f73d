/*
 * Places the chosen bans on entering and lifts the same ones on leaving. The flag in the
 * template's data carries the decision from doEnter to doLeave, so nothing is lifted if the unit
 * was exempt because it can move while casting.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Forbids units to move, turn or use items while it runs.</summary>
[Record]
public partial class ForbidAbilityLogic : SkillTemplateLogic
{
    public bool forbidMove;
    public bool forbidRotate;
    public bool forbidItem;

    public override void buildData(SkillTemplate data) => data.useForbidBody();

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // Summoned units share one flag, so none of them can be exempt.
        data.body.forbidAbility.forbidFlag = target == SKILL_TARGET.ST_SUMMON || !skill.canMoveWhileCasting(unit);
        if (data.body.forbidAbility.forbidFlag)
            setForbidden(unit.ability, true);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        if (data.body.forbidAbility.forbidFlag)
            leaveEnteredUnits(skill, data);
        // Cleared only after the units have left, so that another leave without a new entry lifts
        // nothing.
        data.body.forbidAbility.forbidFlag = false;
    }

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => setForbidden(unit.ability, false);

    private void setForbidden(AbilityControl ability, bool isForbidden)
    {
        set(forbidMove, FORBID_ABILITY_TYPE.FAT_MOVE);
        set(forbidRotate, FORBID_ABILITY_TYPE.FAT_ROTATE);
        set(forbidItem, FORBID_ABILITY_TYPE.FAT_ITEM);

        // A type whose switch is off is left alone in both directions, so leaving doesn't lift a
        // ban that this template didn't place.
        void set(bool applies, FORBID_ABILITY_TYPE type)
        {
            if (applies && isForbidden)
                ability.forbidAbility(type);
            else if (applies)
                ability.removeForbidAbility(type);
        }
    }
}
