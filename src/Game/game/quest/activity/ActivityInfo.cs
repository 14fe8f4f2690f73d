using Assets.Scripts.game;

public static partial class ProtoC
{
    [Record]
    public partial class ActivityInfo
    {
        public ushort id;
        [RowOf<ActivityPageInfo>] public byte activityUIPageID; // 0 for the shopping mall
        [NamedBy<UI_ACTIVITY_TYPE>] public byte activityUIType;
        [NamedBy<UI_SHOPPINGMALL_TYPE>] public byte shoppingMallUIType;
        [NamedBy<ACTIVITY_TYPE>] public byte type;
        public LangText name;
        public LangText nameDetail;
        public LangText showName;
        public LangText desc;
        public string texturePath;
        public string descTexturePath;
        public int startTime;
        [Within(1)] public int duration;
        [RowOf<ActivityInfo>] public List<uint> childs;
        [Body(nameof(type))] public BODY body = new();

        /// <summary>Returns the web address of the banner for the player's region, or an empty text.</summary>
        public string getAnalysisTexturePath() => AnalysisUrlUtils.AnalysisUrl(texturePath);

        public string getAnalysisDescTexturePath() => AnalysisUrlUtils.AnalysisUrl(descTexturePath);

        public partial class BODY
        {
            [Case(ACTIVITY_TYPE.AT_BATTLE)] public Battle battle;
            [Case(ACTIVITY_TYPE.AT_SHOP)] public Shop shop;
            [Case(ACTIVITY_TYPE.AT_QUEST)] public Quest quest;
            [Case(ACTIVITY_TYPE.AT_LOTTERY)] public Lottery lottery;
            [Case(ACTIVITY_TYPE.AT_RECHARGE)] public Recharge recharge;
            [Case(ACTIVITY_TYPE.AT_GROWTHFUND)] public GrowthFund growthFund;
            [Case(ACTIVITY_TYPE.AT_NOTICE)] public Notice notice;
            [Case(ACTIVITY_TYPE.AT_LETOU)] public Letou letou;
            [Case(ACTIVITY_TYPE.AT_EMPTY)] public Empty empty;
            [Case(ACTIVITY_TYPE.AT_SIGN)] public Sign sign;
            [Case(ACTIVITY_TYPE.AT_GUILDBATTLE)] public GuildBattle guildBattle;

            [Record]
            public partial class Battle
            {
                public ushort maxCount;
                public uint floor;
                public PyxoArray<CostDetail> costs;
                public int startTime;
                public int endTime;
                public PyxoArray<ConditionDetail> finishConditions;
                [RowOf<RewardGroupInfo>] public PyxoArray<uint> basicRewards;
                public PyxoArray<ActivityRankRewardsInfo> rankRewards;
            }

            [Record]
            public partial class Shop
            {
                [RowOf<ShopInfo>, Within(1)] public ushort shopID;
                public ushort shopTab;
            }

            [Record]
            public partial class Quest
            {
                [RowOf<QuestInfo>] public PyxoArray<ushort> questList;
            }

            [Record]
            public partial class Lottery
            {
                [RowOf<RewardGroupInfo>] public uint oneReward;
                [Within(1)] public PyxoArray<CostDetail> oneCosts;
                [RowOf<RewardGroupInfo>] public PyxoArray<uint> tenReward;
                [RowOf<RewardGroupInfo>, Within(1)] public PyxoArray<uint> tenRewardUI;
                [Within(1)] public PyxoArray<CostDetail> tenCosts;
                public PyxoArray<CostDetail> oneCosts2;
                public PyxoArray<CostDetail> tenCosts2;
            }

            [Record]
            public partial class Recharge
            {
                public PyxoArray<RechargePayInfo> payList;
            }

            [Record]
            public partial class GrowthFund
            {
                [RowOf<GrowthFundInfo>] public uint growthFundID;
                [RowOf<ShopInfo>] public uint shopID;
                public uint goodsID;
            }

