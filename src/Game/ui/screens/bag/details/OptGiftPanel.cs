/*
 * Runs the dialog for a choice gift, from loading its rewards to sending the request. show resets
 * the choice and the count and sizes the list, whose rows are then bound to candidates by
 * HandleWrapItemInitializeCallBack. A tap on a row passes its candidate index to handleSelectItem,
 * which changes m_selectList, redraws the marks and updates the confirm button. The rows are
 * reused while scrolling, so the choice is kept in m_selectList and never in a row. onConfirm
 * closes the panel and sends the chosen indexes with the count.
 */
using System.Numerics;
using brav.audio;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.item;
using brav.vrk.optgift.command;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Lets the player pick the rewards of a choice gift, and how many gifts of the stack to open.</summary>
public sealed class OptGiftPanel
{
    private readonly Node m_gameObject;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly RewardItem[] m_rewardItemList;
    private readonly Label m_giftName_lbl;
    private readonly Label m_canSelectCount_lbl;
    private readonly Label m_count_lbl;
    private readonly Button m_confirm_btn;

    /// <summary>The indexes of the chosen rewards, in the order of choosing.</summary>
    private readonly List<int> m_selectList = [];
    /// <summary>
    /// In the order of the gift's reward ids. An index into this list is the candidate index that
    /// the rows report and the command carries.
    /// </summary>
    private List<RewardNameInfo> m_rewardInfoList = [];
    /// <summary>
    /// Null until the first show. Closing the panel doesn't clear it.
    /// </summary>
    private ChosenItem? m_gift;
    private int m_canSelectCount;
    private int m_useCount;

    public OptGiftPanel(Node go)
    {
        m_gameObject = go;
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>("bg/opGift");
        m_wrapScrollList.onWrapItemInitialize = HandleWrapItemInitializeCallBack;
        m_rewardItemList =
            [.. go.Need("bg/opGift/ScrollView/grid").Children.Select(row => new RewardItem(row, handleSelectItem))];
        m_giftName_lbl = go.Need<Label>("bg/name/Label");
        m_canSelectCount_lbl = go.Need<Label>("bg/selectCount");
        m_count_lbl = go.Need<Label>("bg/countCtrlBg/Count/Label");
        m_confirm_btn = go.OnClick("bg/confirmBtn", onConfirm).Need<Button>();
        go.OnClick("bg/canelBtn", onClose);
        go.OnClick("bg/Close_Button", onClose);
        go.OnClick("bg/countCtrlBg/add", () => setUseCount(m_useCount + 1));
        go.OnClick("bg/countCtrlBg/addTen", () => setUseCount(m_useCount + 10));
        go.OnClick("bg/countCtrlBg/decrease", () => setUseCount(m_useCount - 1));
        go.OnClick("bg/countCtrlBg/decreaseTen", () => setUseCount(m_useCount - 10));
    }

    public void show(Item gift)
    {
        var info = gift.getInfo();
        var groups = RewardGroupReader.getInstance();
        m_gameObject.Active = true;
        // Must be set before setUseCount(1) below, which checks the count against this gift's
        // stack.
        m_gift = new(gift, BAG_TYPE.BT_BAG);
        m_canSelectCount = info.body.optGift.optRewardCount;
        m_rewardInfoList = [.. info.body.optGift.rewards.Select(id => groups.getServerRewardGroupLevelItem((uint)id).nameInfo)];
        // Must happen before the rows are bound, or they would carry marks from the previous gift.
        m_selectList.Clear();
        m_giftName_lbl.Text = info.name;
        m_canSelectCount_lbl.setFormat(OptGiftStringTable.CanSelectCount, m_canSelectCount);
        setUseCount(1);
        setConfirmState();
        m_wrapScrollList.resetSize(m_rewardInfoList.Count);
    }

    public void onClose()
    {
        BagUIUtils.hideTip();
        m_gameObject.Active = false;
    }

