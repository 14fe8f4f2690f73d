/*
 * Fills one panel with a sign-in and handles the taps on it. show keeps the sign-in, writes the
 * header, styles the rows, sizes the list and then scrolls it, while the list has fillRow put the
 * days into a fixed set of row objects. A tap on a day's button runs handleSign, which sends the
 * claim. The panel doesn't close itself: onClose calls the owner's onShowNextSign, and the owner
 * decides what to show next.
 */
using System.Numerics;
using brav.vrk.battle.logic.net.command;
using brav.vrk.battle.logic.reward.etc;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.activity;

/// <summary>The days of one free sign-in as a list, scrolled to the current day.</summary>
internal sealed class SignInComponent
{
    private readonly Node m_gameObject;
    private readonly Action m_onShowNextSign;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly SignItem[] m_items;
    /// <summary>
    /// Null until the first show, so a refresh before that only hides the panel.
    /// </summary>
    private SignDays m_sign;

    public SignInComponent(Node go, Action onShowNextSign)
    {
        m_gameObject = go;
        m_onShowNextSign = onShowNextSign;
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("Days");
        // One item for each row that the grid already has, in the order of its children, because
        // fillRow uses the list's wrapIndex as an index into this array.
        m_items = [.. m_wrapScrollList.grid.Node.Children.Select(row => new SignItem(row, handleSign))];
        m_wrapScrollList.onWrapItemInitialize = fillRow;

        var helpContent = go.Need("HelpContent");
        go.OnClick("Window/Close", onClose);
        go.OnClick("Help", () => helpContent.Active = !helpContent.Active);
        go.OnClick("HelpContent", () => helpContent.Active = false);
    }

    /// <param name="sign">Null hides the panel.</param>
    public void show(SignDays? sign)
    {
        m_gameObject.Active = sign != null;
        if (sign == null)
            return;
        // Kept before the list is resized, because fillRow reads the days from it.
        m_sign = sign;
        showHeader(sign);
        styleRows(sign.info.body.sign);
        m_wrapScrollList.resetSize(sign.days.Count);
        // Comes last, because how far the list can scroll depends on its new size.
        focus(sign.progress.getDayNumber(), sign.days.Count);
    }

    public void refresh() => show(m_sign);

    /// <summary>
    /// wrapIndex is the row object and realIndex the day it shows now. With 6 rows, for example,
    /// row 2 may show day index 2 at first and index 8 after scrolling.
    /// </summary>
    private void fillRow(int wrapIndex, int realIndex) =>
        m_items[wrapIndex].setData(m_sign.days[realIndex], m_sign.getState(realIndex));

    private void showHeader(SignDays sign)
    {
        // Takes the name from the first reward group of the last day. If that day has no rewards
        // the name is null, which hides the caption. The sign-in needs at least one day, because
        // [^1] throws on an empty list.
        var finalReward = sign.days[^1].rewardList is [var groupID, ..]
            ? RewardGroupReader.getInstance().getServerRewardGroupLevelItem(groupID).nameInfo.name
            : null;
        m_gameObject.Need<AsyncImageDownload>("Banner").remotePath = sign.info.getAnalysisTexturePath();
        setText("Title", $"{sign.info.showName}");
        setText("Time", sign.getTimeStr(StringTable.getText("活动时间{0}~{1}")));
        setText("Day", $"{sign.progress.getDayNumber()}");
        setText("DayCount", $"{sign.days.Count}");
        setText("FinalReward", $"{finalReward}");
        m_gameObject.Need("Caption").Active = finalReward != null;

        void setText(string path, string text) => m_gameObject.Need<Label>(path).Text = text;
    }

