/*
 * Only chooses the limiting skill, while the base class looks up the ability and grants it.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Grants an ability that only one skill may use.</summary>
[Record]
public partial class AddAbility2Logic : AddAbilityLogic
{
    public ABILITY_LIMIT_TYPE limit;

    public enum ABILITY_LIMIT_TYPE : byte
    {
        ALT_NONE,
        ALT_CURRENT_SKILL,
        ALT_TRIGGER_SKILL,
    }

    /// <summary>
    /// ALT_NONE gives null, which means no limit. The trigger skill is looked up by its handle
    /// among the active ones.
    /// </summary>
    protected override Skill? getLimitSkill(Skill skill) => limit switch
    {
        ABILITY_LIMIT_TYPE.ALT_CURRENT_SKILL => skill,
        ABILITY_LIMIT_TYPE.ALT_TRIGGER_SKILL => skill.getBattle().skillPool.findActiveObject(skill.context.triggerSkill),
        _ => null,
    };
}
