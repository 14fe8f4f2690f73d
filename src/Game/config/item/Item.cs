public static partial class ProtoC
{
    /// <summary>An item as the server, the bags and the battle know it.</summary>
    [Record]
    public partial class Item
    {
        public uint id;
        public int bagIndex; // -1 in no bag
        public int pos; // -1 in no bag
        public uint count;
        public bool isBind;
        public UTF8String uuid;
        public UTF8String ownerName;
        public byte type; // ITEM_TYPE
        public bool isLock;
        [Body(nameof(type))] public BODY body = new();

        [NotOnWire] public bool isNew; // the player hasn't looked at it yet
        [NotOnWire] public bool isSelected; // on a screen where items are picked

        [NotOnWire] private ItemInfo? m_info;

        public Item()
        {
        }

        /// <summary>Creates one item of a kind, in no bag and with nothing rolled yet.</summary>
        /// <param name="generaterID">The rule that makes it, if it is equipment.</param>
        public Item(ItemInfo info, int generaterID, string ownerName = "")
        {
            id = info.id;
            type = info.type;
            bagIndex = -1;
            pos = -1;
            count = 1;
            this.ownerName = ownerName;
            body.create(info, generaterID);
        }

        /// <summary>Stands for an empty place.</summary>
        public static Item EmptyItem => new() { type = (byte)ITEM_TYPE.IT_COUNT, bagIndex = -1, pos = -1 };

        /// <summary>Returns the row of this item's kind, or a placeholder while the table has none.</summary>
        public ItemInfo getInfo()
        {
            if (m_info?.id != id)
                m_info = findInfo() ?? createErrorInfo();
            return m_info;
        }

        /// <summary>Returns null too if an update has given the kind another type: the item's body doesn't fit that.</summary>
        private ItemInfo? findInfo() =>
            ItemReader.getInstance().getItem(id) is { } info && info.type == type ? info : null;

        public string getUuid() => uuid.ToString() ?? "";

        public bool isType(ITEM_TYPE itemType) => type == (byte)itemType;

        /// <summary>Returns the affix that the smith works on, which is the first, or null.</summary>
        public EquipAffix? getAffix() =>
            isType(ITEM_TYPE.IT_EQUIP) && body.equip.randomAffixList is [var affix, ..] ? affix : null;

        /// <summary>An ITEM_QUALITY_TYPE. Equipment has that of the rule that made it.</summary>
        public byte getQuality()
        {
            var info = getInfo();
            return info.type == (byte)ITEM_TYPE.IT_EQUIP ? getGenerateInfo().quality : info.quality;
        }

        /// <summary>Whether new items of this type belong to their owner from the start.</summary>
        public bool isPrebindType() => (ITEM_TYPE)type
            is not (ITEM_TYPE.IT_NORMAL or ITEM_TYPE.IT_EQUIP or ITEM_TYPE.IT_SKILL or ITEM_TYPE.IT_MAGICBOTTLE)
            and < ITEM_TYPE.IT_COUNT;

        /// <returns>Returns false if it was already bound.</returns>
        public bool bind()
        {
            if (isBind)
                return false;
            isBind = true;
            return true;
        }

        public bool canQuickUse() => (ITEM_TYPE)type
            is ITEM_TYPE.IT_SKILL or ITEM_TYPE.IT_TREASUREMAP or ITEM_TYPE.IT_MAGICBOTTLE or ITEM_TYPE.IT_CURSEBOTTLE;

        /// <summary>Whether items of a type can be used in a play mode.</summary>
        public static bool checkPlayModeLimit(byte type, PlayMode mode) =>
            ItemUsePlayModeLimitInfoReader.getInstance().getItem(type) is not { } limit || limit.playMode == (uint)mode;

        /// <summary>Whether the stack is full. An update can lower the limit below what players hold.</summary>
        public bool isMaxCount() => count >= getInfo().pileCount;

        /// <summary>Clears the state from this object's previous use.</summary>
        public void resetItem()
        {
            m_info = null;
            m_generateRuleInfo = null;
            isNew = false;
            isSelected = false;
        }
    }
}
