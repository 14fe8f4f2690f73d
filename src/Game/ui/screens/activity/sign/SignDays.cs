using brav.vrk.battle.logic.activity;

namespace game.ui.uidata.activity;

/// <summary>The state of one day's reward.</summary>
internal enum RewardState
{
    CanNotTaken,
    WaitTaken,
    HasTaken,
}

/// <summary>A sign-in activity together with the account's progress in it, as both sign-in screens need them.</summary>
internal sealed record SignDays(ActivityData activity, SignData progress)
{
    /// <summary>The page size of the popup that shows a day's rewards.</summary>
    public const int REWARDS_PER_PAGE = 10;

    private const string DATE_FORMAT = "yyyy/MM/dd";

    public ActivityInfo info => activity.m_data;

    public List<SignDailyRewarData> days => info.body.sign.signDailyRewarDataList;

    /// <summary>What has to be bought before signing, or null for a free sign-in.</summary>
    public SignCondition.BODY.ShopBuy? purchase => info.body.sign.condition.body.shopBuy;

    public bool isLocked => purchase != null && !progress.isEnable;

    private bool hasEnded => activity.getEndTime() < time.now();

    /// <summary>Returns null unless the activity is listed and its progress has been loaded.</summary>
    public static SignDays? find(uint activityID)
    {
        var activities = LocalPlayer.account?.activityControl;
        if (activities?.findSignActivityDataByID(activityID) is not { } activity)
            return null;
        return activities.getSignDataByID(activityID) is { } progress ? new SignDays(activity, progress) : null;
    }

    /// <param name="index">The day, counted from 0.</param>
    public RewardState getState(int index)
    {
        if (progress.detial.ElementAtOrDefault(index)?.isSigned == true)
            return RewardState.HasTaken;
        return !isLocked && progress.getDayNumber() == index + 1 ? RewardState.WaitTaken : RewardState.CanNotTaken;
    }

    /// <param name="format">Takes the first and the last date.</param>
    public string getTimeStr(LangText format) =>
        format.format(time.toString(activity.getStartTime(), DATE_FORMAT), time.toString(activity.getEndTime(), DATE_FORMAT));

    /// <summary>Returns false, after a toast that says why, if no day can be signed now.</summary>
    /// <param name="onEnded">Called if the reason is that the activity is over.</param>
    public bool verifyCanSign(Action onEnded)
    {
        if (progress.checkTodayIsSign())
        {
            Toast.middle(StringTable.getText("今日已签到"));
            return false;
        }
        if (!hasEnded)
            return true;
        Toast.middle(StringTable.getText("活动已到期"));
        onEnded();
        return false;
    }
}
