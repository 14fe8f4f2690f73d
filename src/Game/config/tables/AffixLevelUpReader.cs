namespace brav.vrk.common.etc;

public sealed class AffixLevelUpReader : DataReader<AffixLevelUpReader, AffixLevelUpInfo>
{
    /// <summary>Returns the highest level that improving reaches. An update can remove rows below the setting.</summary>
    public int getMaxLevel() => Math.Min(GlobalConfigReader.getInstance().affix_max_level, getLargestKey() + 1);

    /// <summary>The experience at which an affix reaches a level.</summary>
    public uint getExpByLevel(byte level) => level == 0 ? 0 : getItem(level - 1u)?.exp ?? 0;

    public byte getLevelByExp(uint exp)
    {
        uint level = 0;
        foreach (var row in getAllItem().Values)
        {
            level = row.id;
            if (row.exp > exp)
                break;
        }
        return (byte)level;
    }
}
