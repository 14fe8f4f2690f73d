using brav.vrk.shop;

namespace game.ui.uidata.bag;

/// <summary>One entry of a list of goods. It copies the goods, because a shop reuses its records when it reloads.</summary>
public sealed class UICommodityData
{
    private const int AS_LEFT = -1;

    private readonly CommodityInfo m_commodityInfo = new();
    private int m_leftCount = -1;
    private int m_limitSum = -1;
    private string m_conditionStr = "";
    private bool m_passCondition = true;

    /// <summary>Whether the entry holds goods.</summary>
    public bool enable { get; private set; }

    /// <summary>Makes the entry of some goods for the local player, locked if the account doesn't meet their conditions.</summary>
    public static UICommodityData of(CommodityInfo goods, int leftCount)
    {
        var isAllowed = checkConditions(goods);
        var entry = new UICommodityData();
        var conditionStr = isAllowed ? "" : buildCommodityConditionStr(goods.conditions);
        entry.setData(goods, goods.getLimitSum(leftCount), leftCount, conditionStr, isAllowed);
        return entry;
    }

    /// <param name="limitSum">How many the player can afford, at most <paramref name="leftCount"/>.</param>
    /// <param name="conditionStr">What the player still has to do; empty for unlocked goods.</param>
    public void setData(CommodityInfo commodityInfo, int limitSum, int leftCount, string conditionStr, bool passCondition)
    {
        m_commodityInfo.copyFrom(commodityInfo);
        updateLeftCount(limitSum, leftCount);
        enable = true;
        m_conditionStr = conditionStr;
        m_passCondition = passCondition;
    }

    public void updateLeftCount(int limitSum, int leftCount)
    {
        debuger.assert(leftCount >= limitSum);
        m_leftCount = leftCount;
        m_limitSum = limitSum == AS_LEFT ? leftCount : limitSum;
    }

    /// <summary>Counts again how many the player can afford, because the balance changes while a shop is open.</summary>
    public void updateLimitSum() => updateLeftCount(m_commodityInfo.getLimitSum(m_leftCount), m_leftCount);

    public void resetData()
    {
        m_leftCount = -1;
        m_limitSum = -1;
        enable = false;
    }

    public CommodityInfo? getData() => enable ? m_commodityInfo : null;
    public int getLeftCount() => m_leftCount;
    public int getLimitSum() => m_limitSum;
    public string getConditionStr() => m_conditionStr;
    public bool canBuy() => m_passCondition;
    public bool isLock() => m_conditionStr != "";

    /// <summary>Whether the goods have been unlocked or locked since, such as those that are only sold at certain hours.</summary>
    public bool isOutdated() => checkConditions(m_commodityInfo) != m_passCondition;

    private static bool checkConditions(CommodityInfo goods) =>
        LocalPlayer.account?.shopControl.checkCommodityCondition(goods.conditions) != false;

    /// <summary>Lists all conditions, one to a line, including those that are met.</summary>
    private static string buildCommodityConditionStr(List<ConditionDetail> conditions) => string.Join('\n', conditions
        .Where(static condition => condition.conditionType != (int)DRAWING_CONDITION_TYPE.DCT_NONE)
        .Select(LocalPlayer.account!.accountConditionCheckControl.shopBuildConditionString));
}
