namespace brav.vrk.battle.logic.net.command;

/// <summary>Claims the reward of an address that opened the program.</summary>
[Pending]
public sealed class IosGiftCommand : Command
{
    public IosGiftCommand(string id) { }
}
