/*
 * Answers ability calls with neutral results and keeps no state: adding and removing change
 * nothing, a search finds nothing and the forbid count is 0. Calls can therefore come in any
 * order, and an added ability doesn't show up in a later query.
 */
using brav.vrk.battle.logic.ability;

public static partial class ProtoC
{
    public partial class AbilityControl
    {
        [Pending]
        public void addAbility(uint abilityID, byte level, int addtion) { }

        [Pending]
        public void addAbilityByEquipSlot(EQUIP_SLOT_TYPE slot, uint abilityID, byte level, int addtion) { }

        [Pending]
        public Ability? findAbilityByType(ABILITY_TYPE abilityType, bool autoReduce, Skill? skill) => null;

        /// <summary>
        /// Hands the default back whatever the type, so it should be neutral in the caller's
        /// formula, such as 0 for a sum.
        /// </summary>
        [Pending]
        public int getAbilityValue(ABILITY_TYPE type, int defaultValue, Skill? skill, bool autoReduce, AbilityContext? context) =>
            defaultValue;

        /// <summary>
        /// Leaves data untouched, so the caller's initial values are the result.
        /// </summary>
        [Pending]
        public void getAbilityValueForDamage(
            ABILITY_TYPE type, Ability.AbilityData data, Skill? skill, bool autoReduce, AbilityContext? context) { }

        /// <summary>How many forbid it.</summary>
        [Pending]
        public byte getForbidAbility(FORBID_ABILITY_TYPE type) => 0;

        [Pending]
        public void removeAbilityByID(uint id) { }

        [Pending]
        public void removeEquipAbility(uint abilityID, EQUIP_SLOT_TYPE slotType) { }

        [Pending]
        public void removeForbidAbility(FORBID_ABILITY_TYPE type) { }

        [Pending]
        public void tryUseSkillCombinByAbility(
            SkillInfo? skillInfo, ABILITY_TYPE ablityType, AbilityContext? abilityContext, SkillUseContext? skillContext) { }
    }
}
