/*
 * Runs the soul bind on the result screen, from the choice of an item to the closing of the panel.
 * An item enters m_soulSlot through setupSoulBindSlot, and soulBindCommit sends its place in the
 * bag as an action. finishSoulBind then plays the effects and starts closeSoulBind, which redraws
 * the panel and closes it after a delay. What is bound is read from the run's battleDataControl
 * each time and not stored here. reset must have received a hero before the panel is opened.
 */
using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.battle.logic.bags.e;
using brav.vrk.battle.logic.framesynchr.command;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>Lets a hero with enough points bind one piece of equipment, which is then kept after the run.</summary>
internal sealed class SoulBindPanel
{
    /// <summary>The <c>source</c> of this panel's action, which distinguishes it from a bind at an altar.</summary>
    private const byte SOURCE = 1;

    /// <summary>
    /// In milliseconds of battle time, which finishSoulBind converts to frames; CLOSE_DELAY is in
    /// seconds.
    /// </summary>
    private const int EFFECT_MS = 2000;
    private const double CLOSE_DELAY = 1;
    /// <summary>
    /// As soulBindPos it means that nothing is bound; as soulBindIndex, that the bound piece is
    /// worn and not in a bag.
    /// </summary>
    private const int NONE = -1;

    private readonly UIBaseData m_screen;
    private readonly Node m_node;
    private readonly Node m_homeButton;
    private readonly Node m_bindButton;
    private readonly Label m_notice;
    private readonly SoulBindSlot m_entrance;
    private readonly Node m_entranceHint;
    private readonly SoulBindSlot m_soulSlot;
    private readonly BagItem m_bagItem;
    private readonly BagEquip m_bagEquip;
    private BattleUnit? m_hero;
    private IUISlot? m_selectedSlot;
    /// <summary>
    /// The running closeSoulBind, kept so that a manual close or another bind can stop it before it
    /// shuts the panel.
    /// </summary>
    private TaskRun? m_closing;
    /// <summary>
    /// Set whenever the panel opens or closes and cleared only by reset, so tryOffer opens it at
    /// most once for each result.
    /// </summary>
    private bool m_wasShown;

    public SoulBindPanel(UIBaseData screen, Node node, SummationPanel summation)
    {
        m_screen = screen;
        m_node = node;
        m_homeButton = summation.homeButton;
        m_bindButton = node.OnClick("BindButton", soulBindCommit);
        m_notice = node.Need<Label>("NoticeLabel");
        m_entrance = new SoulBindSlot(0, summation.track.soulBindEntrance.OnClick("", onClickEntrance));
        m_entranceHint = summation.track.soulBindEntrance.Need("Hint");
        m_soulSlot = new SoulBindSlot(0, node.Need("SoulSlot"));
        m_soulSlot.whenPressed(onPressSoulSlot);
        m_soulSlot.whenDroppedOn(onDragDropSoulBindSlot);
        m_bagItem = node.Need("Bag/BagItem").GetOrAdd<BagItem>();
        m_bagItem.init(m_bagItem.Node);
        m_bagItem.onItemDragStart = BagUIUtils.hideTip;
        m_bagEquip = node.Need("Bag/BagEquip").GetOrAdd<BagEquip>();
        m_bagEquip.init(m_bagEquip.Node);
        node.OnClick("Close_Button", onClickClose);
    }

    /// <summary>
    /// The null check must come first, because run dereferences m_hero.
    /// </summary>
    public bool canBind => m_hero != null && run.checkSoulBindValid();

    /// <summary>Whether going home now would lose a piece that the hero could bind.</summary>
    public bool hasChoice => canBind && (m_hero!.asHero().bag.fetchItems(isUnbound).Count > 0 || wearsUnbound());

    private BattleDataControl run => m_hero!.asHero().battleDataControl;

    /// <summary>
    /// The order of the cases matters: the position is tested first, since without one there is no
    /// piece to look up. After that the index decides whether soulBindPos is an equipment slot or a
    /// place in a bag.
    /// </summary>
    private Item? soulBindItem => run switch
    {
        { soulBindPos: NONE } => null,
        { soulBindIndex: NONE } => m_hero!.equip.getEquip((EQUIP_SLOT_TYPE)run.soulBindPos),
        _ => m_hero!.asHero().bag.findItem(run.soulBindIndex, run.soulBindPos),
    };

