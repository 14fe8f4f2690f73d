/*
 * Applies the server's changes to items. The message handlers unpack a notice and pass it to
 * updateItemImp or deleteItemImp, which change the warehouse, amulets and chips of the account
 * directly. Changes for the hero's bags and equipment are instead listed in ItemControl. That
 * happens only while its isServerUpdateItem is set, which marks a request in flight; gains are
 * then collected as rewards too, and the events for updated amulets and chips wait until
 * announceAmulets is called.
 */
using brav.vrk.account;
using brav.vrk.amulet;
using brav.vrk.amulet.e;
using brav.vrk.battle.logic.framesynchr.command;

namespace brav.vrk.item;

/// <summary>
/// Handles the item notices. They update the account; the hero's bags and equipment get the same changes as frame actions.
/// </summary>
public static class Cmd_Item
{
    private static Account? account => GameDataCenter.getInstance().currentAccount;

    /// <summary>
    /// Null while no character is chosen. It is looked up at each use, so a change of character
    /// takes effect at once.
    /// </summary>
    private static ItemControl? items => GameDataCenter.getInstance().currentCharacter?.item;

    public static BattleUnit? getLocalHero() =>
        BattleModule.getInstance().getBattle()?.playerControl.getLocalPlayerBattleUnit();

    public static bool onUpdateItemNtf(Session session, Message message)
    {
        var notice = message.read<P_SC_UpdateItem_Ntf>();
        updateItemImp((BAG_TYPE)notice.bagType, notice.item, notice.itemVersion);
        return true;
    }

    public static bool onDeleteItemNtf(Session session, Message message)
    {
        var notice = message.read<P_SC_DeleteItem_Ntf>();
        deleteItemImp((BAG_TYPE)notice.bagType, notice.bagIndex, notice.pos, notice.itemVersion);
        return true;
    }

    public static bool onUpdateBattleItemBrd(Session session, Message message)
    {
        // Without a battle there is no ground to put the item on, so the message is left unread
        // and reported as not handled.
        if (BattleModule.getInstance().getBattle() == null)
            return false;
        sendBattleItem(message.read<P_BC_UpdateBattleItem_Brd>().item);
        return true;
    }

    /// <summary>
    /// Puts an item on the ground, or removes it when its count is 0. Only in single-player frame mode: in the other
    /// modes the server sends this action itself.
    /// </summary>
    public static void sendBattleItem(Item item)
    {
        // This also covers the case without a battle: the mode is then null, which differs from
        // FM_SINGLE.
        if (BattleModule.getInstance().getBattle()?.frame.getFrameMode() != FrameSynchr.FRAME_MODE.FM_SINGLE)
            return;
        ProtoC.Action action = ClassObjectPool<ProtoC.Action>.getInstance().get();
        action.type = (byte)ActionType.AT_SERVER_UPDATE_BATTLE_ITEM;
        action.body.serverUpdateBattleItem = new() { item = item };
        FrameCommandUtils.sendAction(action);
    }

    public static void updateItemImp(BAG_TYPE bagType, Item item, int itemVersion)
    {
        // A type without a case, such as BT_EQUIP, changes nothing in the account and is only
        // passed to sendUpdateItem.
        switch (bagType)
        {
            case BAG_TYPE.BT_BAG:
                collectGain(item);
                break;
            case BAG_TYPE.BT_WAREHOUSE:
                account?.warehouseControl.setItem(item.pos, item);
                break;
            case BAG_TYPE.BT_WAREHOUSEBAG:
                account?.warehouseControl.setBag(item.pos, item);
                break;
            // The condition applies to both types. Without an account the case is skipped, but the
            // version is still noted and the change still listed.
            case BAG_TYPE.BT_AMULET or BAG_TYPE.BT_CHIP when account != null:
                updateAmuletOrChip(account.amuletControl, bagType, item);
                break;
        }

        items?.version = itemVersion;
        sendUpdateItem(bagType, item);
    }

