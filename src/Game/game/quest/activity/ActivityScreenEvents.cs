using brav.vrk.item;

namespace game.ui.uidata.activity.e;

/// <summary>The progress of a free sign-in activity has been loaded.</summary>
public sealed class OpenSignEvent : EventBase;

public sealed class FinishTakeSignRewardEvent : EventBase
{
    public uint activityID;
}

/// <summary>The rewards of a lottery draw have been queued for their popup.</summary>
public sealed class FinishLotteryEvent : EventBase;

/// <summary>A draw of the grid lottery has ended, successfully if the code is 0.</summary>
public sealed class FinishLeTouEvent : EventBase
{
    public ushort activityID;
    public List<int> indexList; // the cells drawn
    public bool hasFinalReward;
    public int code;
}

public sealed class FinishTakeLeTouRewardEvent : EventBase
{
    public ushort activityID;
    public int index;
    public int code;
}

public sealed class FinishTakeLeTouCountRewardEvent : EventBase
{
    public ushort activityID;
    public int count;
    public int code;
}

/// <summary>The search for an activity battle has ended without one.</summary>
public sealed class StopMatchActivityInstanceEvent : EventBase
{
    public bool shouldCloseUI;

    public static void raise(bool shouldCloseUI) => EventModule.raise<StopMatchActivityInstanceEvent>(e => e.shouldCloseUI = shouldCloseUI);
}

public sealed class TakeActivityInstanceRewardEvent : EventBase
{
    public ServerRewardData rewardItems;
}