    /// <summary>
    /// A null hero only hides the panel and leaves the bag views unopened.
    /// </summary>
    public void reset(BattleUnit? hero)
    {
        m_hero = hero;
        m_node.Active = false;
        m_wasShown = false;
        if (hero == null)
            return;
        m_bagEquip.open(hero, draggable: true);
        m_bagItem.open(hero, draggable: true);
        showBoundItem();
        m_entrance.playParticle(UIParticle.Type.IDLE);
    }

    public void close() => m_bagItem.close();

    /// <summary>Opens the panel, unless the player has seen it already.</summary>
    public bool tryOffer()
    {
        // onClickEntrance checks for itself whether a bind is allowed, and shows a toast or a tip
        // instead of the panel if it is not.
        if (m_wasShown)
            return false;
        onClickEntrance();
        return true;
    }

    public void showBag(int bagIndex) => m_bagItem.setUpData(bagIndex);

    public void refreshBag() => showBag(m_bagItem.getCurrBagIndex());

    public void onArranged()
    {
        refreshBag();
        Toast.middle(BattleEndStringTable.BackPackUp);
    }

    public void onBagEquipped(EquipBagEventContext result)
    {
        // The toast reports every result code, but the bag is redrawn only on success, at the page
        // the item came from.
        BagUIUtils.toast(result.code);
        if (result.code == BagControl.BagErrorCode.OK)
            showBag(result.srcBagIndex);
    }

    public void onSlotSelected(SelectSlotEventContext selection)
    {
        select(selection.selectedSlot);
        if (selection.showTip != 0)
            showTip(selection.item, StringTable.getText("双击或拖拽进行绑定"));
    }

    /// <summary>
    /// Only places the item in the slot on screen; nothing is sent until soulBindCommit. An item
    /// that isn't equipment or is bound already gets a toast that says which, and the slot keeps
    /// its content.
    /// </summary>
    public void setupSoulBindSlot(Item? item)
    {
        if (item == null || !run.checkSoulBindValid())
            return;
        if (!isUnbound(item))
        {
            Toast.middle(item.isType(ITEM_TYPE.IT_EQUIP)
                ? BattleEndStringTable.TheItemIsBind
                : StringTable.getText("该道具不可进行灵魂绑定"));
            return;
        }
        BagUIUtils.hideTip(); // The tip of the first tap would cover the slot and the button.
        m_soulSlot.setData(item);
        m_bindButton.Active = true;
        m_notice.Node.Active = false;
    }

