/*
 * Answers whether a hero meets conditions such as a level, a killed boss or a finished tutorial.
 * The public condition methods hand their argument to one nested checker, whose overrides supply
 * the facts about this owner to the shared logic of ConditionCheckControl. The checker is created
 * in onOwnerDataPrepared, so that call has to come before them. Most overrides read data that only
 * a hero has, through asHero.
 */
using brav.vrk.account;

namespace brav.vrk.battle.logic.player;

/// <summary>Conditions about a hero.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed partial class BattleUnitConditionControl : UnitControlBase
{
    /// <summary>Killing this boss completes the normal difficulty.</summary>
    [RowOf<UnitInfo>] private const int LAST_BOSS = 2004;

    private BConditionCheckControl m_conditionControl;

    public override void onOwnerDataPrepared() => m_conditionControl = new BConditionCheckControl(getOwner());

    public bool checkCondition(List<ConditionDetail> conditions) => m_conditionControl.checkCondition(conditions);

    public bool checkCondition(ConditionDetail condition) => m_conditionControl.checkCondition(condition);

    public bool checkConditionGroup(ConditionGroupInfo group) => m_conditionControl.checkConditionGroup(group);

    public bool checkConditionGroup(uint id) => m_conditionControl.checkConditionGroup(id);

    public string buildConditionString(ConditionDetail condition) => m_conditionControl.buildConditionString(condition);

    public string buildConditionString(List<ConditionDetail> conditions) => m_conditionControl.buildConditionString(conditions);

    /// <summary>
    /// Reads the owner directly, so unlike the condition methods it doesn't need the checker.
    /// </summary>
    public bool checkPassNormal() => getOwner().asHero().charDetailData.killBossList.Contains(LAST_BOSS);

    private sealed class BConditionCheckControl(BattleUnit owner) : ConditionCheckControl
    {
        private BattleUnit.BODY.Hero hero => owner.asHero();

        /// <summary>
        /// The second source returns a position, where 0 is already a hit, hence the comparison
        /// with &gt;= 0.
        /// </summary>
        protected override bool checkKillBoss(ConditionDetail condition) =>
            hero.charDetailData.killBossList.Contains(condition.conditionValue)
            || hero.passControl.findKillBossIndex(condition.conditionValue) >= 0;

        protected override bool checkLevel(ConditionDetail condition) => owner.attribute.getLevel() >= condition.conditionValue;

        protected override bool checkFinishTutorial(ConditionDetail condition) =>
            hero.tutorialControl.hasFlag((TUTORIAL_FLAG)condition.conditionValue);

        /// <summary>Only for screens: a battle knows nobody's achievements but the local player's.</summary>
        protected override bool checkFinishAchievement(ConditionDetail condition) =>
            GameDataCenter.getInstance().currentCharacter?.achievement.isFinsih((uint)condition.conditionValue) == true;

        protected override bool checkReachFloor(ConditionDetail condition) => hero.exitControl.hasReached(condition.conditionValue);

        protected override bool checkUseInFirstFloor(ConditionDetail condition) =>
            hero.battleDataControl.summationInfo[(int)SUMMATION_DETAIL_TYPE.SDT_FLOOR] == 0;

        /// <summary>
        /// A higher card includes the lower ones: card 2 meets a condition value of 1 or 2, but not
        /// 3.
        /// </summary>
        protected override bool checkSeasonCard(ConditionDetail condition) => hero.charDetailData.card >= condition.conditionValue;
    }
}