    private void styleRows(ActivityInfo.BODY.Sign sign)
    {
        // Every row gets the width of the day with the most rewards, because a row shows different
        // days while the list scrolls.
        var mostRewards = sign.signDailyRewarDataList.Max(static day => day.rewardList.Count);
        foreach (var item in m_items)
        {
            item.setItemWidth(mostRewards);
            // Both colors have to parse, or the row keeps the ones it has.
            if (Color.TryParse($"{sign.bgColor}", out var background)
                && Color.TryParse($"{sign.hightlightColor}", out var highlight))
                item.setBgColor(background, highlight);
        }
    }

    /// <summary>Scrolls a day to the top, or as far as the list goes.</summary>
    private void focus(int day, int count)
    {
        var rowSize = m_wrapScrollList.wrapContent.RowSize;
        // With rows of 100, a view of 450 and 30 days, day 5 gives min(400, 2550) = 400 and day 30
        // gives min(2900, 2550) = 2550, the end of the list. With 3 days the second value is -150,
        // so the list doesn't move.
        var offset = Math.Min((day - 1) * rowSize, (count * rowSize) - m_wrapScrollList.scrollView.Panel!.ClipSize.Y);
        if (offset > 0)
            m_wrapScrollList.Move(new Vector2(0, offset));
    }

    private void handleSign(uint day)
    {
        if (!m_sign.verifyCanSign(onEnded: onClose))
            return;
        // Here a second tap during a running claim is answered with a toast.
        if (AssetsCommandModule.getInstance().hasCommand<SignInCommand>())
            Toast.middle(StringTable.getText("重复领取"));
        else
            Requests.send(new SignInCommand(m_sign.info.id, day));
    }

    /// <summary>
    /// verifyCanSign calls this too when the activity is over, so an expired sign-in makes way for
    /// the next one.
    /// </summary>
    private void onClose()
    {
        BagUIUtils.hideTip();
        m_onShowNextSign();
    }

    private sealed class SignItem
    {
        private const int SLOT_WIDTH = 120;
        private const int SLOTS_IN_TEMPLATE_WIDTH = 4;
        private const int TIP_OFFSET = 55;

        private readonly Label m_day_lbl;
        private readonly Button m_take_btn;
        private readonly Node m_hasTake_lbl;
        private readonly Sprite m_bg_sp;
        private readonly Sprite m_hightlight_sp;
        private readonly RewardSlotList m_reward;
        private readonly float m_originalWidth;
        private uint m_day;

        public SignItem(Node go, Action<uint> onSign)
        {
            m_day_lbl = go.Need<Label>("Day");
            m_take_btn = go.OnClick("Take", () => onSign(m_day)).Need<Button>();
            m_hasTake_lbl = go.Need("Taken");
            m_bg_sp = go.Need<Sprite>("Bg");
            m_hightlight_sp = go.Need<Sprite>("Highlight");
            m_reward = new RewardSlotList(go.Need("Rewards"), new Vector2(TIP_OFFSET, 0));
            m_originalWidth = m_bg_sp.Size.X;
        }

        public void setData(SignDailyRewarData day, RewardState state)
        {
            m_day = day.day;
            m_day_lbl.setNumber(day.day);
            m_reward.setData(day.rewardList);
            m_hasTake_lbl.Active = state == RewardState.HasTaken;
            // The highlight and the button also show on a day that can't be taken yet, but there
            // the button is disabled.
            m_hightlight_sp.Node.Active = m_take_btn.Node.Active = state != RewardState.HasTaken;
            m_take_btn.IsEnabled = state == RewardState.WaitTaken;
        }

        /// <summary>
        /// Starts from the width measured at creation, so repeated calls don't add up. 6 slots add
        /// 2 * 120 = 240 to it, and 3 slots take 120 away.
        /// </summary>
        public void setItemWidth(int slots) =>
            m_bg_sp.Size = m_bg_sp.Size with { X = m_originalWidth + ((slots - SLOTS_IN_TEMPLATE_WIDTH) * SLOT_WIDTH) };

        public void setBgColor(Color background, Color highlight)
        {
            m_bg_sp.Color = background;
            m_hightlight_sp.Color = highlight;
        }
    }
}
