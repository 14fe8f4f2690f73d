using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses monsters without a row in the monster table, where a hero's automatic aim looks up whom to prefer.</summary>
internal sealed class MonsterRule : ITableRule
{
    private readonly List<(SourceRow Row, UnitInfo Unit)> _units = [];
    private readonly HashSet<uint> _monsters = [];

    public void Add(SourceRow row, object record)
    {
        if (record is UnitInfo { heroType: (byte)UNIT_TYPE.HT_WILDLING } unit)
            _units.Add((row, unit));
        else if (record is MonsterInfo monster)
            _monsters.Add(monster.id);
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _units
        where !_monsters.Contains(each.Unit.id)
        select (each.Row, "a monster also needs a row in MonsterInfo.txt");
}
