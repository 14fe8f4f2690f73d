namespace brav.vrk.common.etc;

public sealed class AbilityReader : DataReader<AbilityReader, AbilityInfo>
{
    /// <summary>The abilities that change something of this kind, once for each way in which they do.</summary>
    public List<AbilityInfo> getAbilityByType(ABILITY_TYPE type)
    {
        List<AbilityInfo> found = [];
        foreach (var row in getAllItem().Values)
            foreach (var detail in row.abilityList)
                if (detail.attrType == (short)type)
                    found.Add(row);
        return found;
    }
}
