public static partial class ProtoC
{
    /// <summary>An item as the server, the bags and the battle know it.</summary>
    [Record]
    public partial class Item
    {
        public uint id;
        public int bagIndex;
        public int pos; // -1 in no bag
        public uint count;
        public bool isBind;
        public UTF8String uuid;
        public UTF8String ownerName;
        public byte type; // ITEM_TYPE
        public bool isLock;
        [Body(nameof(type))] public BODY body = new();

        /// <summary>What all items of this kind have in common.</summary>
        [Pending]
        public ItemInfo getInfo() => ItemReader.getInstance().getItem(id)!;

        /// <summary>The rule that made this equipment.</summary>
        [Pending]
        public EquipGenerateRuleInfo getGenerateInfo() =>
            EquipGeneraterRuleReader.getInstance().getItem((uint)body.equip.generateID)!;

        public partial class BODY
        {
            [Case(ITEM_TYPE.IT_BAG)] public Bag bag;
            [Case(ITEM_TYPE.IT_NORMAL)] public Normal normal;
            [Case(ITEM_TYPE.IT_EQUIP)] public Equip equip;
            [Case(ITEM_TYPE.IT_SKILL)] public Skill skill;
            [Case(ITEM_TYPE.IT_FASHION)] public Fashion fashion;
            [Case(ITEM_TYPE.IT_TREASUREMAP)] public TreasureMap treasureMap;
            [Case(ITEM_TYPE.IT_GIFT)] public Gift gift;
            [Case(ITEM_TYPE.IT_MAGICBOTTLE)] public MagicBottle magicBottle;
            [Case(ITEM_TYPE.IT_RENAMECARD)] public ReNameCard reNameCard;
            [Case(ITEM_TYPE.IT_AFFIXSTONE)] public AffixStone affixStone;
            [Case(ITEM_TYPE.IT_AMULET)] public Amulet amulet;
            [Case(ITEM_TYPE.IT_CHIP)] public Chip chip;
            [Case(ITEM_TYPE.IT_CURSEBOTTLE)] public CurseBottle curseBottle;
            [Case(ITEM_TYPE.IT_OPTGIFT)] public OptGift optGift;
            [Case(ITEM_TYPE.IT_NETHERSTONE)] public NetherStone netherStone;

            [Record]
            public partial class Bag
            {
                public int maxCount;
            }

            [Record]
            public partial class Normal;

            [Record]
            public partial class Equip
            {
                public PyxoArray<ItemAttr> presetAttrList;
                public PyxoArray<ItemAttr> randomAttrList;
                public PyxoArray<SkillDetail> skillList;
                public PyxoArray<EquipAbility> presetAbilitytList;
                public PyxoArray<EquipAbility> randomAbilitytList;
                public int generateID;
                public PyxoArray<int> damageList;
                public PyxoArray<SkillStrength> presetSkillStrength;
                public PyxoArray<SkillStrength> randomSkillStrength;
                public int level;
                public PyxoArray<int> presetBuffList;
                public PyxoArray<int> randomBuffList;
                public PyxoArray<EquipAffix> randomAffixList;
                public bool isFlash;
                public byte curseType; // EQUIP_CURSE_TYPE
                public PyxoArray<EquipEntry> curseEquipEntryList;
                public byte curseClass;
            }

            [Record]
            public partial class Skill;

            [Record]
            public partial class Fashion;

            [Record]
            public partial class TreasureMap
            {
                public int floor;
            }

            [Record]
            public partial class Gift
            {
                public PyxoArray<int> rewards;
            }

            [Record]
            public partial class MagicBottle
            {
                public uint magicCount;
                public byte level;
            }

            [Record]
            public partial class ReNameCard;

            [Record]
            public partial class AffixStone;

            [Record]
            public partial class Amulet
            {
                public byte level;
                public int chipSlot1;
                public int chipSlot2;
                public int chipSlot3; // the slots' colours
                public int attrAffixID;
                public PyxoArray<SubItemAttr> attrs;
            }

            [Record]
            public partial class Chip
            {
                public byte level;
                public int attrAffixID;
                public PyxoArray<byte> attrTypes;
            }

            [Record]
            public partial class CurseBottle
            {
                public int skillID; // -1 for the configured one
                public uint count;
                public uint maxCount;
            }

            [Record]
            public partial class OptGift;

            [Record]
            public partial class NetherStone;
        }
    }
}