    private void HandleWrapItemInitializeCallBack(int row, int candidate)
    {
        // The row number and the candidate index differ once the list is scrolled. The mark is set
        // again each time because the row may come from another candidate.
        m_rewardItemList[row].setData(candidate, m_rewardInfoList[candidate]);
        m_rewardItemList[row].setSelect(m_selectList.Contains(candidate));
    }

    private void handleSelectItem(int candidate)
    {
        // At the limit, a tap on another reward is ignored until one is given up. With a limit of
        // 2 and rewards 0 and 3 chosen, a tap on 5 changes nothing, while a tap on 0 leaves just
        // 3.
        if (m_selectList.Contains(candidate))
            m_selectList.Remove(candidate);
        else if (m_selectList.Count < m_canSelectCount)
            m_selectList.Add(candidate);
        foreach (var row in m_rewardItemList)
            row.setSelect(m_selectList.Contains(row.getRealIndex()));
        setConfirmState();
    }

    /// <summary>
    /// Asks for the exact number, so the player can't confirm with fewer rewards than the gift
    /// grants.
    /// </summary>
    private void setConfirmState() => m_confirm_btn.IsEnabled = m_selectList.Count == m_canSelectCount;

    /// <summary>Ignores a count that the stack doesn't allow.</summary>
    private void setUseCount(int count)
    {
        // A step past the limit is dropped and not shortened: with 5 gifts and a count of 1,
        // adding ten asks for 11 and the count stays at 1.
        if (count < 1 || count > m_gift?.find()?.count)
            return;
        m_useCount = count;
        m_count_lbl.setNumber(count);
    }

    private void onConfirm()
    {
        // The second test matters for a gift with a limit of 0: its confirm button is enabled with
        // nothing chosen, and the click ends here.
        if (m_gift == null || m_selectList.Count == 0)
            return;
        // Closing first does no harm to the request, since onClose leaves the gift, the choice and
        // the count in place.
        onClose();
        EventModule.raise<SendLockEvent>(static e => e.isLock = true);
        // Sends a copy of the choice, because the next show clears m_selectList.
        Requests.send(new OptGiftCommand(m_gift, [.. m_selectList], m_useCount));
    }

    /// <summary>A row of the list. A tap on it chooses the reward, and a tap on its slot shows the reward's tip.</summary>
    private sealed class RewardItem
    {
        private const float TIP_OFFSET = 30;

        private readonly Label m_name;
        private readonly Node m_select_go;
        private readonly PreRewardItemSlot m_slot;
        /// <summary>
        /// The candidate that the row holds at present. The click handler reads it at the time of
        /// the tap, so a reused row reports its current reward.
        /// </summary>
        private int m_realIndex;

        public RewardItem(Node go, Action<int> onSelectItem)
        {
            m_name = go.Need<Label>("name");
            m_select_go = go.Need("select");
            m_slot = new PreRewardItemSlot(0, go.Need("slot"));
            go.OnClick("slot/Collider", showTip);
            go.OnClick("", () =>
            {
                UISfxModule.getInstance().playByName("addPoint");
                onSelectItem(m_realIndex);
            });
        }

        public int getRealIndex() => m_realIndex;

        public void setData(int candidate, RewardNameInfo info)
        {
            m_realIndex = candidate;
            m_name.Text = info.name;
            m_slot.setData(info);
        }

        public void setSelect(bool isSelected) => m_select_go.Active = isSelected;

        private void showTip()
        {
            UISfxModule.getInstance().playByName("selectEquip");
            // The tip appears only during a battle, but the sound above plays in either case. The
            // tip sits 30 units to the right of the slot's origin, in the slot's own space.
            if (LocalPlayer.battle != null)
                BagUIUtils.showTip(Tip.Reward, m_slot.getData(), m_slot.getGo().ToWorld(Vector3.UnitX * TIP_OFFSET));
        }
    }
}
