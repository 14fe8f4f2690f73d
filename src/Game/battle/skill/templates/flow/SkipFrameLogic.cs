namespace brav.vrk.battle.logic.skill.templates;

/// <summary>While it runs, the templates behind it do nothing.</summary>
[Record]
public partial class SkipFrameLogic : SummonTemplate
{
    public override void doRoutine(Skill skill, SkillTemplate data, int deltaTime, BattleUnit unit) => skill.skipFrame = true;
}
