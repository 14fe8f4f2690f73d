/*
 * Runs the screen of a sign-in that has to be bought: its banner, its period, the pay button and a
 * row for each day. Between calls it keeps only the activity's id, and the sign property looks up
 * the activity and its progress from that. A purchase, a progress update, a claimed reward and the
 * daily event lead back to updateUI, which redraws everything from the current data. A tap on a
 * row goes through chooseItem, which sends the claim but leaves the rows alone until
 * FinishTakeSignRewardEvent arrives.
 */
using System.Numerics;
using brav.vrk.account.e;
using brav.vrk.activity.e;
using brav.vrk.battle.logic.mail.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.shop.e;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.activity.e;
using game.ui.uidata.bag;
using game.ui.uidata.raid;

namespace game.ui.uidata.activity;

/// <summary>A paid sign-in: once it has been bought, one of its days can be claimed each day.</summary>
public sealed class LoginRewardUIData : UIBaseData
{
    private const string NO_DESCRIPTION = "--";

    private GrowingRows<RewardItem> rewardItems;
    private ScrollView m_days;
    private UnlockButton payButton;
    private CountdownLabel activityTime;
    private Node explain;
    private uint m_activityID;

    /// <summary>
    /// Looked up at each use, so a redraw sees the account's present data. It is null while the
    /// activity isn't listed or its progress isn't loaded, so each user has to check it.
    /// </summary>
    private SignDays? sign => SignDays.find(m_activityID);

    protected override void Initialize()
    {
        m_days = Node.Need<ScrollView>("Days");
        rewardItems = new GrowingRows<RewardItem>(Node.Need("Days/Grid"), (day, _) => new RewardItem(day, chooseItem));
        payButton = new UnlockButton(Node.Need("Pay"));
        activityTime = new CountdownLabel(this, Node.Need<Label>("Time"));
        explain = Node.Need("Explain");
        Node.OnClick("Window/Close", onClose);
        Node.OnClick("Help", () => explain.Active = true);
        Node.OnClick("Explain/Shade", () => explain.Active = false);

        takeEvent<GetPaySignUpdateEvent>(onFinishGetPaySignUpdate);
        takeEvent<FinishTakeSignRewardEvent>(_ => onFinishTakeSignReward());
        takeEvent<TakeMailRewardEvent>(static _ => showRewards()); // what the purchase itself pays
        takeEvent<BuyCommodityEvent>(onBuyCommodity);
        registerEvent<CheckDailyRecordEvent>(_ => updateUI()); // comes at midnight, when the next day is due
    }

    protected override void ShowImp()
    {
        // Without a Param the id of the previous opening stays in use.
        if (args is Param opening)
            m_activityID = opening.activityId;
        explain.Active = false;
        updateUI();
        // Days count from 1 and entries from 0, so day 3 scrolls to entry 2. This follows
        // updateUI, which fills and lays out the rows, and it is done only on opening, so that
        // later redraws leave the player's scroll position alone.
        if (sign is { } opened)
            m_days.scrollToEntry(opened.progress.getDayNumber() - 1, opened.days.Count);
    }

    private void updateUI()
    {
        // With no sign-in to show, the screen keeps what it showed last.
        if (sign is not { } shownSign)
            return;
        var period = shownSign.getTimeStr(StringTable.getText("活动时间{0}-{1}"));
        activityTime.start(shownSign.activity.getEndTime(), ActivityStringTable.formatDeadline, endText: period);
        Node.Need<AsyncImageDownload>("Banner").remotePath = shownSign.info.getAnalysisTexturePath();
        Node.Need<Label>("Title").Text = shownSign.info.showName;

        var description = $"{shownSign.info.desc}";
        Node.Need("Help").Active = description is not ("" or NO_DESCRIPTION);
        explain.Need<Label>("Text").Text = description;

        foreach (var (index, item) in rewardItems.take(shownSign.days.Count).Index())
            item.show(shownSign.days[index], shownSign.getState(index));
        // The number of rows may have changed, so the grid is laid out after they are filled.
        Node.Need<Grid>("Days/Grid").Reposition();
        setPayButtonState(shownSign);
    }

