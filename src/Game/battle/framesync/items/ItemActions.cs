public static partial class ProtoC
{
    public partial class Action
    {
        public partial class BODY
        {
            [Record]
            public partial class WearEquip
            {
                public int itemPos;
                public int bagIndex;
                public byte slot;
            }

            [Record]
            public partial class TakeOffEquip
            {
                public int bagIndex;
                public byte slot;
            }

            [Record]
            public partial class EquipSkill
            {
                public byte slotIndex;
                public ushort skillID;
                public byte skillLevel;
                public byte equipSlotIndex;
            }

            [Record]
            public partial class ExchangeSkill
            {
                public byte srcSlotIndex;
                public byte dstSlotIndex;
            }

            [Record]
            public partial class EquipBag
            {
                public int itemPos;
                public int srcBagIndex;
                public int dstBagIndex;
            }

            [Record]
            public partial class ExchangeBag
            {
                public int srcBagIndex;
                public int dstBagIndex;
            }

            [Record]
            public partial class ExchangeItem
            {
                public int srcItemPos;
                public int bagIndex;
                public int dstItemPos;
            }

            [Record]
            public partial class PickItem
            {
                public List<Handle> itemUnitList;
                public bool isCheckQuality; // whether the player's item filter applies
            }

            [Record]
            public partial class UseItem
            {
                public int bagIndex;
                public int pos;
            }

            [Record]
            public partial class DiscardItem
            {
                public int bagIndex;
                public int pos;
            }

            [Record]
            public partial class DiscardEquip
            {
                public int slot;
            }

            [Record]
            public partial class EquipSkillItem
            {
                public int bagIndex;
                public int pos; // -1 for any place
                public int slotIndex;
            }

            [Record]
            public partial class ExchangeSkillItem
            {
                public int srcSlotIndex;
                public int dstSlotIndex;
            }

            [Record]
            public partial class EquipGem
            {
                public Handle altarUnitHandle;
                public byte gem;
                public int layer;
                public int pos;
            }

            [Record]
            public partial class PickChoose
            {
                public Handle unitHandle;
                public Handle itemUnitHandle;
                public bool isGiveUp;
            }

            [Record]
            public partial class ItemChangeBag
            {
                public int srcBagIndex;
                public int pos;
                public int dstBagIndex;
            }

            [Record]
            public partial class ThrowItem
            {
                public int bagIndex;
                public int pos;
                public uint count;
            }

            [Record]
            public partial class ChangeDemandQuality
            {
                public byte demandQuality; // ITEM_QUALITY_TYPE
            }

            [Record]
            public partial class ExchangeEquip
            {
                public byte srcSlot;
                public byte dstSlot;
            }

            [Record]
            public partial class SetUuid
            {
                public int bagIndex;
                public int pos;
                public string uuid;
            }
        }
    }
}
