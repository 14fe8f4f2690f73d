using System.Diagnostics.CodeAnalysis;
using brav.vrk.item;

public static partial class ProtoC
{
    public partial class EquipControl
    {
        private readonly byte[] m_equipCount = new byte[(int)ITEM_QUALITY_TYPE.LGD + 1];
        private uint m_lastUpdateFrame;

        /// <summary>Counts the worn items of a quality, once a frame: attribute refreshers ask many times.</summary>
        public int getEquipCount(ITEM_QUALITY_TYPE quality)
        {
            uint frame = getOwner().getBattle().frame.currentFrame;
            if (m_lastUpdateFrame != frame)
            {
                m_lastUpdateFrame = frame;
                Array.Clear(m_equipCount);
                foreach (Item item in items)
                    m_equipCount[item.getInfo().quality]++;
            }
            return m_equipCount[(int)quality];
        }

        /// <param name="checkValid">Skips the items whose wear condition fails.</param>
        public int getEquipCount(ITEM_QUALITY_TYPE quality, bool checkValid)
        {
            var count = 0;
            foreach (Item item in items)
                if (item.getInfo().quality == (byte)quality && (!checkValid || item.body.equip.checkWearCondition(getOwner())))
                    count++;
            return count;
        }

        /// <summary>Counts the worn items that are cursed or purified.</summary>
        public int getCurseCount()
        {
            var count = 0;
            foreach (Item item in items)
                if (item.body.equip.curseType != (byte)EQUIP_CURSE_TYPE.ECT_NONE)
                    count++;
            return count;
        }

        /// <summary>Counts the worn items with an affix that has reached a level.</summary>
        public int getEquipAffixCount(byte level)
        {
            var count = 0;
            foreach (Item item in items)
                if (hasAffixOfLevel(item, level))
                    count++;
            return count;
        }

        public bool checkMeetAffixCondition(uint affixID, int level) => equips.countAffixes(SLOT_COUNT, affixID, level) > 0;

        public int getMeefAffixCount(int level) => equips.countAffixes(SLOT_COUNT, affixID: null, level);

        public int getItemCount(ITEM_TYPE type, ITEM_QUALITY_TYPE quality, bool isBind) =>
            equips.countMatching(SLOT_COUNT, type, quality, isBind);

        public Item? findItemByUuid(string uuid) => equips.findByUuid(SLOT_COUNT, uuid);

        public Item? findItemByItemID(uint itemID) => equips.findByID(SLOT_COUNT, itemID);

        /// <summary>Refills the list with the slot's item id and flash flag, as room members see them.</summary>
        public void updateCharDataDetailEquip([NotNull] ref List<int>? list, EQUIP_SLOT_TYPE slot)
        {
            Item? item = getEquip(slot);
            (list ??= []).Clear();
            list.Add((int)(item?.id ?? 0));
            list.Add(item?.body.equip.isFlash == true ? 1 : 0);
        }

        private static bool hasAffixOfLevel(Item item, byte level)
        {
            foreach (var affix in item.body.equip.randomAffixList)
                if (affix.level >= level)
                    return true;
            return false;
        }
    }
}
