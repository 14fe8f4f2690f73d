using Assets.Scripts.game.ui.uidata.raid;
using brav.audio;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.net.command;
using brav.vrk.item;
using brav.vrk.mpraid.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.raid.e;

namespace game.ui.uidata.raid;

/// <summary>
/// Shows the character's queued rewards one after the other until all are claimed. The reward of a team raid is only taken
/// from the server when it is claimed, and can be rolled again once for a price.
/// </summary>
public sealed partial class RaidRewardUIData : UIBaseData
{
    [RowOf<MPRaidResetInfo>] private const uint RESET_PRICE_ROW = 1;

    private RewardGrid m_grid;
    private Node m_bg;
    private Node m_rewardGroup;
    private Node m_bgEffects;
    private Label m_context;
    private Grid m_buttonGrid;
    private Button m_refresh_button;
    private Param m_param;
    private TaskRun? m_delayedShow;

    /// <summary>The entry on display; null from its claim until the next one is shown.</summary>
    private UIRewardData? m_currentData;

    /// <summary>Held while the server takes or rolls a raid's reward; whatever comes of that, the next entry follows.</summary>
    private RequestLock m_request;

    private static Queue<UIRewardData>? queue => LocalPlayer.character?.item.uiRewardDataList;

    /// <summary>Does nothing while the popup is shown. With an empty queue it closes again at once.</summary>
    public static void open(Param param)
    {
        if (param.overlay)
            UIModule.getInstance().openOverlay(UIPaths.RAID_REWARD, param);
        else
            UIModule.getInstance().open(UIPaths.RAID_REWARD, param);
    }

    /// <summary>Opens the popup if any rewards are queued.</summary>
    public static void open(int pageSize, bool isOverlay)
    {
        if (queue?.Count > 0)
            open(new Param { numPerPage = pageSize, overlay = isOverlay });
    }

    /// <summary>Opens the popup over the amulet lottery, with that lottery's effect.</summary>
    public static void openAmuletLottery(int pageSize) =>
        open(new Param
        {
            type = UIRewardType.AmuletLottery,
            showType = ShowEffectType.AmuletLottery,
            numPerPage = pageSize,
            hideBg = true,
        });

    protected override void Initialize()
    {
        m_rewardGroup = Node.Need("Group");
        m_grid = new RewardGrid(this, m_rewardGroup.Need("Rewards"), Node.Need("Tips"));
        m_bg = Node.Need("Bg");
        m_bgEffects = Node.Need("bgEffect");
        m_context = m_rewardGroup.Need<Label>("Context");
        m_buttonGrid = m_rewardGroup.Need<Grid>("Buttons");
        m_rewardGroup.OnClick("Buttons/Claim", claim);
        m_refresh_button = m_rewardGroup.OnClick("Buttons/Refresh", refresh).Need<Button>();
        m_request = new RequestLock(isHeld =>
        {
            if (!isHeld && shown)
                showNext();
        });
    }

    protected override void ShowImp()
    {
        m_param = (Param)args!;
        m_currentData = null;
        m_rewardGroup.Active = false;
        UIParticle.playParticle(Node, UIParticle.Type.IDLE);
        foreach (var (index, holder) in m_bgEffects.Children.Index())
            holder.Active = m_param.showType != ShowEffectType.NoEffect && index == (int)m_param.type;
        if (queue?.Count > 0)
            showNext();
        else
            Run(finishNextFrame());
    }

    protected override void HideImp() => m_grid.resetItems();

    /// <summary>A window can only be closed once it counts as shown.</summary>
    private IEnumerator<Wait> finishNextFrame()
    {
        yield return Wait.NextFrame;
        showNext();
    }

    private void showNext()
    {
        if (queue is not { Count: > 0 } entries)
        {
            EventModule.raise<FinishGetRewardEvent>();
            closeSelf();
            return;
        }

        m_bg.Active = !m_param.hideBg;
        UIParticle.playParticle(m_bgEffects.GetChild((int)m_param.type)!, UIParticle.Type.ACTIVE);
        m_delayedShow?.Stop();
        if (m_param.type == UIRewardType.Normal)
            showRewards(entries.Peek());
        else
            m_delayedShow = Run(delayShow(entries.Peek(), m_param.duration < 0 ? UIParticle.duration : m_param.duration));
    }

    private IEnumerator<Wait> delayShow(UIRewardData entry, float seconds)
    {
        yield return Wait.Seconds(seconds);
        showRewards(entry);
    }

    /// <summary>The entry may have nothing to show, such as a raid's reward of experience alone, but it still has to be claimed.</summary>
    private void showRewards(UIRewardData entry)
    {
        m_currentData = entry;
        m_rewardGroup.Active = true;
        m_context.Text = entry.name;
        UISfxModule.getInstance().playByName("uiReward");

        m_refresh_button.Node.Active = entry is { type: DIFFICULTY_TYPE.DT_TEAMRAID, refresh: false };
        if (m_refresh_button.Node.Active)
            showRefreshPrice(MPRaidResetInfoReader.getInstance().getItem(RESET_PRICE_ROW)!.costs[0]);
        m_buttonGrid.Reposition();
        m_grid.show(entry.rewardData, m_param.numPerPage);
        if (m_param is { type: UIRewardType.Lottery, lotteryFlip: true })
            m_grid.flipRepeatedFashions(LocalPlayer.character!.lotteryControl);
        UIParticle.playParticle(Node, UIParticle.Type.ACTIVE);
    }

    private void showRefreshPrice(CostDetail price)
    {
        m_refresh_button.Node.Need<Sprite>("Cost/Icon").showCostIcon(price);
        m_refresh_button.Node.Need<Label>("Cost/Num").Text = price.costItemCount.ToString();
        m_refresh_button.SetLook(BagUIUtils.checkCost(price, LocalPlayer.hero, showToast: true)
            ? ButtonLook.Normal
            : ButtonLook.Disabled);
    }

    private void claim()
    {
        if (m_currentData is not { type: var type })
            return;
        if (m_param.showType == ShowEffectType.AmuletLottery)
            EventModule.raise<FinishClaimAmuletRewardEvent>();
        removeCurrentReward();
        if (type != DIFFICULTY_TYPE.DT_TEAMRAID)
        {
            showNext();
            return;
        }

        Requests.send(LocalPlayer.isInLobby
            ? new TakeInstanceRewardCommand()
            : new NoCheckTakeInstanceRewardCommand());
        Toast.low(RaidStringTable.RewardsToMailbox, ToastLength.Long);
        m_request.hold();
    }

    private void refresh()
    {
        if (m_refresh_button.Look == ButtonLook.Disabled)
        {
            Toast.middle(CommonStringTable.NotEnoughGcash);
        }
        else if (m_currentData != null)
        {
            removeCurrentReward();
            m_request.send(new ResetInstanceRewardCommand());
        }
    }

    private void removeCurrentReward()
    {
        if (queue?.TryDequeue(out var head) == true)
        {
            debuger.assert(head == m_currentData, "dequeue data is changed");
            ClassObjectPool<UIRewardData>.getInstance().release(head);
        }
        m_currentData = null;
    }
}
