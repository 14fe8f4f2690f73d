/*
 * Handles the changes to a player's amulets and keeps the two balances that pay for them,
 * experience and fragments. Upgrade, ReplaceAttr and ReplaceSlot hand their edit to Change, which
 * fetches the amulet, runs the edit, stores the result and releases chips that no longer fit.
 * Decompose turns amulets back into balance, while Grant and Pay connect the same balances to
 * rewards and costs. The balances lie in the user's AmuletRecord, and their changes pass through
 * Add, which caps and checks them, before the client is told the new total.
 */
using brav.vrk.amulet;
using static ProtoC.BAG_TYPE;
using static ProtoC.REWARD_ITEM_TYPE;

namespace LocalServer.Game.Conversations;

/// <summary>Levelling, re-rolling and decomposing amulets, and amulet rewards and currencies.</summary>
[Conversation]
public static class AmuletConversation
{
    private static AmuletLevelInfoReader Levels => AmuletLevelInfoReader.getInstance();

    public static void GetAmuletData(Player player, P_CS_GetAmuletData_Req _)
    {
        // Today, called for the answer below, works on the lottery of this same record and first
        // clears what belongs to another day.
        var (amulets, record) = (player.Inventory.In(BT_AMULET), player.User.Section<AmuletRecord>());
        player.Send(new P_SC_GetAmuletData_Ack
        {
            itemCount = (uint)amulets.Count,
            lottery = AmuletLotteryConversation.Today(player),
            amuletExp = record.exp,
            amuletFragment = record.fragments,
        });
        player.User.SendInBatches(amulets, batch => new P_SC_GetAmuletData_Ntf { items = batch });
    }

    /// <summary>Each level adds to the rolled attributes, except for the steps to a new order.</summary>
    public static P_SC_UpgradeAmulet_Ack Upgrade(Player player, P_CS_UpgradeAmulet_Req request) => new()
    {
        itemVersion = Change(player, request.targetPos, amulet =>
        {
            Refusal.If(amulet.level >= Levels.getMaxLevel());
            // Both prices are those of the level being left, so they must be charged before the
            // level rises.
            AddExp(player, -Levels.getAmuletUpUseExp(amulet.level));
            AddFragments(player, -Levels.getAmuletUpUseFragment(amulet.level));
            // Tested on the old level: with 10 levels to an order, the step from 10 to 11 opens a
            // new order and leaves the attributes alone, while 9 to 10 raises them.
            var isNewOrder = amulet.level % Settings.amulet_orderup_levels == 0;
            amulet.level++;
            if (isNewOrder)
                return;
            foreach (var attr in amulet.attrs)
            {
                // The level has already risen, so the range is that of the new level.
                var range = RangeOf(amulet.level, attr);
                // Next excludes its upper bound, hence the + 1: a range of 3 to 5 can add 3, 4 or
                // 5.
                attr.value += player.Game.Random.Next(range.levenUpMinValue, range.levenUpMaxValue + 1);
            }
        }),
    };

    /// <summary>The new value is never lower than the old one.</summary>
    public static P_SC_ReplaceAmuletAttr_Ack ReplaceAttr(Player player, P_CS_ReplaceAmuletAttr_Req request) => new()
    {
        itemVersion = Change(player, request.targetPos, amulet =>
        {
            // Only the first attribute can be rolled again; an amulet without attributes is
            // refused.
            var attr = amulet.attrs.FirstOrDefault() ?? throw new Refusal();
            var range = RangeOf(amulet.level, attr);
            // At the maximum a roll could gain nothing, so the request is refused before fragments
            // are charged.
            Refusal.If(attr.value >= range.replaceAttrMaxValue);
            AddFragments(player, -Levels.getItem(amulet.level)!.replaceAttrCost);
            // With an old value of 12 and a range of 10 to 20 the roll gives 12 to 20, so a paid
            // roll may also leave the value as it was.
            attr.value = player.Game.Random.Next(Math.Max(attr.value, range.replaceAttrMinValue), range.replaceAttrMaxValue + 1);
        }),
    };

    /// <summary>The socket always gets another colour.</summary>
    public static P_SC_ReplaceAmuletSlot_Ack ReplaceSlot(Player player, P_CS_ReplaceAmuletSlot_Req request)
    {
        var old = AmuletControl.getSocketColor(player.Inventory.Need(new Slot(BT_AMULET, request.targetPos)), request.chipSlot);
        Refusal.If(old == AmuletControl.NO_COLOR);
        // Colours count from 0, so there is one more of them than the highest number.
        var colors = ChipColorInfoReader.getInstance().getMaxColor() + 1;
        // The offset is at least 1 and less than the number of colours, so it can't come round to
        // the old one: with 4 colours and an old colour of 3, the offsets 1 to 3 give 0, 1 and 2.
        var color = (old + player.Game.Random.Next(1, colors)) % colors;
        var version = Change(player, request.targetPos, amulet =>
        {
            AddFragments(player, -Levels.getItem(amulet.level)!.replaceSlotCost);
            // The sockets are separate fields, so they pass through an array to let the zero-based
            // chipSlot of the request pick one.
            int[] sockets = [amulet.chipSlot1, amulet.chipSlot2, amulet.chipSlot3];
            sockets[request.chipSlot] = color;
            (amulet.chipSlot1, amulet.chipSlot2, amulet.chipSlot3) = (sockets[0], sockets[1], sockets[2]);
        });
        return new() { slotColor = color, itemVersion = version };
    }

