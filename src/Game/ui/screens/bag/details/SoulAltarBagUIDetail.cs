/*
 * Runs the soul altar from choosing a piece to showing it bound. A double tap on a worn slot or a
 * drop on the altar slot leads to setupSoulBindSlot, which checks the altar and the item, and
 * commit sends the command. The bind event then reaches finishSoulBind, which plays the effects
 * and has showBoundPiece redraw after them. commit reads the chosen piece from m_soulAltarSlot, so
 * clearing that slot, as showImp and updateUI do, cancels the choice.
 */
using brav.audio;
using brav.vrk.battle.logic.soulAtar.e;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>Binds one carried or worn piece of equipment at a soul altar, so that it can be taken home.</summary>
public sealed class SoulAltarBagUIDetail : IBagUIDetail
{
    private const byte AT_ALTAR = 0;

    private readonly BagUIData m_uiData;
    private readonly WornSlots m_wornSlots;
    private readonly Node m_go;
    private readonly SoulBindSlot m_soulAltarSlot;
    private readonly Node m_soulAltarCommit;
    private readonly Node m_uiParticle_go;
    private readonly Node m_prompt;
    private readonly TweenGroup[] m_tweeners;
    private readonly EquipModel m_model = new(SHOW_EQUIP_TYPE.SET_SOULALTAR);
    /// <summary>
    /// The wait that ends in showBoundPiece. It's kept so that hideImp can stop it; otherwise it
    /// could redraw after the detail was closed.
    /// </summary>
    private TaskRun? m_soulbindCo;

    internal SoulAltarBagUIDetail(BagUIData uiData, WornSlots wornSlots)
    {
        m_uiData = uiData;
        m_wornSlots = wornSlots;
        m_go = uiData.Node.Need("SoulAltar");
        m_soulAltarSlot = new SoulBindSlot(0, m_go.Need("SoulSlot"));
        m_soulAltarSlot.whenDroppedOn(onDragDropSoulBindSlot);
        m_soulAltarSlot.whenPressed(onPressAltarSlot);
        m_soulAltarCommit = m_go.OnClick("Commit", commit);
        m_uiParticle_go = m_go.Need("SoulSlot/Effects");
        m_prompt = m_go.Need("Plate/Label");
        m_tweeners = [new(m_soulAltarSlot.getGo()), new(m_soulAltarCommit)];
        m_go.OnClick("Help", new UIStepGuide(m_go.Need("Guide"), GuideFlag.BAG_GUIDE_SOUL).startGuide);
    }

