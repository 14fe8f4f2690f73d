/*
 * Takes the number of level entries of a quality as its highest level; 0 without a row.
 */
namespace brav.vrk.mokuai.etc;

public sealed class MokuaiLevelReader : DataReader_8<MokuaiLevelReader, MokuaiLevelInfo>
{
    public uint getMaxLevelByQuality(byte quality) => (uint)(getItem(quality)?.levels.Count ?? 0);
}
