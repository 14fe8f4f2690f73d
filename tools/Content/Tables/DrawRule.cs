using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses draws that give nothing, because no bag among them has a weight.</summary>
internal sealed class DrawRule : ITableRule
{
    private readonly List<(SourceRow Row, List<uint> Bags)> _draws = [];
    private readonly HashSet<uint> _weightless = [];

    public void Add(SourceRow row, object record)
    {
        if (record is RewardGroupInfo group)
            _draws.AddRange(group.difficultyList.SelectMany(entry => entry.levels).SelectMany(band => band.rewards)
                .Where(draw => draw.rate > 0).Select(draw => (row, draw.items)));
        else if (record is RewardBagInfo bag && bag.items.TrueForAll(item => item.weight == 0))
            _weightless.Add(bag.id);
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from draw in _draws
        where draw.Bags.TrueForAll(_weightless.Contains)
        select (draw.Row, $"bag {draw.Bags[0]} has no weight, so its draw gives nothing: set the rate to 0");
}
