namespace brav.vrk.battle.logic.net.command;

/// <summary>Has the server store how the hero's attribute points are spent.</summary>
[Pending]
public sealed class SendIncreaseDataCommand : Command
{
    public SendIncreaseDataCommand(IncreaseData increaseData) { }
}

/// <summary>Has the server give the hero's attribute points back.</summary>
[Pending]
public sealed class ResetIncreaseCommand : Command;

/// <summary>Takes the local player's hero on to another floor.</summary>
[Pending]
public sealed class GoNextFrameAction : Command
{
    public GoNextFrameAction(int level) { }
}
