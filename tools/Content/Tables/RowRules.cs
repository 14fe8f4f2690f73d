using static ProtoC;

namespace Content.Tables;

/// <summary>Refuses rows that are well formed, but that the game can't work with.</summary>
internal static class RowRules
{
    public static void Check(object record, int line)
    {
        if (record is MonsterGroupInfo group && !group.monsterGroupDetail.SelectMany(race => race.monsterGroupRareInfo).All(CanSpendAnyBudget))
            throw new TableException(line, "a list of monsters needs one that costs 1 and none that is free, or filling an area never ends");
        if (record is ItemInfo { body.skill: null } item && (item.petCanPick != 0 || item.autoPickUp != 0))
            throw new TableException(line, "an item that flies to a hero is used at once, so it needs a skill");
    }

    private static bool CanSpendAnyBudget(MonsterGroupRareInfo list) =>
        list.monsterInfoList.Exists(monster => monster is { cost: 1, monsterWeight: > 0 })
        && list.monsterInfoList.TrueForAll(monster => monster.cost > 0);
}
