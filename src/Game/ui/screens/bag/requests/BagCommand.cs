/*
 * Turns bag operations into frame actions. A public method pairs an ActionType with a lambda that
 * fills the matching member of the action's body; build runs the lambda at once, and the result
 * goes out through send, or through request where the caller needs to know whether it was
 * accepted. Items are named by bag index and position, so these must be current at the time of the
 * call; ItemActions.send finds the item again just before it calls in here. Arguments go out
 * unchecked, and the conditions are tested in ItemGestures.
 */
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.shop;
using game.ui.uidata.battle;
using static ProtoC.ActionType;

namespace game.ui.uidata.bag;

/// <summary>Sends the operations of the bag screen, as frame actions or as item requests. Callers choose by the floor.</summary>
public static partial class BagCommand
{
    /// <summary>
    /// Takes the place of an item position when a quick-use slot is to be emptied, so that filling
    /// and emptying share one action type.
    /// </summary>
    private const int NO_ITEM = -1;

    /// <summary>
    /// The first two arguments locate the bag as an item; dstBagIndex is the slot it gets in the
    /// bag list.
    /// </summary>
    public static void sendEquipbagCommand(int itemPos, int srcBagIndex, int dstBagIndex) =>
        send(AT_EQUIP_BAG, body =>
            body.equipBag = new() { itemPos = itemPos, srcBagIndex = srcBagIndex, dstBagIndex = dstBagIndex });

    public static void sendWearEquipCommand(int itemPos, byte slot, int bagIndex) =>
        send(AT_WEAR_EQUIP, body => body.wearEquip = new() { itemPos = itemPos, bagIndex = bagIndex, slot = slot });

    /// <summary>
    /// Here bagIndex is the destination and slot the place the piece leaves. No position is sent,
    /// so a caller can't choose one.
    /// </summary>
    public static void sendTakeoffEquipCommand(int bagIndex, int slot) =>
        send(AT_TAKEOFF_EQUIP, body => body.takeOffEquip = new() { bagIndex = bagIndex, slot = (byte)slot });

    public static void sendExchangeEquipCommand(byte srcSlot, byte dstSlot) =>
        send(AT_EXCHANGE_EQUIP, body => body.exchangeEquip = new() { srcSlot = srcSlot, dstSlot = dstSlot });

    /// <summary>
    /// ItemGestures.exchangeBags turns away slot 0 and slots without a bag before it calls this.
    /// </summary>
    public static void sendExchangeBagCommand(int srcBagIndex, int dstBagIndex) =>
        send(AT_EXCHANGE_BAG, body => body.exchangeBag = new() { srcBagIndex = srcBagIndex, dstBagIndex = dstBagIndex });

    /// <summary>
    /// One bag index serves both positions, so this works only within a bag;
    /// sendItemChangeBagCommand moves an item to another one.
    /// </summary>
    public static void sendExchangeItemCommand(int bagIndex, int srcPos, int dstPos) =>
        send(AT_EXCHANGE_ITEM, body =>
            body.exchangeItem = new() { srcItemPos = srcPos, bagIndex = bagIndex, dstItemPos = dstPos });

    /// <summary>Moves an item to any free position of another bag.</summary>
    public static void sendItemChangeBagCommand(int itemPos, int srcBagIndex, int dstBagIndex) =>
        send(AT_ITEM_CHANGEBAG, body =>
            body.itemChangeBag = new() { srcBagIndex = srcBagIndex, pos = itemPos, dstBagIndex = dstBagIndex });

    public static void sendUseItemCommand(int bagIndex, int itemPos) =>
        send(AT_USE_ITEM, body => body.useItem = new() { bagIndex = bagIndex, pos = itemPos });

    /// <summary>Destroys a whole stack.</summary>
    public static void sendDiscardItemCommand(int bagIndex, int itemPos) =>
        send(AT_DISCARD_ITEM, body => body.discardItem = new() { bagIndex = bagIndex, pos = itemPos });

