/*
 * Shows a piece's first base attribute beside its limit and price, and sends the request to raise
 * it. quickFillSlot and updateUI both lead to setData, which picks the attribute and either draws
 * it or empties the bench. A confirmed tap runs send, which remembers the old value and holds the
 * button; showResult releases it and starts the furnace effect. Until that effect ends, updateUI
 * does nothing, and showIncrease then draws the new value with its gain. Code that stops the
 * effect early has to enable the button and redraw the bench itself.
 */
using brav.audio;
using brav.vrk.battle.logic.replaceEquip.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Raises the first base attribute of a piece toward the limit for its level.</summary>
public sealed class ImproveAttrUIDetail : WorkbenchDetail
{
    private const int NONE = -1;
    private const float FLASH_BONUS = 0.1f;

    private readonly Label m_curAttr;
    private readonly Label m_newAttr;
    private readonly Label m_attention;
    private readonly PriceButton m_commitButton;
    private readonly RequestLock m_request;
    private readonly UIStepGuide m_stepGuide;
    private TaskRun? m_finishImproveCo;
    private int m_selectedAttrIndex;

    /// <summary>The value when the request was sent; the item's update may arrive before the answer.</summary>
    private int m_curAttrValue;

    public ImproveAttrUIDetail(BagUIData uiData) : base(uiData, "ImproveAttr", static go => new ImproveAttrSlot(0, go))
    {
        m_curAttr = m_go.Need<Label>("Info/Current/Desc");
        m_newAttr = m_go.Need<Label>("Info/New/Desc");
        m_attention = m_go.Need<Label>("Info/Attention");
        m_commitButton = new PriceButton(m_go.OnClick("CommitButton", onCommitClick));
        m_request = new RequestLock(isWaiting => m_commitButton.setEnabled(!isWaiting));
        m_stepGuide = createGuide(GuideFlag.BAG_GUIDE_IMPROVE_ATTR);
    }

    public override void showImp(byte type)
    {
        // An effect left over from the last visit would redraw the bench later, so it is stopped.
        // The button may still be disabled for it and is enabled by hand.
        m_finishImproveCo?.Stop();
        m_commitButton.setEnabled(true);
        base.showImp(type);
        m_stepGuide.tryFirstGuide();
    }

    public override void updateUI()
    {
        // The new value stays hidden until the furnace effect ends.
        if (m_finishImproveCo is { IsDone: false })
            return;
        base.updateUI();
        setData(piece, increase: 0);
    }

    public override void quickFillSlot(Item? equipment)
    {
        // Null counts as another piece, because holds(null) is false. Putting the same piece in
        // again lets the effect run on.
        if (m_finishImproveCo is { IsDone: false } && !m_slot.holds(equipment))
        {
            // The next piece doesn't wait for the effect on the last one.
            m_finishImproveCo.Stop();
            showIncrease(increase: 0);
        }
        setData(equipment, increase: 0);
    }

    public void showResult(bool result, byte bagType, int bagIndex, int pos, ItemAttr? newAttr)
    {
        // The release must come first: it enables the button, which finishImprove may disable
        // again for the effect.
        m_request.release();
        if (result && newAttr != null)
        {
            var isOnBench = m_slot.holds(findItemAt(bagType, bagIndex, pos));
            // A value of 40 when sent and 43 in the answer give an increase of 3. Equal values
            // give 0, which finishImprove reports as a failure.
            finishImprove(newAttr.subItemAttr[0].value - m_curAttrValue, isOnBench);
            return;
        }
        updateUI();
        Toast.low(ImproveAttr_Error);
    }

    protected override void resetData()
    {
        base.resetData();
        m_commitButton.setCosts(null, m_uiData.m_hero);
    }

