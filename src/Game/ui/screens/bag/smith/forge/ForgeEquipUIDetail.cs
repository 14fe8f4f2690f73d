/*
 * Runs the forge screen: filters feed the list, the list's selection fills the target panel, and
 * the commit button sends the forge command. Forging then waits in updateForgeBar for two things,
 * a full bar and a result from showResult or from the request lock, before it shows the outcome.
 * The selected drawing is held by the target panel, so that panel has to be updated before the
 * commit button is. While the bar is shown, the button is off and the role info is locked.
 */
using brav.vrk.battle.logic.merchant.etc;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Lists the drawings of the normal or the guild forge, and forges the selected one.</summary>
public sealed class ForgeEquipUIDetail : SmithDetail
{
    private const byte FRESH_OPEN = 1;
    /// <summary>
    /// The least time that the bar runs, even if the answer comes sooner.
    /// </summary>
    private const float DURATION_MS = 1500;

    private readonly DrawingFilters m_filters;
    private readonly DrawingList m_drawings;
    private readonly TargetEquipInfo m_targetEquipInfo;
    private readonly Node m_hint;
    private readonly CommitButton m_commitButton;
    private readonly Node m_forgeBar;
    private readonly Slider m_bar;
    private readonly RequestLock m_request;
    /// <summary>
    /// Scratch list, refilled for each drawing that is checked.
    /// </summary>
    private readonly List<ConditionDetail> m_levelCondition = [];
    private TaskRun? m_forgeCo;
    /// <summary>
    /// None means that no answer has come yet, and it keeps the forge bar waiting.
    /// </summary>
    private ResultCode m_resultCode = ResultCode.None;

    public ForgeEquipUIDetail(BagUIData uiData) : base(uiData, "ForgeEquip")
    {
        m_filters = new DrawingFilters(m_go.Need("EquipGallery"), updateSelectedForgeEquipDataList);
        m_drawings = new DrawingList(m_go.Need("EquipGallery"), setupTragetEquipInfo);
        m_targetEquipInfo = new TargetEquipInfo(
            m_go.Need("TargetEquip/TargetEquipInfo"),
            drawing => showTip(Tip.Reward, drawing.getRewardNameInfo()),
            onClickMaterialHandle);
        m_hint = m_go.Need("TargetEquip/Hint");
        m_commitButton = new CommitButton(m_go.OnClick("CommitButton", onCommitClick));
        m_forgeBar = m_go.Need("TargetEquip/ForgeBar");
        m_bar = m_forgeBar.Need<Slider>("Bar/Fill");
        // Setting Failed here lets updateForgeBar finish, which would otherwise wait for a result
        // forever. A result that showResult has already stored is kept.
        m_request = new RequestLock(isWaiting =>
        {
            // A request that ends without an answer has failed.
            if (!isWaiting && m_resultCode == ResultCode.None)
                m_resultCode = ResultCode.Failed;
        });
    }

    private enum ResultCode
    {
        Success,
        Failed,
        None,
    }

    private bool isGuildForge => m_uiData.m_openForgeType == BagUIData.OpenForgeType.Guild;

    /// <param name="type">1 resets the forge; any other value returns to the selected drawing.</param>
    public override void showImp(byte type)
    {
        base.showImp(type);
        if (type != FRESH_OPEN)
        {
            // Fills the panel again because item counts and money may have changed while another
            // screen was open. The filters, the page and a running forge bar are left alone.
            setupTragetEquipInfo(m_targetEquipInfo.drawing);
            return;
        }
        // Stopped before the bar is hidden; a run left alive would go on moving the bar and show
        // its outcome over the reset screen.
        m_forgeCo?.Stop();
        setForging(false);
        // Ends in the filters' callback, which refills the list and clears the selection.
        m_filters.reset(isGuildForge ? DrawingFilters.TabType.Armour : DrawingFilters.TabType.Weapon);
    }

    public override void updateUI()
    {
        base.updateUI();

        // After a slow answer, the hero's items are updated only once the bar is gone.
        if (!m_forgeBar.Active && m_uiData.m_hero is { } hero)
            recountCosts(hero);
    }

    /// <summary>Stores the result, which is shown when the bar is full.</summary>
    public void showResult(bool isSuccess) => m_resultCode = isSuccess ? ResultCode.Success : ResultCode.Failed;

    private void updateSelectedForgeEquipDataList()
    {
        if (LocalPlayer.character?.forgeControl is not { } forge || m_uiData.m_hero is not { } hero)
            return;
        var all = isGuildForge ? forge.getGuildForgeEquipDataList() : forge.getNormalForgeEquipDataList();
        // Level conditions are checked only for drawings that pass the filters. Reversing puts the
        // last drawings of the source list on the first page.
        m_drawings.setData(all.Where(drawing => m_filters.accepts(drawing) && meetsLevelConditions(hero, drawing)).Reverse());
    }

    private bool meetsLevelConditions(BattleUnit hero, ForgeEquipData drawing)
    {
        drawing.updateConditions(m_levelCondition, DRAWING_CONDITION_TYPE.DCT_LEVEL);
        return hero.conditionControl.checkCondition(m_levelCondition);
    }

