using brav.setting;
using Engine;

namespace brav.vrk.guild;

// Daily donations and their milestones.
public sealed partial class GuildControl
{
    public readonly List<RewardCountData> rewardDonateDatas = [];

    /// <summary>The ids of the milestones that the player has taken.</summary>
    public readonly List<int> donateTakenList = [];

    /// <summary>When the guild's daily donation count was last loaded or reset.</summary>
    private int m_recordContributeTime = -1;

    /// <summary>The start of the day on which <see cref="donateTakenList"/> was loaded.</summary>
    private int m_donateTakenDay;

    public enum MilestoneState : byte
    {
        Unreached,
        Waiting,
        Taken,
    }

    /// <summary>Whether the taken milestones are those of an earlier day. Only the server's next answer replaces them.</summary>
    public bool isDonateTakenListOld => m_donateTakenDay != time.beginOfDay(time.now());

    /// <summary>Builds the milestones from their table, unless they exist.</summary>
    public void initCountRewardDatas()
    {
        if (rewardDonateDatas.Count == 0)
            rewardDonateDatas.AddRange(GuildDonateRewardReader.getInstance().getAllItem().Values.Select(static row => new RewardCountData(row)));
    }

    public RewardCountData? getRewardDonateData(int index) => rewardDonateDatas.ElementAtOrDefault(index);

    public void updateRewardState()
    {
        foreach (var milestone in rewardDonateDatas)
        {
            milestone.state = donateTakenList.Contains((int)milestone.data.id) ? MilestoneState.Taken
                : mainInfo.data.dayContribution >= milestone.data.id ? MilestoneState.Waiting
                : MilestoneState.Unreached;
        }
    }

    public void loadDonateTakenList(List<int> milestones)
    {
        donateTakenList.Clear();
        donateTakenList.AddRange(milestones);
        m_donateTakenDay = time.beginOfDay(time.now());
    }

    public void finishTakeDonateReward(int id)
    {
        rewardDonateDatas.Find(milestone => milestone.data.id == id)?.state = MilestoneState.Taken;
        donateTakenList.Add(id);
    }

    /// <summary>Whether a milestone's reward can be claimed.</summary>
    public bool checkHaveDonateTakenReward() => rewardDonateDatas.Exists(static milestone => milestone.isWaiting);

    /// <summary>Resets the contribution figures of past days and weeks.</summary>
    public void tryResetDonateInfo()
    {
        var now = time.now();
        if (m_recordContributeTime > 0 && time.beginOfDay(m_recordContributeTime) != time.beginOfDay(now))
            (mainInfo.data.dayContribution, m_recordContributeTime) = (0, now);

        foreach (var member in memberInfoList.Where(static member => member.donateTime != 0))
        {
            if (time.beginOfDay(member.donateTime) != time.beginOfDay(now))
                member.dayContribution = 0;
            if (time.beginOfWeek(member.donateTime) != time.beginOfWeek(now))
                member.weekContribution = 0;
        }
    }

    public void addContribute(int contribute, int userID)
    {
        if (findMember(userID) is not { } member)
            return;
        member.contribution += (uint)contribute;
        member.dayContribution += contribute;
        member.weekContribution += contribute;
        member.donateTime = time.now();
    }

    /// <summary>Returns how often the player has donated today.</summary>
    public int getDonateCount() => (int)account.dailyRecordControl.getTimesToday(DAILY_TYPE.DT_DONATE_COUNT);

    public void refreshDonateNoticeTime() => Preferences.Set(GameSetting.CharacterPref.GUILD_DONATE_NOTICE, time.now());

    /// <summary>Whether the player hasn't looked at the donations today, or has a milestone to take.</summary>
    public bool checkDonateNotice() =>
        !time.isToday(Preferences.GetInt(GameSetting.CharacterPref.GUILD_DONATE_NOTICE)) || checkHaveDonateTakenReward();

    /// <summary>A milestone. Its row's id is the number of donations that the guild must make in a day.</summary>
    public sealed class RewardCountData(DonateRewardInfo row)
    {
        public readonly DonateRewardInfo data = row;
        public MilestoneState state;

        public bool haveReward => state != MilestoneState.Unreached;

        public bool isTakenReward => state == MilestoneState.Taken;

        public bool isWaiting => haveReward && !isTakenReward;
    }
}
