using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses equipment that the game can't make, because nothing says how it comes out.</summary>
internal sealed class EquipmentRule : ITableRule
{
    private readonly List<(SourceRow Row, ItemInfo Item)> _equipment = [];
    private readonly HashSet<uint> _made = [];

    public void Add(SourceRow row, object record)
    {
        if (record is ItemInfo { body.equip: not null } item)
            _equipment.Add((row, item));
        else if (record is EquipGenerateRuleInfo rule)
            _made.Add(rule.itemID);
    }

    public IEnumerable<(SourceRow Row, string Error)> FindErrors() =>
        from each in _equipment
        where !_made.Contains(each.Item.id)
        select (each.Row, "equipment also needs a row in EquipGenerateRuleInfo.txt, below the defaults of its kind");
}
