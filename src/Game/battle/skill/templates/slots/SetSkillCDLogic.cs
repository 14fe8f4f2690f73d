using brav.vrk.battle.logic.skill.etc;

namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Gives the running skill's slot the configured cooldown of another skill.</summary>
[Record]
public partial class SetSkillCDLogic : CooldownTemplate
{
    protected override ushort getSlotSkillID(Skill skill) => skill.getInfo()?.getInfo().id ?? 0;

    protected override void startCooldown(SkillSlot slot)
    {
        if (SkillReader.getInstance().getItem((ushort)skillId) is { } other)
            slot.resetSkillCD((int)other.getInfo().coolDown);
    }
}
