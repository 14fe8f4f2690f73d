/*
 * Declares three rank commands, which differ in what they are built with: nothing, a checkpoint,
 * or a user and character index.
 */
namespace brav.vrk.battle.logic.net.command;

[Pending]
public sealed class GetHistoryRankCommand : Command;

[Pending]
public sealed class GetLevelRankCommand : Command
{
    public GetLevelRankCommand(int checkPoint) { }
}

[Pending]
public sealed class QueryRankUserCommand : Command
{
    public QueryRankUserCommand(uint userID, byte charIndex) { }
}
