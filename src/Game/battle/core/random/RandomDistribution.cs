namespace brav.vrk.battle.core;

/// <summary>
/// Cuts a range into as many equal parts as there are weights, picks a part by its weight and a value evenly inside it.
/// </summary>
public sealed class RandomDistribution
{
    public const int PRECISION = 10_000;

    private RandomDistributionItem[] m_distributions = [];
    private int maxArea;

    public void init(int[] weights)
    {
        m_distributions = new RandomDistributionItem[weights.Length];
        int area = 0;
        for (int i = 0; i < weights.Length; i++)
        {
            ref RandomDistributionItem item = ref m_distributions[i];
            item.minPrecision = PRECISION * i / weights.Length;
            item.maxPrecision = PRECISION * (i + 1) / weights.Length;
            item.minArea = area;
            item.maxArea = area += weights[i];
        }

        maxArea = area;
        int hit = 0;
        foreach (ref RandomDistributionItem item in m_distributions.AsSpan())
        {
            item.minHit = hit;
            item.maxHit = hit = (item.maxArea * PRECISION).over(maxArea);
        }
    }

    /// <summary>From min to max, both included, with one draw.</summary>
    public int random(RandomGenerator generator, int min, int max)
    {
        int hit = generator.getNextRandomNumber(0, PRECISION - 1);
        int part = 0;
        while (part < m_distributions.Length && m_distributions[part].maxHit < hit)
            part++;
        debuger.assert(part < m_distributions.Length);

        RandomDistributionItem chosen = m_distributions[part];
        int inside = ((hit - chosen.minHit) * PRECISION).over(chosen.maxHit - chosen.minHit);
        int position = chosen.minPrecision + (chosen.maxPrecision - chosen.minPrecision) * inside / PRECISION;
        debuger.assert(position < PRECISION);
        return min + position * (max - min + 1) / PRECISION;
    }
}

/// <summary>One part: where it lies in the range, among the weights and among the draws.</summary>
internal struct RandomDistributionItem
{
    public int minPrecision;
    public int maxPrecision;
    public int minHit;
    public int maxHit;
    public int minArea;
    public int maxArea;
}
