namespace brav.vrk.account;

/// <summary>The activity battle that was passed last.</summary>
[Pending]
public sealed class ActivityInstanceControl
{
    public void passActivityInstance(ushort activityID, int rank) { }

    public bool hasReward() => false;

    public void takeReward() { }
}
