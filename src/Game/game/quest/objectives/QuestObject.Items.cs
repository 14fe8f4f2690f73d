/*
 * Decides whether an item counts towards an objective by testing it against the conditions in
 * param. checkEquip requires an equipment body, then runs checkItem and adds the flash, affix and
 * position tests, stopping at the first that fails. An affix or position condition that param
 * lacks is passed.
 */
using static ProtoC.QuestParamType;

public static partial class ProtoC
{
    public partial class QuestObject
    {
        /// <summary>
        /// As the wanted id it accepts each affix id, but the level is still compared.
        /// </summary>
        private const uint ANY_AFFIX = 255;

        /// <summary>Whether the item is equipment that meets all item conditions.</summary>
        public bool checkEquip(Item item) =>
            item.body.equip is { } equip
            && checkItem(item)
            && param.allowsInverted(QPT_ITEM_FLASH, equip.isFlash)
            && checkAffixes(equip)
            && checkPosition(item);

        /// <summary>Whether an item of any type meets the conditions on type, level and quality.</summary>
        public bool checkItem(Item item) =>
            param.allows(QPT_ITEM_TYPE, item.type)
            && param.isReachedBy(QPT_ITEM_LEVEL, item.body.equip?.level ?? -1)
            && param.isReachedBy(QPT_ITEM_QUALITY, item.getInfo().quality);

        /// <summary>
        /// Each affix has to pass, not just one: with a wanted level of 3, levels 3 and 5 pass, but
        /// 3 and 2 fail.
        /// </summary>
        private bool checkAffixes(Item.BODY.Equip equip)
        {
            if (param.getParam(QPT_ITEM_AFFIX)?.body.itemAffix is not { } wanted)
                return true;
            foreach (EquipAffix affix in equip.randomAffixList)
                if (affix.level < wanted.level || (wanted.id != ANY_AFFIX && affix.affixID != wanted.id))
                    return false;
            // The loop rejects nothing when the list is empty, so equipment without affixes is
            // refused here.
            return equip.randomAffixList.Count > 0;
        }

        /// <summary>
        /// Tests just the first slot type in the list. Without a hero or a slot, a position
        /// condition fails.
        /// </summary>
        private bool checkPosition(Item item) =>
            !param.has(QPT_ITEM_POSITION)
            || (LocalPlayer.hero?.equip.getEquipSlotTypeList(item) is [var slot, ..] && param.allows(QPT_ITEM_POSITION, (int)slot));
    }
}
