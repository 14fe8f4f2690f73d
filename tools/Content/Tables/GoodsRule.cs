using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses goods whose first reward has nothing for the camp, where shops couldn't show them.</summary>
internal sealed class GoodsRule : ITableRule
{
    private readonly List<(SourceRow Row, GoodsInfo Goods)> _goods = [];
    private readonly HashSet<uint> _shown = [];

    public void Add(SourceRow row, object record)
    {
        if (record is GoodsInfo goods)
            _goods.Add((row, goods));
        else if (record is RewardGroupInfo group && group.difficultyList.Exists(entry => entry.difficulty == (byte)DIFFICULTY_TYPE.DT_LOBBY))
            _shown.Add(group.id);
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _goods
        where !_shown.Contains(each.Goods.rewards[0])
        select (each.Row, $"reward {each.Goods.rewards[0]} has no entry for {DIFFICULTY_TYPE.DT_LOBBY}, the camp");
}
