namespace brav.vrk.battle.logic.net.command;

/// <summary>Takes the reward of a passed hunt without checking the item version.</summary>
[Pending]
public sealed class NoCheckHuntingPassRewardCommand : Command
{
    public NoCheckHuntingPassRewardCommand(uint instanceID) { }
}
