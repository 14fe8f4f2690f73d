/*
 * Turns actions on items, equipment, shops and fashion into messages for the server, one per call.
 * Items are mostly addressed by place, meaning bag type, bag index and position, often with the
 * item's uuid beside it. Replacing an attribute, affix, skill or curse takes two calls: a request
 * that names the items, then a confirmation that carries just a yes or no. The methods neither
 * track that pairing nor check places, so callers must keep the order and pass current positions.
 */
namespace brav.vrk.battle.logic.net;

// Requests: the bag, equipment, shops and fashion.
public partial class BattleSession
{
    public void doGetBagData() => send(CS_GETBAGDATA_REQ);

    public void doGetEquipData() => send(CS_GETEQUIPDATA_REQ);

    public void doGetWarehouseData() => send(CS_GETWAREHOUSEDATA_REQ);

    public void doGetBuyBag() => send(CS_BUYBAG_REQ);

    /// <summary>
    /// The equipment being changed is the source and the item used up is the target: the consume
    /// parameters fill the target fields. attrIndex picks the attribute on the source.
    /// ReplaceEquipAttrConfirm answers this request.
    /// </summary>
    public void ReplaceEquipAttrReq(
        string srcUuid, byte sourceBagType, int sourceBagIndex, int sourcePos, int attrIndex, string consumeUuid,
        byte consumeBagType, int consumeBagIndex, int consumeItemPos) =>
        send(new P_CS_ReplaceAttr_Req
        {
            sourceUuid = srcUuid,
            sourceBagType = sourceBagType,
            sourceBagIndex = sourceBagIndex,
            sourcePos = sourcePos,
            sourceAttrIndex = attrIndex,
            targetUuid = consumeUuid,
            targetBagType = consumeBagType,
            targetBagIndex = consumeBagIndex,
            targetPos = consumeItemPos,
        });

    /// <summary>
    /// The first place is that of the item being applied and the second that of the equipment, with
    /// equipAffixIndex picking the affix on it. ReplaceAffixConfirmReq is the matching answer.
    /// </summary>
    public void AffixStoneReq(
        byte itemBagType, int itemBagIndex, int itemPos, string itemUuid, byte equipBagType, int equipBagIndex,
        int equipPos, byte equipAffixIndex, string equipUuid) =>
        send(new P_CS_ReplaceAffix_Req
        {
            itemBagType = itemBagType,
            itemBagIndex = itemBagIndex,
            itemPos = itemPos,
            itemUuid = itemUuid,
            equipBagType = equipBagType,
            equipBagIndex = equipBagIndex,
            equipPos = equipPos,
            equipAffixIndex = equipAffixIndex,
            equipUuid = equipUuid,
        });

    /// <summary>
    /// Names no item, so it makes sense only after AffixStoneReq. False is sent too, as the
    /// refusal.
    /// </summary>
    public void ReplaceAffixConfirmReq(bool isReplace) =>
        send(new P_CS_ReplaceAffixConfirm_Req { isReplace = isReplace });

    /// <summary>
    /// Answers ReplaceEquipAttrReq; the flag is sent as isReplace, and like the other confirmations
    /// it names no item.
    /// </summary>
    public void ReplaceEquipAttrConfirm(bool confirm) => send(new P_CS_ReplaceAttrConfirm_Req { isReplace = confirm });

    /// <summary>
    /// Laid out like the attribute replacement, with the consumed item in the target fields, but
    /// the index picks a skill. It has its own confirmation, so the two flows must not be mixed.
    /// </summary>
    public void ReplaceEquipSkillReq(
        string sourceUuid, byte sourceBagType, int sourceBagIndex, int sourcePos, int skillIndex,
        string consumeUuid, byte consumeBagType, int consumeBagIndex, int consumeItemPos) =>
        send(new P_CS_ReplaceSkill_Req
        {
            sourceUuid = sourceUuid,
            sourceBagType = sourceBagType,
            sourceBagIndex = sourceBagIndex,
            sourcePos = sourcePos,
            sourceSkillIndex = skillIndex,
            targetUuid = consumeUuid,
            targetBagType = consumeBagType,
            targetBagIndex = consumeBagIndex,
            targetPos = consumeItemPos,
        });

