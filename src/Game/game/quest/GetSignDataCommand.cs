namespace brav.vrk.battle.logic.activity.e;

/// <summary>The records of a daily sign-in have arrived.</summary>
public sealed class OpenSignEvent : EventBase;

[Pending]
public sealed class GetSignDataCommand(List<uint> activityIDs) : brav.vrk.battle.logic.net.command.SessionCommand
{
    public List<uint> activityIDs { get; } = activityIDs;

    public override void start() => finish(true);
}
