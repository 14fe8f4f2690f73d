namespace brav.vrk.common.etc;

/// <summary>How the values of generated attributes spread, by item quality.</summary>
public sealed class QualityAttrDistributionReader : DataReader<QualityAttrDistributionReader, QualityAttrDistributionInfo>
{
    private readonly Dictionary<uint, RandomDistribution> m_randomDistributionMap = [];

    public RandomDistribution getDistributionByQuality(uint quality) => m_randomDistributionMap[quality];

    protected override void onLoaded()
    {
        foreach (var row in getAllItem().Values)
        {
            if (row.paramList.Count == 0)
                return; // neither this quality nor the higher ones can be generated
            var distribution = new RandomDistribution();
            distribution.init([.. row.paramList]);
            m_randomDistributionMap.Add(row.id, distribution);
        }
    }
}
