using static ProtoC.ABILITY_TYPE;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

public static partial class ProtoC
{
    // A hero's abilities can turn one element into another: the first is lost, the other gains a share of it.
    public partial class AttributeControl
    {
        private const BATTLE_ATTRIBUTE_TYPE NONE = (BATTLE_ATTRIBUTE_TYPE)(-1);

        /// <summary>For each element: minimum damage, maximum damage, damage increase and resistance penetration.</summary>
        internal static readonly BATTLE_ATTRIBUTE_TYPE[][] elementDamageType =
        [
            [PHYSICAL_MIN_DMG, PHYSICAL_MAX_DMG, NONE, NONE],
            [FLAME_MIN_DMG, FLAME_MAX_DMG, FLAME_DMG_INCREASE, FLAME_PIERCE],
            [FREEZE_MIN_DMG, FREEZE_MAX_DMG, FREEZE_DMG_INCREASE, FREEZE_PIERCE],
            [FLASH_MIN_DMG, FLASH_MAX_DMG, FLASH_DMG_INCREASE, FLASH_PIERCE],
            [LIGHT_MIN_DMG, LIGHT_MAX_DMG, LIGHT_DMG_INCREASE, LIGHT_PIERCE],
            [DARK_MIN_DMG, DARK_MAX_DMG, DARK_DMG_INCREASE, DARK_PIERCE],
        ];

        public void calcValueByAbility(ref int value, BATTLE_ATTRIBUTE_TYPE type)
        {
            const int flame = (int)SKILL_DAMAGE_TYPE.SDT_FLAME;
            const int freeze = (int)SKILL_DAMAGE_TYPE.SDT_FREEZE;
            const int flash = (int)SKILL_DAMAGE_TYPE.SDT_FLASH;
            switch (type)
            {
                case FLAME_MIN_DMG or FLAME_MAX_DMG or FLAME_DMG_INCREASE or FLAME_PIERCE:
                    if (loses(AT_FLAME_TO_FREEZE, AT_FLAME_TO_FLASH, ref value))
                        return;
                    value += getShare(AT_FREEZE_TO_FLAME, freeze, type);
                    value += getShare(AT_FLASH_TO_FLAME, flash, type);
                    break;
                case FREEZE_MIN_DMG or FREEZE_MAX_DMG or FREEZE_DMG_INCREASE or FREEZE_PIERCE:
                    if (loses(AT_FREEZE_TO_FLAME, AT_FREEZE_TO_FLASH, ref value))
                        return;
                    value += getShare(AT_FLAME_TO_FREEZE, flame, type);
                    value += getShare(AT_FLASH_TO_FREEZE, flash, type);
                    break;
                case FLASH_MIN_DMG or FLASH_MAX_DMG or FLASH_DMG_INCREASE or FLASH_PIERCE:
                    if (loses(AT_FLASH_TO_FREEZE, AT_FLASH_TO_FLAME, ref value))
                        return;
                    value += getShare(AT_FREEZE_TO_FLASH, freeze, type);
                    value += getShare(AT_FLAME_TO_FLASH, flame, type);
                    break;
            }
        }

        /// <summary>Returns the attribute's value without conversions into it.</summary>
        public int calcValueByChanges(BATTLE_ATTRIBUTE_TYPE type)
        {
            var value = (int)baseAttribute.refresh(this, type);
            if (attributeChangeLst[(int)type] is not { } change)
                return value;
            if (change.tryGetFixedValue(getOwner(), out int fixedValue))
                return fixedValue;

            value = change.applyTo(value);
            return value < 0 && !BattleAttributeAllowNegative[(int)type] ? 0 : value;
        }

        /// <summary>Returns the corresponding attribute of another element.</summary>
        public static BATTLE_ATTRIBUTE_TYPE getTypeByTrans(int row, BATTLE_ATTRIBUTE_TYPE type)
        {
            foreach (BATTLE_ATTRIBUTE_TYPE[] element in elementDamageType)
                if (Array.IndexOf(element, type) is >= 0 and var part)
                    return elementDamageType[row][part];
            return NONE;
        }

        private bool loses(ABILITY_TYPE either, ABILITY_TYPE or, ref int value)
        {
            AbilityControl ability = getOwner().ability;
            if (ability.findAbilityByType(either, autoReduce: false, skill: null) == null
                && ability.findAbilityByType(or, autoReduce: false, skill: null) == null)
                return false;
            value = 0;
            return true;
        }

        private int getShare(ABILITY_TYPE ability, int fromElement, BATTLE_ATTRIBUTE_TYPE type)
        {
            int percent = getOwner().ability.getAbilityValue(ability, 0, skill: null, autoReduce: false, context: null);
            return percent == 0 ? 0 : percent * calcValueByChanges(getTypeByTrans(fromElement, type)) / 100;
        }
    }
}
