namespace brav.vrk.amulet;

// The daily lottery, its rewards for a number of draws, and the tutorial.
public sealed partial class AmuletControl
{
    /// <summary>The seconds between two draws.</summary>
    public const int LOTTERY_COOLDOWN = 600;

    public readonly List<RewardCountData> rewardLotteryDatas = [];

    /// <summary>The numbers of draws whose reward was taken today.</summary>
    public readonly List<int> rewardTakenList = [];

    private readonly AmuletLottery m_lotteryInfo = new() { activation = [] };

    private static int startOfToday => time.beginOfDay(time.now());

    public AmuletLottery getLotteryInfo() => m_lotteryInfo;

    /// <summary>Returns the number of today's draws.</summary>
    public int getLotteryCount() => m_lotteryInfo.time < startOfToday ? 0 : m_lotteryInfo.count;

    /// <summary>Returns the price of the next draw, or null after the day's last.</summary>
    public AmuletLotteryCostInfo? getNextLotteryCost() => AmuletLotteryCostInfoReader.getInstance().getItem((uint)getLotteryCount() + 1);

    public bool checkFreeLottery() =>
        getNextLotteryCost() is { gcash: 0, mcash: 0 } && m_lotteryInfo.time + LOTTERY_COOLDOWN < time.now()
        && LocalPlayer.isInLobby;

    public void copyAmuletLotteryData(AmuletLottery data) =>
        (m_lotteryInfo.activation, m_lotteryInfo.count, m_lotteryInfo.time) = ([.. data.activation], data.count, data.time);

    /// <summary>Counts a draw that has just succeeded, unless the record includes it, having been loaded anew after a reconnect.</summary>
    /// <param name="countBefore">The number of today's draws when this one was requested.</param>
    public void updateLotteryInfo(int countBefore)
    {
        if (getLotteryCount() <= countBefore)
            (m_lotteryInfo.count, m_lotteryInfo.time) = (getLotteryCount() + 1, time.now());
    }

    /// <summary>Appends a row for each reward; call it only while the list is empty.</summary>
    public void initCountRewardDatas()
    {
        foreach (var row in AmuletLotteryActivationInfoReader.getInstance().getAllItem().Values)
            rewardLotteryDatas.Add(new RewardCountData(row.id, row.rewardID));
        updateRewardState();
    }

    public void updateRewardTakenList()
    {
        rewardTakenList.Clear();
        rewardTakenList.AddRange(m_lotteryInfo.activation.Where(taken => taken.takenTime >= startOfToday).Select(taken => taken.count));
    }

    public void updateRewardState()
    {
        foreach (var reward in rewardLotteryDatas)
        {
            reward.state = rewardTakenList.Contains(reward.id) ? RewardState.Taken
                : getLotteryCount() >= reward.id ? RewardState.Available
                : RewardState.NotReached;
        }
    }

    public void finishTakeCountReward(int id)
    {
        rewardLotteryDatas.Find(reward => reward.id == id)?.state = RewardState.Taken;
        rewardTakenList.Add(id);
        // With its time, so that the reward becomes available again when the day changes during a session.
        m_lotteryInfo.activation.Add(new() { count = id, takenTime = time.now() });
    }

    public void setAmuletLotteryTutorialState() => m_lotteryInfo.drawnGuide = true;

    /// <summary>Returns whether the tutorial's draw is over, and remembers it once the hero's flags say so.</summary>
    public bool getAmuletLotteryTutorialState(BattleUnit hero)
    {
        var tutorial = hero.asHero().tutorialControl;
        if (tutorial.hasFlag(TUTORIAL_FLAG.TF_AMULET_LOTTERY) || tutorial.hasFlag(TUTORIAL_FLAG.TF_FINISH_AMULET))
            setAmuletLotteryTutorialState();
        return m_lotteryInfo.drawnGuide;
    }

    public bool checkFinishAmuletTutorial()
    {
        var worn = getChipSlotItemCount();
        return (worn + getChipBagSumCount()) is not (0 or CHIP_COUNT)
            || (getAmuletSlotItemCount() + getAmuletCount()) is not (0 or AMULET_COUNT)
            || worn == CHIP_COUNT;
    }

    public enum RewardState : byte
    {
        NotReached,
        Available,
        Taken,
    }

    /// <summary>The reward for a number of draws in a day.</summary>
    public sealed class RewardCountData(int id, int rewardID)
    {
        public readonly int id = id;
        public readonly int rewardID = rewardID;
        public RewardState state;

        public bool isTakenReward => state == RewardState.Taken;

        public bool haveReward => state != RewardState.NotReached;
    }
}
