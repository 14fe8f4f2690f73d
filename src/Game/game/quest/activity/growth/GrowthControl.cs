using brav.vrk.growth.e;

namespace brav.vrk.growth;

/// <summary>The account's growth funds, and which of them it has bought.</summary>
public sealed class GrowthControl
{
    private readonly List<GrowthFund> m_growths = [];
    private List<uint> m_finishGrowths = [];

    /// <summary>Returns the id of one objective of one fund.</summary>
    public static uint makeGrowthID(uint growthID, byte objectIndex) => (growthID << 16) | ((uint)objectIndex << 8);

    public static uint getFundID(uint objectiveID) => objectiveID >> 16;

    public static byte getIndex(uint objectiveID) => (byte)(objectiveID >> 8);

    public void initGrowth(List<GrowthFund> growthList)
    {
        deinitGrowth();
        growthList.ForEach(addGrowth);
    }

    /// <summary>Adds a copy of a fund and starts counting its objectives.</summary>
    public void addGrowth(GrowthFund growth)
    {
        var fund = ProtoTypeClone(growth);
        fund.init();
        m_growths.Add(fund);
    }

    /// <summary>Stops tracking objectives and removes all funds.</summary>
    public void deinitGrowth()
    {
        m_growths.ForEach(static fund => fund.deinit());
        m_growths.Clear();
    }

    public List<GrowthFund> getGrowths() => m_growths;

    public GrowthFund? findGrowthFund(uint growthID) => m_growths.findFirst(growthID, static (fund, id) => fund.id == id);

    /// <param name="datas">The ids of all funds that have been bought.</param>
    public void setFinishGrowthData(List<uint> datas) => m_finishGrowths = datas;

    public bool checkFinishBuyGrowth(uint growthID) => m_finishGrowths.Contains(growthID);

    /// <summary>Whether a fund has a finished objective whose reward hasn't been taken.</summary>
    public bool checkHaveObjectFinished(uint growthID) =>
        findGrowthFund(growthID) is { } fund && fund.objects.Exists(objective => objective.isFinish() && !fund.isTaken(objective.index));

    public bool isGrowthWaitClaim(uint growthID) => checkFinishBuyGrowth(growthID) && checkHaveObjectFinished(growthID);

    public bool hasWaitActivityClaimedItem() => m_growths.Exists(fund => isGrowthWaitClaim(fund.id));

    public bool checkGrowthObjectTaked(uint growthID, int questIndex) => findGrowthFund(growthID)?.isTaken(questIndex) == true;

    public bool checkGrowthObjectFinished(uint growthID, int questIndex) => findQuestObject(growthID, questIndex)?.isFinish() == true;

    /// <summary>Marks an objective's reward as taken.</summary>
    public void setQuestToken(uint growthID, int questIndex) => findGrowthFund(growthID)?.setQusetToken(questIndex);

    public QuestObject? findQuestObject(uint growthID, int questIndex) => findGrowthFund(growthID)?.objects.ElementAtOrDefault(questIndex);

    public QuestObject? findGrowthQuestObj(uint objectiveID) =>
        findGrowthFund(getFundID(objectiveID))?.findQuestObject(getIndex(objectiveID));

    /// <summary>Stores progress that the server has counted.</summary>
    public void updateGrowthObject(uint growthID, byte objectIndex, int time, byte finished, QuestObjectData data)
    {
        if (findQuestObject(growthID, objectIndex) is not { } objective)
        {
            debuger.error("growth fund {0} has no objective {1}", growthID, objectIndex);
            return;
        }
        (objective.finished, objective.time) = (finished, time);
        objective.resetData(data);
    }

    public void refreshGrowth() => EventModule.raise<RefreshUI>();
}
