namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that drop a reward for a unit, at another unit or at the cast position.</summary>
public abstract class DropTemplate : SkillTemplateLogic
{
    [RowOf<UnitInfo>] private const uint PLACEHOLDER_ID = 12;

    /// <summary>Returns the unit at which the reward drops, or null if there is no such place.</summary>
    protected static BattleUnit? findSource(Skill skill, SKILL_TARGET anchorUnit)
    {
        if (skill.getUnit(anchorUnit) is { } anchor)
            return anchor;
        if ((SKILL_CAST_TYPE)skill.context.type != SKILL_CAST_TYPE.SCT_POSITION)
            return null;

        BattleUnit placeholder = BattleUnit.createDetached(skill.getBattle(), PLACEHOLDER_ID);
        placeholder.location.position = skill.context.body.SKillCastPosition.position;
        return placeholder;
    }
}
