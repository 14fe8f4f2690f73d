using brav;

namespace LocalServer.Game;

/// <summary>A user's progress in the current run of a sign-in activity.</summary>
public sealed partial class SignSheet(User user, ActivityRun run)
{
    public ActivityInfo.BODY.Sign Terms => run.Body.sign;

    /// <summary>The sheets of other runs are kept: the machine's date may be wrong now.</summary>
    public SignData Progress
    {
        get
        {
            var progress = user.Section<SignSheets>().sheets
                .FindOrAdd(sheet => sheet.activityID == run.Info.id && sheet.startDate == run.Start, CreateProgress);
            // An update may have changed the number of days.
            progress.detial =
            [
                .. Terms.signDailyRewarDataList.Select((entry, index) => new SignProgressData
                {
                    day = entry.day,
                    isSigned = index < progress.count,
                    isToken = index < progress.count,
                }),
            ];
            return progress;
        }
    }

    public static SignSheet Need(User user, uint activityID) => new(user, ActivityRun.Need(user.Game, activityID, ACTIVITY_TYPE.AT_SIGN));

    /// <summary>Signs the next day and returns its reward groups. Refuses any other day, and a second one on the same date.</summary>
    public List<uint> Sign(uint day)
    {
        var (progress, clock) = (Progress, user.Game.Clock);
        var next = Terms.signDailyRewarDataList.ElementAtOrDefault((int)progress.count);
        Refusal.Unless(progress.isEnable && next?.day == day && !clock.IsToday(progress.lastSignTime));
        (progress.count, progress.lastSignTime) = (progress.count + 1, (uint)clock.Now);
        return progress.count == progress.detial.Count ? [.. next.rewardList, .. Terms.finishrewardList] : next.rewardList;
    }

    /// <summary>Enables a paid sign-in. Refuses the request if it is enabled already or its days no longer fit into the run.</summary>
    public void Unlock()
    {
        Refusal.If(Progress.isEnable || user.Game.Clock.Now > run.End - (Terms.count * time.SECS_PER_DAY));
        Progress.isEnable = true;
        user.Send(new P_SC_UpdateSignData_Ntf { dataList = [new() { activityID = run.Info.id, isEnable = true }] });
    }

    private SignData CreateProgress() => new()
    {
        activityID = run.Info.id,
        startDate = (uint)run.Start,
        isEnable = Terms.condition.body.shopBuy == null,
    };

    [Record]
    internal sealed partial class SignSheets
    {
        public List<SignData> sheets = [];
    }
}
