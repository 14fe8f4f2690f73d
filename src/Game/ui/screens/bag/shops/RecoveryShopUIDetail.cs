/*
 * Runs the selling page of the bag. m_recoveryShopCtrl holds the sell list, and updateUI redraws
 * the slots, rewards, sell button and bag grids from it. Items arrive through shiftSourceItem or a
 * drop on a slot, pass the checks in tryRecoveryItem and end in add, with m_shopBuyCostTips asking
 * for a count in split mode. Selling goes through showWarning to doRecover, which holds m_sale
 * until FinishRecoverEvent releases it. The list is emptied whenever the page is shown, hidden or
 * has sent a sale.
 */
using brav.setting;
using brav.vrk.battle.logic.shop;
using brav.vrk.handbook;
using brav.vrk.item;
using brav.vrk.shop.e;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.bag;

/// <summary>Selling items back: the player gathers a list, sees what it will bring, and sells it all at once.</summary>
public sealed class RecoveryShopUIDetail : IBagUIDetail
{
    private const int SPLIT_ON = 1;

    private readonly RecoveryShopControl m_recoveryShopCtrl = new();
    private readonly BagUIData m_uiData;
    private readonly Node m_go;
    private readonly Node m_TipPosition;
    private readonly Node m_checkSprite_go;
    private readonly Button m_commit_btn;
    private readonly RecoveryRewardPanel m_rewards;
    private readonly RecoverySlot[] m_recoverySlots;
    private readonly ShopBuyCostTips m_shopBuyCostTips;
    private readonly RequestLock m_sale;

    /// <summary>The stack whose count is being chosen.</summary>
    private string m_selectedUUID = "";

    public RecoveryShopUIDetail(BagUIData uiData)
    {
        m_uiData = uiData;
        m_go = uiData.Node.Need("RecoveryShop");
        m_TipPosition = m_go.Need("Tips/Tips");
        m_checkSprite_go = m_go.OnClick("Split/checkBox", onSplitCheckChanged).Need("Background/Checkmark");
        m_commit_btn = m_go.OnClick("CommitButton", showWarning).Need<Button>();
        m_rewards = new RecoveryRewardPanel(m_go.Need("Reward_Bg"), info => showTip(Tip.Item, info));
        m_recoverySlots = [.. m_go.Need("Recover_Bg/Item_Grid").Children.Select(createSlot)];
        m_shopBuyCostTips = new ShopBuyCostTips(m_go.Need("ShopBuyCostTips")) { onClickChoiceButton = choose };
        m_sale = new RequestLock(onSaleRunning);
        uiData.takeEvent<FinishRecoverEvent>(_ => m_sale.release());
    }

    public void showImp(byte type)
    {
        clearList();
        // Calls setSplitMode directly, so restoring the stored choice doesn't write it back.
        setSplitMode(Preferences.GetInt(GameSetting.CharacterPref.RECOVERY_SPLIT) == SPLIT_ON);
        m_uiData.openTabs(BagUIData.Tab.Equip);
        m_go.Active = true;
        updateUI();
    }

    public void hideImp()
    {
        clearList();
        m_shopBuyCostTips.hide();
        m_selectedUUID = "";
        m_go.Active = false;
    }

    public void updateUI()
    {
        if (m_uiData.m_hero is not { } hero)
            return;
        m_recoveryShopCtrl.updateRecovery(hero); // arranging the bags can merge or move what is on the list
        foreach (var slot in m_recoverySlots)
        {
            var entry = m_recoveryShopCtrl.findRecoveryDataByPos(slot.getPos());
            var item = entry.uuid == "" ? null : hero.asHero().bag.findItemByUuid(entry.uuid);
            // Only a fully listed stack counts as selected. With 5 of 20 listed the flag is false
            // and shiftSourceItem offers the stack again; with 20 of 20 it is true and the next
            // call takes it off. mayEnter also reads the flag, and keeps a selected item from
            // being moved.
            item?.isSelected = entry.count == item.count;
            slot.setData(item, entry.count);
        }
        m_commit_btn.IsEnabled = m_recoveryShopCtrl.getRecoveryEquipCount() > 0;
        m_rewards.show(m_recoveryShopCtrl);
        m_uiData.setupGrids();
    }

