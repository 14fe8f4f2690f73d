using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses floors whose home doesn't exist: a hero couldn't leave them.</summary>
internal sealed class HomeRule : ITableRule
{
    private readonly List<(SourceRow Row, FloorHomeInfo Home)> _homes = [];
    private readonly HashSet<(uint Difficulty, uint Level)> _floors = [];

    public void Add(SourceRow row, object record)
    {
        if (record is not FloorInfo { details: { } floors } difficulty)
            return;
        _homes.AddRange(floors.Select(floor => (row, floor.homeInfo)));
        _floors.UnionWith(floors.Select(floor => (difficulty.id, floor.level)));
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _homes.DistinctBy(each => (each.Row, each.Home.type, each.Home.floor))
        where !_floors.Contains((each.Home.type, each.Home.floor))
        select (each.Row, $"the home {(DIFFICULTY_TYPE)each.Home.type} {each.Home.floor} is not a floor");
}
