/*
 * Each run starts the script through startScript with priority 0. AI_UseCombine2Logic shares that
 * method and passes its own priority and log name.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Starts an AI script on a unit, replacing a running one of the same path.</summary>
[Record]
public partial class AI_UseCombineLogic : SkillTemplateLogic
{
    public string template = "";

    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) =>
        startScript(skill, data, unit, priority: 0, "combine");

    protected void startScript(Skill skill, SkillTemplate data, BattleUnit unit, int priority, string logName)
    {
        // Null if the unit has no AI or no script was started. The test of isLogged spares
        // building the texts when nobody logs.
        Skill? script = unit.ai?.useAICombine(template, priority, skill);
        if (script == null || !skill.isLogged)
            return;
        skill.addLog(data, $"{unit} use ai {logName}:{template} combine: {script.handle}");
        unit.addLog($"use ai {logName}:{template}, combine: {script.handle}");
    }
}
