public static partial class ProtoC
{
    // Most templates read a row alike: list 0 is the base value and list 1 the growth per level, each by buff layer.
    // Lists 3, 5 and 7 name attributes, and the list after each holds the percentage of it that is added.
    public partial class SkillParamInfo
    {
        public const int FIRST_USER_SHARE = 3;
        public const int SECOND_USER_SHARE = 5;
        public const int TARGET_SHARE = 7;
        public const int NO_ATTRIBUTE = 255;

        /// <summary>Returns an item of one of the lists, or <paramref name="missing"/> if the list or the item doesn't exist.</summary>
        public int getValue(int list, int index, int missing = 0) =>
            list < paramList?.Count && paramList[list].paramListItems is { } items && (uint)index < (uint)items.Count
                ? items[index]
                : missing;

        public int getListCount() => paramList?.Count ?? 0;

        /// <summary>Returns the base value plus the growth for a skill's level and layer.</summary>
        public int getLeveledValue(Skill skill) => getLeveledValue(skill.getLevel(), skill.getLayerIndex());

        public int getLeveledValue(int level, int layerIndex) => getValue(0, layerIndex) + getValue(1, layerIndex) * (level - 1);

        /// <summary>Returns null if the item is missing or names no attribute.</summary>
        public BATTLE_ATTRIBUTE_TYPE? getAttributeType(int list, int index) =>
            getValue(list, index, NO_ATTRIBUTE) is not NO_ATTRIBUTE and var type ? (BATTLE_ATTRIBUTE_TYPE)type : null;

        /// <summary>Returns the percentage of a unit's attribute that a pair of lists describes; 0 without the unit or the lists.</summary>
        public long getShare(BattleUnit? unit, int list, int typeIndex, int percentIndex) =>
            unit != null && getAttributeType(list, typeIndex) is { } type
                ? unit.attribute.getRunAttribute(type) * getValue(list + 1, percentIndex) / 100
                : 0;

        /// <summary>Returns the sum of the two shares of the skill's user.</summary>
        public long getUserShares(BattleUnit? user, int typeIndex, int percentIndex) =>
            getShare(user, FIRST_USER_SHARE, typeIndex, percentIndex) + getShare(user, SECOND_USER_SHARE, typeIndex, percentIndex);
    }
}
