/*
 * Chooses the normal attack from the weapons held in both hands.
 */
namespace brav.vrk.battle.logic.skill.etc;

public sealed class TwoHandSkillReader : DataReader<TwoHandSkillReader, TwoHandSkillInfo>
{
    /// <summary>Returns the normal attack for these weapons; 0 with empty hands.</summary>
    public ushort getNormalSkillID(Item? mainEquip, Item? assistantEquip)
    {
        if (mainEquip != null && assistantEquip != null)
        {
            var types = (mainEquip.getInfo().body.equip.type, assistantEquip.getInfo().body.equip.type);
            // The order of the hands counts: types (1, 2) don't match a row for (2, 1). Without a
            // matching row the main weapon's own skill is used.
            if (findFirst(types, static (row, types) => (row.mainType, row.assistantType) == types) is { } pair)
                return (ushort)pair.skillID;
        }
        return (ushort)((mainEquip ?? assistantEquip)?.getGenerateInfo().normalSkill.skillID ?? 0);
    }
}