    /// <summary>
    /// Experience depends on the level of each amulet, but fragments are a flat amount per amulet,
    /// read from the row of level 1. If that row says 5, three amulets yield 15 fragments whatever
    /// their levels.
    /// </summary>
    public static P_SC_DecomposeAmulet_Ack Decompose(Player player, P_CS_DecomposeAmulet_Req request)
    {
        var (inventory, exp) = (player.InventoryInCamp(), 0);
        foreach (var slot in request.targets.Select(pos => new Slot(BT_AMULET, pos)))
        {
            var item = inventory.Need(slot);
            // Whether an amulet is worn follows from its position alone, so the slot is enough to
            // tell.
            Refusal.If(item.isLock || AmuletBags.IsWorn(slot.Pos));
            exp += Levels.getItem(item.body.amulet.level)!.exp;
            inventory.Remove(slot);
        }
        AddExp(player, exp);
        AddFragments(player, request.targets.Count * Levels.getItem(1u)!.fragment);
        var record = player.User.Section<AmuletRecord>();
        return new() { itemVersion = inventory.Version, amuletExp = record.exp, amuletFragment = record.fragments };
    }

    /// <summary>
    /// Books the reward types that belong to amulets and chips and hands a receipt to the granting.
    /// Other types pass through without Accept being called.
    /// </summary>
    public static void Grant(RewardGranting granting)
    {
        var (player, body, count) = (granting.Player, granting.Entry.body, granting.Count);
        switch (granting.Type)
        {
            case REWARD_TYPE.RT_AMULET_EXP:
                AddExp(player, count);
                granting.Accept(Rewards.Receipt(RIT_AMULET_EXP, new() { amuletExp = new() { count = count } }));
                break;
            case REWARD_TYPE.RT_AMULET_FRAGMENT:
                AddFragments(player, count);
                granting.Accept(Rewards.Receipt(RIT_AMULET_FRAGMENT, new() { amuletFragment = new() { count = count } }));
                break;
            case REWARD_TYPE.RT_AMULET_CREATE:
                GrantItems(granting, body.amuletCreate.itemID, (byte)body.amuletCreate.level);
                break;
            case REWARD_TYPE.RT_CHIP_CREATE:
                // For a chip, the generateID takes the place that the level has for an amulet.
                GrantItems(granting, body.chipCreate.itemID, (byte)body.chipCreate.generateID);
                break;
        }
    }

    /// <summary>
    /// Marks the cost as paid only if it is one of the two amulet balances. A balance that is too
    /// low refuses the request before the mark is set.
    /// </summary>
    public static void Pay(CostPaying paying)
    {
        if (paying.Type == DRAWING_FORGE_COST_TYPE.DFCT_AMULET_EXP)
            AddExp(paying.Player, -paying.Amount);
        else if (paying.Type == DRAWING_FORGE_COST_TYPE.DFCT_AMULET_FRAGMENT)
            AddFragments(paying.Player, -paying.Amount);
        else
            return;
        paying.IsPaid = true;
    }

    /// <summary>Adds an amulet or a chip. The receipt is a plain item's, since only that kind carries its item on the wire.</summary>
    internal static RewardItem Give(Player player, Item item)
    {
        new AmuletBags(player.Inventory).Add(item);
        return Rewards.ReceiptFor(item);
    }

    /// <summary>
    /// Creates the items one by one but reports them with a single receipt: for a count of 3, three
    /// items are added and the last one's receipt is given a count of 3. With a count of 0 the
    /// receipt stays null.
    /// </summary>
    private static void GrantItems(RewardGranting granting, int itemID, byte level)
    {
        RewardItem? receipt = null;
        for (var i = 0; i < granting.Count; i++)
            receipt = Give(granting.Player, granting.Player.Game.Items.CreateAmuletOrChip(itemID, level));
        receipt?.body.itemData.item.count = (uint)granting.Count;
        granting.Accept(receipt);
    }

    /// <returns>The item version afterwards.</returns>
    private static int Change(Player player, int pos, Action<Item.BODY.Amulet> change)
    {
        // The edit runs before Put, so an edit that refuses never reaches it. Chips are checked
        // last, because a new socket colour can leave a chip that doesn't fit any more.
        var (inventory, slot) = (player.InventoryInCamp(), new Slot(BT_AMULET, pos));
        var item = inventory.Need(slot);
        change(item.body.amulet);
        inventory.Put(slot, item);
        new AmuletBags(inventory).ReleaseUnfitChips();
        return inventory.Version;
    }

    /// <summary>
    /// Finds the limits for this attribute type at the given level; a combination without a row
    /// refuses the request.
    /// </summary>
    private static AmuletAttr RangeOf(byte level, SubItemAttr attr) =>
        AmuletAttrInfoReader.getInstance().getAttrInfo(level, attr.type) ?? throw new Refusal();

    /// <summary>
    /// A negative amount is a charge. The message carries the new balance, not the difference.
    /// </summary>
    private static void AddExp(Player player, int amount) =>
        player.Send(new P_SC_AmuletExpChange_Ntf { exp = Add(ref player.User.Section<AmuletRecord>().exp, amount) });

    private static void AddFragments(Player player, int amount) =>
        player.Send(new P_SC_AmuletFragmentChange_Ntf { fragment = Add(ref player.User.Section<AmuletRecord>().fragments, amount) });

    /// <summary>Refuses the request if the balance would become negative.</summary>
    private static int Add(ref int balance, int amount)
    {
        // The sum is formed as a long so that it can't wrap round: 2147483640 plus 100 becomes
        // 2147483647 instead of a negative number.
        balance = (int)Math.Min((long)balance + amount, int.MaxValue);
        Refusal.If(balance < 0);
        return balance;
    }
}

[Record]
public sealed partial class AmuletRecord
{
    public int exp;
    public int fragments;
    /// <summary>
    /// The list starts out empty rather than null, because Today removes entries from it even on a
    /// new record.
    /// </summary>
    public AmuletLottery lottery = new() { activation = [] };
}
