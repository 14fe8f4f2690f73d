/*
 * Drives the panel that spends costs to raise a piece's affix experience. Pressing the commit
 * button starts the task sendWhileHeld, which sends one request per round through doIntensifyEquip
 * until the button is released, a request is refused, the panel is hidden or the affix reaches its
 * top level. Answers come back in showResult, which plays the effects and moves the bar. The
 * levels and costs are redrawn separately, by updateUI through setupIntensifyEquip.
 * m_finishIntensify links the two directions: sending clears it and an answer sets it.
 */
using brav.audio;
using Engine;
using Engine.Widgets;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Adds experience to the affix of a piece, one step for each press and more while the button is held.</summary>
public sealed class IntensifyEquipUIDetail : WorkbenchDetail
{
    /// <summary>
    /// The pause after the first request is longer than the later ones, which leaves time to
    /// release the button after a single step.
    /// </summary>
    private const double TRIGGER_SECONDS = 1;
    private const double INTERVAL_SECONDS = 0.8;
    private const uint BIG_GAIN = 30;

    private readonly AffixInfo m_curAffixInfo;
    private readonly AffixInfo m_newAffixInfo;
    private readonly AffixExpBar m_bar;
    private readonly NumberGroup m_smallNumbers;
    private readonly NumberGroup m_bigNumbers;
    private readonly PriceButton m_commitButton;
    private readonly UIStepGuide m_stepGuide;
    private TaskRun? m_sendCo;

    /// <summary>False while an answer is awaited.</summary>
    private bool m_finishIntensify = true;

    public IntensifyEquipUIDetail(BagUIData uiData) : base(uiData, "IntensifyEquip", static go => new IntensifyEquipSlot(0, go))
    {
        m_curAffixInfo = new AffixInfo(m_go.Need("Info/Current"));
        m_newAffixInfo = new AffixInfo(m_go.Need("Info/New"));
        m_bar = new AffixExpBar(m_go.Need("Info/Bar_bg"), uiData);
        m_smallNumbers = new NumberGroup(m_go.Need("SmallGroup"), uiData);
        m_bigNumbers = new NumberGroup(m_go.Need("BigGroup"), uiData);
        m_commitButton = new PriceButton(m_go.OnPress("CommitButton", onPressCommit));
        m_stepGuide = createGuide(GuideFlag.BAG_GUIDE_INTENSIFY);
    }

    protected override bool acceptsLocked => true;

    public override void showImp(byte type)
    {
        base.showImp(type);
        m_stepGuide.tryFirstGuide();
        playEffect(UIParticle.Type.IDLE);
        m_smallNumbers.hideAll();
        m_bigNumbers.hideAll();
        m_finishIntensify = true;
    }

    public override void hideImp()
    {
        base.hideImp();
        // The sending task runs on m_uiData rather than on this detail, so it has to be stopped
        // here.
        finishIntensifyEquip();
    }

    /// <summary>Doesn't touch the bar, which may still be animating.</summary>
    public override void updateUI()
    {
        base.updateUI();
        setupIntensifyEquip(piece);
    }

    public override void quickFillSlot(Item? equipment)
    {
        setupIntensifyEquip(equipment);
        // Follows the setup, which hands the bar its affix. A newly placed piece needs the bar
        // drawn at once, whereas updateUI leaves it alone.
        m_bar.setBarInfo();
    }

    /// <summary>Shows the gain. The piece itself is drawn anew when its update reaches the hero.</summary>
    /// <param name="exp">The experience that the step has added.</param>
    public void showResult(uint exp, byte bagType, int bagIndex, int pos)
    {
        // Set before the slot is compared, so that an answer for a piece since taken off still
        // ends the waiting.
        m_finishIntensify = true;
        if (!m_slot.holds(findItemAt(bagType, bagIndex, pos)))
            return; // The player has put on another piece since.
        // The bar is asked before updateBarProgress advances it by the same amount. The FAILURE
        // effect only means that no level was completed; the experience is still shown as gained.
        var isLevelReached = m_bar.completesLevel(exp);
        playEffect(isLevelReached ? UIParticle.Type.SUCCESS : UIParticle.Type.FAILURE);
        UISfxModule.getInstance().playByName(isLevelReached ? "intensifySuccess" : "intensifyFail");
        showExpNum(exp);
        m_bar.updateBarProgress(exp);
    }

