namespace brav.vrk.battle.logic.skill.templates;

/// <summary>The base of templates that keep another skill in a slot while they run.</summary>
public abstract class ReplaceSkillBase : SkillTemplateLogic
{
    protected abstract ushort replacement { get; }

    /// <summary>Whether the old skill returns when the template ends.</summary>
    protected abstract bool reverts { get; }

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_REPLACE_SKILL;
        remember(data.body.replaceSkill ??= new(), slot: null);
    }

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (unit.skill.getSlot(findSlot(unit.skill)) is { } slot)
            remember(data.body.replaceSkill, slot);
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        byte index = data.body.replaceSkill.slot;
        if (unit.skill.getSlot(index)?.id != replacement)
            assign(unit.skill, index, replacement, skill.getLevel(), SkillSlot.INVALID_INDEX);
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        SkillTemplate.BODY.ReplaceSkill old = data.body.replaceSkill;
        byte slot = old.slot;
        old.slot = SkillSlot.INVALID_INDEX;
        if (!reverts || slot == SkillSlot.INVALID_INDEX || skill.getUnit(target) is not { } unit)
            return;

        // The player may have put the old skill into another slot, where it stays.
        int current = unit.skill.getSlotIndexBySkillID(old.oldSkillID);
        ushort returning = current is SkillControl.NO_SLOT || current == slot ? old.oldSkillID : (ushort)0;
        assign(unit.skill, slot, returning, old.oldSkillLevel, old.oldEquipSlotIndex);
        unit.skill.checkSkillValid(); // the equipment may have changed since
    }

    /// <summary>Returns the slot to take over; any index outside the list means none.</summary>
    protected abstract int findSlot(SkillControl control);

    private static void remember(SkillTemplate.BODY.ReplaceSkill state, SkillSlot? slot)
    {
        state.slot = (byte)(slot?.getIndex() ?? SkillSlot.INVALID_INDEX);
        state.oldSkillID = slot?.id ?? 0;
        state.oldSkillLevel = slot?.level ?? 0; // the base level; the enhanced one would grow with every revert
        state.oldEquipSlotIndex = slot?.equipSlotIndex ?? 0;
    }

    private static void assign(SkillControl control, byte index, ushort skillID, byte level, byte equipSlotIndex)
    {
        control.getSlot(index)?.resetSkillCD(0);
        control.setSlot(index, skillID, level, equipSlotIndex, canReduplicate: false);
    }
}
