public static partial class ProtoC
{
    public enum ITEM_TYPE : byte
    {
        IT_BAG,
        IT_NORMAL,
        IT_EQUIP,
        IT_SKILL,
        IT_MATERIAL,
        IT_FASHION,
        IT_TREASUREMAP,
        IT_GIFT,
        IT_MAGICBOTTLE,
        IT_RENAMECARD,
        IT_AFFIXSTONE,
        IT_AMULET,
        IT_CHIP,
        IT_CURSEBOTTLE,
        IT_NETHERSTONE,
        IT_OPTGIFT,
        IT_COUNT,
    }

    public enum EQUIP_CURSE_TYPE : byte
    {
        ECT_NONE,
        ECT_CURSE,
        ECT_PURIFICATION,
    }

    public enum ITEM_ATTR_TYPE : byte
    {
        IAT_NONE,
        IAT_ATTR,
        IAT_DAMAGE,
        IAT_ATTR_TURN,
        IAT_ATTR_DEMAND,
        IAT_SUIT_DEMAND,
        IAT_AFFIX_ADD,
        IAT_ATTR_SHIFT,
        IAT_BUFF_TURN,
        IAT_COUNT,
    }

    /// <summary>The scale of an attribute's value: as it is, in thousandths shown as percent, or in thousandths.</summary>
    public enum VALUE_TYPE : byte
    {
        VT_FIX,
        VT_PERMILLAGE,
        VT_FIX_THOUSAND,
    }

    public enum EQUIP_DETAIL_TYPE : byte
    {
        EDT_ATTR,
        EDT_ABILITY,
        EDT_SKILL,
        EDT_SKILL_STRENGTH,
        EDT_BUFF,
        EDT_COUNT,
    }

    public enum EQUIP_SKILL_STRENGTH_TYPE : byte
    {
        ESST_LEVEL,
        ESST_DAMAGE,
    }
}
