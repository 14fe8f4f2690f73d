namespace brav.vrk.battle.logic.net.command;

/// <summary>Has the server store how the hero's attribute points are spent.</summary>
[Pending]
public sealed class SendIncreaseDataCommand : Command
{
    public SendIncreaseDataCommand(IncreaseData increaseData) { }
}
