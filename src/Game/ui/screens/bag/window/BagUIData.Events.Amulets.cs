using System.Numerics;
using brav.vrk.amulet.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.battle;
using game.ui.uidata.raid;
using static game.ui.uidata.bag.BagUIData.AmuletBagUIDetail;

namespace game.ui.uidata.bag;

// Connects the amulet tab, the amulet detail and the amulet panels with each other and with the server's answers.
public sealed partial class BagUIData
{
    /// <summary>The pages of the amulet bag.</summary>
    public enum AmuletType
    {
        Amulet,
        Chip,
    }

    private const int LOTTERY_REWARDS_PER_PAGE = 10;

    private AmuletBagUIDetail m_amuletDetail;
    private AmuletLotteryPanel m_lotteryPanel;
    private AmuletReAttrPanel m_reAttrPanel;
    private AmuletReSlotPanel m_reSlotPanel;
    private AmuletUpLevelPanel m_upLevelPanel;
    private ChipUpOrderPanel m_chipUpOrderPanel;
    private AmuletFuncPanel m_funcPanel;
    private Node m_amuletGuide;
    private TaskRun? m_EffectCo;

    /// <param name="isFinished">The amulet was dropped on the last slot of the lesson.</param>
    public void onDragAmuletEnd(bool isFinished) => advanceLesson(TUTORIAL_FLAG.TF_EQUIP_AMULET, isFinished);

