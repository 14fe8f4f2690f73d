/*
 * Declares commands for the instance of an activity, which they name by its ushort id; passing it
 * and taking its reward also need a rank, joining doesn't.
 */
namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class JoinActivityCommand : Command
{
    public JoinActivityCommand(ushort activityID) { }
}

[Pending]
public sealed class PassActivityInstanceCommand : Command
{
    public PassActivityInstanceCommand(ushort activityID, int rank) { }
}

[Pending]
public sealed class TakeActivityInstanceRewardCommand : Command
{
    public TakeActivityInstanceRewardCommand(ushort activityID, int rank) { }
}
