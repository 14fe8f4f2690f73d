namespace brav.vrk.battle.logic.skill.templates;

/// <summary>While it runs, the templates after it are skipped.</summary>
[Record]
public partial class SkipFrameLogic : SummonTemplate
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => skill.skipFrame = true;
}
