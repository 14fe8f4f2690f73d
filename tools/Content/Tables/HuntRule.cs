using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses days that don't have a floor for each hunt.</summary>
internal sealed class HuntRule : ITableRule
{
    private readonly List<(SourceRow Row, List<uint> Floors)> _days = [];
    private readonly HashSet<uint> _floors = [];
    private int _needed;

    public void Add(SourceRow row, object record)
    {
        if (record is HuntingInfo hunt)
            _needed = Math.Max(_needed, hunt.randomConfigIndex + 1);
        else if (record is HuntingRandomInfo day)
            _days.Add((row, day.floorConfigList));
        else if (record is FloorInfo { id: (uint)DIFFICULTY_TYPE.DT_HUNT, details: { } floors })
            _floors.UnionWith(floors.Select(floor => floor.level));
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from day in _days.DistinctBy(day => (day.Row.Path, day.Row.Line))
        where day.Floors.Count < _needed || !_floors.IsSupersetOf(day.Floors)
        select (day.Row, "a hunt has no floor on this day");
}
