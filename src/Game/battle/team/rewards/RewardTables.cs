public static partial class ProtoC
{
    [Record]
    public partial class RewardGroupInfo
    {
        public uint id;
        /// <summary>
        /// If several entries share a difficulty, the two ways to roll differ: RewardVel.roll takes
        /// the last one that has a band for the level, while the overload that is given a battle, a
        /// difficulty and a level reads the first one only.
        /// </summary>
        [Within(1)] public List<RewardGroupDifficultyItem> difficultyList;
    }

    [Record]
    public partial class RewardGroupDifficultyItem
    {
        /// <summary>
        /// Has to equal the floor's difficulty exactly; there is no fallback to a lower one.
        /// </summary>
        [NamedBy<DIFFICULTY_TYPE>] public byte difficulty;
        public int count;
        /// <summary>
        /// Bands may overlap. RewardVel.roll uses the first band of an entry that contains the
        /// level, so their order matters there, while the overload without a unit draws from each
        /// band that contains it.
        /// </summary>
        [Within(1)] public List<RewardGroupLevelItem> levels;
    }

    [Record]
    public partial class RewardGroupLevelItem
    {
        public EtcInterval level;
        /// <summary>
        /// An upper limit for the result, as a draw that hits nothing adds nothing. A hero in a
        /// team of two or more gets 13 tenths, rounded down: 5 draws become 6, but 1 stays 1.
        /// </summary>
        [Within(0, 100)] public int count; // draws
        [Within(1)] public List<RewardBagRateItem> rewards;
        /// <summary>
        /// Shown by RewardNameInfo.analysisAwardTable as the summary of this band; rolling doesn't
        /// read it.
        /// </summary>
        public RewardNameInfo nameInfo;
    }

    [Record]
    public partial class RewardBagRateItem
    {
        /// <summary>
        /// 2500 is a quarter.
        /// </summary>
        public int rate; // in ten-thousandths
        /// <summary>
        /// Ids of bags, not of items: a draw first hits one of these entries, and a second hit on
        /// its result gives the RewardBagItem.
        /// </summary>
        [RowOf<RewardBagInfo>, Within(1)] public List<uint> items;
    }

    [Record]
    public partial class RewardBagInfo
    {
        public uint id;
        public RewardNameInfo nameInfo;
        [Within(1)] public List<RewardBagItem> items;
    }

    [Record]
    public partial class RewardBagItem
    {
        public int weight;
        /// <summary>
        /// Rewards whose body is an empty record, such as Exp or GCash, have no other place for
        /// their amount.
        /// </summary>
        public EtcInterval count; // the amount, where only that is given
        /// <summary>
        /// An int with the numbers of REWARD_TYPE, unlike RewardItem.type, which is a byte with
        /// those of REWARD_ITEM_TYPE.
        /// </summary>
        [NamedBy<REWARD_TYPE>] public int type;
        /// <summary>
        /// Only the member whose case equals type applies. Each REWARD_TYPE but RT_COUNT has one,
        /// so a new type needs a new case here.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// The nested Item below, which is just a row id, hides the outer Item here. RewardItem
            /// carries the real item object instead.
            /// </summary>
            [Case(REWARD_TYPE.RT_ITEM)] public Item item;
            [Case(REWARD_TYPE.RT_EQUIP_CREATE)] public EquipCreate equipCreate;
            [Case(REWARD_TYPE.RT_AMULET_CREATE)] public AmuletCreate amuletCreate;
            [Case(REWARD_TYPE.RT_CHIP_CREATE)] public ChipCreate chipCreate;
            [Case(REWARD_TYPE.RT_EXP)] public Exp exp;
            [Case(REWARD_TYPE.RT_MAGICGAS)] public MagicGas magicGas;
            [Case(REWARD_TYPE.RT_MCASH)] public MCash mcash;
            [Case(REWARD_TYPE.RT_GCASH)] public GCash gcash;
            [Case(REWARD_TYPE.RT_TOKEN)] public Token token;
            [Case(REWARD_TYPE.RT_RCASH)] public RCash rcash;
            [Case(REWARD_TYPE.RT_MOKUAI)] public Mokuai mokuai;
            [Case(REWARD_TYPE.RT_MONTHCARD)] public MonthCard monthCard;
            [Case(REWARD_TYPE.RT_SHOPITEM)] public ShopItem shopItem;
            [Case(REWARD_TYPE.RT_GROWTHFUND)] public GrowthFund growthFund;
            [Case(REWARD_TYPE.RT_BOPICUNT)] public BopiCount bopiCount;
            [Case(REWARD_TYPE.RT_MOKUAIEXP)] public MokuaiExp mokuaiExp;
            [Case(REWARD_TYPE.RT_FCASH)] public FCash fcash;
            [Case(REWARD_TYPE.RT_GUILDGCASH)] public GuildGcash guildGcash;
            [Case(REWARD_TYPE.RT_PERSONCONTRIBUTION)] public PersonContribution personContribution;
            [Case(REWARD_TYPE.RT_GUILD_RESOURCES)] public GuildResources guildResources;
            [Case(REWARD_TYPE.RT_AMULET_EXP)] public AmuletExp amuletExp;
            [Case(REWARD_TYPE.RT_AMULET_FRAGMENT)] public AmuetFragment amuletFragment;
            [Case(REWARD_TYPE.RT_ACTIVITY)] public Activity activity;
            [Case(REWARD_TYPE.RT_VCASH)] public VCash vcash;

            [Record]
            public partial class Item
            {
                [RowOf<ItemInfo>] public int itemID;
            }

            [Record]
            public partial class EquipCreate
            {
                [RowOf<EquipGenerateRuleInfo>] public int equipCreateID;
            }

            [Record]
            public partial class AmuletCreate
            {
                [RowOf<ItemInfo>] public int itemID;
                public int level;
            }

            [Record]
            public partial class ChipCreate
            {
                [RowOf<ItemInfo>] public int itemID;
                public int generateID;
            }

            [Record]
            public partial class Exp;

            [Record]
            public partial class MagicGas;

            [Record]
            public partial class MCash;

            [Record]
            public partial class GCash;

            [Record]
            public partial class Token;

            [Record]
            public partial class RCash;

            [Record]
            public partial class Mokuai
            {
                [RowOf<MokuaiInfo>] public int mokuaiID;
            }

            [Record]
            public partial class MonthCard
            {
                public int fromID;
                public int toID;
            }

            [Record]
            public partial class ShopItem
            {
                [RowOf<ShopInfo>] public int shopID;
                public int itemID;
            }

            [Record]
            public partial class GrowthFund
            {
                [RowOf<GrowthFundInfo>] public uint growthFundID;
            }

            [Record]
            public partial class BopiCount
            {
                /// <summary>
                /// A number of its own, apart from the interval in RewardBagItem.count.
                /// </summary>
                public uint count;
            }

            [Record]
            public partial class MokuaiExp;

            [Record]
            public partial class FCash;

            [Record]
            public partial class GuildGcash;

            [Record]
            public partial class PersonContribution;

            [Record]
            public partial class GuildResources;

            [Record]
            public partial class AmuletExp;

            [Record]
            public partial class AmuetFragment;

            [Record]
            public partial class Activity
            {
                [RowOf<ActivityInfo>] public uint activityID;
            }

            [Record]
            public partial class VCash;
        }
    }

    /// <summary>How screens show a reward.</summary>
    [Record]
    public partial class RewardNameInfo
    {
        public LangText name;
        /// <summary>
        /// A higher number ranks higher: sortByQuality puts 4 before 2, since 2 - 4 is negative
        /// when the 4 is on the left.
        /// </summary>
        [NamedBy<ITEM_QUALITY_TYPE>] public byte quality;
        [NamedBy<UIATLAS_TYPE>] public byte atlasType;
        [SpriteName] public string icon;
        public byte descType;
        /// <summary>
        /// Left alone by copyfrom, so the target keeps the suit it had.
        /// </summary>
        [RowOf<SuitInfo>] public uint suit;
        public LangText descText;
        [RowOf<EquipGenerateRuleInfo>] public uint descEquipGenerateID;
        /// <summary>
        /// Left alone by copyfrom as well; a caller that wants the other's count has to set it.
        /// </summary>
        public int count;
    }

    [Record]
    public partial class EtcInterval
    {
        public int min;
        public int max; // included

        /// <summary>
        /// Both ends belong to the interval: with 10 to 20, both 10 and 20 pass and 21 fails. Equal
        /// ends match one number, and a min above max matches nothing.
        /// </summary>
        public bool check(int n) => min <= n && n <= max;
    }

    /// <summary>
    /// Numbered by position from 0, so a new entry belongs at the end.
    /// </summary>
    public enum REWARD_DESC_TYPE : byte
    {
        RDT_TEXT,
        RDT_EQUIP_CREATE,
        RDT_ITEM,
        RDT_SUIT,
    }

    /// <summary>
    /// Numbered by position from 0, so inserting a type in the middle shifts all later ones. The
    /// order of the cases in RewardBagItem.BODY is free, as each names its value.
    /// </summary>
    public enum REWARD_TYPE
    {
        RT_ITEM,
        RT_EQUIP_CREATE,
        RT_EXP,
        RT_MAGICGAS,
        RT_MCASH,
        RT_GCASH,
        RT_TOKEN,
        RT_RCASH,
        RT_MOKUAI,
        RT_MONTHCARD,
        RT_SHOPITEM,
        RT_GROWTHFUND,
        RT_BOPICUNT,
        RT_MOKUAIEXP,
        RT_FCASH,
        RT_GUILDGCASH,
        RT_PERSONCONTRIBUTION,
        RT_GUILD_RESOURCES,
        /// <summary>
        /// 18, and RT_CHIP_CREATE 19, although their cases stand next to the equipment in BODY.
        /// </summary>
        RT_AMULET_CREATE,
        RT_CHIP_CREATE,
        RT_AMULET_EXP,
        RT_AMULET_FRAGMENT,
        RT_ACTIVITY,
        RT_VCASH,
        /// <summary>
        /// One past the last type, now 24; new types go directly before it.
        /// </summary>
        RT_COUNT,
    }
}
