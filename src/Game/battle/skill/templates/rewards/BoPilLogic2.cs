namespace brav.vrk.battle.logic.skill.templates;

/// <summary>Lets a hero skin a boss's remains for extra rewards besides the boss's own.</summary>
[Record]
public partial class BoPilLogic2 : BoPiLogic
{
    [RowOf<RewardGroupInfo>] public List<int> rewards = [];

    protected override void doJob(BattleUnit hero, BattleUnit remains)
    {
        if (rewards.Count > 0 && UnitReader.getInstance().getItem(remains.asCarcass().bossDeadInfo.bossID) is { } boss)
            hero.asHero().bopi.doBopi(remains, [.. rewards.Select(static id => (uint)id), .. boss.bopiRewards]);
    }
}
