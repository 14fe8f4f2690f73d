namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Stops the AI scripts of a path on a unit; the path "all" stops every script.</summary>
[Record]
public partial class AI_StopCombineLogic : SkillTemplateLogic
{
    public string template = "";

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai)
            return;
        skill.addLog(data, $"{unit} stop ai combine:{template}");
        ai.stopAICombine(template);
    }
}
