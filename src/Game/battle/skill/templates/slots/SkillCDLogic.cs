namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts the full cooldown of the slot that holds a skill.</summary>
[Record]
public partial class SkillCDLogic : CooldownTemplate
{
    public bool useAttackSpeed;

    protected override ushort getSlotSkillID(Skill skill) => (ushort)skillId;

    protected override void startCooldown(SkillSlot slot) => slot.resetSkillCD(useAttackSpeed);
}
