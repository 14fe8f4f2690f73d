using brav.vrk.battle.logic.net.command;
using Engine;

namespace game.ui.common;

/// <summary>The entrance to a sign-in activity that has a screen of its own. The server is asked first.</summary>
public sealed partial class OpenTargetActivitySingleUI : OpenTargetActivity
{
    /// <summary>The path of the screen.</summary>
    [Stored] public string uiname = "";

    protected override void open()
    {
        if (LocalPlayer.account is not { } account)
            return;
        var activities = new List<uint>();
        foreach (var activity in account.activityControl.getSignActivityData())
            activities.Add(activity.getActivityID());
        Requests.send(new GetSpecialSignDataCommand(activities, uiname));
    }
}
