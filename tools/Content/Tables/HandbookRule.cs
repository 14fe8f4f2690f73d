using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses handbook levels that need more experience than all entries give.</summary>
internal sealed class HandbookRule : ITableRule
{
    private readonly List<(SourceRow Row, HandBookLevelInfo Level)> _levels = [];
    private long _experience;

    public void Add(SourceRow row, object record)
    {
        if (record is HandBookLevelInfo level)
            _levels.Add((row, level));
        else if (record is HandBookInfo entry)
            _experience += entry.exp;
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _levels
        where each.Level.needExp > _experience
        select (each.Row, $"all entries of the handbook give only {_experience}");
}