    protected override void resetData()
    {
        base.resetData();
        m_commitButton.setCosts(null, m_uiData.m_hero);
        m_bar.resetBarInfo();
    }

    protected override void onDoubleClick()
    {
        if (!m_bar.isMoving)
            base.onDoubleClick();
    }

    private void setupIntensifyEquip(Item? item)
    {
        BagUIUtils.hideTip();
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Intensify))
            resetData();
        else if (item.getAffix() is { } affix)
            updateAffixInfo(item, affix);
        else
        {
            Toast.low(BagUIData_NoAffix);
            resetData();
        }
    }

    private void updateAffixInfo(Item item, EquipAffix affix)
    {
        // At the top level both panels show the same level and there are no costs. With a top
        // level of 10, a piece at 9 shows 9 and 10, and a piece at 10 shows 10 twice. Costs are
        // looked up by the current level, so the step from 4 to 5 uses the entry for 4.
        var isMax = affix.level >= AffixLevelUpReader.getInstance().getMaxLevel();
        showPiece(item, ItemUIUtils.getItemName(item, showAffix: true));
        m_curAffixInfo.setData(affix, item, affix.level);
        m_newAffixInfo.setData(affix, item, isMax ? affix.level : (byte)(affix.level + 1));
        m_bar.setAffix(affix, isMax);
        m_commitButton.setCosts(isMax ? null : AffixLevelUpReader.getInstance().getItem(affix.level)?.costs, m_uiData.m_hero);
        setupEquipOnFurnace(item);
        // Ends a press that is still held when the last level arrives.
        if (isMax)
            finishIntensifyEquip();
    }

    private void onPressCommit(bool isDown)
    {
        // Stops the earlier task on a press as well as on a release, so two sending tasks don't
        // overlap.
        finishIntensifyEquip();
        if (isDown)
            startIntensifyEquip();
    }

    private void startIntensifyEquip() => m_sendCo = m_uiData.Run(sendWhileHeld());

    private void finishIntensifyEquip() => m_sendCo?.Stop();

    private IEnumerator<Wait> sendWhileHeld()
    {
        // Held down, the button sends at about 0, 1, 1.8 and 2.6 seconds.
        for (var pause = TRIGGER_SECONDS; ; pause = INTERVAL_SECONDS)
        {
            var wasSent = doIntensifyEquip();
            if (!wasSent)
                yield break;
            yield return Wait.Seconds(pause);
            if (!m_finishIntensify)
                yield return Wait.NextFrame;
        }
    }

    /// <summary>Returns whether a request was queued.</summary>
    private bool doIntensifyEquip()
    {
        // The piece is looked up in each round, so taking it off ends a held press at the next
        // one.
        if (piece is not { } item)
            return refuse(IntensifyEquipUIDetail_PutTargetEquip);
        if (!m_commitButton.isAffordable)
            return refuse(IntensifyEquipUIDetail_NotEnough);
        // Cleared before the command goes out, so that it can't overwrite the value set by an
        // answer.
        m_finishIntensify = false;
        BagCommand.sendIntensifyEquipCommand(choose(item));
        return true;
    }

    /// <summary>
    /// A gain of 29 uses the small numbers, and 30 already uses the big ones.
    /// </summary>
    private void showExpNum(uint exp) => (exp < BIG_GAIN ? m_smallNumbers : m_bigNumbers).showAddExp(exp);

    private void playEffect(UIParticle.Type effect)
    {
        playOnFurnace(effect);
        UIParticle.playParticle(m_target, effect);
    }
}
