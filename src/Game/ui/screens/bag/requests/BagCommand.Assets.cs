using brav.vrk.battle.logic.net.command;
using brav.vrk.item.command;
using brav.vrk.shop;

namespace game.ui.uidata.bag;

// Requests to the game server. Their answers come back as events.
public static partial class BagCommand
{
    public static void sendReplaceEquipAttrCommand(
        string targetUuid, byte targetBagType, int targetBagIndex, int targetPos, int srcAttrIndex,
        string costUuid, byte costBagType, int costBagIndex, int costPos, object? oldInfo) =>
        Requests.send(new ReplaceEquipAttrCommand(
            targetUuid, targetBagType, targetBagIndex, targetPos, srcAttrIndex,
            costUuid, costBagType, costBagIndex, costPos, oldInfo));

    public static void sendReplaceEquipAttrConfirmCommand(bool isReplace) =>
        Requests.send(new ReplaceEquipAttrConfirmCommand(isReplace));

    public static void sendReplaceEquipSkillCommand(
        string targetUuid, byte targetBagType, int targetBagIndex, int targetPos, int targetSkillIndex,
        string costUuid, byte costBagType, int costBagIndex, int costPos, object? oldInfo) =>
        Requests.send(new ReplaceEquipSkillCommand(
            targetUuid, targetBagType, targetBagIndex, targetPos, targetSkillIndex,
            costUuid, costBagType, costBagIndex, costPos, oldInfo));

    public static void sendReplaceEquipSkillConfirmCommand(bool isReplace) =>
        Requests.send(new ReplaceEquipSkillConfirmCommand(isReplace));

    public static void sendForgeEquipCommand(uint drawingID, int bagIndex, int pos) =>
        Requests.send(new ForgeEquipCommand(drawingID, bagIndex, pos));

    public static void sendIntensifyEquipCommand(string uuid, byte bagType, int bagIndex, int pos) =>
        Requests.send(new IntensifyEquipCommand(uuid, bagType, bagIndex, pos));

    public static void sendInheritEquipCommand(
        string materialUuid, byte materialBagType, int materialBagIndex, int materialPos,
        string targetUuid, byte targetBagType, int targetBagIndex, int targetPos) =>
        Requests.send(new InheritEquipCommand(
            materialUuid, materialBagType, materialBagIndex, materialPos, targetUuid, targetBagType, targetBagIndex, targetPos));

    public static void sendImproveAttrCommand(string uuid, byte bagType, int bagIndex, int pos, int attrIndex) =>
        Requests.send(new ImproveAttrCommand(uuid, bagType, bagIndex, pos, attrIndex));

    public static void sendPurifyEquipCommand(string uuid, byte bagType, int bagIndex, int pos) =>
        Requests.send(new PurifyEquipCommand(uuid, bagType, bagIndex, pos));

    public static void sendDropItemCommand(Item item, int count) =>
        Requests.send(new DropItemCommand(new(item, BAG_TYPE.BT_BAG, BAG_TYPE.BT_EQUIP), count));

    public static void sendBuyCommodityCommand(byte shopType, uint shopID, uint goodsID, uint buyCount) =>
        Requests.send(new BuyShopCommodityCommand(shopType, shopID, goodsID, buyCount));

    public static void sendBuyTreasureMapCommand(uint shopID, byte goodsID, byte buyCount) =>
        Requests.send(new TreasureMapCommand(shopID, goodsID, buyCount));

    public static void sendExchangeTreasureMapCommand(uint shopID, byte goodsID, byte buyCount) =>
        sendBuyTreasureMapCommand(shopID, goodsID, buyCount);

    public static void sendRefreshShopCommand(uint shopID) => Requests.send(new RefreshShopCommand(shopID));

    public static void sendGetShopBuyDataCommand(uint shopID) =>
        Requests.send(new GetShopBuyDataCommand(shopID, showToast: false));

    public static void sendRecoverEquipCommand(List<RecoveryInfo> sales) =>
        Requests.send(new StartRecoverMultiEquipCommand([.. sales]));
}
