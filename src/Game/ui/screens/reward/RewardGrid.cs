/*
 * Lays out the rewards of one entry in up to ten slots and pages through the rest.
 * RaidRewardUIData calls show for each entry and, for some lotteries, flipRepeatedFashions right
 * after it. updateRewards fills the slots of a page and replays the scale tween, whose end
 * triggers the slot effects. Flips run as coroutines on the screen, and resetItems must stop them
 * before the slots are used for another entry.
 */
using System.Numerics;
using brav.vrk.amulet.e;
using brav.vrk.item;
using brav.vrk.lottery;
using Engine;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.raid;

/// <summary>The pages of slots that show one entry of the reward popup.</summary>
internal sealed class RewardGrid
{
    /// <summary>
    /// Both the number of slot nodes and the upper limit for a page.
    /// </summary>
    private const int MAX_REWARD_CNT = 10;
    private const double FLIP_DELAY = 1;
    private const double FLIP_SECONDS = 0.3;

    private readonly UIBaseData m_screen;
    private readonly Grid m_grid;
    private readonly Tween m_tween;
    private readonly PageButton m_page;
    private readonly Node m_tipsAnchor;
    private readonly RewardItemSlot[] m_slots;
    private readonly List<TaskRun> m_flips = [];

    /// <summary>A copy, because a claimed entry goes back to its pool while it is still on display.</summary>
    private readonly ServerRewardData m_rewards = new();

    private int m_numPerPage;

    public RewardGrid(UIBaseData screen, Node node, Node tipsAnchor)
    {
        m_screen = screen;
        m_tipsAnchor = tipsAnchor;
        m_grid = node.Need<Grid>("Grid");
        m_tween = node.Need<TweenScale>();
        m_page = new PageButton(node.Need("Page")) { onChangePageHandle = updateRewards };
        m_slots = m_grid.Node.numbered("Item", MAX_REWARD_CNT, (node, i) => new RewardItemSlot(i, node));
        // The slot's data is read at the press, so the tip matches the current page or a flipped
        // reward.
        foreach (var slot in m_slots)
            slot.whenPressed(() => showTip(slot.getData()));
        m_tween.Finished += _ => showSlotEffect();
    }

    /// <summary>
    /// The order matters: old flips stop before the slots are refilled, and fixPagePos comes last
    /// because it measures the slots that the first page has made active and arranged.
    /// </summary>
    public void show(ServerRewardData rewards, int numPerPage)
    {
        resetItems();
        m_rewards.copyFrom(rewards);
        m_numPerPage = Math.Clamp(numPerPage, 1, MAX_REWARD_CNT);
        updateRewards(page: 1);
        fixPagePos();
    }

    /// <summary>
    /// Must follow show, because it treats slot i as draw i, which holds only on the first page. A
    /// repeat without a recovery reward isn't flipped.
    /// </summary>
    public void flipRepeatedFashions(LotteryControl lottery)
    {
        for (var i = 0; i < m_numPerPage; i++)
            if (lottery.isRepeat(i) && lottery.getRecoverRewardID(i) is { } recovery)
                m_flips.Add(m_screen.Run(flipReward(m_slots[i], recovery)));
    }

    public void resetItems()
    {
        m_flips.ForEach(static flip => flip.Stop());
        m_flips.Clear();
        // A flip stopped halfway leaves its slot narrow, so the full width is restored.
        foreach (var slot in m_slots)
            slot.getGo().LocalScale = Vector3.One;
    }

    /// <summary>Narrows the slot to nothing, changes its reward and widens it again, like a card that is turned over.</summary>
    private static IEnumerator<Wait> flipReward(RewardItemSlot slot, RewardBagItem recovery)
    {
        yield return Wait.Seconds(FLIP_DELAY);
        var back = new UIRewardItem();
        back.initByRewardBagItem(recovery);
        for (double start = World.Now, turned = 0; turned < 1;)
        {
            yield return Wait.NextFrame;
            turned = Math.Min((World.Now - start) / FLIP_SECONDS, 1);
            // The reward changes at the halfway point, when the slot is narrowest; the comparison
            // keeps it from being set again on each later frame.
            if (turned >= 0.5 && slot.getData() != back)
                slot.setData(back);
            // The width follows the absolute cosine: 1 at the start, about 0.71 at a quarter, 0 at
            // half and 1 at the end. Capping turned at 1 makes the last frame end at full width.
            slot.getGo().LocalScale = new Vector3((float)Math.Abs(Math.Cos(turned * Math.PI)), 1, 1);
        }
    }

    private void updateRewards(int page)
    {
        // 23 rewards at 10 a page give 3 pages, the last with slots 0 to 2 active. An empty entry
        // still counts as one page, which keeps the clamp below valid.
        var pages = Math.Max(m_rewards.Count.dividedRoundingUp(m_numPerPage), 1);
        page = Math.Clamp(page, 1, pages);
        m_page.setData(pages, page);
        foreach (var (position, slot) in m_slots.Index())
        {
            var index = (m_numPerPage * (page - 1)) + position;
            slot.setActive(position < m_numPerPage && index < m_rewards.Count);
            if (slot.activeSelf())
                slot.setData(m_rewards[index]);
        }
        m_grid.Reposition();
        m_tween.replay();
    }

    /// <summary>Puts the arrows beside the outermost slots of the first page. They stay there on a shorter last page.</summary>
    private void fixPagePos()
    {
        // The appended 0 keeps Min and Max from failing when no slot is active.
        var columns = m_slots
            .Where(static slot => slot.activeSelf())
            .Select(static slot => slot.getGo().LocalPosition.X)
            .Append(0)
            .ToList();
        m_page.setShiftPosition(new Vector3(columns.Min(), 0, 0), new Vector3(columns.Max(), 0, 0));
    }

    private void showSlotEffect()
    {
        foreach (var slot in m_slots.Where(static slot => slot.activeSelf()))
            slot.showEffect();
    }

    private void showTip(UIRewardItem? reward)
    {
        (Tip kind, object? data) = reward?.getType() switch
        {
            null or UIRewardType.ITEMINFO => (Tip.Item, null),
            UIRewardType.ITEM when reward.getItem() is { } item && item.isType(ITEM_TYPE.IT_EQUIP) => (Tip.Equip, item),
            UIRewardType.MOKUAI => (Tip.Mokuai, reward.getMokuai()),
            UIRewardType.AMULET or UIRewardType.CHIP => (Tip.Amulet, reward.getAmuletChip()),
            _ => (Tip.Item, (object?)reward.getItemInfo()),
        };
        // Without a reward, or for one of type ITEMINFO, there is no data and no tip opens.
        if (data == null)
            return;
        BagUIUtils.showTip(kind, data, m_tipsAnchor.WorldPosition, LocalPlayer.hero);
        if (kind == Tip.Amulet)
            EventModule.raise<HideAmuletTipButtonsEvent>();
    }
}
