namespace brav.vrk.account;

/// <summary>Checks the conditions of talents, challenge rooms and other things that belong to one character.</summary>
public sealed class CharacterConditionCheckControl(Character owner) : ConditionCheckControl
{
    private static Character? current => GameDataCenter.getInstance().currentCharacter;

    protected override bool checkKillBoss(ConditionDetail condition) =>
        owner.getCharDetailData().findKillBossID(condition.conditionValue) >= 0;

    protected override bool checkLevel(ConditionDetail condition) => current?.getCharDetailData().level >= condition.conditionValue;

    protected override bool checkFinishTutorial(ConditionDetail condition) =>
        GameDataCenter.getInstance().currentAccount?.hasFlag((TUTORIAL_FLAG)condition.conditionValue) == true;

    protected override bool checkFinishAchievement(ConditionDetail condition) =>
        current?.achievement.isFinsih((uint)condition.conditionValue) == true;

    protected override bool checkReachFloor(ConditionDetail condition) =>
        current?.charData.checkReachFloor(condition.conditionValue) == true;
}