    /// <summary>
    /// A bind made elsewhere arrives with another source and is ignored, so it neither plays these
    /// effects nor closes the panel.
    /// </summary>
    public void finishSoulBind(byte source)
    {
        if (source != SOURCE)
            return;
        showBoundItem();
        m_entrance.playParticle(UIParticle.Type.DEAD);
        m_soulSlot.playParticle(UIParticle.Type.DEAD);
        UISfxModule.getInstance().playByName("selectBindPlan");

        var frame = m_hero!.getBattle().frame;
        m_closing?.Stop();
        // The end is counted in battle frames: with a frame delta of 50, 2000 / 50 gives 40 frames
        // from now. Math.Max avoids a division by zero.
        m_closing = m_screen.Run(closeSoulBind(frame, frame.getCurrentFrame() + (EFFECT_MS / Math.Max(frame.m_frameDelta, 1))));
        // Alone, only frames with an action are saved to the server.
        if (frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
            Cmd_Frame.sendPing();
    }

    /// <summary>
    /// Decides in one place what can be bound, for hasChoice as well as for setupSoulBindSlot.
    /// </summary>
    private static bool isUnbound(Item item) => item.isType(ITEM_TYPE.IT_EQUIP) && !item.isBind;

    private bool wearsUnbound()
    {
        foreach (Item item in m_hero!.equip.items)
            if (isUnbound(item))
                return true;
        return false;
    }

    private void showBoundItem()
    {
        m_entrance.setData(soulBindItem);
        m_entranceHint.Active = soulBindItem == null;
    }

    /// <summary>
    /// Waits for the battle to reach endFrame and not for a span of real time. Only then does it
    /// read soulBindItem again, so that the slot and the bag show the bound state before the panel
    /// closes.
    /// </summary>
    private IEnumerator<Wait> closeSoulBind(FrameSynchr frame, long endFrame)
    {
        while (frame.getCurrentFrame() < endFrame)
            yield return Wait.NextFrame;
        m_soulSlot.setData(soulBindItem);
        refreshViews();
        yield return Wait.Seconds(CLOSE_DELAY);
        setSoulBindActive(false);
    }

    /// <summary>
    /// Opens the panel while a bind is still allowed. Otherwise it explains why not: the
    /// requirement isn't met, or the bind is used up and its piece is no longer found. If there is
    /// a bound piece, its tip appears.
    /// </summary>
    private void onClickEntrance()
    {
        if (run.checkSoulBindValid())
        {
            m_soulSlot.setData(null);
            setSoulBindActive(true);
            m_soulSlot.playParticle(UIParticle.Type.IDLE);
            m_entrance.playParticle(UIParticle.Type.DEAD);
            return;
        }
        if (!run.canSoulBind())
            Toast.low(BattleEndStringTable.NotAchieveBindRequire);
        else if (soulBindItem == null)
            Toast.low(BattleEndStringTable.HaveUsedeBind);
        showTip(soulBindItem, "");
    }

    /// <summary>
    /// Without the stop, a pending closeSoulBind would go on to refresh and close a panel that may
    /// have been opened again.
    /// </summary>
    private void onClickClose()
    {
        m_closing?.Stop();
        setSoulBindActive(false);
        m_entrance.playParticle(UIParticle.Type.IDLE);
    }

    private void onPressSoulSlot()
    {
        select(m_soulSlot);
        showTip(m_soulSlot.getData(), "");
    }

    /// <summary>
    /// Drags that start anywhere but in an equipment or bag slot are ignored.
    /// </summary>
    private void onDragDropSoulBindSlot(DragDropItemData dragged)
    {
        if (dragged.type is DragDropItemDataType.EquipSlot or DragDropItemDataType.BagItemSlot)
            setupSoulBindSlot(dragged.item);
    }

    /// <summary>
    /// Common to opening and closing. The home button is visible only while the panel is closed,
    /// and the bind button stays hidden until setupSoulBindSlot accepts an item.
    /// </summary>
    private void setSoulBindActive(bool isOpen)
    {
        m_wasShown = true;
        m_node.Active = m_notice.Node.Active = isOpen;
        m_homeButton.Active = !isOpen;
        m_bindButton.Active = false;
        m_notice.Text = BattleEndStringTable.PleaseDragIntoNeedBindEquip;
        BagUIUtils.hideTip();
        if (isOpen)
            refreshViews();
    }

    private void refreshViews()
    {
        var wallet = m_hero!.asHero().charDetailData;
        m_bagEquip.setupEquipSlotGrid(isFirst: true);
        refreshBag();
        m_node.Need<Label>("Bag/Money/Gold/Num").Text = wallet.gcash.ToString();
        m_node.Need<Label>("Bag/Money/Diamond/Num").Text = wallet.mcash.ToString();
        m_node.Need<Label>("Bag/Money/Moshi/Num").Text = LocalPlayer.account?.userData.tcash.ToString();
    }

    private void soulBindCommit()
    {
        // An empty slot has nothing to send.
        if (m_soulSlot.getData() is not { } item)
            return;
        var action = ProtoC.Action.take(ActionType.AT_SOUL_BIND);
        action.body.soulBind = new()
        {
            source = SOURCE,
            altarUnitHandle = Handle.INVALID,
            bagIndex = item.bagIndex,
            pos = item.pos,
        };
        BagUIUtils.hideTip();
        // The button disappears once the request is accepted, which prevents a second tap; if it
        // is refused, the button stays for another try.
        m_bindButton.Active = !HudActions.request(action);
    }

    private void select(IUISlot? slot)
    {
        // The old highlight is removed only when the selection moves, so selecting the same slot
        // twice keeps it lit.
        if (slot != m_selectedSlot)
            m_selectedSlot?.highLight(false);
        m_selectedSlot = slot;
        slot?.highLight(true);
    }

    /// <summary>
    /// The hint appears only for equipment while the panel is open, since only then can the piece
    /// be dragged into the slot.
    /// </summary>
    private void showTip(Item? item, string? hint)
    {
        if (item == null)
            BagUIUtils.hideTip();
        else
            BagUIUtils.showItemTip(
                item, m_node.Need("Tips").WorldPosition, m_hero, item.isType(ITEM_TYPE.IT_EQUIP) && m_node.Active ? hint : "");
    }
}
