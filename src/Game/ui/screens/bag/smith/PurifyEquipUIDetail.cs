/*
 * Puts a cursed piece on the bench, sends the request to purify it and reveals its entries on
 * success. quickFillSlot checks the piece, resets the effects and sets the price; a confirmed tap
 * runs send, and showResult releases the button and plays the tweens. setData writes the entries
 * into their label even before the purification, so resetEffects is what keeps them hidden until
 * then. Code that puts in a new piece therefore has to reset the effects too.
 */
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.bag.BagStringTable;

namespace game.ui.uidata.bag;

/// <summary>Lifts the curse from a piece and reveals its hidden entries.</summary>
public sealed class PurifyEquipUIDetail : WorkbenchDetail
{
    private readonly Label m_curseAttr;
    private readonly Label m_puredAttr;
    private readonly UITweenGroup m_targetTween;

    /// <summary>Keeps the purified entries invisible until it is played.</summary>
    private readonly UITweenGroup m_puredAttrTween;
    private readonly PriceButton m_commitButton;
    private readonly RequestLock m_request;

    public PurifyEquipUIDetail(BagUIData uiData) : base(uiData, "PurifyEquip", static go => new ImproveAttrSlot(0, go))
    {
        m_curseAttr = m_go.Need<Label>("Info/Current/Desc");
        m_puredAttr = m_go.Need<Label>("Info/New/Desc");
        m_targetTween = new UITweenGroup(m_slot.getGo());
        m_puredAttrTween = new UITweenGroup(m_puredAttr.Node);
        m_commitButton = new PriceButton(m_go.OnClick("CommitButton", onCommitClick));
        m_request = new RequestLock(isWaiting => m_commitButton.setEnabled(!isWaiting));
        // After a success, a tap on the active effect empties the bench for the next piece.
        m_target.OnClick("Effects/Active", resetData);
        createGuide(GuideFlag.BAG_GUIDE_IMPROVE_ATTR);
    }

    protected override bool acceptsLocked => true;

    public override void quickFillSlot(Item? equipment)
    {
        // A drag from a wrong source arrives as null and leaves the bench as it is.
        if (equipment == null)
            return;
        if (!checkEquip(equipment))
        {
            resetData();
            return;
        }
        resetEffects();
        setData(equipment);
        var price = PurifyEquipCostInfoReader.getInstance().getItem((uint)equipment.body.equip.level);
        m_commitButton.setCosts(price?.costList, m_uiData.m_hero);
    }

    public void showResult(int code, byte bagType, int bagIndex, int pos)
    {
        m_request.release();
        Toast.middle(code == 0 ? PurifyEquip_Success : PurifyEquip_Fail);
        if (code != 0 || findItemAt(bagType, bagIndex, pos) is not { } item || !m_slot.holds(item))
            return;
        // Goes around quickFillSlot, whose check refuses a piece that is already purified. Without
        // costs the button hides, as there is nothing left to pay for.
        setData(item);
        m_commitButton.setCosts(null, m_uiData.m_hero);
        m_targetTween.playUITweeners();
        m_puredAttrTween.playUITweeners();
        UIParticle.playParticle(m_target, UIParticle.Type.ACTIVE);
    }

    protected override void resetData()
    {
        base.resetData();
        m_commitButton.setCosts(null, m_uiData.m_hero);
        resetEffects();
    }

    /// <summary>
    /// Each refused case tells the player its reason, because refuse shows a toast before it
    /// returns false. Other curse types pass.
    /// </summary>
    private static bool checkEquip(Item item) => item switch
    {
        { type: not (byte)ITEM_TYPE.IT_EQUIP } => refuse(BagUIData_NotEquip),
        { body.equip.curseType: (byte)EQUIP_CURSE_TYPE.ECT_PURIFICATION } => refuse(PurifyEquip_Pured),
        { body.equip.curseType: (byte)EQUIP_CURSE_TYPE.ECT_NONE } => refuse(PurifyEquip_NoCurse),
        _ => true,
    };

    private void resetEffects()
    {
        m_targetTween.resetUITweeners();
        m_puredAttrTween.resetUITweeners();
        UIParticle.playParticle(m_target, UIParticle.Type.IDLE);
    }

    private void setData(Item item)
    {
        var entries = item.body.equip.curseEquipEntryList;
        BagUIUtils.hideTip();
        showPiece(item, ItemUIUtils.getItemName(item, showAffix: false));
        // Three entries give the same curse text on three lines, opposite their three
        // descriptions.
        m_curseAttr.Text = string.Join('\n', entries.Select(static _ => PurifyEquip_Curse.getText()));
        m_puredAttr.Text = string.Join('\n', entries.Select(BagUIUtils.getEquipEntryString));
    }

    private void onCommitClick()
    {
        // An empty slot has no affordable price either, so it is tested first to give the right
        // reason.
        if (m_slot.isEmpty)
            Toast.low(PurifyEquip_Empty);
        else if (!m_commitButton.isAffordable)
            Toast.low(PurifyEquip_Not_Enough);
        else
            CommitTip.confirm(PurifyEquip_Confirm, send);
    }

    private void send()
    {
        // A locked piece still passes, since acceptsLocked is true; null means that it went away
        // before the player confirmed.
        if (piece is not { } item)
            return;
        BagCommand.sendPurifyEquipCommand(choose(item));
        m_request.hold();
    }
}
