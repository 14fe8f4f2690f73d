namespace brav.vrk.battle.logic.randomEvent;

public sealed class RandomEventGroupReader : DataReader<RandomEventGroupReader, RandomEventGroup>
{
    /// <summary>The kind of event that a unit is; 0 for other units.</summary>
    public ushort getEventType(uint unitID) => findEvent(unitID)?.eventType ?? 0;

    /// <summary>The first entry of any group that stands for a unit.</summary>
    public RandomEventGroupItem? findEvent(uint unitID)
    {
        foreach (var group in getAllItem().Values)
            if (group.eventList.findFirst(unitID, static (item, unitID) => item.eventID == unitID) is { } found)
                return found;
        return null;
    }

    public uint getIDByGroupName(string groupName) =>
        findFirst(groupName, static (row, name) => row.groupName == name)?.id ?? 0;

    public string getGroupNameByID(uint id) => getItem(id)?.groupName ?? "";
}