    public void update() { }

    /// <summary>Puts a bag item on the list, or takes it off if the whole stack is on it.</summary>
    public void shiftSourceItem(Item item)
    {
        if (item.isSelected)
            resetSlot(item);
        else
            tryRecoveryItem(item);
    }

    /// <summary>Worn equipment can't be sold, so this offers to move it into the bag.</summary>
    public void autoTakeOffEquip(Item worn)
    {
        // Remembers the item and its container while the question is open. takeOff looks it up
        // again after the answer and does nothing if it is gone.
        ChosenItem chosen = new(worn, BAG_TYPE.BT_EQUIP);
        CommitTip.confirm(
            $"{BagStringTable.RecoveryShopUIDetail_CanNotSale}\n{BagStringTable.RecoveryShopUIDetail_ConfirmTakeOffEquip}",
            () => takeOff(chosen));
    }

    /// <summary>
    /// Takes an item off the sell list when its lock changes; one that isn't listed is left alone.
    /// </summary>
    public void onLockEquip(string uuid)
    {
        if (m_recoveryShopCtrl.getRecoveryInfoByUUID(uuid) != null)
            resetSlot(m_uiData.getItem(uuid));
    }

    private RecoverySlot createSlot(Node go, int pos)
    {
        var slot = new RecoverySlot(pos, go);
        slot.whenDroppedOn(onDragDropRecoverySlot);
        // Both handlers fetch the slot's item when clicked, since it changes with every updateUI.
        // They accept null, so an empty slot does nothing.
        slot.onClick = _ => showItemTip(slot.getData());
        slot.onDoubleClick = _ => resetSlot(slot.getData());
        return slot;
    }

    private void showItemTip(Item? item)
    {
        if (item?.isType(ITEM_TYPE.IT_EQUIP) == true)
            showTip(Tip.Equip, item);
        else if (item != null)
            showTip(Tip.Item, item.getInfo());
    }

    private void showTip(Tip type, object data) => BagUIUtils.showTip(type, data, m_TipPosition.WorldPosition, m_uiData.m_hero);

    private void onDragDropRecoverySlot(DragDropItemData source)
    {
        if (source.item is not { } item)
            return;
        // A worn piece isn't listed by the drop; the player is only asked about taking it off. The
        // next check ends this case as well as drags from other sources.
        if (source.type == DragDropItemDataType.EquipSlot)
            autoTakeOffEquip(item);
        if (source.type != DragDropItemDataType.BagItemSlot)
            return;
        m_uiData.hideAllTips();
        tryRecoveryItem(item);
    }

    private void tryRecoveryItem(Item? item)
    {
        if (!BagUIUtils.checkItemAbandon(item, ItemAbandonType.Sale) || LocalPlayer.account?.handbookControl is not { } handbook)
            return;
        // Items that filterItem leaves out, or whose id is already unlocked in the handbook, are
        // listed without a question.
        if (!HandBookControl.filterItem(item) || handbook.checkIsUnlockByItemID(item.id))
        {
            recoveryItem(item);
            return;
        }
        ChosenItem chosen = new(item, BAG_TYPE.BT_BAG);
        CommitTip.confirm(BagStringTable.RecoveryShopUIDetail_EquipHasNotActivatedHandBook, () =>
        {
            // The item is looked up anew because it may have left the bag while the question was
            // open.
            if (chosen.find() is { } asked)
                recoveryItem(asked);
        });
    }

