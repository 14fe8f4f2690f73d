/*
 * Turns the time of a guild battle into a score multiplier, using the time steps in a single row
 * of the table.
 */
namespace brav.vrk.common.etc;

public sealed class GuildBattleInfoReader : DataReader<GuildBattleInfoReader, GuildBattleInfo>
{
    [RowOf<GuildBattleInfo>] private const uint ROW = 1;

    /// <summary>Returns the score multiplier at this time of the battle.</summary>
    public float getPowByTime(uint seconds)
    {
        var minutes = seconds / time.SECS_PER_MINUTE;
        foreach (var step in getItem(ROW)!.timeInfoList)
        {
            if (step.timeSpace.Count != 2)
                return 1;
            // The start counts and the end doesn't: with a step of 5 to 10 and timePow 150, minute
            // 5 gives 1.5, but minute 10 is left to a later step.
            if (step.timeSpace[0] <= minutes && minutes < step.timeSpace[1])
                return step.timePow / 100f;
        }
        return 1;
    }
}
