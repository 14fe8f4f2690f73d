namespace brav.vrk.battle.logic.bopi.e;

/// <summary>The local player has stripped a carcass, and its reward popup is queued.</summary>
public sealed class BoPiRewardEvent : EventBase
{
    public static readonly BoPiRewardEvent Instance = new();
}

/// <summary>The local player has used up strips.</summary>
public sealed class BoPiSpendEvent : EventBase
{
    public static readonly BoPiSpendEvent Instance = new();

    public Handle handle;
    public int changeCount;
}

/// <summary>The server has changed how many strips a hero has.</summary>
public sealed class BoPiUpdateCountEvent : EventBase
{
    public static readonly BoPiUpdateCountEvent Instance = new();

    public Handle handle;
    public int changeCount;
}
