/*
 * Turns actions on magic blocks, the handbook, talents, prayer, amulets and chips into messages
 * for the server, one per call. Blocks are named by uuid, amulets and chips by a target position,
 * and bag items by their place. An item prayer names its equipment either by ID or by place, with
 * the unused fields set to their defaults. The methods return void and do not check levels, costs
 * or ownership before sending.
 */
namespace brav.vrk.battle.logic.net;

// Requests: magic blocks, the handbook, talents, prayer, amulets and chips.
public partial class BattleSession
{
    public void decomposeMokuai(List<string> uuidList) => send(new P_CS_DecomposeMokuai_Req { idList = uuidList });

    /// <summary>
    /// The position is sent in the packet's type field, as it is in the level reset.
    /// </summary>
    public void reqMokuaiLevelup(string uuid, byte position) =>
        send(new P_CS_MokuaiLevelUp_Req { uuid = uuid, type = position });

    /// <summary>
    /// Names the block by a numeric ID and not a uuid, with a count of up to 65,535.
    /// </summary>
    public void reqExchangeMokuai(uint id, ushort count) =>
        send(new P_CS_ExchangeMokuai_Req { id = id, count = count });

    public void reqChongzhuMokuai(string uuid, byte position) =>
        send(new P_CS_MokuaiLevelReset_Req { uuid = uuid, type = position });

    public void doLoadMokuai() => send(CS_LOADMOKUAI_REQ);

    public void doLoadHandBook() => send(CS_GETHANDBOOKDATA_REQ);

    public void doLoadTalent() => send(CS_GETTALENTDATA_REQ);

    public void doLoadPray() => send(CS_GETPRAYLIST_REQ);

    public void doLoadPrayCount() => send(CS_GETPRAYPOINT_REQ);

    public void doResetTalent() => send(CS_RESETTALENTTREE_REQ);

    public void doPrayGuide() => send(CS_PRAYGUIDE_REQ);

    /// <summary>
    /// Sends both the place of the item in the bag and the handbook entry, so the two must belong
    /// together.
    /// </summary>
    public void doUnlockHandBook(byte bagType, int bagIndex, int bagPos, uint handbookID) =>
        send(new P_CS_UnLockHandBook_Req
        {
            bagType = bagType,
            bagIndex = bagIndex,
            bagPos = bagPos,
            handbookID = handbookID,
        });

    /// <summary>
    /// Sent as the use of a talent tree; it spends no talent by itself, which is what doLvUpTalent
    /// asks for.
    /// </summary>
    public void doSelectTree(uint treeIndex) => send(new P_CS_UseTalent_Req { treeIndex = treeIndex });

    /// <summary>
    /// A talent is named together with its tree, so both IDs are needed.
    /// </summary>
    public void doLvUpTalent(uint treeID, uint talentID) =>
        send(new P_CS_AddTalent_Req { treeID = treeID, talentID = talentID });

    /// <summary>
    /// Takes unsigned places, unlike most item requests, and names no material; the prayer with an
    /// item has its own packet.
    /// </summary>
    public void doPray(byte bagType, uint bagIndex, uint bagPos) =>
        send(new P_CS_PrayEquip_Req { bagType = bagType, bagIndex = bagIndex, bagPos = bagPos });

    /// <param name="equipID">Names the equipment when <paramref name="equip"/> is null.</param>
    public void doUseItemPray(byte equipBagType, byte materialBagType, uint equipID, Item? equip, Item material) =>
        send(new P_CS_PrayItem_Req
        {
            equipID = equip == null ? equipID : 0,
            equipBagType = equip == null ? default : equipBagType,
            equipBagIndex = (uint)(equip?.bagIndex ?? 0),
            equipBagPos = (uint)(equip?.pos ?? 0),
            itemBagType = materialBagType,
            itemBagIndex = (uint)material.bagIndex,
            itemBagPos = (uint)material.pos,
        });

    public void doExtractorLevelup() => send(CS_EXTRACTORLEVELUP_REQ);

    public void doTakeMagicBottle() => send(CS_TAKEMAGICBOTTLE_REQ);

    public void doLevelUpMagicBottle(int bagIndex, int pos) =>
        send(new P_CS_MagicBottleLevelUp_Req { bagIndex = bagIndex, pos = pos });

    /// <summary>
    /// isLock gives the wanted state, so the same message also unlocks.
    /// </summary>
    public void doLockMokuai(string uuid, bool isLock) =>
        send(new P_CS_LockMokuai_Req { uuid = uuid, islock = isLock });

