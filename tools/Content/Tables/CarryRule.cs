using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses rewards that exceed what a hero can carry.</summary>
internal sealed class CarryRule : ITableRule
{
    private readonly List<(SourceRow Row, RewardBagInfo Bag)> _rewards = [];
    private readonly Dictionary<int, int> _limits = [];

    public void Add(SourceRow row, object record)
    {
        if (record is RewardBagInfo bag)
            _rewards.Add((row, bag));
        else if (record is ItemInfo { carryCount: > 0 } item)
            _limits[(int)item.id] = item.carryCount;
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _rewards
        from reward in each.Bag.items
        where reward.body.item != null
        let limit = _limits.GetValueOrDefault(reward.body.item.itemID, int.MaxValue)
        where reward.count.max > limit
        select (each.Row, $"a hero can't carry {reward.count.max} of item {reward.body.item.itemID}, only {limit}");
}
