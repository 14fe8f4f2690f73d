/*
 * Declares the commands for instance rewards and results.
 */
namespace brav.vrk.battle.logic.net.command;

[Pending]
public class TakeInstanceRewardCommand : Command;

[Pending]
public sealed class NoCheckTakeInstanceRewardCommand : TakeInstanceRewardCommand;

[Pending]
public sealed class ResetInstanceRewardCommand : Command;

/// <summary>
/// The text joins the three values with spaces: raid 7, level 3 and score 1200 give "7 3 1200".
/// </summary>
[Pending]
public sealed class InstanceResultCommand(uint raidID, int level, int score) : Command
{
    public override string ToString() => $"{raidID} {level} {score}";
}
