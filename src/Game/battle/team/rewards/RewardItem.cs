public static partial class ProtoC
{
    /// <summary>One reward that was granted.</summary>
    [Record]
    public partial class RewardItem
    {
        /// <summary>
        /// Names the member of body that applies, so the two have to change together, as in the
        /// setters. A new reward starts at 0, which is RIT_ITEM, while itemData is still null.
        /// </summary>
        public byte type; // REWARD_ITEM_TYPE
        /// <summary>
        /// Changing the type doesn't clear the member used before: after setExp and then
        /// setMagicGas, both exp and magicGas are non-null, and only type tells which one counts.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            /// <summary>
            /// Stands for RIT_ITEM only. RIT_AMULET and RIT_CHIP have no case in this body,
            /// although setItemData fills this member for them too.
            /// </summary>
            [Case(REWARD_ITEM_TYPE.RIT_ITEM)] public ItemData itemData;
            [Case(REWARD_ITEM_TYPE.RIT_EXP)] public Exp exp;
            [Case(REWARD_ITEM_TYPE.RIT_MAGICGAS)] public MagicGas magicGas;
            [Case(REWARD_ITEM_TYPE.RIT_MCASH)] public MCash mcash;
            [Case(REWARD_ITEM_TYPE.RIT_GCASH)] public GCash gcash;
            [Case(REWARD_ITEM_TYPE.RIT_TOKEN)] public Token token;
            [Case(REWARD_ITEM_TYPE.RIT_RCASH)] public RCash rcash;
            [Case(REWARD_ITEM_TYPE.RIT_MOKUAIEXP)] public MokuaiExp mokuaiExp;
            [Case(REWARD_ITEM_TYPE.RIT_GUILDGCASH)] public GuildGcash guildGcash;
            [Case(REWARD_ITEM_TYPE.RIT_CONTRIBUTION)] public Contribution contribution;
            [Case(REWARD_ITEM_TYPE.RIT_GUILD_RESOURCES)] public GuildResources guildResources;
            [Case(REWARD_ITEM_TYPE.RIT_AMULET_EXP)] public AmuletExp amuletExp;
            [Case(REWARD_ITEM_TYPE.RIT_AMULET_FRAGMENT)] public AmuetFragment amuletFragment;
            [Case(REWARD_ITEM_TYPE.RIT_BOPI)] public BopiCount bopiCount;
            [Case(REWARD_ITEM_TYPE.RIT_VCASH)] public VCash vcash;

            [Record]
            public partial class ItemData
            {
                /// <summary>
                /// The very object given to setItemData, not a copy, so later changes to that item
                /// show here.
                /// </summary>
                public Item item;
            }

            [Record]
            public partial class Exp
            {
                public int count;
            }

            [Record]
            public partial class MagicGas
            {
                public int count;
            }

            [Record]
            public partial class MCash
            {
                public int count;
            }

            [Record]
            public partial class GCash
            {
                public int count;
            }

            [Record]
            public partial class Token
            {
                public int count;
            }

            [Record]
            public partial class RCash
            {
                public int count;
            }

            [Record]
            public partial class MokuaiExp
            {
                public int count;
            }

            [Record]
            public partial class GuildGcash
            {
                public int count;
            }

            [Record]
            public partial class Contribution
            {
                public int count;
            }

            [Record]
            public partial class GuildResources
            {
                public int count;
            }

            [Record]
            public partial class AmuletExp
            {
                public int count;
            }

            [Record]
            public partial class AmuetFragment
            {
                public int count;
            }

            [Record]
            public partial class BopiCount
            {
                public int count;
            }

            [Record]
            public partial class VCash
            {
                public int count;
            }
        }
    }

    /// <summary>
    /// Values follow the position, from 0, and fit a byte, so an entry inserted in the middle
    /// renumbers the ones after it. The numbers differ from REWARD_TYPE: magic gas is 2 here and 3
    /// there, so convert by name, not by cast.
    /// </summary>
    public enum REWARD_ITEM_TYPE : byte
    {
        RIT_ITEM,
        RIT_EXP,
        RIT_MAGICGAS,
        RIT_MCASH,
        RIT_GCASH,
        RIT_TOKEN,
        RIT_RCASH,
        RIT_MOKUAIEXP,
        RIT_GUILDGCASH,
        RIT_CONTRIBUTION,
        RIT_GUILD_RESOURCES,
        RIT_AMULET_EXP,
        RIT_AMULET_FRAGMENT,
        /// <summary>
        /// setItemData picks this or RIT_CHIP, 13 and 14, from the item's own type.
        /// </summary>
        RIT_AMULET,
        RIT_CHIP,
        RIT_BOPI,
        RIT_VCASH,
        /// <summary>
        /// One past the last kind, now 17, and no kind itself. A new kind goes directly before it
        /// to keep the existing numbers.
        /// </summary>
        RIT_COUNT,
    }
}
