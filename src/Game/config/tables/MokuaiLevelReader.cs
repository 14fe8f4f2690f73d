namespace brav.vrk.mokuai.etc;

public sealed class MokuaiLevelReader : DataReader_8<MokuaiLevelReader, MokuaiLevelInfo>
{
    public uint getMaxLevelByQuality(byte quality)
    {
        var row = getItem(quality);
        debuger.assert(row != null, $"error quality : {quality}");
        return (uint)row.levels.Count;
    }
}