    /// <param name="isFinished">The chip was dropped on the last slot of the lesson.</param>
    public void onDragChipEnd(bool isFinished)
    {
        advanceLesson(TUTORIAL_FLAG.TF_EQUIP_CHIP, isFinished);
        if (isFinished && !LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_FINISH_AMULET))
            m_amuletGuide.Active = true;
    }

    private void initializeAmulets()
    {
        m_amuletDetail = getDetail<AmuletBagUIDetail>();
        m_lotteryPanel = new AmuletLotteryPanel(Node.Need("AmuletLotteryPanel")) { closeAction = _ => onFinishLotteryEnd() };
        m_reAttrPanel = new AmuletReAttrPanel(Node.Need("AmuletReAttrPanel"));
        m_reSlotPanel = new AmuletReSlotPanel(Node.Need("AmuletReSlotPanel"));
        m_upLevelPanel = new AmuletUpLevelPanel(Node.Need("AmuletUpLevelPanel"));
        m_chipUpOrderPanel = new ChipUpOrderPanel(Node.Need("ChipUpOrderPanel"));
        m_funcPanel = new AmuletFuncPanel(Node.Need("AmuletFuncPanel"));
        m_amuletGuide = Node.OnClick(TABS + "Amulet/TutorialGuide", onClickAmuletGuide);

        m_tabAmulet.showLotteryPanel = m_lotteryPanel.show;
        m_tabAmulet.onAmuletUpLevel = openAmuletDevelop;
        m_tabAmulet.onClickFunction = m_funcPanel.show;
        m_amuletDetail.autoPutAttrSlot = autoPutAttrSlot;
        m_amuletDetail.autoUpLevelSlot = autoUpLevelSolt;
        m_amuletDetail.autoChipUpOrderSlot = m_chipUpOrderPanel.setData;

        take<FinishClaimAmuletRewardEvent>(_ => m_lotteryPanel.onClaimAmulet());
        take<OpenAmuletReplaceUIEvent>(onAmuletOpenReplaceUI);
        takeAnswer<FinishAmuletLotteryEvent>(onFinishAmuletLottery);
        takeAnswer<RefreshAmuletUIEvent>(_ => onRefreshAmuletUI());
        takeAnswer<FinishAmuletFenJieEvent>(_ => onFinishAmuletFenJie());
        takeAnswer<FinishAmuletUpLevelEvent>(onFinishAmuletUpLevel);
        takeAnswer<FinishChipUpOrderEvent>(onFinishChipUpOrder);
        takeAnswer<FinishChipUpFastEvent>(_ => onFinishChipUpFast());
        takeAnswer<FinishReplaceAmuletAttrEvent>(onFinishReplaceAnuletAttr);
        takeAnswer<FinishReplaceAmuletSlotEvent>(onFinishReplaceAmuletSlot);
    }

    private void resetAmuletPanels(BattleUnit hero)
    {
        m_upLevelPanel.close();
        m_chipUpOrderPanel.close();
        m_reAttrPanel.close();
        m_reSlotPanel.close();
        m_lotteryPanel.close();
        m_funcPanel.hide();
        m_tabAmulet.setColliderEnable(!hero.isInLobby());
    }

    private void advanceLesson(TUTORIAL_FLAG flag, bool isFinished)
    {
        setTutorialDirty();
        if (isFinished && !LocalPlayer.hasFlag(flag))
            BagTutorial.complete(flag);
    }

    private void onFinishLotteryEnd() => advanceLesson(TUTORIAL_FLAG.TF_AMULET_LOTTERY, isFinished: true);

    private void onClickAmuletGuide()
    {
        m_amuletGuide.Active = false;
        BagTutorial.complete(TUTORIAL_FLAG.TF_FINISH_AMULET);
    }

    // Without an item, this hides the tip.
    private void openAmuletDevelop(Item? item, Vector3 position) => BagUIUtils.showTip(Tip.Amulet, item, position, m_hero, "");

    private void autoPutAttrSlot(Item? item)
    {
        m_reAttrPanel.setData(item);
        m_reAttrPanel.updateUI();
    }

    private void autoUpLevelSolt(Item? item)
    {
        m_upLevelPanel.setData(item);
        m_upLevelPanel.updateUI();
    }

    private void onAmuletOpenReplaceUI(OpenAmuletReplaceUIEvent e)
    {
        hideAllTips();
        hideAllAttrPanel();
        AmuletOperationPanel? panel = e.type switch
        {
            DoubleClickType.ReAttr => m_reAttrPanel,
            DoubleClickType.ReSlot => m_reSlotPanel,
            DoubleClickType.AmuletUpLevel => m_upLevelPanel,
            DoubleClickType.ChipUpOrder => m_chipUpOrderPanel,
            _ => null,
        };
        if (panel != null)
        {
            m_amuletDetail.changeBag(panel == m_chipUpOrderPanel ? AmuletType.Chip : AmuletType.Amulet);
            panel.setData(e.item);
            panel.show();
        }
        m_amuletDetail.m_dcType = e.type;
    }

    private void hideAllAttrPanel()
    {
        m_reAttrPanel.hide();
        m_reSlotPanel.hide();
        m_upLevelPanel.hide();
        m_chipUpOrderPanel.hide();
    }

    private void onRefreshAmuletUI()
    {
        if (m_tabAmulet.isActive())
            m_tabAmulet.updateUI();
        updateUIDetail();
    }

    private void onFinishAmuletLottery(FinishAmuletLotteryEvent e)
    {
        m_lotteryPanel.updateUI();
        if (!e.isSpecialLottery)
        {
            RaidRewardUIData.open(LOTTERY_REWARDS_PER_PAGE, isOverlay: false);
            return;
        }
        showAmuletBalances();
        RaidRewardUIData.openAmuletLottery(LOTTERY_REWARDS_PER_PAGE);
    }

    private void onFinishAmuletFenJie()
    {
        showAmuletBalances();
        m_amuletDetail.playFenJieEffect();
        m_amuletDetail.onFinishAmuletFenJie();
        m_amuletDetail.m_curPageIndex = 1;
        redrawAmuletBag();
        m_upLevelPanel.updateUI();
    }

    private void onFinishAmuletUpLevel(FinishAmuletUpLevelEvent e)
    {
        showAmuletBalances();
        autoUpLevelSolt(findAmulet(e.itemPos));
        m_upLevelPanel.playEffects();
        restartEffect(m_upLevelPanel);
    }

    private void onFinishChipUpOrder(FinishChipUpOrderEvent e)
    {
        m_chipUpOrderPanel.setData(e.item);
        m_chipUpOrderPanel.playEffects();
    }

    private void onFinishChipUpFast()
    {
        m_amuletDetail.m_curPageIndex = 1;
        redrawAmuletBag();
        m_amuletDetail.playChipUpFastEffects();
    }

    private void onFinishReplaceAnuletAttr(FinishReplaceAmuletAttrEvent e)
    {
        showAmuletBalances();
        redrawAmuletBag();
        m_reAttrPanel.srcAttr = e.srcValue;
        autoPutAttrSlot(findAmulet(e.itemPos));
        m_reAttrPanel.playEffects();
        restartEffect(m_reAttrPanel);
        BagToast.low(AmuletStringTable.ReplaceSuccess);
    }

    private void onFinishReplaceAmuletSlot(FinishReplaceAmuletSlotEvent e)
    {
        BagToast.low(e.code == 0 ? AmuletStringTable.ReplaceSuccess : AmuletStringTable.ReplaceFailed);
        if (e.code != 0)
            return;
        showAmuletBalances();
        m_reSlotPanel.setData(findAmulet(e.itemPos));
        m_reSlotPanel.updateUI();
        m_reSlotPanel.playEffects(e.slotIndex);
    }

    private static Item? findAmulet(int itemPos) => LocalPlayer.account?.amuletControl.findAmuletItemByPos(itemPos);

    private void showAmuletBalances()
    {
        if (LocalPlayer.account?.amuletControl is { } amulets)
            m_amuletDetail.setExpFragment(amulets.amuletExp, amulets.amuletFragment);
    }

    private void redrawAmuletBag()
    {
        m_amuletDetail.updateTotalData();
        m_amuletDetail.updateData();
    }

    private void restartEffect(AmuletOperationPanel panel)
    {
        m_EffectCo?.Stop();
        m_EffectCo = Run(panel.startFinishEffectDuty(UIParticle.duration));
    }
}
