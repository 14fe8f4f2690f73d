namespace brav.vrk.common.etc;

public sealed class AffixLevelUpReader : DataReader<AffixLevelUpReader, AffixLevelUpInfo>
{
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