    private void setPayButtonState(SignDays shownSign)
    {
        // The deadline is checked first, so once it has passed the button says so even to a player
        // who has bought. If the shop doesn't find the goods, offer gets null and leaves the
        // button disabled without a text.
        var account = LocalPlayer.account!;
        if (account.activityControl.checkPaySignDepositeTimeOut(m_activityID))
            payButton.close(StringTable.getText("充值已结束"));
        else if (shownSign is { isLocked: true, purchase: { } purchase })
            payButton.offer(account.shopControl.findCommodityInfo(purchase.shopID, purchase.goodsID));
        else
            payButton.close(ActivityStringTable.BOUGHT);
    }

    private void chooseItem(uint day)
    {
        // Comparing with true also stops the claim when the sign-in is no longer found. Whether
        // this day can be claimed isn't checked here, because RewardItem.show turns off the touch
        // area of a row that can't be.
        if (sign?.verifyCanSign(onEnded: onClose) != true)
            return;
        // While a SignInCommand is still under way, another tap does nothing, so a double tap
        // doesn't claim twice.
        if (!AssetsCommandModule.getInstance().hasCommand<SignInCommand>())
            Requests.send(new SignInCommand(m_activityID, day));
    }

    private void onClose()
    {
        BagUIUtils.hideTip();
        closeSelf();
    }

    private void onFinishGetPaySignUpdate(GetPaySignUpdateEvent e)
    {
        // The event can carry updates of other activities, and without an entry for this one
        // nothing is redrawn.
        if (e.signUpdateDataList.Find(update => update.activityID == m_activityID) is { } update)
            setEnabled(update.isEnable);
    }

    private void onBuyCommodity(BuyCommodityEvent e)
    {
        // Code 0 means success. A purchase from another shop changes nothing here.
        if (e.code != 0)
            ToastModule.getInstance().reportRefusal();
        else if (e.shopID == sign?.purchase?.shopID)
            setEnabled(true);
    }

    private void setEnabled(bool isEnabled)
    {
        // The flag is set before the redraw because isLocked depends on it, and with that both the
        // pay button and the states of the days.
        sign?.progress.isEnable = isEnabled;
        updateUI();
    }

    private void onFinishTakeSignReward()
    {
        updateUI();
        showRewards();
    }

    private static void showRewards() => RaidRewardUIData.open(SignDays.REWARDS_PER_PAGE, isOverlay: false);

    /// <summary>The argument that the screen is opened with.</summary>
    public readonly record struct Param(uint activityId);

    /// <summary>One day.</summary>
    private sealed class RewardItem
    {
        private const int TIP_OFFSET = -450;
        private const byte BACKGROUND_ALPHA = 163;

        private static readonly Color defaultColor = new Rgba(30, 30, 30, BACKGROUND_ALPHA);
        private static readonly Color waitTakenColor = new Rgba(117, 201, 253, BACKGROUND_ALPHA);
        private static readonly Color hasTakenColor = new Rgba(111, 124, 171, BACKGROUND_ALPHA);

        private readonly Node m_go;
        private readonly RewardSlotList m_reward;
        /// <summary>
        /// Set by show and read only when the row is tapped, so a row that is used again reports
        /// the day it shows now.
        /// </summary>
        private uint m_day;

        public RewardItem(Node go, Action<uint> onSelect)
        {
            m_go = go.OnClick("", () => onSelect(m_day));
            m_reward = new RewardSlotList(go.Need("Rewards"), new Vector2(TIP_OFFSET, 0));
        }

        public void show(SignDailyRewarData day, RewardState state)
        {
            m_day = day.day;
            m_reward.setData(day.rewardList);
            m_go.Need<Label>("Day").Text = StringTable.getText("第{0}天").format(day.day);
            // Locked, missed and future days are all CanNotTaken and take no taps.
            m_go.Need<TouchArea>().Enabled = state != RewardState.CanNotTaken;
            m_go.Need("Highlight").Active = state == RewardState.WaitTaken;
            m_go.Need("Acquired").Active = state == RewardState.HasTaken;
            m_go.Need<Sprite>("Bg").Color = state switch
            {
                RewardState.WaitTaken => waitTakenColor,
                RewardState.HasTaken => hasTakenColor,
                _ => defaultColor,
            };
        }
    }
}
