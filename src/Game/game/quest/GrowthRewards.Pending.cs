/*
 * Two reward commands told apart only by type; the derived one hands both arguments to its base.
 */
namespace brav.vrk.growth.command;

[Pending]
public class TakeGrowthRewardCommand : Command
{
    public TakeGrowthRewardCommand(uint growthID, byte objIndex) { }
}

[Pending]
public sealed class TakeNewPlayerDailyRewardCommand(uint growthID, byte objIndex) : TakeGrowthRewardCommand(growthID, objIndex);