    private static int findTargetAttrIndex(Item item)
    {
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Improve))
            return NONE;
        // FindIndex gives -1 when nothing matches, the same value as NONE, so the result can be
        // returned as it is.
        var index = item.body.equip.presetAttrList.FindIndex(isBaseAttribute);
        if (index == NONE)
            Toast.low(ImproveAttr_NoMainAttr);
        return index;
    }

    /// <summary>
    /// The pattern also demands a first sub-attribute, so subItemAttr[0] of a match can be read
    /// without a check.
    /// </summary>
    private static bool isBaseAttribute(ItemAttr attr) =>
        attr is { type: (byte)ITEM_ATTR_TYPE.IAT_ATTR, subItemAttr: [{ type: <= (byte)BATTLE_ATTRIBUTE_TYPE.PHYSIQUE }, ..] };

    /// <summary>Returns 0 for a level that is missing from the table, so the attribute counts as at its limit.</summary>
    private static int getLimit(Item item, byte attributeType)
    {
        var limit = ReplacePresetAttrLimitReader.getInstance().getItem((uint)item.body.equip.level)?.attrLimitList[attributeType] ?? 0;
        if (item.body.equip.isFlash)
            limit += (int)(limit * FLASH_BONUS);
        // The flash bonus is cut to a whole number before the doubling: a limit of 15 becomes 15 +
        // 1 = 16, and 32 for a two-handed weapon.
        return ItemReader.getInstance().isTwoHandWeapon(item) ? 2 * limit : limit;
    }

    private static string describe(SubItemAttr attr, int? limit)
    {
        return BagUIUtils.getAttrDesc(attr.type, shown(attr.value), 0, shown(limit ?? 0), 0, hasMax: limit != null);

        int shown(int value) => BagUIUtils.getAttributeValue((VALUE_TYPE)attr.valueType, value);
    }

    private void setData(Item? item, int increase)
    {
        BagUIUtils.hideTip();
        if (item != null && findTargetAttrIndex(item) is not NONE and var index)
            showAttribute(item, index, increase);
        else
            resetData();
    }

    private void showAttribute(Item item, int index, int increase)
    {
        var attr = item.body.equip.presetAttrList[index].subItemAttr[0];
        var limit = getLimit(item, attr.type);
        var isMax = attr.value >= limit;
        // A null price hides the button, both at the limit and for a level without a row in the
        // cost table.
        var price = isMax ? null : ReplacePresetAttrCostInfoReader.getInstance().getItem((uint)item.body.equip.level);

        m_selectedAttrIndex = index;
        showPiece(item, ItemUIUtils.getItemName(item, showAffix: false));
        m_attention.Text = item.body.equip.isFlash ? $"[F48585FF]{ImproveAttr_AttentionFlashBonus.getText()}" : "";
        m_curAttr.Text = $"[76E684FF]{describe(attr, limit: null)}" + (increase > 0 ? $"[FFDB44FF]↑{increase}" : "");
        m_newAttr.Text = isMax ? ImproveAttr_MaxAttr.getText() : describe(attr, limit);
        m_commitButton.setCosts(price?.costList, m_uiData.m_hero);
        setupEquipOnFurnace(item);
    }

    private void onCommitClick()
    {
        if (m_slot.isEmpty)
            Toast.low(ImproveAttr_PutTargetEquip);
        else if (!m_commitButton.isAffordable)
            Toast.low(ImproveAttr_NotEnough);
        else
            CommitTip.confirm(ImproveAttr_Confirm, send);
    }

    private void send()
    {
        // The player may take a while to confirm, so the piece is looked up again; it may be gone
        // or locked by now.
        if (piece is not { } item)
            return;
        m_curAttrValue = item.body.equip.presetAttrList[m_selectedAttrIndex].subItemAttr[0].value;
        BagCommand.sendImproveAttrCommand(choose(item), m_selectedAttrIndex);
        m_request.hold();
    }

    /// <param name="isOnBench">False if the player has put on another piece since.</param>
    private void finishImprove(int increase, bool isOnBench)
    {
        if (increase == 0)
            Toast.low(ImproveAttr_Failure);
        playOnFurnace(increase == 0 ? UIParticle.Type.FAILURE : UIParticle.Type.SUCCESS);
        UISfxModule.getInstance().playByName("selectBindPlan");
        // The sound and the particles don't depend on the bench, but another piece lying there
        // must keep its own texts and button.
        if (!isOnBench || m_uiData.m_battle?.frame is not { } frames)
            return;
        m_commitButton.setEnabled(false);
        m_finishImproveCo = m_uiData.Run(AltarEffect.runAfter(m_uiData.m_altarUnit, frames, () => showIncrease(increase)));
    }

    private void showIncrease(int increase)
    {
        // Catches up on the grids that updateUI left alone during the effect.
        m_uiData.setupGrids();
        m_commitButton.setEnabled(true);
        setData(piece, increase);
    }
}
