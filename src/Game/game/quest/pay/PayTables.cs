public static partial class ProtoC
{
    /// <summary>A product that is paid for with money.</summary>
    [Record]
    public partial class PayInfo
    {
        private const int NO_LIMIT = -1;

        public uint id;
        public string productID;
        public uint money; // in hundredths
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
        public string rewardType;
        public int times; // for each account; -1 for no limit
        public uint value;
        public uint baseMcash;
        public uint priority;
        [RowOf<MailInfo>] public uint mailInfoID;
        public bool isDouble;
        [RowOf<PayInfo>] public List<uint> purchasedList; // what must have been bought before
        public bool isActivity;
        [RowOf<ShopInfo>] public uint shopID;
        public uint goodsID;

        /// <summary>Sorts by price, highest first.</summary>
        public static int compare(PayInfo lhs, PayInfo rhs) => rhs.money.CompareTo(lhs.money);

        /// <summary>Returns true if the purchase limit and the prerequisites allow the account to buy the product.</summary>
        public bool checkCondition(List<PayData>? accountRechargeRecords)
        {
            // A missing list counts as no purchases, which passes the limit but fails any
            // prerequisite.
            List<PayData> records = accountRechargeRecords ?? [];
            var product = id.ToString();
            // Records are matched by the row id as text, not by the productID field. With times 2,
            // a record of 1 purchase passes and one of 2 refuses; a product without a record
            // passes.
            if (times != NO_LIMIT && records.Exists(record => record.productID == product && record.times >= times))
                return false;
            // Comparing the counts first refuses cheaply when there are fewer records than
            // prerequisites. One record for each needed product is enough, however often it was
            // bought, and an empty purchasedList always passes.
            return records.Count >= purchasedList.Count
                && purchasedList.TrueForAll(needed => records.Exists(record => record.productID == needed.ToString()));
        }
    }

    [Record]
    public partial class RealMonthCardInfo
    {
        /// <summary>
        /// The card shares its id with a PayInfo row, so a new card needs a product with the same
        /// number.
        /// </summary>
        [RowOf<PayInfo>] public uint id;
        public LangText name;
        public uint days; // 0 for a card that never expires
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
        /// <summary>
        /// 0 stands for no reward, here and in bopi, and getDailyRewards leaves it out: mcash 7,
        /// bopi 0 and rewards 9 give 7, 9.
        /// </summary>
        [RowOf<RewardGroupInfo>] public uint mcash;
        [RowOf<RewardGroupInfo>] public uint bopi;
        [RowOf<MailInfo>] public uint mailID;

        /// <summary>Returns the reward groups of one day, in the order they are shown.</summary>
        public IEnumerable<uint> getDailyRewards() => ((uint[])[mcash, bopi, .. rewards]).Where(static id => id != 0);
    }

    [Record]
    public partial class MonthCardInfo
    {
        public uint id;
        [Within(1)] public uint conditionCardLevel;
        [RowOf<PayInfo>] public List<uint> payInfoIDList;
    }

    [Record]
    public partial class DirectPayInfo
    {
        /// <summary>
        /// DirectPayData.id refers to this row.
        /// </summary>
        public uint id;
        public LangText name;
        /// <summary>
        /// Supplies the price and rewards of the offer. Without this product GiftCommodityData.of
        /// returns null, and the offer isn't listed.
        /// </summary>
        [RowOf<PayInfo>] public uint payID;
        [NamedBy<DIRECTPAY_TYPE>] public byte type;
        /// <summary>
        /// With 3, the offer is listed up to 2 purchases and sold out at the third. Unlike
        /// PayInfo.times it has no value for "no limit", and 0 means never on sale.
        /// </summary>
        public uint times;
        public int duration;
        public string advertise;
        public int rate;
        /// <summary>
        /// Which member applies depends on type, through the Case attributes in BODY.
        /// </summary>
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(DIRECTPAY_TYPE.DPT_ACHIEVEMENT)] public Achievement achievement;
            [Case(DIRECTPAY_TYPE.DPT_DAY)] public Day day;
            [Case(DIRECTPAY_TYPE.DPT_WEEK)] public Week week;

            [Record]
            public partial class Achievement
            {
                [RowOf<AchievementInfo>] public uint achievementID;
            }

            [Record]
            public partial class Day
            {
                [RowOf<QuestInfo>] public uint questID;
            }

            [Record]
            public partial class Week
            {
                [RowOf<QuestInfo>] public uint questID;
            }
        }
    }

    [Record]
    public partial class GrowthFundInfo
    {
        public uint id;
        [Translated] public string name;
        public uint mCash;
        public List<GrowthFundDetail> details;
    }

    [Record]
    public partial class GrowthFundDetail
    {
        [RowOf<RewardGroupInfo>] public List<uint> rewards;
        public QuestObjectInfo objects;
        public LangText desc;
    }

    /// <summary>
    /// The values are numbered by position, and DirectPayInfo.type holds that number, so reordering
    /// them would change what existing rows mean. DPT_COUNT equals the number of types only while
    /// it stays last.
    /// </summary>
    public enum DIRECTPAY_TYPE : byte
    {
        DPT_ACHIEVEMENT,
        DPT_DAY,
        DPT_WEEK,
        DPT_COUNT,
    }
}
