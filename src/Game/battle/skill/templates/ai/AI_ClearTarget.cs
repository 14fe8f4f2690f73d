/*
 * Each run for a unit with an AI sets that AI's target to the invalid handle; other units are
 * skipped.
 */
namespace brav.vrk.battle.logic.skill.templates;

[Record]
public partial class AI_ClearTarget : SkillTemplateLogic
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit)
    {
        if (unit.ai is not { } ai)
            return;
        skill.addLog(data, "clear ai target");
        ai.target = Handle.INVALID;
    }
}
