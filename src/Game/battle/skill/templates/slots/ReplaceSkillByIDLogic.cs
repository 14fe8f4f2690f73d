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

    /// <summary>The old skill may reach a slot later, such as that of boots which have just been put on.</summary>
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (!unit.skill.isOpen(data.body.replaceSkill.slot))
            doLeave(skill, data);
        if (data.body.replaceSkill.slot == SkillSlot.INVALID_INDEX)
            doEnter(skill, data, unit);
        base.doRoutine(skill, data, deltaTime, unit);
    }

    protected override int findSlot(SkillControl control) =>
        control.getSlotIndexBySkillID(oldSkillID) is var slot && control.isOpen(slot) ? slot : SkillControl.NO_SLOT;
}