    /// <summary>Drops part of a stack on the ground.</summary>
    public static void sendThrowItemCommand(int bagIndex, int itemPos, uint count) =>
        send(AT_THROW_ITEM, body => body.throwItem = new() { bagIndex = bagIndex, pos = itemPos, count = count });

    /// <summary>
    /// For a worn piece, which has a slot but no bag index; ItemGestures.dropItem tells it by a
    /// bagIndex of NOWHERE.
    /// </summary>
    public static void sendDiscardEquipCommand(int slot) =>
        send(AT_DISCARD_EQUIP, body => body.discardEquip = new() { slot = slot });

    public static void sendEquipSkillCommand(byte slotIndex, ushort skillID, byte skillLevel, byte equipSlotIndex) =>
        send(AT_EQUIP_SKILL, body => body.equipSkill = new()
        {
            slotIndex = slotIndex,
            skillID = skillID,
            skillLevel = skillLevel,
            equipSlotIndex = equipSlotIndex,
        });

    /// <summary>
    /// The slots are narrowed to bytes, so they must lie between 0 and 255.
    /// </summary>
    public static void sendExchangeSkillCommand(int srcSlot, int dstSlot) =>
        send(AT_EXCHANGE_SKILL, body =>
            body.exchangeSkill = new() { srcSlotIndex = (byte)srcSlot, dstSlotIndex = (byte)dstSlot });

    /// <summary>Puts a bag item into a quick-use slot.</summary>
    public static void sendEquipSkillItemCommand(int itemPos, int srcBagIndex, int dstSlotIndex) =>
        send(AT_EQUIP_SKILLITEM, body =>
            body.equipSkillItem = new() { bagIndex = srcBagIndex, pos = itemPos, slotIndex = dstSlotIndex });

    /// <summary>Empties a quick-use slot.</summary>
    public static void sendEquipSkillItemCommand(int bagIndex, int slotIndex) =>
        sendEquipSkillItemCommand(NO_ITEM, bagIndex, slotIndex);

    public static void sendExchangeSkillItemCommand(int srcSlot, int dstSlot) =>
        send(AT_EXCHANGE_SKILLITEM, body => body.exchangeSkillItem = new() { srcSlotIndex = srcSlot, dstSlotIndex = dstSlot });

    /// <summary>
    /// Goes out as the text of a debug command instead of an action: slot 2 gives "removeSkillItem
    /// 2". Without a battle nothing happens.
    /// </summary>
    public static void sendRemoveSkillItemCommand(Battle? battle, int slotIndex) =>
        battle?.sendDebugCommand($"removeSkillItem {slotIndex}");

    /// <summary>Returns false, with a notice, if the hero can't act now.</summary>
    public static bool sendSoulBindCommand(Item item, BattleUnit altar) =>
        request(AT_SOUL_BIND, body =>
            body.soulBind = new() { source = 0, altarUnitHandle = altar.handle, bagIndex = item.bagIndex, pos = item.pos });

    /// <inheritdoc cref="sendSoulBindCommand"/>
    public static bool sendBuyRandomGoodsCommand(BattleUnit merchant, CommodityInfo goods, byte buyCount) =>
        request(AT_BUY_RANDOMGOODS, body => body.buyRandomGoods = new()
        {
            merchant = merchant.handle,
            shopID = (int)goods.shopID,
            goodsID = (int)goods.commodityID,
            buyCount = buyCount,
        });

    private static void send(ActionType type, Action<ProtoC.Action.BODY> fill) => FrameCommandUtils.sendAction(build(type, fill));

    /// <summary>
    /// Differs from send in that HudActions.request can refuse the action, and its answer is passed
    /// back to the caller.
    /// </summary>
    private static bool request(ActionType type, Action<ProtoC.Action.BODY> fill) => HudActions.request(build(type, fill));

    /// <summary>
    /// The compiler doesn't check that fill sets the body member that belongs to type, so a new
    /// operation must keep the two in step.
    /// </summary>
    private static ProtoC.Action build(ActionType type, Action<ProtoC.Action.BODY> fill)
    {
        var action = ProtoC.Action.take(type);
        // Runs before the action is handed on, so the body is complete when it is sent.
        fill(action.body);
        return action;
    }
}
