public static partial class ProtoC
{
    /// <summary>A condition on the events that count for an objective.</summary>
    [Record]
    public partial class QuestParam
    {
        /// <summary>
        /// getParam casts a QuestParamType to ushort and returns the first entry with that number,
        /// so a second condition of the same type on one objective isn't reached through it. The
        /// number also selects the member of body that holds the payload, so both have to be set
        /// together.
        /// </summary>
        [NamedBy<QuestParamType>] public ushort type;
        /// <summary>
        /// getValue dereferences the member that belongs to type, so that member has to be filled
        /// in before a carried condition is asked for its value; the empty wrapper made here isn't
        /// enough.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// The Case ties a member to one number of type. A kind that getValue is to return also
            /// needs an arm in its switch: without one, getValue returns null while the objective
            /// lacks the condition and throws ArgumentOutOfRangeException once it carries it.
            /// </summary>
            [Case(QuestParamType.QPT_UNIT_ID)] public UnitID unitID;
            [Case(QuestParamType.QPT_BATTLEFIELD_TYPE)] public BattleType battleType;
            [Case(QuestParamType.QPT_REPLACE)] public Replace replace;
            [Case(QuestParamType.QPT_TEAM)] public Team team;
            [Case(QuestParamType.QPT_ITEM_LEVEL)] public ItemLevel itemLevel;
            [Case(QuestParamType.QPT_ITEM_QUALITY)] public ItemQuality itemQuality;
            [Case(QuestParamType.QPT_ITEM_INTENSIFY_LEVEL)] public ItemIntensifyLevel itemIntensifyLevel;
            [Case(QuestParamType.QPT_ITEM_FLASH)] public ItemFlash itemFlash;
            [Case(QuestParamType.QPT_ITEM_POSITION)] public ItemPosition itemPosition;
            [Case(QuestParamType.QPT_HERO_LEVEL)] public HeroLevel heroLevel;
            [Case(QuestParamType.QPT_HERO_HP)] public HeroHp heroHp;
            /// <summary>
            /// Holds the condition only. The monsters tracked for it are in the record of the same
            /// name in QuestParamData, which the kill and damage handlers reach through
            /// getNoHurtState.
            /// </summary>
            [Case(QuestParamType.QPT_HERO_NOHURT)] public NoHurt noHurt;
            [Case(QuestParamType.QPT_USE_SP_UNIT)] public UnitType unitType;
            [Case(QuestParamType.QPT_SHOP_TYPE)] public ShopType shopType;
            [Case(QuestParamType.QPT_FLOOR)] public Floor floor;
            [Case(QuestParamType.QPT_DIFFICULTY)] public Difficulty difficulty;
            [Case(QuestParamType.QPT_SCORE)] public Score score;
            /// <summary>
            /// Consists of a level and an id, so it can't come out of getValue, which returns one
            /// number; getParam gives access to the whole record.
            /// </summary>
            [Case(QuestParamType.QPT_ITEM_AFFIX)] public ItemAffix itemAffix;
            [Case(QuestParamType.QPT_ATTRIBUTE)] public BasicAttribute basicAttribute;
            [Case(QuestParamType.QPT_UNIT_TAG)] public UnitTag unitTag;
            [Case(QuestParamType.QPT_ITEM_TYPE)] public ItemType itemType;
            [Case(QuestParamType.QPT_MONEY_TYPE)] public MoneyType moneyType;
            [Case(QuestParamType.QPT_ITEM_ID)] public ItemID itemID;
            [Case(QuestParamType.QPT_QUEST_TYPE)] public QuestType questType;
            [Case(QuestParamType.QPT_FASHION_TYPE)] public FashionType fashionType;
            [Case(QuestParamType.QPT_RAID_RANK)] public RaidRank raidRank;
            [Case(QuestParamType.QPT_RAID_TITLE)] public RaidTitle raidTitle;
            [Case(QuestParamType.QPT_RAID_TITLE_LEVEL)] public RaidTitleLevel raidTitleLevel;
            [Case(QuestParamType.QPT_RECHARGE_ITEM)] public RechargeItem rechargeItem;
            [Case(QuestParamType.QPT_MOKUAI_LIMIT)] public MokuaiLimit mokuaiLimit;
            [Case(QuestParamType.QPT_MOKUAI_MATERIALS)] public MokuaiMaterials mokuaiMaterials;
            /// <summary>
            /// The kind says UNLOCK where the member and its record say Unload, so a search for
            /// uses has to cover both spellings.
            /// </summary>
            [Case(QuestParamType.QPT_MOKUAI_UNLOCK_MATERIALS)] public MokuaiUnloadMaterials mokuaiUnloadMaterials;
            [Case(QuestParamType.QPT_GUILD_SIGN)] public GuildSign guildSign;
            [Case(QuestParamType.QPT_SAME_GUILD)] public SameGuild sameGuild;
            [Case(QuestParamType.QPT_BACK_INTERVAL)] public BackInterval backInterval;
            [Case(QuestParamType.QPT_CHIP_ITEM_COLOR)] public ChipItemColor chipItemColor;
            [Case(QuestParamType.QPT_AMULET_NAME)] public AmuletName amuletName;