    private void setupTragetEquipInfo(ForgeEquipData? drawing)
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        // Goes before updateCommitButton, which reads the drawing and its materials from the
        // panel.
        m_targetEquipInfo.setData(drawing, hero, m_uiData.m_openForgeType);
        m_hint.Active = drawing == null;
        updateCommitButton();
        BagUIUtils.hideTip();
    }

    private void recountCosts(BattleUnit hero)
    {
        m_targetEquipInfo.updateMaterials(hero, m_uiData.m_openForgeType);
        updateCommitButton();
    }

    /// <summary>
    /// Looks at materials and money only. Level, boss and bag space are checked on the click, which
    /// names the obstacle in a toast.
    /// </summary>
    private void updateCommitButton() =>
        m_commitButton.setAffordable(
            m_targetEquipInfo.drawing is { } drawing && m_targetEquipInfo.checkMaterials() && canPay(drawing));

    /// <summary>
    /// Makes no toast of its own, because it also runs on each refresh of the button.
    /// </summary>
    private bool canPay(ForgeEquipData drawing) =>
        BagUIUtils.checkCost(drawing.getCurrencyCost(), m_uiData.m_hero, showToast: false);

    private void onCommitClick()
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        if (m_targetEquipInfo.drawing is not { } drawing)
            Toast.low(ForgeEquip_SelectDrawing);
        else if (findObstacle(drawing, hero) is { } obstacle)
            Toast.low(obstacle);
        else if (!hero.asHero().bag.getSparePos(out _, out _))
            Toast.low(CommonStringTable.ErrorFullBag);
        else
            startForging(drawing, hero);
    }

    private void startForging(ForgeEquipData drawing, BattleUnit hero)
    {
        // Cleared before the command goes out, so that the last result can't end the new bar and
        // the new answer isn't wiped.
        m_resultCode = ResultCode.None;
        BagCommand.sendForgeEquipCommand(drawing.getID());
        m_request.hold();
        BagUIUtils.hideTip();
        m_forgeCo = m_uiData.Run(updateForgeBar(hero.getBattle().frame, hero));
    }

    /// <summary>
    /// Returns the first unmet demand in the order materials, level, boss, money, or null when none
    /// is left.
    /// </summary>
    private LangText? findObstacle(ForgeEquipData drawing, BattleUnit hero)
    {
        if (!m_targetEquipInfo.checkMaterials())
            return ForgeEquip_ItemNotMeet;
        if (hero.attribute.level < drawing.getLevel())
            return ForgeEquip_LevelNotMeet;
        if (!m_targetEquipInfo.checkBoss(hero))
            return ForgeEquip_ConditionsBOSSNoKill;
        return canPay(drawing) ? null : ForgeEquip_MoneyNotMeet;
    }

    private IEnumerator<Wait> updateForgeBar(FrameSynchr frames, BattleUnit hero)
    {
        var startFrame = frames.currentFrame;
        // Also sets the bar to 0, without which a bar left full by the last forging could end the
        // loop at once.
        setForging(true);
        // An answer after 300 ms still waits for the full bar, and a full bar still waits for a
        // late answer.
        while (m_bar.Value < 1 || m_resultCode == ResultCode.None)
        {
            yield return Wait.NextFrame;
            // Progress follows battle frames: at 50 ms a frame, 15 frames give 50 * 15 / 1500 =
            // 0.5, and 30 frames fill the bar.
            m_bar.Value = frames.m_frameDelta * (frames.currentFrame - startFrame) / DURATION_MS;
        }
        showOutcome(hero);
    }

    private void showOutcome(BattleUnit hero)
    {
        var isSuccess = m_resultCode == ResultCode.Success;
        Toast.low(isSuccess ? ForgeEquip_ForgeSuccess : ForgeEquip_ForgeFail);
        if (isSuccess)
            m_targetEquipInfo.showResult();
        // Makes up for the recounts that updateUI skipped while the bar was shown.
        recountCosts(hero);
        setForging(false);
        m_uiData.setupGrids();
    }

    private void setForging(bool isForging)
    {
        m_bar.Value = 0;
        m_forgeBar.Active = isForging;
        m_commitButton.setEnabled(!isForging);
        if (isForging)
            m_uiData.lockRoleInfo();
        else
            m_uiData.unlockRoleInfo();
    }

    private void onClickMaterialHandle(ItemInfo material)
    {
        // Without a battle or a shop link for the material, the tap does nothing.
        if (m_uiData.m_battle?.battleShopControl.findShopLinkData(material.id) is not { } link)
            return;
        link.onLinkHandle = openShop;
        showTip(Tip.ForgeMaterial, link);
    }

    private void openShop(BattleShopControl.ShopLinkData link)
    {
        // The merchant's unit must be in the battle at the moment of the click; the link alone
        // doesn't prove that.
        if (m_uiData.m_battle?.unitPool.getUnit(link.uintID) == null)
        {
            Toast.middle(ForgeEquip_MerchantError);
            return;
        }
        BagUIUtils.hideTip();
        // A unit that isn't a merchant opens the shop screen with an empty shop list.
        m_uiData.m_shopIDList = MerchantInfoReader.getInstance().isMerchant(link.uintID) ? [link.shopID] : [];
        m_uiData.changeDetailType(BagUIData.DetailType.RegularShop, 0);
        m_uiData.updateUIDetail();
    }
}
