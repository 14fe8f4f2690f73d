using brav.ui;
using brav.vrk.common.etc;
using game.ui.uidata.activity;
using static ProtoC;

/// <summary>The base of tests that play activities. It starts in the camp, at noon on the first day of their runs.</summary>
public abstract class ActivityFixture : ClientFixture
{
    protected const string SCREEN = UIPaths.ACTIVITY + "/";
    protected const string PAGES = SCREEN + "Pages/";
    protected const string LINKS = UIPaths.BATTLE + "/LinkGroup/Grid1/";
    protected const uint TICKET = 45000;

    protected ActivityFixture()
    {
        const int RUNS_BEFORE = 40;
        var first = ActivityInfoReader.getInstance().getItem(1u)!;
        server.Clock.Date = DateTimeOffset.FromUnixTimeSeconds(first.startTime + (RUNS_BEFORE * first.duration)).AddHours(12);
        enterCamp();
    }

    protected override bool skipsSignIn => false;

    protected static int diamonds => account.userData.mcash;

    protected void open(uint activityID)
    {
        UIModule.getInstance().close(UIPaths.ACTIVITY);
        open(UIPaths.ACTIVITY, new ActivityUIData.Param(0, activityID));
    }

    protected void give(uint itemID, int count) => arrange(player => player.Inventory.Add(server.Items.Create((int)itemID, count)));

    /// <summary>Comes back from a floor, after which the camp shows its shortcuts.</summary>
    protected void returnWithLevel(ushort level)
    {
        arrange(player => player.Detail.level = level);
        goToFloor(1);
        character.charData.updateMaxFloor((byte)DIFFICULTY_TYPE.DT_NORMAL, floor: 1);
        goHome();
    }

    /// <summary>Waits for the reward popup, claims it, and returns its title.</summary>
    protected string claimPopup()
    {
        const string POPUP = UIPaths.RAID_REWARD + "/Group";
        runUntil(() => isShown(UIPaths.RAID_REWARD) && node(POPUP).Active);
        var title = text(POPUP + "/Context");
        press(POPUP + "/Buttons/Claim");
        return title;
    }
}
