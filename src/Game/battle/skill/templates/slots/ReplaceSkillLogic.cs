/*
 * Feeds its fields to ReplaceSkillBase; findSlot returns the configured slot whatever it holds,
 * and AppendSkillLogic overrides just that choice.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Puts a skill into a given slot.</summary>
[Record]
public partial class ReplaceSkillLogic : ReplaceSkillBase
{
    public byte slot;
    [RowOf<SkillInfo>] public ushort skillID;
    public bool autoRevert;

    public override ushort replacement => skillID;

    public override bool reverts => autoRevert;

    public override int findSlot(SkillControl control) => slot;
}
