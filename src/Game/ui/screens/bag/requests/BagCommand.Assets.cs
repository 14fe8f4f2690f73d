/*
 * Wraps an item or shop operation in a command object and hands it to Requests.send, where the
 * other half of BagCommand sends frame actions. The methods return nothing, so a caller can't read
 * the outcome from the call. Replacing an attribute or a skill takes two calls: the first names
 * the target, the index and the piece spent, the second carries the player's choice.
 */
using brav.vrk.battle.logic.net.command;
using brav.vrk.item;
using brav.vrk.item.command;
using brav.vrk.shop;

namespace game.ui.uidata.bag;

// Requests to the game server. Their answers come back as events.
public static partial class BagCommand
{
    public static void sendReplaceEquipAttrCommand(ChosenItem target, int attrIndex, ChosenItem cost, object? oldInfo) =>
        Requests.send(new ReplaceEquipAttrCommand(target, attrIndex, cost, oldInfo));

    /// <summary>
    /// Names neither piece nor index; those go out with sendReplaceEquipAttrCommand, which has to
    /// come first.
    /// </summary>
    public static void sendReplaceEquipAttrConfirmCommand(bool isReplace) =>
        Requests.send(new ReplaceEquipAttrConfirmCommand(isReplace));

    public static void sendReplaceEquipSkillCommand(ChosenItem target, int skillIndex, ChosenItem cost, object? oldInfo) =>
        Requests.send(new ReplaceEquipSkillCommand(target, skillIndex, cost, oldInfo));

    public static void sendReplaceEquipSkillConfirmCommand(bool isReplace) =>
        Requests.send(new ReplaceEquipSkillConfirmCommand(isReplace));

    public static void sendForgeEquipCommand(uint drawingID) => Requests.send(new ForgeEquipCommand(drawingID));

    public static void sendIntensifyEquipCommand(ChosenItem equip) => Requests.send(new IntensifyEquipCommand(equip));

    public static void sendInheritEquipCommand(ChosenItem material, ChosenItem target) =>
        Requests.send(new InheritEquipCommand(material, target));

    public static void sendImproveAttrCommand(ChosenItem equip, int attrIndex) =>
        Requests.send(new ImproveAttrCommand(equip, attrIndex));

    public static void sendPurifyEquipCommand(ChosenItem equip) => Requests.send(new PurifyEquipCommand(equip));

    /// <summary>
    /// Both containers are given because ItemGestures.dropItem calls this in the camp before it
    /// tells a worn piece from a bag item.
    /// </summary>
    public static void sendDropItemCommand(Item item, int count) =>
        Requests.send(new DropItemCommand(new(item, BAG_TYPE.BT_BAG, BAG_TYPE.BT_EQUIP), count));

    public static void sendBuyCommodityCommand(byte shopType, uint shopID, uint goodsID, uint buyCount) =>
        Requests.send(new BuyShopCommodityCommand(shopType, shopID, goodsID, buyCount));

    public static void sendBuyTreasureMapCommand(uint shopID, byte goodsID, byte buyCount) =>
        Requests.send(new TreasureMapCommand(shopID, goodsID, buyCount));

    /// <summary>
    /// Sends the same request as a purchase, so a change to sendBuyTreasureMapCommand changes
    /// exchanges too.
    /// </summary>
    public static void sendExchangeTreasureMapCommand(uint shopID, byte goodsID, byte buyCount) =>
        sendBuyTreasureMapCommand(shopID, goodsID, buyCount);

    public static void sendRefreshShopCommand(uint shopID) => Requests.send(new RefreshShopCommand(shopID));

    public static void sendGetShopBuyDataCommand(uint shopID) =>
        Requests.send(new GetShopBuyDataCommand(shopID, showToast: false));

    /// <summary>Loads a shop's stock unless it is current. Not every server tells that it is, so call this once for each opening.</summary>
    public static void loadShop(uint shopID)
    {
        // Without an account this compares null with false, which is not equal, so nothing is
        // sent.
        if (LocalPlayer.account?.shopControl.checkShopRefresh(shopID) == false)
            sendGetShopBuyDataCommand(shopID);
    }

    /// <summary>
    /// The spread makes a new collection, so the caller may clear its own list afterwards.
    /// </summary>
    public static void sendRecoverEquipCommand(List<RecoveryInfo> sales) =>
        Requests.send(new StartRecoverMultiEquipCommand([.. sales]));
}