            [Record]
            public partial class Notice
            {
                public LangText btnDesc;
                public UTF8String url;
                [NamedBy<NOTICE_TYPE>] public byte type;
                public UTF8String md5Key;
            }

            [Record]
            public partial class Letou
            {
                [RowOf<RewardGroupInfo>] public uint finalReward;
                [RowOf<RewardGroupInfo>] public uint oneReward;
                [Within(1)] public PyxoArray<CostDetail> oneCosts;
                [RowOf<RewardGroupInfo>, Within(1)] public PyxoArray<uint> tenRewardUI;
                public PyxoArray<CostDetail> oneCosts2;
                public PyxoArray<CountRewardData> countRewards;
                public PyxoArray<LineRewardData> lineRewards;
                public PyxoArray<LetouCellData> cells;
            }

            [Record]
            public partial class Empty;

            [Record]
            public partial class Sign
            {
                [NamedBy<SIGN_TYPE>] public byte type;
                public bool canResign;
                [RowOf<RewardGroupInfo>] public PyxoArray<uint> finishrewardList;
                public uint count;
                public PyxoArray<CostDetail> cost;
                public PyxoArray<CostDetail> cost2;
                public UTF8String bgColor;
                public UTF8String hightlightColor;
                public PyxoArray<SignDailyRewarData> signDailyRewarDataList;
                public SignCondition condition;
            }

            [Record]
            public partial class GuildBattle
            {
                public ushort maxCount;
                public PyxoArray<CostDetail> costs;
                [Within(2)] public PyxoArray<int> startTime; // hour and minute, as the times below
                [Within(2)] public PyxoArray<int> endTime;
                public int weekTime; // day of the week, from 1
                [Within(2)] public PyxoArray<int> rankCalcTime;
                [Within(2)] public PyxoArray<int> reflashRankTime;
                [Within(2)] public PyxoArray<int> broadcastTime;
                [RowOf<BroadcastInfo>] public ushort broadcastID;
            }
        }
    }

    [Record]
    public partial class ActivityRankRewardsInfo
    {
        public int fromRank;
        public int toRank;
        [RowOf<RewardGroupInfo>] public PyxoArray<uint> rewardTables;
    }

    [Record]
    public partial class RechargePayInfo
    {
        [RowOf<PayInfo>] public uint itemID;
        public LangText name;
    }

    /// <summary>The reward for a number of draws in the grid lottery.</summary>
    [Record]
    public partial class CountRewardData
    {
        public byte id;
        public int count;
        [RowOf<RewardGroupInfo>] public int rewardID;
    }

    /// <summary>The reward for a line of open cells in the grid lottery.</summary>
    [Record]
    public partial class LineRewardData
    {
        public byte id;
        public int rewardX;
        public int rewardY;
        [RowOf<RewardGroupInfo>] public int rewardID;
        public PyxoArray<byte> lineCells;
    }

    [Record]
    public partial class LetouCellData
    {
        public LetouCell cell;
        public int weight;
        public byte number;
    }

    [Record]
    public partial class LetouCell
    {
        public byte id;
        public byte x;
        public byte y;
    }

    [Record]
    public partial class SignDailyRewarData
    {
        public uint day;
        [RowOf<RewardGroupInfo>] public PyxoArray<uint> rewardList;
    }

    [Record]
    public partial class SignCondition
    {
        [NamedBy<SIGN_COND_TYPE>] public byte type;
        [Body(nameof(type))] public BODY body = new();

        public partial class BODY
        {
            [Case(SIGN_COND_TYPE.SCT_NONE_COND)] public NoneCond noneCond;
            [Case(SIGN_COND_TYPE.SCT_SHOP_BUY)] public ShopBuy shopBuy;

            [Record]
            public partial class NoneCond;

            [Record]
            public partial class ShopBuy
            {
                [RowOf<ShopInfo>] public uint shopID;
                public uint goodsID;
            }
        }
    }
}
