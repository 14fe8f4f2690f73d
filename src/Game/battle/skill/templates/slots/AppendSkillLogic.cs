namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Puts a skill into the first empty slot from a given one on, unless it has a slot already.</summary>
[Record]
public partial class AppendSkillLogic : ReplaceSkillLogic
{
    public override int findSlot(SkillControl control)
    {
        if (control.getSlotIndexBySkillID(skillID) is not SkillControl.NO_SLOT and var own)
            return own;
        int index = slot;
        while (control.getSlot(index) is { id: not 0 })
            index++;
        return index;
    }
}