    public static void deleteItemImp(BAG_TYPE bagType, int bagIndex, int pos, int itemVersion)
    {
        items?.version = itemVersion;
        switch (bagType)
        {
            case BAG_TYPE.BT_WAREHOUSE:
                account?.warehouseControl.deleteItem(pos);
                break;
            case BAG_TYPE.BT_WAREHOUSEBAG:
                account?.warehouseControl.deleteBag(pos);
                break;
            case BAG_TYPE.BT_AMULET or BAG_TYPE.BT_CHIP:
                if (account != null)
                    deleteAmuletOrChip(account.amuletControl, bagType, pos);
                break;
            // The bags and equipment aren't stored here, so a deletion is passed on as an update
            // that puts an empty item at the place. The listed entry holds just a type and an
            // item, so the place has to be written into the item.
            default:
                Item empty = Item.EmptyItem;
                (empty.bagIndex, empty.pos) = (bagIndex, pos);
                sendUpdateItem(bagType, empty);
                break;
        }
    }

    /// <summary>Call when a request has ended, with what it has changed: until then, an item that moves can be listed at both places.</summary>
    public static void announceAmulets(List<ServerUpdateItem> changes)
    {
        // Raises one event for each type, however many items changed: two amulets and a bag item
        // give a single HaveAmuletEvent, as announce ignores the bag.
        foreach (byte bagType in changes.Select(static change => change.bagType).Distinct())
            announce((BAG_TYPE)bagType);
    }

    private static void sendUpdateItem(BAG_TYPE bagType, Item item)
    {
        // Outside a request nothing is listed.
        if (items is { isServerUpdateItem: true })
            items.serverupdateItemList.Add(new((byte)bagType, item));
    }

    private static void collectGain(Item item)
    {
        if (items == null)
            return;
        // The notice holds the new total, so the gain is the difference: 3 before and 5 now gives
        // 2. An equal or lower count is no gain. The comparison has to come before the
        // subtraction, which is unsigned and would wrap round to a huge number.
        uint before = items.getCountBefore(item.getUuid());
        if (item.count > before && collectReward(item, item.count - before) is { } gain && items.isServerAddItem)
            items.addserverAddItemList(gain);
    }

    /// <summary>Adds a copy to the rewards of the request in flight. Returns null when there is no request.</summary>
    private static Item? collectReward(Item item, uint count)
    {
        if (items is not { isServerUpdateItem: true })
            return null;
        // The count is changed on a copy, because the caller goes on to store the given item with
        // its full count.
        Item gain = ProtoTypeClone(item);
        gain.count = count;
        items.serverRewardData.add(gain);
        return gain;
    }

    private static void updateAmuletOrChip(AmuletControl amulets, BAG_TYPE bagType, Item item)
    {
        bool isAmulet = bagType == BAG_TYPE.BT_AMULET;
        // An amulet adds its whole count to the rewards, a chip always 1, even if its count is 7.
        collectReward(item, isAmulet ? item.count : 1);
        // Slots and bag places share one range of positions, so the position decides where the
        // item goes. setSlot serves both types, but the bags have separate methods.
        if (amulets.checkIsSlotPos(item.pos))
            amulets.setSlot(item, item.pos);
        else if (isAmulet)
            amulets.setAmuletItem(item);
        else
            amulets.setChipItem(item);

        // Comparing with true makes a missing character count as no request, so the event is
        // raised then too.
        if (items?.isServerUpdateItem != true)
            announce(bagType);
    }

    private static void announce(BAG_TYPE bagType)
    {
        if (bagType == BAG_TYPE.BT_AMULET)
            EventModule.raise<HaveAmuletEvent>();
        else if (bagType == BAG_TYPE.BT_CHIP)
            EventModule.raise<HaveChipEvent>();
    }

    private static void deleteAmuletOrChip(AmuletControl amulets, BAG_TYPE bagType, int pos)
    {
        // The discard stands for BT_CHIP, since deleteItemImp passes only the two types. A third
        // type would be removed as a chip unless it gets its own arms.
        Action<int> remove = (bagType, amulets.checkIsSlotPos(pos)) switch
        {
            (BAG_TYPE.BT_AMULET, true) => amulets.rmvAmuletSlotData,
            (BAG_TYPE.BT_AMULET, false) => amulets.rmvAmuletBagItem,
            (_, true) => amulets.rmvChipSlotData,
            (_, false) => amulets.rmvChipBagItem,
        };
        remove(pos);
        // Raised at once even during a request, unlike the events for updates.
        EventModule.raise<RefreshAmuletUIEvent>();
    }
}
