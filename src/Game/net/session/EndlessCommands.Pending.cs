/*
 * Declares two reward commands, of which only the first takes a checkpoint.
 */
namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class TakeFstKillRewardCommand : Command
{
    public TakeFstKillRewardCommand(int checkPoint) { }
}

[Pending]
public sealed class TakeWeekRewardCommand : Command;