    /// <summary>
    /// Like the affix request, but without an index on the equipment: the message names the whole
    /// piece and not one of its attributes.
    /// </summary>
    public void CurseStoneReq(
        byte itemBagType, int itemBagIndex, int itemPos, string itemUuid, byte equipBagType, int equipBagIndex,
        int equipPos, string equipUuid) =>
        send(new P_CS_ReplaceCurseAttr_Req
        {
            itemBagType = itemBagType,
            itemBagIndex = itemBagIndex,
            itemPos = itemPos,
            itemUuid = itemUuid,
            equipBagType = equipBagType,
            equipBagIndex = equipBagIndex,
            equipPos = equipPos,
            equipUuid = equipUuid,
        });

    /// <summary>
    /// Answers CurseStoneReq with the same kind of flag as the affix confirmation, but in a packet
    /// of its own.
    /// </summary>
    public void ReplaceCurseConfirmReq(bool isReplace) =>
        send(new P_CS_ReplaceCurseAttrConfirm_Req { isReplace = isReplace });

    /// <summary>
    /// One message both locks and unlocks; needLock gives the wanted state and does not toggle the
    /// present one.
    /// </summary>
    public void LockEquipReq(byte itemBagType, int itemBagIndex, int itemPos, string itemUuid, bool needLock) =>
        send(new P_CS_LockItem_Req
        {
            itemBagIndex = itemBagIndex,
            itemPos = itemPos,
            itemBagType = itemBagType,
            itemUuid = itemUuid,
            islock = needLock,
        });

    /// <summary>
    /// Answers ReplaceEquipSkillReq; false is sent as well as true.
    /// </summary>
    public void ReplaceEquipSkillConfirm(bool confirm) =>
        send(new P_CS_ReplaceSkillConfirm_Req { isReplace = confirm });

    /// <summary>
    /// Sends an empty packet object where other requests without values send a bare message ID.
    /// </summary>
    public void getOffer() => send(new P_CS_GetOffer_Req());

    /// <summary>
    /// The drawing is named by ID, the other item by bag index and position without a bag type. The
    /// drawing ID is cast because the packet holds it signed.
    /// </summary>
    public void ForgeEquipReq(uint drawingID, int bagIndex, int pos) =>
        send(new P_CS_ForgeEquip_Req { drawingID = (int)drawingID, bagIndex = bagIndex, pos = pos });

    /// <summary>
    /// The goods ID stays unsigned while the shop ID is already signed here; the two shop requests
    /// below take an unsigned shop ID and cast it.
    /// </summary>
    public void sendBuyCommodityReq(byte shopType, int shopID, uint goodsID, int buyCount) =>
        send(new P_CS_BuyGoods_Req { shopType = shopType, shopID = shopID, goodsID = goodsID, count = buyCount });

    public void doGetShopReq(uint shopID) => send(new P_CS_GetShopBuyData_Req { shopID = (int)shopID });

    public void sendRefreshShopReq(uint shopID) => send(new P_CS_RefreshShop_Req { shopID = (int)shopID });

    /// <summary>
    /// Has neither uuid nor bag type, so the item is found by its place alone.
    /// </summary>
    public void sendRecoverEquipReq(int bagIndex, int pos, uint count) =>
        send(new P_CS_RecoverEquip_Req { bagIndex = bagIndex, pos = pos, count = count });

    /// <summary>
    /// Sent as an affix level-up, and names a single item; no material is passed.
    /// </summary>
    public void sendIntensifyEquipReq(string uuid, byte bagType, int bagIndex, int pos) =>
        send(new P_CS_AffixLevelUp_Req { uuid = uuid, bagType = bagType, bagIndex = bagIndex, pos = pos });

    /// <summary>
    /// The material is the source and the equipment that inherits is the target. This is the
    /// reverse of the replace requests, where the item used up fills the target fields.
    /// </summary>
    public void sendInheritEquipReq(
        string materialUuid, byte materialBagType, int materialBagIndex, int materialPos, string targetUuid,
        byte targetBagType, int targetBagIndex, int targetPos) =>
        send(new P_CS_AffixInherit_Req
        {
            sourceUuid = materialUuid,
            sourceBagType = materialBagType,
            sourceBagIndex = materialBagIndex,
            sourcePos = materialPos,
            targetUuid = targetUuid,
            targetBagType = targetBagType,
            targetBagIndex = targetBagIndex,
            targetPos = targetPos,
        });

