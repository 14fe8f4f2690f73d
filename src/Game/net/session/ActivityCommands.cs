namespace brav.vrk.battle.logic.net.command;

/// <summary>Asks for the state of sign-in activities and opens the screen of those that have one of their own.</summary>
[Pending]
public sealed class GetSpecialSignDataCommand : Command
{
    public GetSpecialSignDataCommand(List<uint> activityIDList, string uiname) { }
}
