/*
 * Requests the lock on each routine run and releases it on leaving, passing the same skill both
 * times to name the lock's holder.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Keeps a unit from starting actions while it runs.</summary>
[Record]
public partial class LockActionLogic : SkillTemplateLogic
{
    public bool ignoreSuperArmor;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        unit.action.lockAction(skill, ignoreSuperArmor);

    public override void doLeave(Skill skill, SkillTemplate data, BattleUnit unit) => unit.action.releaseLock(skill);
}
