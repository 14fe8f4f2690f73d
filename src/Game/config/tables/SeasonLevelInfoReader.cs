namespace brav.vrk.account.season.etc;

public sealed class SeasonLevelInfoReader : DataReader_8<SeasonLevelInfoReader, SeasonLevelInfo>
{
    public byte maxSeasonLevel;

    /// <summary>Returns the level reached with this experience; rows are sorted by it.</summary>
    public byte getLevel(uint exp)
    {
        byte level = 1;
        foreach (var row in getAllItem().Values)
        {
            if (exp < row.exp)
                return level;
            level = row.id;
        }
        return maxSeasonLevel;
    }

    /// <summary>Whether a season card, counted from 1, brings anything at a level.</summary>
    public bool hasRewardTable(int card, int level)
    {
        var row = getItem((uint)level);
        debuger.assert(row != null);
        return row.awards[card - 1].awardList is [not 0, ..];
    }

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
            maxSeasonLevel = Math.Max(maxSeasonLevel, row.level);
    }
}
