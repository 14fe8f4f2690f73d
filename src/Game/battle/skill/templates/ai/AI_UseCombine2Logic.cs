namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts an AI script with a priority; the unit runs its scripts from the lowest priority up.</summary>
[Record]
public partial class AI_UseCombine2Logic : AI_UseCombineLogic
{
    public int priority;

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        startScript(skill, data, unit, priority, "combine2");
}
