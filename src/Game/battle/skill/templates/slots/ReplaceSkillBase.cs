namespace brav.vrk.battle.logic.skill.templates;

/// <summary>
/// The base of templates that put another skill into a slot, or none: for good, or as long as they run. The unit's
/// <see cref="SkillControl"/> puts it there, and knows what lies below.
/// </summary>
public abstract class ReplaceSkillBase : SkillTemplateLogic
{
    /// <summary>The skill to put there; 0 empties the slot.</summary>
    public abstract ushort replacement { get; }

    /// <summary>Whether the old skill returns when the template ends.</summary>
    public abstract bool reverts { get; }

    /// <summary>Whether the template stays in its slot, so that the player can't use the slot for another skill.</summary>
    public virtual bool holdsSlot => true;

    /// <summary>Returns the slot to take over; any index outside the list means none.</summary>
    public abstract int findSlot(SkillControl control);

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_REPLACE_SKILL;
        SkillTemplate.BODY.ReplaceSkill covered = data.body.replaceSkill ??= new();
        (covered.slot, covered.oldSkillID, covered.oldSkillLevel, covered.oldEquipSlotIndex) = (SkillSlot.INVALID_INDEX, 0, 0, 0);
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (reverts)
            unit.skill.updateReplacements();
        else
            unit.skill.replaceForGood(this, skill.getLevel());
    }

    public override void doLeave(Skill skill, SkillTemplate data) => skill.getUnit(target)?.skill.updateReplacements();
}
