namespace brav.vrk.optgift.command;

/// <summary>Opens choice gifts with the chosen rewards.</summary>
[Pending]
public sealed class OptGiftCommand : Command
{
    public OptGiftCommand(byte bagIndex, int pos, List<int> selectIndexes, int useNumber) { }

    public override void start() => finish(true);
}