    public void doGetOwnedFashionReq() => send(CS_GETFASHIONDATA_REQ);

    public void sendBuyFashionReq(int fashionID, byte type) =>
        send(new P_CS_BuyFashion_Req { fashionID = fashionID, type = type });

    /// <summary>
    /// The packet refers to the caller's list, which is not copied here.
    /// </summary>
    public void sendSaveEquipFashionData(List<EquipFashionData> equipFashionDatas) =>
        send(new P_CS_EquipFashion_Req { equipFashionList = equipFashionDatas });

    public void doGetCurEquipFashion() => send(CS_GETCURRENTFASHION_REQ);

    /// <summary>
    /// Names one attribute of one item by index. No second item is involved, unlike in
    /// ReplaceEquipAttrReq.
    /// </summary>
    public void sendImproveAttrReq(string uuid, byte bagType, int bagIndex, int pos, int attrIndex) =>
        send(new P_CS_ReplacePresetAttr_Req
        {
            uuid = uuid,
            bagType = bagType,
            bagIndex = bagIndex,
            pos = pos,
            attrIndex = attrIndex,
        });

    /// <summary>
    /// The uuid alone identifies the item, as no bag place is given.
    /// </summary>
    public void sendPickItemReq(string uuid) => send(new P_CS_PickItem_Req { uuid = uuid });

    public void sendArrangeBagReq(byte bagType, int bagIndex) =>
        send(new P_CS_ArrangeBag_Req { bagType = bagType, bagIndex = bagIndex });

    /// <summary>
    /// Both ends are given by place and no uuid is sent, so the move concerns whatever lies at the
    /// source position.
    /// </summary>
    public void sendMoveItemReq(
        byte fromBagType, int fromBagIndex, int fromPos, byte toBagType, int toBagIndex, int toPos) =>
        send(new P_CS_MoveItem_Req
        {
            fromBagType = fromBagType,
            fromBagIndex = fromBagIndex,
            fromPos = fromPos,
            toBagType = toBagType,
            toBagIndex = toBagIndex,
            toPos = toPos,
        });

    /// <summary>
    /// The count allows part of a stack to be named; it is not compared with the stack here.
    /// </summary>
    public void sendDropItemReq(byte bagType, int bagIndex, int pos, int count) =>
        send(new P_CS_DropItem_Req { bagType = bagType, bagIndex = bagIndex, pos = pos, count = count });

    public void doSetEquipedSkill(List<EquipedSkill> equipedSkills) =>
        send(new P_CS_SetEquipedSkill_Req { skills = equipedSkills });

    /// <summary>
    /// The bag index is cut to a byte for this packet, so it must lie between 0 and 255. Positions
    /// are sent in full.
    /// </summary>
    public void sendUseGift(int bagIndex, int pos) =>
        send(new P_CS_UserGiftItem_Req { bagIndex = (byte)bagIndex, pos = pos });

    public void sendUseFashionReq(int bagIndex, int pos) =>
        send(new P_CS_UseFashionItem_Req { bagIndex = bagIndex, pos = pos });

    public void doTakeCurseBottle(uint curseBottleID) =>
        send(new P_CS_GetCurseBottle_Req { curseBottleID = curseBottleID });

    /// <summary>
    /// The choices are sent as a list of indexes, with useNumber beside it. The bag index is
    /// already a byte here, so no cast is needed.
    /// </summary>
    public void sendUseOptGift(byte bagIndex, int pos, List<int> selectedIndexes, int useNumber) =>
        send(new P_CS_UserOptGiftItem_Req
        {
            bagIndex = bagIndex,
            pos = pos,
            selectedIndexes = selectedIndexes,
            useNumber = useNumber,
        });

    public void sendPurifyEquipReq(string uuid, byte bagType, int bagIndex, int pos) =>
        send(new P_CS_EquipPurification_Req
        {
            itemUuid = uuid,
            itemBagType = bagType,
            itemBagIndex = bagIndex,
            itemPos = pos,
        });
}