    public void doGetExtractorData() => send(CS_GETEXTRACTORDATA_REQ);

    public void doExtractorAccelerateLevelUp() => send(CS_EXTRACTORACCELERATELEVELUP_REQ);

    /// <summary>
    /// The item is given by bag index and position, with the type sent beside them.
    /// </summary>
    public void reqInjectExtractor(byte type, int bagIndex, int pos) =>
        send(new P_CS_InjectExtractor_Req { type = type, bagIndex = bagIndex, pos = pos });

    public void sendSetMopan(byte x, byte y, string uuid) => send(new P_CS_SetMopan_Req { x = x, y = y, uuid = uuid });

    /// <summary>
    /// Mirrors sendSetMopan with the same three values, uuid included, but in its own packet.
    /// </summary>
    public void unsetMopan(byte x, byte y, string uuid) => send(new P_CS_UnsetMopan_Req { x = x, y = y, uuid = uuid });

    /// <summary>
    /// Names no block, so it does not depend on one being set there.
    /// </summary>
    public void sendUnlockMopanCell(byte x, byte y) => send(new P_CS_UnlockMopanCell_Req { x = x, y = y });

    /// <summary>
    /// The unlocked block is given by uuid; costIDList goes out as idList, and the caller's list is
    /// not copied here.
    /// </summary>
    public void sendUnlockMokuai(string uuid, uint generateID, List<string> costIDList) =>
        send(new P_CS_UnlockMokuai_Req { uuid = uuid, generateID = generateID, idList = costIDList });

    public void sendMKCreate(uint id, byte level) => send(new P_CS_DebugCreate_Req { id = id, level = level });

    public void sendLoadMopanPresetPlan() => send(CS_LOADMOPANPRESETPLAN_REQ);

    /// <summary>
    /// Just the index is sent, not the layout, so the call has no way to pass a plan that differs
    /// from what the server holds.
    /// </summary>
    public void sendSaveMopanPresetPlan(byte index) => send(new P_CS_SetMopanPresetPlan_Req { index = index });

    /// <summary>
    /// The counterpart of saving: the same index, sent with the packet that applies the plan.
    /// </summary>
    public void sendApplyMopanPresetPlan(byte index) => send(new P_CS_UseMopanPresetPlan_Req { index = index });

    public void sendLoadAmuletData() => send(CS_GETAMULETDATA_REQ);

    public void sendLoadChipData() => send(CS_GETCHIPDATA_REQ);

    public void sendAmuletLottery() => send(CS_AMULETLOTTERY_REQ);

    /// <summary>
    /// A message separate from the normal lottery, so the two draws can be told apart by ID alone.
    /// </summary>
    public void sendAmuletTutorialLottery() => send(CS_AMULETGUIDELOTTERY_REQ);

    /// <summary>
    /// The count names which reward is claimed; it is not checked against the draws made.
    /// </summary>
    public void sendTakeAmuletLotteryCountReward(int count) =>
        send(new P_CS_TakeAmuletLotteryActivitionAward_Req { count = count });

    /// <summary>
    /// Several amulets go in one message, as a list that is not copied here.
    /// </summary>
    public void sendAmuletFenJie(List<int> targets) => send(new P_CS_DecomposeAmulet_Req { targets = targets });

    public void sendReplaceAmuletAttr(int pos) => send(new P_CS_ReplaceAmuletAttr_Req { targetPos = pos });

    public void sendAmuletUpLevel(int targetPos) => send(new P_CS_UpgradeAmulet_Req { targetPos = targetPos });

    public void sendChipUpOrder(int targetPos) => send(new P_CS_UpgradeChip_Req { targetPos = targetPos });

    /// <summary>
    /// Names no target, unlike sendChipUpOrder, which upgrades the chip at one position.
    /// </summary>
    public void sendChipUpFast() => send(CS_UPGRADEALLCHIPS_REQ);

    /// <summary>
    /// Needs the slot as well as the target position, while taking a chip off needs the position
    /// alone.
    /// </summary>
    public void sendReplaceAmuletSlot(int targetPos, int chipSlot) =>
        send(new P_CS_ReplaceAmuletSlot_Req { targetPos = targetPos, chipSlot = chipSlot });

    public void sendTakeOffChip(int targetPos) => send(new P_CS_TakeOffChip_Req { targetPos = targetPos });
}