    private void recoveryItem(Item item)
    {
        // In split mode a stack of 2 or more isn't listed yet: its UUID is kept and choose
        // finishes the job once the count is known.
        if (!m_recoveryShopCtrl.isSplitMode || item.count <= 1)
        {
            add(item, item.count);
            return;
        }
        m_selectedUUID = item.getUuid();
        // Starts at the count already listed, or at 1. A stack of 20 with 5 listed opens at 5 and
        // allows up to 20.
        m_shopBuyCostTips.defaulfShow(
            (int)(m_recoveryShopCtrl.getRecoveryInfoByUUID(m_selectedUUID)?.count ?? 1), (int)item.count);
    }

    private void choose(bool isCommit, uint count)
    {
        // The stack is found again by its UUID. If it is gone, or the player cancelled, the panel
        // closes and the list stays as it was.
        if (isCommit && m_uiData.getItem(m_selectedUUID) is { } item)
            add(item, count);
        m_shopBuyCostTips.hide();
    }

    private void add(Item item, uint count)
    {
        m_recoveryShopCtrl.addRecoveryItem(item, count);
        updateUI();
    }

    /// <summary>
    /// Takes an item off the list whatever part of its stack is on it. Lookups may pass their null
    /// straight in.
    /// </summary>
    private void resetSlot(Item? item)
    {
        if (item == null || m_uiData.m_hero is not { } hero)
            return;
        m_uiData.hideAllTips();
        m_recoveryShopCtrl.removeRecoveryItem(item, hero);
        updateUI();
    }

    private void clearList()
    {
        if (m_uiData.m_hero is { } hero)
            m_recoveryShopCtrl.reset(hero);
    }

    private void takeOff(ChosenItem chosen)
    {
        if (m_uiData.m_hero is { } hero && chosen.find() is { } worn)
            ItemGestures.takeOff(hero, worn);
    }

    private void onSplitCheckChanged()
    {
        setSplitMode(!m_recoveryShopCtrl.isSplitMode);
        Preferences.Set(GameSetting.CharacterPref.RECOVERY_SPLIT, m_recoveryShopCtrl.isSplitMode ? SPLIT_ON : 0);
    }

    /// <summary>
    /// Sets the control's mode and the check mark together, so that the two can't differ.
    /// </summary>
    private void setSplitMode(bool isOn) => m_checkSprite_go.Active = m_recoveryShopCtrl.isSplitMode = isOn;

    private void showWarning()
    {
        var warning = BagStringTable.RecoveryShopUIDetail_SaleHighQualityEquip;
        if (m_uiData.m_hero is { } hero && m_recoveryShopCtrl.checkWarning(hero))
            CommitTip.confirm($"{warning}\n{BagStringTable.RecoveryShopUIDetail_ConfirmContinueSale}", doRecover);
        else
            doRecover();
    }

    /// <summary>
    /// The lock is taken before the command goes out, and the command must get the list before
    /// clearList empties it.
    /// </summary>
    private void doRecover()
    {
        m_sale.hold();
        BagCommand.sendRecoverEquipCommand(m_recoveryShopCtrl.getRecoveryInfoList());
        clearList();
        updateUI();
    }

    /// <summary>
    /// Runs when m_sale is held or released, and keeps the role info locked in between.
    /// </summary>
    private void onSaleRunning(bool isRunning)
    {
        if (isRunning)
        {
            m_uiData.lockRoleInfo();
            return;
        }
        m_uiData.unlockRoleInfo();
        // The grids aren't redrawn while they are locked.
        m_uiData.updateUIDetail();
    }

    /// <summary>An entry of the sell list, which may be part of a stack.</summary>
    private sealed class RecoverySlot : ItemSlot
    {
        /// <summary>
        /// Entries can't be dragged away; a double click takes them off instead.
        /// </summary>
        public RecoverySlot(int pos, Node go) : base(pos, go) => setDraggable(false);

        public void setData(Item? item, uint count)
        {
            setData(item);
            // Comes after setData so that the listed count is what remains visible: 5 for 5 out of
            // a stack of 20.
            setAppearanceAndCount(item, count);
        }
    }
}
