using brav.vrk.amulet.e;
using Engine;
using Engine.Widgets;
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

    private void initializeAmulets()
    {
        m_amuletDetail = getDetail<AmuletBagUIDetail>();
        m_lotteryPanel = new AmuletLotteryPanel(Node.Need("AmuletLotteryPanel"), this) { closeAction = _ => onFinishLotteryEnd() };
        m_reAttrPanel = new AmuletReAttrPanel(Node.Need("AmuletReAttrPanel"));
        m_reSlotPanel = new AmuletReSlotPanel(Node.Need("AmuletReSlotPanel"));
        m_upLevelPanel = new AmuletUpLevelPanel(Node.Need("AmuletUpLevelPanel"));
        m_chipUpOrderPanel = new ChipUpOrderPanel(Node.Need("ChipUpOrderPanel"));
        m_funcPanel = new AmuletFuncPanel(Node.Need("AmuletFuncPanel"));
        m_amuletGuide = Node.OnClick(TABS + "Amulet/TutorialGuide", onClickAmuletGuide);

        m_tabAmulet.showLotteryPanel = m_lotteryPanel.show;
        m_tabAmulet.onClickFunction = m_funcPanel.show;
        m_amuletDetail.feedOpenPanel = item => getOperationPanel(m_amuletDetail.m_dcType)?.feed(item);

        takeEvent<FinishClaimAmuletRewardEvent>(_ => m_lotteryPanel.onClaimAmulet());
        takeEvent<OpenAmuletReplaceUIEvent>(onAmuletOpenReplaceUI);
        takeAnswer<FinishAmuletLotteryEvent>(onFinishAmuletLottery);
        takeEvent<RefreshAmuletUIEvent>(_ => onRefreshAmuletUI());
        // A swap or a change in place deletes nothing, so it raises only these.
        registerEvent<HaveAmuletEvent>(_ => onAmuletsChanged());
        registerEvent<HaveChipEvent>(_ => onAmuletsChanged());
        takeEvent<FinishAmuletFenJieEvent>(_ => onFinishAmuletFenJie());
        takeEvent<FinishAmuletUpLevelEvent>(onFinishAmuletUpLevel);
        takeEvent<FinishChipUpOrderEvent>(onFinishChipUpOrder);
        takeAnswer<FinishChipUpFastEvent>(_ => onFinishChipUpFast());
        takeEvent<FinishReplaceAmuletAttrEvent>(onFinishReplaceAnuletAttr);
        takeEvent<FinishReplaceAmuletSlotEvent>(onFinishReplaceAmuletSlot);
    }

    private void resetAmuletPanels(BattleUnit hero)
    {
        hideAllAttrPanel();
        m_lotteryPanel.close();
        m_funcPanel.hide();
        m_tabAmulet.setColliderEnable(!hero.isInLobby());
    }

    /// <summary>Also ends the lesson if its free draw was refused, because the panel offers no other draw until then.</summary>
    private void onFinishLotteryEnd()
    {
        if (!LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_AMULET_LOTTERY))
            BagTutorial.complete(TUTORIAL_FLAG.TF_AMULET_LOTTERY);
    }

    /// <summary>Shows the note that ends the lesson, if that is due.</summary>
    private void showAmuletGuide() => m_amuletGuide.Active =
        LocalPlayer.isInLobby && LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_EQUIP_CHIP) && !LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_FINISH_AMULET);

    private void onClickAmuletGuide()
    {
        m_amuletGuide.Active = false;
        BagTutorial.complete(TUTORIAL_FLAG.TF_FINISH_AMULET);
    }

    private AmuletOperationPanel? getOperationPanel(DoubleClickType type) => type switch
    {
        DoubleClickType.ReAttr => m_reAttrPanel,
        DoubleClickType.ReSlot => m_reSlotPanel,
        DoubleClickType.AmuletUpLevel => m_upLevelPanel,
        DoubleClickType.ChipUpOrder => m_chipUpOrderPanel,
        _ => null,
    };

    private void onAmuletOpenReplaceUI(OpenAmuletReplaceUIEvent e)
    {
        hideAllTips();
        hideAllAttrPanel();
        if (getOperationPanel(e.type) is { } panel)
        {
            m_amuletDetail.changeBag(panel == m_chipUpOrderPanel ? AmuletType.Chip : AmuletType.Amulet);
            panel.show(e.item);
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

    private void onAmuletsChanged()
    {
        onRefreshAmuletUI();
        // Before that, the draw's amulets are still arriving.
        if (m_hero is { } hero && hero.hasFlag(TUTORIAL_FLAG.TF_AMULET_LOTTERY))
            BagTutorial.checkWornAmulets(hero);
    }

    private void onRefreshAmuletUI()
    {
        if (m_tabAmulet.isActive())
            m_tabAmulet.updateUI();
        if (m_currDetailType == DetailType.Amulet)
            m_amuletDetail.updateUI();
    }

    private void onFinishAmuletLottery(FinishAmuletLotteryEvent e)
    {
        m_lotteryPanel.updateUI();
        m_amuletDetail.updateResource();
        if (e.isSpecialLottery)
            RaidRewardUIData.openAmuletLottery(LOTTERY_REWARDS_PER_PAGE);
        else
            RaidRewardUIData.open(LOTTERY_REWARDS_PER_PAGE, isOverlay: false);
    }

    private void onFinishAmuletFenJie()
    {
        m_amuletDetail.onFinishAmuletFenJie();
        getOperationPanel(m_amuletDetail.m_dcType)?.reload();
    }

    private void onFinishAmuletUpLevel(FinishAmuletUpLevelEvent e)
    {
        if (showChangedAmulet(m_upLevelPanel, e.itemPos))
            restartEffect(m_upLevelPanel);
    }

    private void onFinishChipUpOrder(FinishChipUpOrderEvent e)
    {
        AmuletUIUtils.playSound("putGem");
        if (!m_chipUpOrderPanel.holds(e.uuid))
        {
            m_chipUpOrderPanel.reload();
            return;
        }
        m_chipUpOrderPanel.setData(e.item);
        m_chipUpOrderPanel.playEffects();
    }

    private void onFinishChipUpFast()
    {
        m_amuletDetail.reset();
        m_amuletDetail.playChipUpFastEffects();
        // The chip in the panel may have been used up, and another may lie at its position now.
        m_chipUpOrderPanel.setData(null);
    }

    private void onFinishReplaceAnuletAttr(FinishReplaceAmuletAttrEvent e)
    {
        Toast.low(AmuletStringTable.ReplaceSuccess);
        if (!showChangedAmulet(m_reAttrPanel, e.itemPos))
            return;
        m_reAttrPanel.showChange(e.srcValue);
        restartEffect(m_reAttrPanel);
    }

    private void onFinishReplaceAmuletSlot(FinishReplaceAmuletSlotEvent e)
    {
        Toast.low(e.code == 0 ? AmuletStringTable.ReplaceSuccess : AmuletStringTable.ReplaceFailed);
        if (e.code != 0)
            return;
        if (showChangedAmulet(m_reSlotPanel, e.itemPos))
            m_reSlotPanel.playEffects(e.slotIndex);
    }

    /// <returns>False if the player has put another amulet into the panel, or none.</returns>
    private bool showChangedAmulet(AmuletOperationPanel panel, int itemPos)
    {
        m_amuletDetail.updateResource();
        panel.reload();
        return AmuletUIUtils.amulets?.findAmuletItemByPos(itemPos) is { } changed && panel.holds(changed.getUuid());
    }

    private void restartEffect(AmuletOperationPanel panel)
    {
        panel.playEffects();
        m_EffectCo?.Stop();
        m_EffectCo = Run(panel.startFinishEffectDuty(UIParticle.duration));
    }
}
