using game.ui.uidata.fashion;
using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses fashions that are listed, but neither sold nor in an item that a reward gives.</summary>
internal sealed class FashionRule : ITableRule
{
    private readonly List<(SourceRow Row, FashionInfo Fashion)> _fashions = [];
    private readonly List<ItemInfo> _boxes = [];
    private readonly HashSet<int> _rewards = [];

    public void Add(SourceRow row, object record)
    {
        if (record is FashionInfo { show: true } fashion && fashion.fashionWays?.Contains((byte)GetFashionWay.Cash) != true)
            _fashions.Add((row, fashion));
        else if (record is ItemInfo { body.fashion: not null } box)
            _boxes.Add(box);
        else if (record is RewardBagInfo bag)
            _rewards.UnionWith((bag.items ?? []).Select(reward => reward.body.item?.itemID ?? 0));
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors()
    {
        var given = _boxes.Where(box => _rewards.Contains((int)box.id)).Select(box => (uint)box.body.fashion.fashionID).ToHashSet();
        return from each in _fashions
               where !given.Contains(each.Fashion.id)
               select (each.Row, "the fashion is listed, but neither sold nor part of a reward");
    }
}
