/*
 * Finds the slot of the skill that the subclass names and starts its cooldown, either the
 * subclass's own or the short one. Units with a link unit are left out.
 */
using static ProtoC.ABILITY_TYPE;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that start a slot's cooldown.</summary>
[Record]
public abstract partial class CooldownTemplate : SkillTemplateLogic
{
    /// <summary>The cooldown with an ability that removes cooldowns, in milliseconds.</summary>
    private const int SHORTEST_COOLDOWN = 500;

    [RowOf<SkillInfo>] public int skillId;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.getLinkUnit() != null)
            return;

        // Looked up before the slot is known, so this call with autoReduce happens even when no
        // slot is found.
        bool hasNoCooldown = unit.ability.findAbilityByType(AT_SKILL_NO_CD, autoReduce: true, skill) != null;
        if (unit.skill.getSlot(unit.skill.getSlotIndexBySkillID(getSlotSkillID(skill))) is not { id: not 0 } slot)
            return;
        if (hasNoCooldown)
            slot.resetSkillCD(SHORTEST_COOLDOWN);
        else
            startCooldown(slot);
    }

    protected abstract ushort getSlotSkillID(Skill skill);

    protected abstract void startCooldown(SkillSlot slot);
}
