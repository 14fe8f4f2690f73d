namespace brav.resource;

public sealed class MonsterInfoReader : DataReader<MonsterInfoReader, MonsterInfo>
{
    public bool isBoss(uint monsterID) => getItem(monsterID)?.type == (byte)MONSTER_RARE_TYPE.MRT_BOSS;
}

/// <summary>Its keys combine a row's id and its group, so rows are found by a linear search.</summary>
public sealed class MonsterGroupInfoReader : DataReader<MonsterGroupInfoReader, MonsterGroupInfo>
{
    /// <summary>The monsters of one race in a group.</summary>
    public MonsterGroupDetail? getGroupDetailInfo(ushort monsterGroup, byte raceType)
    {
        foreach (var row in getAllItem().Values)
            if (row.monsterGroup == monsterGroup
                && row.monsterGroupDetail.findFirst(raceType, static (detail, raceType) => detail.monsterRace == raceType) is { } found)
                return found;
        return null;
    }
}
