/*
 * Holds the state of one piece of equipment and decides whether a unit may wear it. Generation and
 * the JSON reader fill the lists, keeping preset and random results apart. The wearing check finds
 * the rule through generateID, scales each demanded attribute by the rate that the unit's worn
 * equipment allows, and then rejects cursed items. The text form lists preset results before
 * random ones.
 */
using System.Text;

public static partial class ProtoC
{
    public partial class Item
    {
        public partial class BODY
        {
            [Record]
            public partial class Equip
            {
                /// <summary>
                /// Generation replaces this list and most of the others with new ones, so don't
                /// hold on to a reference across Item.init.
                /// </summary>
                public PyxoArray<ItemAttr> presetAttrList = new();
                public PyxoArray<ItemAttr> randomAttrList = new();
                public PyxoArray<SkillDetail> skillList = new();
                public PyxoArray<EquipAbility> presetAbilitytList = new();
                public PyxoArray<EquipAbility> randomAbilitytList = new();
                public int generateID; // the rule that made it
                public PyxoArray<int> damageList = new();
                public PyxoArray<SkillStrength> presetSkillStrength = new();
                public PyxoArray<SkillStrength> randomSkillStrength = new();
                /// <summary>
                /// Copied from the rule during generation, or read from JSON.
                /// </summary>
                public int level;
                public PyxoArray<int> presetBuffList = new();
                public PyxoArray<int> randomBuffList = new();
                public PyxoArray<EquipAffix> randomAffixList = new();
                /// <summary>
                /// Must be decided before any values are rolled, because getFlashPercent reads it
                /// for each group of rolls.
                /// </summary>
                public bool isFlash;
                public byte curseType; // EQUIP_CURSE_TYPE
                /// <summary>
                /// Also serves as a filter: details that match an entry here are kept out of later
                /// draws.
                /// </summary>
                public PyxoArray<EquipEntry> curseEquipEntryList = new();
                public byte curseClass; // EQUIP_CURSE_CLASS

                /// <summary>
                /// Meeting the attributes isn't enough, since an item whose curseType is ECT_CURSE
                /// can't be worn by anyone. Without a unit the result is false.
                /// </summary>
                public bool checkWearCondition(BattleUnit? unit) =>
                    checkAttrRequirements(unit) && curseType != (byte)EQUIP_CURSE_TYPE.ECT_CURSE;

                /// <summary>Whether the unit has the attributes that the rule requires; false without a unit, or while the rule is missing.</summary>
                public bool checkAttrRequirements(BattleUnit? unit)
                {
                    // Asks the table directly, not getGenerateInfo, so a missing rule refuses the
                    // item where the placeholder would supply conditions of its own.
                    if (unit == null || EquipGeneraterRuleReader.getInstance().getItem((uint)generateID) is not { } rule)
                        return false;

                    // Computed once, as the same rate applies to all conditions.
                    var rate = getConditionRate(unit);
                    // Whole-number division rounds the demand down: 50 at a rate of 85 is 4250 /
                    // 100 = 42, so 42 is enough. At rate 0 a demand becomes 0, and a rule without
                    // conditions lets any unit pass.
                    foreach (var condition in rule.conditionList)
                        if ((int)unit._attribute.getRunAttribute((BATTLE_ATTRIBUTE_TYPE)condition.type) < condition.value * rate / 100)
                            return false;
                    return true;
                }

                /// <summary>How much of the demanded attributes a unit needs, in percent: what it wears can lower them.</summary>
                public int getConditionRate(BattleUnit? unit) => unit == null
                    ? 100
                    : Math.Max(0, 100 - unit.equip.getEquipItemAttrValueByType(ITEM_ATTR_TYPE.IAT_ATTR_DEMAND));

                public override string ToString()
                {
                    var text = new StringBuilder();
                    // Each pair is passed on its own, so preset abilities depend on preset
                    // attributes and aren't shown on account of random ones.
                    describe(text, presetAttrList, presetAbilitytList);
                    describe(text, randomAttrList, randomAbilitytList);
                    return text.ToString();
                }

                /// <summary>Abilities show only beside attributes.</summary>
                private static void describe(StringBuilder text, List<ItemAttr> attributes, List<EquipAbility> abilities)
                {
                    if (attributes.Count == 0)
                        return;
                    foreach (var attribute in attributes)
                        text.Append(attribute).Append('\n');
                    foreach (var ability in abilities)
                        text.Append($"[{ability.abilityID}]: {ability.level}\n");
                }
            }
        }
    }
}