    public void showImp(byte type)
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        // The shared slots get this detail's reactions: a press shows the tip, a double tap puts
        // the worn piece on the altar.
        m_wornSlots.show(
            hero, item => m_uiData.showTip(item, m_uiData.getTipDesc(BagUIData.DetailType.SoulAltar)), setupSoulBindSlot);
        // A bind hides the button, the effects and the prompt one by one, so turning on the root
        // alone wouldn't bring them back.
        m_go.Active = m_soulAltarCommit.Active = m_uiParticle_go.Active = m_prompt.Active = true;
        m_uiData.openTabs(BagUIData.Tab.Attribute);
        m_soulAltarSlot.setData(null);
    }

    public void hideImp()
    {
        m_wornSlots.hide();
        m_go.Active = false;
        m_soulbindCo?.Stop();
        m_model.clear();
        foreach (var tweens in m_tweeners)
        {
            tweens.Reset();
            tweens.PlayForward();
        }
    }

    public void updateUI()
    {
        redrawItems();
        // Discards the chosen piece, so the player has to put one on the altar again;
        // showBoundPiece keeps it.
        m_soulAltarSlot.setData(null);
    }

    public void update() { }

    /// <summary>Puts a piece on the altar, unless the hero has used this altar already.</summary>
    public void setupSoulBindSlot(Item? item)
    {
        // Without an item, a hero or an altar of this type nothing happens, and no message
        // appears. The refusals below each tell the player the reason.
        if (item == null || m_uiData is not { m_altarUnit: { type: (byte)UNIT_TYPE.HT_ALTAR_SOUL } altar, m_hero: { } hero })
            return;
        // An altar without access data yields null and is refused like a used one.
        if (altar.access?.canUse(hero.handle) != true)
            Toast.middle(StringTable.getText("祭坛已经被用过了"));
        else if (!item.isType(ITEM_TYPE.IT_EQUIP))
            Toast.middle(StringTable.getText("该道具不可进行灵魂绑定"));
        else if (item.isBind)
            Toast.middle(StringTable.getText("该道具已灵魂绑定"));
        else
        {
            BagUIUtils.hideTip(); // The tip of the first tap would cover the slot and the button.
            m_soulAltarSlot.setData(item);
            m_model.show(altar, item);
        }
    }

    private void onDragDropSoulBindSlot(DragDropItemData source)
    {
        // Only carried or worn pieces are taken, and dropping the piece that already lies there
        // does nothing.
        if (source.type is (DragDropItemDataType.BagItemSlot or DragDropItemDataType.EquipSlot)
            && source.item != m_soulAltarSlot.getData())
            setupSoulBindSlot(source.item);
    }

    private void onPressAltarSlot()
    {
        m_uiData.selectSlot(m_soulAltarSlot);
        m_uiData.showTip(m_soulAltarSlot.getData(), "");
    }

    private void commit()
    {
        if (m_soulAltarSlot.getData() is not { } item || m_uiData.m_altarUnit is not { } altar)
            return;
        BagUIUtils.hideTip();
        // Both bag types are named because the piece can come from the bag or from a worn slot.
        ItemActions.send(new(item, BAG_TYPE.BT_BAG, BAG_TYPE.BT_EQUIP), piece =>
        {
            // The button disappears only when the command reports success, so after a refusal the
            // player can press it again.
            if (BagCommand.sendSoulBindCommand(piece, altar))
                m_soulAltarCommit.Active = m_uiParticle_go.Active = false;
        });
    }

    private void finishSoulBind(Handle altarHandle)
    {
        // If the altar is no longer an active unit, the whole finish is skipped, the redraw
        // included.
        if (m_uiData.m_battle is not { } battle || battle.unitPool.findActiveUnit(altarHandle) is not { } altar)
            return;
        if (altar.pgoControl?.getGameObject() is { } visual)
            UIParticle.playParticle(visual, UIParticle.Type.DEAD);
        UISfxModule.getInstance().playByName("selectBindPlan");
        m_prompt.Active = false;
        // The old wait has to end before its reference is replaced, since hideImp can stop only
        // the one stored here.
        m_soulbindCo?.Stop();
        m_soulbindCo = m_uiData.Run(AltarEffect.runAfter(altar, battle.frame, showBoundPiece));
    }

    private void showBoundPiece()
    {
        redrawItems();
        // The piece stays on the altar; handing the slot its own item again refreshes it.
        m_soulAltarSlot.setData(m_soulAltarSlot.getData());
    }

    private void redrawItems()
    {
        m_model.clear();
        m_uiData.setupGrids();
        // Without a hero the model and the bag grids are still reset, and only the worn slots are
        // left as they are.
        if (m_uiData.m_hero is { } hero)
            m_wornSlots.setupEquipSlotGrid(hero);
    }

    [RegisterEvent(typeof(SoulBindEvent))]
    public sealed class onSoulBindEvent() : BagEventHandler<SoulBindEvent>(static e => e.context.handle, static (screen, e) =>
    {
        /// <summary>
        /// Events from other sources are left alone. eventHandle is passed on as the altar's
        /// handle, which finishSoulBind looks up in the unit pool.
        /// </summary>
        if (e.context.source == AT_ALTAR)
            screen.getDetail<SoulAltarBagUIDetail>().finishSoulBind(e.context.eventHandle);
    });
}
