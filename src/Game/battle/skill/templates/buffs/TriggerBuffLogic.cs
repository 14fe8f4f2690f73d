namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Spends layers of a unit's buff to run that buff's definition as a script.</summary>
[Record]
public partial class TriggerBuffLogic : SkillTemplateLogic
{
    [RowOf<BuffInfo>] public int buffID;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => unit.buff.useBuff(buffID);
}
