using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.achievement;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>An activity battle: its rewards, and the button that queues the player for it.</summary>
public sealed class ActivityPageBattle : ActivityType
{
    private readonly Grid m_rewardGrid;
    private readonly RewardEntryComponent[] m_rewardEntries;
    private readonly Button m_button;
    private readonly CostDisplay m_cost;
    private readonly Node m_matchUI;
    private readonly Node m_activityDesc_go;
    private STATE m_state;
    private TaskRun? m_clock;

    public ActivityPageBattle(Node go, ActivityUIData host) : base(go, host)
    {
        m_rewardGrid = go.Need<Grid>("Rewards");
        m_rewardEntries =
            [.. m_rewardGrid.Node.Children.Select(entry => new RewardEntryComponent(entry, host.onClickRewardNameInfo))];
        m_button = go.OnClick("Commit", startMatch).Need<Button>();
        m_cost = new CostDisplay(go.Need("Cost"));
        m_matchUI = go.Need("Match");
        m_activityDesc_go = go.Need("Explain");
        go.OnClick("Match/Cancel", onStopMatch);
        go.OnClick("Help", () => m_activityDesc_go.Active = !m_activityDesc_go.Active);
        go.OnClick("Explain/Shade", () => m_activityDesc_go.Active = false);
    }

    private enum STATE
    {
        OK,
        NOCOST,
        UNACTIVE,
    }

    public void stopMatch(bool shouldCloseUI)
    {
        if (shouldCloseUI)
            m_activityUIData.onCloseUI();
        else
            m_matchUI.Active = false;
    }

    protected override void showImp()
    {
        m_activityDesc_go.Need<Label>("Text").Text = m_data.m_data.desc;
        m_matchUI.Active = m_activityDesc_go.Active = false;
        setupReward(body.battle);
        m_clock = m_activityUIData.Run(followClock());
    }

    protected override void hideImp() => m_clock?.Stop();

    private static void onStopMatch()
    {
        var commands = CommandModule.getInstance();
        if (commands.getCurrentCommand() is not JoinActivityCommand join)
            return;
        commands.insertCommand(new StopMatchActivityInstanceCommand(join));
        commands.removeCommand(join);
    }

    private void setupReward(ActivityInfo.BODY.Battle battle)
    {
        // Rank 0 stands for the basic rewards.
        int[] ranks = battle.rankRewards.Count switch
        {
            0 => [0],
            1 => [0, 1],
            _ => [.. Enumerable.Range(1, m_rewardEntries.Length)],
        };
        foreach (var entry in m_rewardEntries)
            entry.hide();
        foreach (var (entry, rank) in m_rewardEntries.Zip(ranks))
            entry.setData(rank, rank == 0 ? battle.basicRewards : battle.getRankRewards(rank));
        m_rewardGrid.Reposition();
    }

    /// <summary>The daily hours can begin and end while the page is shown.</summary>
    private IEnumerator<Wait> followClock()
    {
        while (true)
        {
            setupCommitButton(body.battle);
            yield return Wait.Seconds(1);
        }
    }

    private void setupCommitButton(ActivityInfo.BODY.Battle battle)
    {
        var isRunning = m_data.checkTime(time.now());
        var cost = isRunning ? battle.costs.FirstOrDefault() : null;
        var canPay = BagUIUtils.checkCost(cost, LocalPlayer.hero, showToast: false);
        m_cost.show(cost, canPay);

        if (!isRunning)
            setState(STATE.UNACTIVE, ActivityStringTable.UNACTIVE!);
        else if (!battle.isOpenAt(time.now(), time.timeZone))
            setState(STATE.UNACTIVE, ActivityStringTable.OPENTIME.format(battle.startTime, battle.endTime));
        else
            setState(canPay ? STATE.OK : STATE.NOCOST, ActivityStringTable.STARTBATTLE!);
    }

    private void setState(STATE state, string caption)
    {
        m_state = state;
        m_button.showEnabled(state == STATE.OK);
        m_button.Node.Need<Label>("Label").Text = caption;
    }

    private void startMatch()
    {
        if (m_state != STATE.OK)
        {
            Toast.middle(m_state == STATE.NOCOST ? ActivityStringTable.NotEnoughItem : ActivityStringTable.UNACTIVE);
            return;
        }
        BagUIUtils.hideTip();
        m_matchUI.Active = true;
        Requests.send(new JoinActivityCommand(getActivityID()));
    }

    /// <summary>The rewards of one rank.</summary>
    private sealed class RewardEntryComponent(Node go, Action<RewardNameInfo> showTip)
    {
        private readonly Label m_caption = go.Need<Label>("Caption");
        private readonly CommonRewardItem m_rewardItems = new(go.Need("Items")) { onClickRewardNameInfoHandle = showTip };

        public void hide() => go.Active = false;

        public void setData(int rank, IEnumerable<uint> rewardGroups)
        {
            List<RewardNameInfo> rewards = [.. rewardGroups.Select(describe)];
            go.Active = rewards.Count > 0;
            m_caption.Text = ActivityStringTable.formatRank(rank);
            m_rewardItems.setRewards(rewards);
        }

        private static RewardNameInfo describe(uint groupID) =>
            RewardGroupReader.getInstance().getRewardGroupLevelItem(groupID, (uint)DIFFICULTY_TYPE.DT_ACTIVITYINSTANCE, level: 1).nameInfo;
    }
}
