/*
 * Casts the type to the wider enum of DamageFields and makes the change once for each entered
 * unit.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Changes a field of the damage part that is being calculated.</summary>
[Record]
public partial class SetDamageContextLogic : SkillTemplateLogic
{
    public SKILL_DAMAGE_CONTEXT_TYPE type;
    public ATTRIBUTE_CHANGE_TYPE changeType;
    public int value;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        // Extra critical damage is refused because its field belongs to the whole damage context,
        // not to the part.
        if (type is <= SKILL_DAMAGE_CONTEXT_TYPE.SDCT_EXTRA_MAGIC_INCREASE and not SKILL_DAMAGE_CONTEXT_TYPE.SDCT_EXTRA_CRITICAL_DAMAGE)
            DamageFields.change(skill.context, (SKILL_DAMAGE_CONTEXT_TOTAL_TYPE)type, changeType, value);
    }
}
