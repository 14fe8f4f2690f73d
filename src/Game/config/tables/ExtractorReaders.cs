namespace brav.vrk.mokuai.etc;

public sealed class ExtractorInfoReader : LevelReader<ExtractorInfoReader, ExtractorInfo>;

public sealed class MagicBottleReader : LevelReader<MagicBottleReader, MagicBottleInfo>;

public sealed class ExchangeMokuaiInfoReader : DataReader<ExchangeMokuaiInfoReader, ExchangeMokuaiInfo>
{
    private const int NO_LIMIT = -1;

    /// <summary>Whether so many exchanges can be made at once.</summary>
    public bool checkExchangeLimitTimes(uint id, uint count) =>
        getItem(id) is not { } row || row.limitCount == NO_LIMIT || count <= row.limitCount;
}
