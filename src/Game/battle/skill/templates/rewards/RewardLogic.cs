/*
 * Passes the reward table and current floor on with the source that findSource returns; if that is
 * null, no reward is rolled.
 */
namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Rolls a reward group and drops the result.</summary>
[Record]
public partial class RewardLogic : DropTemplate
{
    [RowOf<RewardGroupInfo>] public uint rewardTable;
    public SKILL_TARGET anchorUnit;

    public override void doEnter(Skill skill, SkillTemplate data, BattleUnit unit)
    {
        if (findSource(skill, anchorUnit) is { } source)
            RewardVel.doReward(rewardTable, skill.getBattle().floor.currentFloor, unit, source);
    }
}
