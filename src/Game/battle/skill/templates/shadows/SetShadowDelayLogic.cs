namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Sets how many frames a shadow lags behind its hero. The setting outlasts the template.</summary>
[Record]
public partial class SetShadowDelayLogic : SkillTemplateLogic
{
    public byte frameLater = 1;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.isShadow())
            unit.asShadow().control.resetFrameLater(frameLater);
    }
}
