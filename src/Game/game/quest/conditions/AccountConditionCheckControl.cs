namespace brav.vrk.account;

/// <summary>Checks the conditions of shops, activities and other things that belong to the whole account.</summary>
public sealed class AccountConditionCheckControl(Account owner) : ConditionCheckControl
{
    protected override bool checkKillBoss(ConditionDetail condition) =>
        owner.userData.killBossList?.Contains(condition.conditionValue) == true;

    protected override bool checkLevel(ConditionDetail condition) => owner.userData.maxLevel >= condition.conditionValue;

    /// <summary>This week's recharge never satisfies a condition.</summary>
    protected override bool checkNowFatherValue(ConditionDetail condition) => false;

    protected override bool checkLastWeekFatherValue(ConditionDetail condition)
    {
        int lastWeek = time.beginOfWeek(time.now() - time.SECS_PER_WEEK);
        return owner.paycontrol.getAmount(lastWeek, time.beginOfWeek(time.now()) - 1) >= condition.conditionValue;
    }

    protected override bool checkIsBackPlayer(ConditionDetail condition) => owner.userData.tmpBackDeadLine >= time.now();

    protected override bool checkSeasonCard(ConditionDetail condition) => owner.seasonControl.card >= condition.conditionValue;
}
