namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Shortens the running cooldown of one of a hero's slots.</summary>
[Record]
public partial class ReduceSlotCDLogic : SkillTemplateLogic
{
    public byte slotID;
    public int reduceNum; // in milliseconds

    public override bool doEnter(Skill skill, SkillTemplate data)
    {
        if (skill.getUnit(target) is not { } unit || !unit.isHero())
            return false;
        unit.skill.getSlot(slotID)?.setCoolDown(reduceNum);
        return true;
    }
}