            [Record]
            public partial class UnitID
            {
                /// <summary>
                /// Matched exactly against a monster's id by allowsMonster and against a chest's id
                /// by onOpenTresure. The first accepts any monster if the condition is missing, the
                /// second then counts nothing.
                /// </summary>
                [RowOf<UnitInfo>] public uint value;
            }

            [Record]
            public partial class BattleType
            {
                [NamedBy<BATTLEFIELD_TYPE>] public byte value;
            }

            [Record]
            public partial class Replace
            {
                [NamedBy<ReplaceType>] public byte value;
            }

            [Record]
            public partial class Team
            {
                /// <summary>
                /// allowsTeamOf turns "the hero's team id is 0" into 1 or 0 and compares that with
                /// this value, so 1 matches a hero on its own.
                /// </summary>
                public byte value;
            }

            [Record]
            public partial class ItemLevel
            {
                public ushort value;
            }

            [Record]
            public partial class ItemQuality
            {
                [NamedBy<ITEM_QUALITY_TYPE>] public byte value;
            }

            [Record]
            public partial class ItemIntensifyLevel
            {
                public byte value;
            }

            [Record]
            public partial class ItemFlash
            {
                public byte value;
            }

            [Record]
            public partial class ItemPosition
            {
                [NamedBy<EQUIP_SLOT_TYPE>] public byte value;
            }

            [Record]
            public partial class HeroLevel
            {
                /// <summary>
                /// A lower bound in both growth handlers: for QOT_LEVEL it opens a range that the
                /// goal closes, for QOT_ROLE it is the level a character needs to be counted.
                /// </summary>
                public ushort value;
            }

            [Record]
            public partial class HeroHp
            {
                /// <summary>
                /// A least percentage of the maximum health, not a number of points. allowsHealthOf
                /// divides in whole numbers, so with 50 here a hero at 499 of 1000 has 49 and
                /// fails, while 500 passes. A maximum of 0 counts as 0 percent.
                /// </summary>
                public uint value;
            }

            [Record]
            public partial class NoHurt
            {
                public ushort value;
            }

            [Record]
            public partial class UnitType
            {
                [NamedBy<UNIT_TYPE>] public byte value;
            }

            [Record]
            public partial class ShopType
            {
                [NamedBy<GOODS_TYPE>] public byte value;
            }

            [Record]
            public partial class Floor
            {
                /// <summary>
                /// Compared for equality, not as a minimum: with 10 here, a kill on floor 11
                /// doesn't count.
                /// </summary>
                public uint value;
            }

            [Record]
            public partial class Difficulty
            {
                /// <summary>
                /// allowsMode checks this together with the battlefield type. The two are separate
                /// conditions, so an objective may carry either, both or neither.
                /// </summary>
                [NamedBy<DIFFICULTY_TYPE>] public byte value;
            }

