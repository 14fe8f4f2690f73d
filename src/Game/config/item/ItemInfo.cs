public static partial class ProtoC
{
    /// <summary>What every item of one kind has in common.</summary>
    [Record]
    public partial class ItemInfo
    {
        public uint id;
        public LangText name;
        public byte canUse;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        [NamedBy<ITEM_TYPE>] public byte type;
        public LangText desc;
        public byte isPile; // not 0: items of this kind stack
        [Within(1)] public uint pileCount = 1;
        public string assetPath;
        [RowOf<EffectGroupInfo>] public uint effectGroup;
        [NamedBy<ITEM_QUALITY_TYPE>] public byte quality; // equipment takes its quality from its generate rule
        public LangText application;
        public byte autoPickUp; // not 0: picked up automatically; 255 also skips the abilities that picking up triggers
        public uint autoPickUpWaitTime; // milliseconds on the floor before that
        public byte petCanPick;
        public int carryCount = -1; // the most a hero carries; -1 for no limit, 0 for an item that never enters a bag
        public List<ConditionDetail> conditions;
        [Body(nameof(type))] public BODY body = new();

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
                [Within(0, 24)] public int maxCount; // the bag screen has no more places
            }

            [Record]
            public partial class Normal
            {
                public byte index;
            }

            [Record]
            public partial class Equip
            {
                public int atkInterval;
                [NamedBy<EQUIP_TYPE>] public byte type;
                [RowOf<TalentTreeInfo>] public uint talentTree;
                public UTF8String assetPath;
                public UTF8String flashAssetPath;
            }

            [Record]
            public partial class Skill
            {
                [RowOf<SkillInfo>] public ushort skillID;
                public int cooldown; // milliseconds
                public uint diffcultyLimitCode; // one bit for each difficulty that forbids the item
                public ConditionDetail condition;
            }

            [Record]
            public partial class Fashion
            {
                [RowOf<FashionInfo>] public int fashionID;
                public int duration;
                public ConditionDetail condition;
            }

            [Record]
            public partial class TreasureMap
            {
                public int floor;
                [RowOf<SkillInfo>] public ushort skillID;
                public int cooldown; // milliseconds
            }

            [Record]
            public partial class Gift
            {
                [RowOf<RewardGroupInfo>] public PyxoArray<int> rewards;
                public int emptySlotCount; // places needed in the bag to open it
            }

            [Record]
            public partial class MagicBottle;

            [Record]
            public partial class ReNameCard;

            [Record]
            public partial class AffixStone
            {
                public PyxoArray<int> needEquipLevels; // the lowest level, then optionally the highest
                public int rate; // of success, in 1/10000
                [RowOf<ItemGenerateAttrInfo>] public int affixID;
                [NamedBy<EQUIP_TYPE>] public byte equipType;
                public LangText titleName;
            }

            [Record]
            public partial class Amulet
            {
                public int affixID;
                [RowOf<AffixGroupInfo>] public int attrAffix;
            }

            [Record]
            public partial class Chip
            {
                [RowOf<AffixGroupInfo>] public int attrAffix;
                public int chipColor;
            }

            [Record]
            public partial class CurseBottle
            {
                [RowOf<SkillInfo>] public uint skillID;
                public int cooldown; // milliseconds
                public byte count;
                public uint diffcultyLimitCode; // one bit for each difficulty that forbids the item
            }

            [Record]
            public partial class OptGift
            {
                [RowOf<RewardGroupInfo>] public PyxoArray<int> rewards;
                public int optRewardCount;
            }

            [Record]
            public partial class NetherStone
            {
                [NamedBy<EQUIP_CURSE_CLASS>] public byte curseClass;
                public PyxoArray<int> slotPos; // the curse entries that it rolls, from 1; a single 0 for all
                [NamedBy<EQUIP_TYPE>] public byte equipType;
            }
        }

        /// <summary>Returns the skill that items of this kind cast, or null. Each curse bottle has its own.</summary>
        public ushort? getSkillID() => (ITEM_TYPE)type switch
        {
            ITEM_TYPE.IT_TREASUREMAP => body.treasureMap.skillID,
            ITEM_TYPE.IT_SKILL => body.skill.skillID,
            _ => null,
        };

        /// <summary>Milliseconds before an item of this kind can be used again.</summary>
        public int getCoolDown() => (ITEM_TYPE)type switch
        {
            ITEM_TYPE.IT_SKILL => body.skill.cooldown,
            ITEM_TYPE.IT_TREASUREMAP => body.treasureMap.cooldown,
            ITEM_TYPE.IT_CURSEBOTTLE => body.curseBottle.cooldown,
            _ => 0,
        };
    }
}
