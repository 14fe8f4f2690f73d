namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Puts a skill in the place of another one, wherever that is.</summary>
[Record]
public partial class ReplaceSkillByIDLogic : ReplaceSkillBase
{
    [RowOf<SkillInfo>] public ushort oldSkillID;
    [RowOf<SkillInfo>] public ushort newSkillID;
    public bool autoRevert;

    public override ushort replacement => newSkillID;

    public override bool reverts => autoRevert;

    public override bool holdsSlot => false;

    public override int findSlot(SkillControl control) => control.getSlotIndexBySkillID(oldSkillID);
}
