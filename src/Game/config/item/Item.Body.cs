public static partial class ProtoC
{
    public partial class Item
    {
        public partial class BODY
        {
            /// <summary>
            /// Each field belongs to the item type in its tag. create fills just the one for the
            /// item's own type, so check the type before reading a field.
            /// </summary>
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

            /// <summary>
            /// Gives a new item the body for its kind, with the values that the configuration
            /// fixes. Rolled content comes later, through Item.init for equipment and bags,
            /// init_chip and init_amulet. A type without a case leaves all fields as they are, and
            /// a new item type needs both a field and a case here.
            /// </summary>
            internal void create(ItemInfo info, int generaterID)
            {
                switch ((ITEM_TYPE)info.type)
                {
                    case ITEM_TYPE.IT_BAG:
                        // Capacity stays 0 until Item.init copies it from the configuration.
                        bag = new();
                        break;
                    case ITEM_TYPE.IT_NORMAL:
                        normal = new();
                        break;
                    case ITEM_TYPE.IT_EQUIP:
                        // The ID has to be in place before Item.init runs, because getGenerateInfo
                        // looks up the rule by it. Lists, level and flash are still at their
                        // defaults here.
                        equip = new() { generateID = generaterID };
                        break;
                    case ITEM_TYPE.IT_SKILL:
                        skill = new();
                        break;
                    case ITEM_TYPE.IT_FASHION:
                        fashion = new();
                        break;
                    case ITEM_TYPE.IT_TREASUREMAP:
                        // The floor is fixed by the item's kind, so nothing needs to be rolled
                        // later.
                        treasureMap = new() { floor = info.body.treasureMap.floor };
                        break;
                    case ITEM_TYPE.IT_GIFT:
                        gift = new() { rewards = info.body.gift.rewards };
                        break;
                    case ITEM_TYPE.IT_MAGICBOTTLE:
                        magicBottle = new();
                        break;
                    case ITEM_TYPE.IT_RENAMECARD:
                        reNameCard = new();
                        break;
                    case ITEM_TYPE.IT_AFFIXSTONE:
                        affixStone = new();
                        break;
                    case ITEM_TYPE.IT_AMULET:
                        // Level stays 0 and attrs empty until init_amulet runs.
                        amulet = new();
                        break;
                    case ITEM_TYPE.IT_CHIP:
                        // Level stays 0 and attrTypes empty until init_chip runs.
                        chip = new();
                        break;
                    case ITEM_TYPE.IT_CURSEBOTTLE:
                        // A new bottle starts full: a configured count of 5 sets both count and
                        // maxCount to 5.
                        var uses = info.body.curseBottle.count;
                        curseBottle = new() { skillID = (int)info.body.curseBottle.skillID, count = uses, maxCount = uses };
                        break;
                    case ITEM_TYPE.IT_NETHERSTONE:
                        netherStone = new();
                        break;
                    case ITEM_TYPE.IT_OPTGIFT:
                        optGift = new();
                        break;
                }
            }

            [Record]
            public partial class Bag
            {
                /// <summary>
                /// Set by init_bag from the configuration, or by initByJson from the stored value.
                /// </summary>
                public int maxCount;
            }

            [Record]
            public partial class Normal;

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
                public PyxoArray<int> rewards; // for a new item this is its kind's own list: read only
            }

            [Record]
            public partial class MagicBottle
            {
                /// <summary>
                /// Both numbers start at 0, as create passes nothing from the configuration.
                /// </summary>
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
                /// <summary>
                /// At least 1 once init_amulet has run, even if it was asked for level 0.
                /// </summary>
                public byte level;
                /// <summary>
                /// The three slots are rolled after the attributes, with the same bounds for each.
                /// In a new amulet they stay 0 if init_amulet ends early.
                /// </summary>
                public int chipSlot1;
                public int chipSlot2;
                public int chipSlot3; // the slots' colours
                /// <summary>
                /// The ID of the affix drawn by init_amulet. It is set even when that affix has
                /// details other than attributes, in which case attrs stays empty.
                /// </summary>
                public int attrAffixID;
                /// <summary>
                /// One entry per attribute of the affix; its value is the sum of the rolls for
                /// level 1 up to the amulet's level.
                /// </summary>
                public PyxoArray<SubItemAttr> attrs = new();
            }

            [Record]
            public partial class Chip
            {
                /// <summary>
                /// At least 1 once init_chip has run.
                /// </summary>
                public byte level;
                /// <summary>
                /// Stays 0 in a new chip when its kind's group yields no affix.
                /// </summary>
                public int attrAffixID;
                /// <summary>
                /// Holds types without values, unlike the attrs of an amulet, so an amount must be
                /// worked out from the level.
                /// </summary>
                public PyxoArray<byte> attrTypes = new(); // BATTLE_ATTRIBUTE_TYPE
            }

            [Record]
            public partial class CurseBottle
            {
                /// <summary>
                /// Signed so that -1 fits; create casts the configured ID and stores it here.
                /// </summary>
                public int skillID; // -1 for the configured one
                /// <summary>
                /// Equal to maxCount in a new bottle.
                /// </summary>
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
