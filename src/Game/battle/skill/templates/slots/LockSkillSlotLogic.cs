/*
 * Sets the lock anew in each routine call and puts the earlier state back on leaving, using the
 * state kept in the template's data.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Keeps a slot locked against assignments, or unlocked, while it runs.</summary>
[Record]
public partial class LockSkillSlotLogic : SkillTemplateLogic
{
    public byte slot;
    public bool isLock;

    public override void buildData(SkillTemplate data)
    {
        data.type = (byte)TEMPLATE_TYPE.STT_LOCK_SKILL_SLOT;
        data.body.lockSkillSlot ??= new();
        data.body.lockSkillSlot.shouldRevert = false;
        data.body.lockSkillSlot.oldState = false;
    }

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.skill.getSlot(slot) is not { } held)
            return;
        SkillTemplate.BODY.LockSkillSlot state = data.body.lockSkillSlot;
        // Saved only once: for an unlocked slot with isLock set, a second save would store true
        // and the slot would stay locked.
        if (!state.shouldRevert)
            (state.shouldRevert, state.oldState) = (true, held.locked);
        held.locked = isLock;
    }

    public override void doLeave(Skill skill, SkillTemplate data)
    {
        // Without a saved state, no routine call found the slot, so there is nothing to restore.
        if (data.body.lockSkillSlot.shouldRevert && skill.getUnit(target)?.skill.getSlot(slot) is { } held)
            held.locked = data.body.lockSkillSlot.oldState;
    }
}