            [Record]
            public partial class Score
            {
                /// <summary>
                /// A least score, tested by isReachedBy: with 100 here, 100 and 120 count and 99
                /// doesn't.
                /// </summary>
                public uint value;
            }

            [Record]
            public partial class ItemAffix
            {
                public byte level;
                public uint id; // an affix; 255 for any
            }

            [Record]
            public partial class BasicAttribute
            {
                public ushort value;
            }

            [Record]
            public partial class UnitTag
            {
                /// <summary>
                /// Text, which getValue can't return as a number. allowsMonster takes it from
                /// getParam and looks for it among the monster's tags; a unit id on the same
                /// objective has to match as well.
                /// </summary>
                public UTF8String value;
            }

            [Record]
            public partial class ItemType
            {
                [NamedBy<ITEM_TYPE>] public byte value;
            }

            [Record]
            public partial class MoneyType
            {
                /// <summary>
                /// A missing condition doesn't accept every kind here: allowsMoney then falls back
                /// to 0 and refuses the others.
                /// </summary>
                public byte value; // a CHARACTER_CASH_TYPE
            }

            [Record]
            public partial class ItemID
            {
                [RowOf<ItemInfo>] public uint value;
            }

            [Record]
            public partial class QuestType
            {
                /// <summary>
                /// The ProtoC prefix is needed because the bare name QuestType means this record
                /// inside BODY, not the enum.
                /// </summary>
                [NamedBy<ProtoC.QuestType>] public byte value;
            }

            [Record]
            public partial class FashionType
            {
                [NamedBy<FASHION_TYPE>] public byte value;
            }

            [Record]
            public partial class RaidRank
            {
                /// <summary>
                /// An upper bound, since a smaller rank is better: onQuestRaidRank accepts ranks up
                /// to and including this one.
                /// </summary>
                public byte value;
            }

            [Record]
            public partial class RaidTitle
            {
                public byte value;
            }

            [Record]
            public partial class RaidTitleLevel
            {
                /// <summary>
                /// Has to equal the level in the event, so a higher level doesn't count. It is
                /// checked separately from the title, and both have to match if both are present.
                /// </summary>
                public byte value;
            }

            [Record]
            public partial class RechargeItem
            {
                public UTF8String productID;
            }

            [Record]
            public partial class MokuaiLimit
            {
                [NamedBy<ITEM_QUALITY_TYPE>] public byte quality;
                [NamedBy<GEM_TYPE>] public byte color;
                [NamedBy<DIRECTION>] public PyxoArray<byte> shape;
            }

            [Record]
            public partial class MokuaiMaterials
            {
                [NamedBy<ITEM_QUALITY_TYPE>] public byte quality; // 6 for any
                [NamedBy<GEM_TYPE>] public byte color; // 8 for any
                [NamedBy<DIRECTION>] public PyxoArray<byte> shape;
                public byte count;
                public bool fulfill; // whether enough of them, or too few, are asked for
            }

            [Record]
            public partial class MokuaiUnloadMaterials
            {
                public byte level;
                [NamedBy<ITEM_QUALITY_TYPE>] public byte quality; // 6 for any
                [NamedBy<GEM_TYPE>] public byte color; // 8 for any
                [NamedBy<DIRECTION>] public PyxoArray<byte> shape;
                public bool fulfill; // whether enough of them, or too few, are asked for
            }

            [Record]
            public partial class GuildSign
            {
                public byte value;
            }

            [Record]
            public partial class SameGuild
            {
                public byte value;
            }

            [Record]
            public partial class BackInterval
            {
                public int value;
            }

            [Record]
            public partial class ChipItemColor
            {
                /// <summary>
                /// Named color where the other single numbers are named value, so getValue reads it
                /// by that name.
                /// </summary>
                public byte color;
            }

            [Record]
            public partial class AmuletName
            {
                public UTF8String value;
            }
        }
    }
}
