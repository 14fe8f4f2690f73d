using brav.vrk.item;
using brav.vrk.mpraid.etc;

namespace brav.vrk.account;

/// <summary>When the rewards of the team raids' levels were last taken, and the reward that waits to be taken.</summary>
public sealed class AccountMPRaidControl
{
    private readonly List<MPRaidData> m_serverMPRaidData = [];
    private readonly MPRaidReward m_serverMPRaidRewardData = new();

    /// <summary>Added to a reward that is drawn again.</summary>
    private readonly List<RewardItem> m_guildRewardData = [];

    public void resetServerData()
    {
        m_serverMPRaidData.Clear();
        m_serverMPRaidRewardData.clear();
    }

    public void loadServerRaidData(List<MPRaidData> raids) => m_serverMPRaidData.AddRange(raids);

    public MPRaidData? findMPRaidDataHistory(uint raidID) => m_serverMPRaidData.Find(raid => raid.instanceID == raidID);

    public MPRaidDetailData? findHistoryMPRaidDetailData(uint raidID, byte level) =>
        findMPRaidDataHistory(raidID)?.dataList.Find(entry => entry.level == level);

    /// <summary>Returns -1 if no level of the raid has been passed.</summary>
    public int getMaxPassedLevel(uint raidID) => m_serverMPRaidData.getMaxPassedLevel(raidID);

    public bool couldClaimReward(uint raidID, byte level) =>
        findHistoryMPRaidDetailData(raidID, level) is not { } entry || couldTakeRewardTimestamp(entry.takeTime);

    /// <summary>Whether a reward that was taken at this time has been renewed since.</summary>
    public bool couldTakeRewardTimestamp(int takeTime) => takeTime < RaidRenewal.last(time.now(), time.timeZone);

    public void updateMPRaidRecord(uint raidID, byte level, int takeTime) => m_serverMPRaidData.record(raidID, level, takeTime);

    public MPRaidReward getAccountMPRaidRewardData() => m_serverMPRaidRewardData;

    public bool hasReward() => m_serverMPRaidRewardData.rewardData.Count > 0;

    /// <summary>Starts a new pending reward, whose items follow.</summary>
    public void initServerRewardData(uint raidID, byte level, bool isRefreshed)
    {
        var reward = m_serverMPRaidRewardData;
        (reward.raidID, reward.level, reward.isRefreshed) = (raidID, level, isRefreshed);
        reloadServerRewardData();
    }

    public void reloadServerRewardData() => m_serverMPRaidRewardData.rewardData.Clear();

    /// <summary>The pending reward is drawn again; its new items follow.</summary>
    public void refreshServerRewardData()
    {
        m_serverMPRaidRewardData.isRefreshed = true;
        reloadServerRewardData();
    }

    public void loadServerRewardData(List<RewardItem> rewards) => m_serverMPRaidRewardData.rewardData.AddRange(rewards);

    public List<RewardItem> getGuildRewardList() => m_guildRewardData;

    public void reloadGuildRewardData() => m_guildRewardData.Clear();

    public void loadGuildRewardData(List<RewardItem> rewards) => m_guildRewardData.AddRange(rewards);

    /// <summary>Records the pending reward as taken now.</summary>
    public void takeReward()
    {
        updateMPRaidRecord(m_serverMPRaidRewardData.raidID, m_serverMPRaidRewardData.level, time.now());
        m_serverMPRaidRewardData.clear();
    }

    /// <summary>Queues the popup of the pending reward, unless there is no reward or its popup is queued already.</summary>
    /// <param name="offersRedraw">False hides the popup's button for another draw, even if the reward hasn't had one.</param>
    public void queueRewardPopup(ItemControl items, bool offersRedraw)
    {
        if (!hasReward() || items.uiRewardDataList.Any(static queued => queued.type == DIFFICULTY_TYPE.DT_TEAMRAID))
            return;
        var reward = m_serverMPRaidRewardData;
        var title = MPRaidInfoReader.getInstance().getLevelInfo(reward.raidID, reward.level)?.name.getText() ?? "";
        var popup = ClassObjectPool<UIRewardData>.getInstance().get();
        popup.setData(DIFFICULTY_TYPE.DT_TEAMRAID, reward.rewardData, title, refresh: reward.isRefreshed || !offersRedraw);
        items.uiRewardDataList.Enqueue(popup);
    }

    public sealed class MPRaidReward
    {
        public readonly List<RewardItem> rewardData = [];
        public uint raidID;
        public byte level;
        public bool isRefreshed;

        public void clear()
        {
            (raidID, level, isRefreshed) = (0, 0, false);
            rewardData.Clear();
        }
    }
}
