public static partial class ProtoC
{
    /// <summary>Loads the amulets; they follow in parts.</summary>
    [Message(659)]
    public partial class P_CS_GetAmuletData_Req;

    [Message(668)]
    public partial class P_SC_GetAmuletData_Ack
    {
        /// <summary>
        /// Any other code than 0 ends the message, so neither the count nor the lottery state and
        /// the two balances are there to read.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint itemCount; // number of amulets to come
        public AmuletLottery lottery;
        public int amuletExp;
        public int amuletFragment;
    }

    [Message(662)]
    public partial class P_SC_GetAmuletData_Ntf
    {
        /// <summary>
        /// One part of the amulets; the sizes of the parts add up to the ack's itemCount. The parts
        /// carry no index or end mark, so the receiver has to keep count.
        /// </summary>
        public List<Item> items;
    }

    [Message(660)]
    public partial class P_CS_AmuletLottery_Req;

    [Message(666)]
    public partial class P_SC_AmuletLottery_Ack
    {
        /// <summary>
        /// A failed draw ends here and announces no rewards.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint itemVersion;
        public int itemCount; // number of rewards to come
    }

    [Message(683)]
    public partial class P_SC_AmuletLottery_Ntf
    {
        /// <summary>
        /// Add up the parts until they reach itemCount: 10 rewards may come as 6 and 4.
        /// </summary>
        public List<RewardItem> itemList;
    }

    /// <summary>The tutorial's draw.</summary>
    [Message(732)]
    public partial class P_CS_AmuletGuideLottery_Req;

    [Message(728)]
    public partial class P_SC_AmuletGuideLottery_Ack
    {
        /// <summary>
        /// Laid out like P_SC_AmuletLottery_Ack, but with message ids of its own, so the tutorial's
        /// draw needs its own handlers.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint itemVersion;
        public int itemCount; // number of rewards to come
    }

    [Message(698)]
    public partial class P_SC_AmuletGuideLottery_Ntf
    {
        /// <summary>
        /// Counted against the itemCount of P_SC_AmuletGuideLottery_Ack, not that of the normal
        /// draw.
        /// </summary>
        public List<RewardItem> itemList;
    }

    /// <summary>Takes the reward for a number of draws.</summary>
    [Message(663)]
    public partial class P_CS_TakeAmuletLotteryActivitionAward_Req
    {
        /// <summary>
        /// The number of draws whose reward is taken, not a number of rewards.
        /// </summary>
        public int count;
    }

    [Message(658)]
    public partial class P_SC_TakeAmuletLotteryActivitionAward_Ack
    {
        /// <summary>
        /// Without success neither the version nor the count follows, and no rewards are announced.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public uint itemVersion;
        public int itemCount; // number of rewards to come
    }

    [Message(686)]
    public partial class P_SC_TakeAmuletLotteryActivitionAward_Ntf
    {
        /// <summary>
        /// Counted against the itemCount of the ack for this reward.
        /// </summary>
        public List<RewardItem> itemList;
    }

    [Message(670)]
    public partial class P_CS_UpgradeAmulet_Req
    {
        public int targetPos;
    }

    [Message(664)]
    public partial class P_SC_UpgradeAmulet_Ack
    {
        /// <summary>
        /// The new state of the amulet isn't part of the ack; success brings only an item version.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls the amulet's attribute anew.</summary>
    [Message(661)]
    public partial class P_CS_ReplaceAmuletAttr_Req
    {
        public int targetPos;
    }

    [Message(679)]
    public partial class P_SC_ReplaceAmuletAttr_Ack
    {
        /// <summary>
        /// The rolled attribute isn't in the ack either, only the item version after a code of 0.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
    }

    /// <summary>Rolls the colour of a chip slot anew.</summary>
    [Message(685)]
    public partial class P_CS_ReplaceAmuletSlot_Req
    {
        public int targetPos;
        /// <summary>
        /// Slot on the amulet at targetPos; both numbers are needed to name the one to roll.
        /// </summary>
        public int chipSlot;
    }

    [Message(684)]
    public partial class P_SC_ReplaceAmuletSlot_Ack
    {
        /// <summary>
        /// Any code but 0 ends the message, so slotColor must not be read after a failure.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        /// <summary>
        /// Unlike the attribute roll, this ack carries the result itself. It doesn't repeat the
        /// position or slot, which the client has to remember from its request.
        /// </summary>
        public int slotColor;
        public int itemVersion;
    }

    [Message(682)]
    public partial class P_CS_DecomposeAmulet_Req
    {
        /// <summary>
        /// Takes several amulets in one request, which a single ack answers with one code for all
        /// of them.
        /// </summary>
        public List<int> targets;
    }

    [Message(681)]
    public partial class P_SC_DecomposeAmulet_Ack
    {
        /// <summary>
        /// After a failure the exp and fragment values below are missing; they are not zero
        /// balances.
        /// </summary>
        [EndsUnless(0)] public ushort code;
        public int itemVersion;
        public int amuletExp;
        public int amuletFragment;
    }

    [Message(691)]
    public partial class P_SC_AmuletExpChange_Ntf
    {
        public int exp; // the new total
    }

    [Message(692)]
    public partial class P_SC_AmuletFragmentChange_Ntf
    {
        public int fragment; // the new total
    }
}
