namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Puts a skill into the first slot that holds another one.</summary>
[Record]
public partial class ReplaceSkillByIDLogic : ReplaceSkillBase
{
    [RowOf<SkillInfo>] public ushort oldSkillID;
    [RowOf<SkillInfo>] public ushort newSkillID;
    public bool autoRevert;

    protected override ushort replacement => newSkillID;

    protected override bool reverts => autoRevert;

    /// <summary>Follows the old skill, which may reach a slot later or be put into another one.</summary>
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        byte slot = data.body.replaceSkill.slot;
        if (!unit.skill.isOpen(slot) || (findSlot(unit.skill) is not SkillControl.NO_SLOT and var current && current != slot))
            doLeave(skill, data);
        if (data.body.replaceSkill.slot == SkillSlot.INVALID_INDEX)
            doEnter(skill, data, unit);
        base.doRoutine(skill, data, deltaTime, unit);
    }

    protected override int findSlot(SkillControl control) =>
        control.getSlotIndexBySkillID(oldSkillID) is var slot && control.isOpen(slot) ? slot : SkillControl.NO_SLOT;
}
