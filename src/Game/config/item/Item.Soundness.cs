using brav.vrk.battle.logic.skill.etc;
using static ProtoC.ITEM_ATTR_TYPE;

public static partial class ProtoC
{
    // A modified client can link and report items that the tables could never make, and everybody else reads them.
    public partial class Item
    {
        /// <summary>Whether the item can be shown and worn. Check one that comes from a player's client before anything else.</summary>
        public bool isSound() => ItemReader.getInstance().getItem(id) is { } info && info.type == type && (ITEM_TYPE)type switch
        {
            ITEM_TYPE.IT_BAG => body.bag.maxCount >= 0 && body.bag.maxCount <= info.body.bag.maxCount,
            ITEM_TYPE.IT_EQUIP => body.equip.isSound(),
            ITEM_TYPE.IT_AMULET => body.amulet.attrs.TrueForAll(static part => part.isSound()),
            ITEM_TYPE.IT_CURSEBOTTLE =>
                body.curseBottle.skillID == -1 || SkillReader.getInstance().getItem((ushort)body.curseBottle.skillID) != null,
            _ => true,
        };

        public partial class BODY
        {
            public partial class Equip
            {
                public bool isSound() =>
                    EquipGeneraterRuleReader.getInstance().getItem((uint)generateID) != null
                    && presetAttrList.TrueForAll(static attr => attr.isSound())
                    && randomAttrList.TrueForAll(static attr => attr.isSound())
                    && curseEquipEntryList.TrueForAll(static entry => entry.isSound())
                    && randomAffixList.TrueForAll(static affix =>
                        AffixLevelReader.getInstance().getItem(affix.affixID) != null && affix.data.isSound());
            }
        }
    }

    public partial class ItemAttr
    {
        /// <summary>Whether it has the parts that its kind needs.</summary>
        public bool isSound() => subItemAttr.TrueForAll(static part => part.isSound()) && (ITEM_ATTR_TYPE)type switch
        {
            IAT_ATTR => subItemAttr.Count > 0,
            IAT_DAMAGE or IAT_BUFF_TURN => subItemAttr.Count == 2,
            IAT_ATTR_TURN or IAT_ATTR_SHIFT =>
                subItemAttr.Count == 4 && subItemAttr.TrueForAll(static part => part.valueType != (byte)VALUE_TYPE.VT_PERMILLAGE),
            IAT_ATTR_DEMAND or IAT_SUIT_DEMAND or IAT_AFFIX_ADD => subItemAttr.Count == 1,
            _ => false,
        };
    }

    public partial class SubItemAttr
    {
        public bool isSound() => type < (byte)BATTLE_ATTRIBUTE_TYPE.END && valueType <= (byte)VALUE_TYPE.VT_FIX_THOUSAND;
    }

    public partial class EquipEntry
    {
        public bool isSound() => (EQUIP_DETAIL_TYPE)detailType switch
        {
            EQUIP_DETAIL_TYPE.EDT_ATTR => body.attribute.attr.isSound(),
            EQUIP_DETAIL_TYPE.EDT_ABILITY or EQUIP_DETAIL_TYPE.EDT_SKILL_STRENGTH or EQUIP_DETAIL_TYPE.EDT_BUFF => true,
            _ => false,
        };
    }
}
