namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Puts a skill into a given slot.</summary>
[Record]
public partial class ReplaceSkillLogic : ReplaceSkillBase
{
    public byte slot;
    [RowOf<SkillInfo>] public ushort skillID;
    public bool autoRevert;

    protected override ushort replacement => skillID;

    protected override bool reverts => autoRevert;

    protected override int findSlot(SkillControl control) => slot;
}
