namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Shortens the running cooldown of the origin skill, of all other skills or of both.</summary>
[Record]
public partial class ReduceCDLogic : SkillTemplateLogic
{
    public REDUCE_CD_SLOT_TYPE slotType;
    public int reduceNum; // in milliseconds

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        foreach (SkillSlot slot in unit.skill.slots)
            if (isChosen(slot, skill.getOriginConfigID()))
                slot.setCoolDown(reduceNum);
    }

    private bool isChosen(SkillSlot slot, ushort originID) => slotType switch
    {
        REDUCE_CD_SLOT_TYPE.RCLT_SELF => slot.id == originID,
        REDUCE_CD_SLOT_TYPE.RCLT_ALL => slot.id != 0,
        REDUCE_CD_SLOT_TYPE.RCLT_OUTSIZE_SELF => slot.id != originID,
        _ => false,
    };
}
