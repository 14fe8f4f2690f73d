/*
 * Runs the panel for drawing amulets: price, draw button, cooldown, count rewards and reward pool.
 * show fills the reward data if needed and calls updateUI, which derives everything from the
 * hero's amulet data and can be called again after any change. While a cooldown runs, a coroutine
 * on the owning screen rewrites the button label each second and ends in another updateUI. A tap
 * on the button sends a command and changes nothing here, so the panel shows the result at the
 * next updateUI.
 */
using brav.vrk.amulet;
using brav.vrk.amulet.command;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.activity;
using game.ui.uidata.tutorial;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>The daily draws: the next one's price and countdown, the rewards for their number, and the pool.</summary>
public sealed class AmuletLotteryPanel
{
    public Action<bool>? closeAction;

    private readonly Node m_go;
    private readonly UIBaseData m_screen;
    private readonly Sprite m_lottery_sp;
    private readonly Label m_lottery_lbl;
    private readonly Color m_enableColor;
    private readonly CountRewardComponent m_rewardCmp;
    private readonly RewardPoolComponent m_rewardPool;
    private TutorialInfo? m_tutorialInfo;
    private TaskRun? m_countdown;

    public AmuletLotteryPanel(Node go, UIBaseData screen)
    {
        m_go = go;
        m_screen = screen;
        m_lottery_sp = go.OnClick("Lottery_Button", onLottery).Need<Sprite>();
        m_lottery_lbl = go.Need<Label>("Lottery_Button/Label");
        // Read before updateLotteryBtnState first overwrites the colour, so the enabled look can
        // be restored.
        m_enableColor = m_lottery_sp.Color;
        m_rewardCmp = new CountRewardComponent(go.Need("bar"));
        m_rewardPool = new RewardPoolComponent(go.Need("RewardPoolPanel"));
        go.OnClick("Close_Button", onClickClose);
        go.OnClick("Info_Button", onShowRewardPool);
    }

    public void show()
    {
        BagUIUtils.hideTip();
        if (amulets is not { } owned)
            return;
        m_go.Active = true;
        if (owned.rewardLotteryDatas.Count == 0)
            owned.initCountRewardDatas();
        updateUI();
        initTutorial();
    }

    public void close()
    {
        // The countdown runs on the screen and not on this node, so hiding the panel would not end
        // it.
        m_countdown?.Stop();
        m_go.Active = false;
        m_rewardPool.setActive(false);
    }

    public void updateUI()
    {
        if (amulets is not { } owned || LocalPlayer.hero is not { } hero)
            return;
        // The day may have changed since the states were last derived.
        owned.updateRewardTakenList();
        owned.updateRewardState();
        m_rewardCmp.updateUI(owned);
        updateCostUI(getPrice(owned));
        updateLotteryBtnState(owned, hero);
    }

    public void onClaimAmulet() => m_tutorialInfo?.doStep(LocalPlayer.hero);

    /// <summary>
    /// If a row has both prices, mcash wins: 10 mcash and 500 gcash show as 10 mcash. Null means
    /// there is no next draw, and the icon is hidden.
    /// </summary>
    private static CostDetail? getPrice(AmuletControl owned) => owned.getNextLotteryCost() switch
    {
        null => null,
        { mcash: not 0 } row => BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_MCASH, row.mcash),
        var row => BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_GCASH, row.gcash),
    };

    /// <summary>
    /// Unlike the shown price, this checks both currencies. gcash comes first, and if it falls
    /// short mcash is not checked.
    /// </summary>
    private static bool checkAffordable(AmuletControl owned, BattleUnit hero) =>
        owned.getNextLotteryCost() is { } row
        && BagUIUtils.checkCost(BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_GCASH, row.gcash), hero, showToast: true)
        && BagUIUtils.checkCost(BagUIUtils.createCost(DRAWING_FORGE_COST_TYPE.DFCT_MCASH, row.mcash), hero, showToast: true);

    /// <summary>
    /// Seconds left, zero or less once a draw is possible. With a last draw at 1000 and a cooldown
    /// of 300, 1100 gives 200 and 1300 gives 0.
    /// </summary>
    private static int getCooldown(AmuletControl owned) =>
        owned.getLotteryInfo().time + AmuletControl.LOTTERY_COOLDOWN - time.now();

    private static void onLottery()
    {
        if (amulets is not { } owned || LocalPlayer.hero is not { } hero || !checkAffordable(owned, hero))
            return;
        // Until the tutorial state is reached, the draw goes out as the tutorial's own command.
        request(owned.getAmuletLotteryTutorialState(hero) ? new AmuletLotteryCommand() : new AmuletTutorialLotteryCommand());
    }

    private void updateCostUI(CostDetail? price)
    {
        var icon = m_go.Need<Sprite>("Cost");
        icon.Enabled = price != null;
        m_go.Need<Label>("Cost/Label").Text = $"{price?.costItemCount}";
        if (price != null)
            icon.showCostIcon(price);
    }

    private void updateLotteryBtnState(AmuletControl owned, BattleUnit hero)
    {
        // Ends the previous run first, or two of them would write to the same label.
        m_countdown?.Stop();
        var isExhausted = owned.getLotteryCount() >= AmuletLotteryActivationInfoReader.getInstance().getMaxLotteryRewardCount();
        var isCooling = getCooldown(owned) > 0;
        var isEnabled = checkAffordable(owned, hero) && !isExhausted && !isCooling;
        m_lottery_sp.Node.Need<TouchArea>().Enabled = isEnabled;
        m_lottery_sp.Node.Need("Effects").Active = isEnabled;
        m_lottery_sp.Color = isEnabled ? m_enableColor : disableColor;
        m_lottery_lbl.Text = isExhausted ? AmuletStringTable.LotteryCountLess : AmuletStringTable.AmuletLotteryUI;
        // With no draws left the label says so, and a countdown would overwrite it.
        if (isCooling && !isExhausted)
            m_countdown = m_screen.Run(countDown(owned));
    }

    private IEnumerator<Wait> countDown(AmuletControl owned)
    {
        // Reads the clock anew in each pass instead of counting down, so late ticks don't add up.
        // left is above zero here, which keeps the cast to uint in range.
        for (var left = getCooldown(owned); left > 0; left = getCooldown(owned))
        {
            m_lottery_lbl.Text = time.getTimeStr((uint)left);
            yield return Wait.Seconds(1);
        }
        // Cleared before updateUI, which would otherwise call Stop on the very run that is
        // executing.
        m_countdown = null;
        updateUI();
    }

    private void onShowRewardPool()
    {
        // The pool is taken from cost row 1, whichever draw is next, so that row has to exist.
        m_rewardPool.setSingleData([(uint)AmuletLotteryCostInfoReader.getInstance().getItem(1u)!.rewardID]);
        m_rewardPool.setActive(true);
    }

    private void onClickClose()
    {
        BagUIUtils.hideTip();
        close();
        closeAction?.Invoke(true);
    }

    private void initTutorial()
    {
        // Stays null once either flag is set, which turns onClaimAmulet into a no-op.
        m_tutorialInfo = null;
        if (LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_AMULET_LOTTERY) || LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_FINISH_AMULET))
            return;
        m_tutorialInfo = new TutorialInfo(0, TUTORIAL_FLAG.TF_AMULET_LOTTERY);
        // The steps follow the order of adding: first the draw button, then the close button.
        m_tutorialInfo.addClick(checkFlagFinished: false, m_lottery_sp.Node);
        m_tutorialInfo.addClick(checkFlagFinished: true, m_go.Need("Close_Button"));
        m_tutorialInfo.doStep(LocalPlayer.hero);
    }
}
