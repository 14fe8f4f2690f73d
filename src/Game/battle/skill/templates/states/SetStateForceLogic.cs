namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Forces a unit into an action regardless of locks and abilities, then stops.</summary>
[Record]
public partial class SetStateForceLogic : SetStateLogic
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        using var _ = Pooled.take(out ActionUseContext request);
        caster.convertContext(request, skill, target);
        bool result = unit.action.forceSetAction(channel, request, byTemplate: false, originator: null);
        skill.addLog(data, $"try force setAction channel:{channel} type:{(UNIT_ACTION_TYPE)request.type} result:{result}");
        data.forceStop();
    }
}
