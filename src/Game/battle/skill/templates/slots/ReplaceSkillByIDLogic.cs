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

    protected override int findSlot(SkillControl control) => control.getSlotIndexBySkillID(oldSkillID);
}
