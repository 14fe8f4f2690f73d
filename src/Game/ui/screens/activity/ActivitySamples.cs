/*
 * Sets up a fixed game state and opens the activity, sign-in and login reward screens in it, one
 * sample class for each view. startActivities has to run before a screen opens, because it sets
 * the clock and fills the account that the screens read. ActivityPageSample then opens a given
 * activity, raises the shop event and may tap a button. The follow-up samples at the end name
 * another sample's key and a button path instead of preparing the state themselves.
 */
using brav.vrk.activity.e;
using brav.vrk.quest;
using brav.vrk.quest.etc;
using game.ui.uidata.activity;

namespace game.ui.samples;

/// <summary>An evening in the second week of all activities, with quests, funds, draws and sign-ins under way.</summary>
public abstract class ActivitiesSample : ScreenSample
{
    /// <summary>
    /// These ids are shared by the prepared data and the samples that open them, so both sides stay
    /// on the same activity.
    /// </summary>
    protected const ushort SIGN_IN = 11;
    protected const ushort PAID_SIGN_IN = 12;
    protected const ushort BOARD = 5;

    /// <summary>
    /// A constant clock gives the same dates and countdowns on every run.
    /// </summary>
    private const int NOW = 1_781_094_600;

    protected static void startActivities()
    {
        SamplePlayer.inCamp();
        time.reset(NOW, time.timeZone);
        var account = SamplePlayer.account;
        // The start lies 9 days before today's midnight, so today is day 10. The end is the last
        // second of day 28.
        var start = time.beginOfDay(NOW) - (9 * time.SECS_PER_DAY);
        var end = start + (28 * time.SECS_PER_DAY) - 1;
        // Every known activity gets the same window, so that any id passed to a page sample is
        // running.
        account.activityControl.updateActivity(
        [
            .. ActivityInfoReader.getInstance().getAllItem().Keys.Select(id =>
                new Activity { id = (ushort)id, world = (ushort)account.selectWorldID, startTime = start, endTime = end }),
        ]);
        account.activityControl.updateSignData([createProgress(SIGN_IN, signedDays: 5), createProgress(PAID_SIGN_IN, signedDays: 2)]);
        // The count of 9 equals the number of entries in datas. Keep them in step when changing
        // either.
        account.leTouControl.addRecord(
            new LeTouData { activityID = BOARD, count = 9, datas = [0, 1, 2, 3, 5, 8, 10, 13, 15], takeList = [0], takeCountList = [4] });
        account.paycontrol.loadTotoalAmount(12_850);
        account.growth.initGrowth([.. GrowthFundInfoReader.getInstance().getAllItem().Values.Select(createFund)]);
        // The share of progress follows from the id: 6, 7 and 8 give one, two and three thirds, so
        // that unfinished and finished quests both appear.
        SamplePlayer.character.quest.initQuest(
        [
            .. QuestReader.getInstance().getAllItem().Values.Where(static info => info.type == (byte)QuestType.QT_ACTIVITY)
                .Select(static info =>
                    new Quest { id = info.id, objects = advance(Objectives.create(info.objects, NOW), thirds: 1 + (info.id % 3)) }),
        ]);
    }

    /// <summary>
    /// Signs the first days in a row: with signedDays 5, days 1 to 5 are signed and day 6 is not.
    /// The activity must exist and have sign-in data, as neither is checked.
    /// </summary>
    private static SignData createProgress(ushort activityID, int signedDays) => new()
    {
        activityID = activityID,
        isEnable = true,
        detial = ActivityInfoReader.getInstance().getItem(activityID)!.body.sign.signDailyRewarDataList
            .ConvertAll(day => new SignProgressData { day = day.day, isSigned = day.day <= signedDays }),
    };

    private static GrowthFund createFund(GrowthFundInfo info)
    {
        // Takes one objective from each detail of the fund and adds the sample player's level to
        // all of them, so the details differ only by their goals.
        var objectives = Objectives.create(info.details.ConvertAll(static detail => detail.objects), NOW);
        objectives.ForEach(static objective => objective.add(SamplePlayer.LEVEL));
        return new GrowthFund { id = info.id, objects = objectives };
    }

    /// <summary>
    /// Changes the given objectives and returns the same array. Multiplying comes before dividing
    /// so that small goals survive: goal 1 with 3 thirds gives 1, while 1 / 3 in whole numbers
    /// would give 0.
    /// </summary>
    private static PyxoArray<QuestObject> advance(PyxoArray<QuestObject> objectives, uint thirds)
    {
        objectives.ForEach(objective => objective.add(objective.getGoal() * thirds / 3));
        return objectives;
    }
}

/// <param name="button">The path of a button to tap once the activity is shown.</param>
public abstract class ActivityPageSample(ushort activityID, string? button = null) : ActivitiesSample
{
    protected override void open()
    {
        startActivities();
        UIModule.getInstance().openOverlay(UIPaths.ACTIVITY, new ActivityUIData.Param(0, activityID));
        // Raised after the screen is open, since its handler acts on a shown screen. A shop page
        // takes it as its goods being loaded; for other pages it only updates the new tags.
        EventModule.raise<RefreshActivityShopEvent>(e => e.activityID = activityID);
        if (button != null)
            tap(UIModule.getInstance().getUIData<ActivityUIData>()!.Node.Need(button));
    }
}

[SampleOf(UIPaths.ACTIVITY)]
public sealed class ActivityBattleSample() : ActivityPageSample(1);

/// <summary>
/// Taps the entry with index 1, as index 0 is marked from the start and a tap on it would change
/// nothing.
/// </summary>
[SampleOf(UIPaths.ACTIVITY + " children")]
public sealed class ActivityChildrenSample() : ActivityPageSample(6, "Options/Table/Children/Child (1)");

[SampleOf(UIPaths.ACTIVITY + " matching")]
public sealed class ActivityMatchingSample() : ActivityPageSample(6, "Pages/Battle/Commit");

[SampleOf(UIPaths.ACTIVITY + " shop")]
public sealed class ActivityShopSample() : ActivityPageSample(2);

[SampleOf(UIPaths.ACTIVITY + " quests")]
public sealed class ActivityQuestsSample() : ActivityPageSample(3);

[SampleOf(UIPaths.ACTIVITY + " lottery")]
public sealed class ActivityLotterySample() : ActivityPageSample(4);

/// <summary>
/// Opens the same activity as the lottery sample, then taps the button that shows the pool.
/// </summary>
[SampleOf(UIPaths.ACTIVITY + " pool")]
public sealed class RewardPoolSample() : ActivityPageSample(4, "Pages/Lottery/Draw/ShowPool");

[SampleOf(UIPaths.ACTIVITY + " grid")]
public sealed class ActivityGridSample() : ActivityPageSample(BOARD);

[SampleOf(UIPaths.ACTIVITY + " paid sign-in")]
public sealed class ActivityPaidSignSample() : ActivityPageSample(PAID_SIGN_IN);

[SampleOf(UIPaths.ACTIVITY + " first recharge")]
public sealed class ActivityFirstPaySample() : ActivityPageSample(13);

[SampleOf(UIPaths.ACTIVITY + " fund")]
public sealed class ActivityFundSample() : ActivityPageSample(14);

[SampleOf(UIPaths.ACTIVITY + " offers")]
public sealed class ActivityOffersSample() : ActivityPageSample(15);

[SampleOf(UIPaths.ACTIVITY + " notice")]
public sealed class ActivityNoticeSample() : ActivityPageSample(22);

[SampleOf(UIPaths.SIGN)]
public sealed class SignSample : ActivitiesSample
{
    protected override void open()
    {
        startActivities();
        UIModule.getInstance().openOverlay(UIPaths.SIGN);
    }
}

/// <summary>
/// Passes the paid sign-in, for which startActivities has signed two days.
/// </summary>
[SampleOf(UIPaths.LOGIN_REWARD)]
public sealed class LoginRewardSample : ActivitiesSample
{
    protected override void open()
    {
        startActivities();
        UIModule.getInstance().openOverlay(UIPaths.LOGIN_REWARD, new LoginRewardUIData.Param(PAID_SIGN_IN));
    }
}

/// <summary>
/// The first argument repeats the key of ActivityBattleSample. Change both together.
/// </summary>
[SampleOf(UIPaths.ACTIVITY + " rules")]
public sealed class ActivityRulesSample() : FollowUpSample(UIPaths.ACTIVITY, "Pages/Battle/Help");

/// <summary>
/// Builds on the key of ActivityShopSample; the path picks the left item of the row with index 1.
/// </summary>
[SampleOf(UIPaths.ACTIVITY + " buy")]
public sealed class ActivityBuySample() : FollowUpSample(UIPaths.ACTIVITY + " shop", "Pages/Shop/Goods/ScrollView/Grid/Row (1)/Left");

[SampleOf(UIPaths.SIGN + " help")]
public sealed class SignHelpSample() : FollowUpSample(UIPaths.SIGN, "SignIn/Help");

[SampleOf(UIPaths.LOGIN_REWARD + " help")]
public sealed class LoginRewardHelpSample() : FollowUpSample(UIPaths.LOGIN_REWARD, "Help");
