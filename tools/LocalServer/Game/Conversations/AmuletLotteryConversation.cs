/*
 * Runs the amulet lottery on the AmuletLottery kept in the user's AmuletRecord. The handlers start
 * with Today, which clears the state of other days, so that prices, limits and taken rewards are
 * judged by the current day. Draw and DrawForTutorial both advance the count through CountDraw,
 * and either can hand out the starter set, whose flag keeps it from being given twice. Each
 * handler grants first, then sends the item version and the number of rewards, then the rewards in
 * batches.
 */
using brav.vrk.amulet;

namespace LocalServer.Game.Conversations;

/// <summary>The amulet lottery: daily draws at rising prices, and rewards for the number of draws.</summary>
[Conversation]
public static class AmuletLotteryConversation
{
    public static void Draw(Player player, P_CS_AmuletLottery_Req _)
    {
        var (inventory, lottery) = (player.InventoryInCamp(), Today(player));
        // The row number is that of the coming draw: after two draws today, row 3 sets the price
        // and the reward. When no row is left, the day's draws are used up.
        var cost = AmuletLotteryCostInfoReader.getInstance().getItem((uint)lottery.count + 1) ?? throw new Refusal();
        // A new day resets the count but keeps the time of the last draw, so the cooldown also
        // holds across midnight.
        Refusal.If(player.Game.Clock.Now < lottery.time + AmuletControl.LOTTERY_COOLDOWN);
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_GCASH, cost.gcash);
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_MCASH, cost.mcash);
        CountDraw(player, lottery);

        var rewards = player.Rewards.Grant((uint)cost.rewardID);
        if (!lottery.drawnGuide) // whoever owns an amulet before the lesson isn't offered its draw
            rewards.AddRange(GiveStarterSet(player, lottery));
        player.Send(new P_SC_AmuletLottery_Ack { itemVersion = (uint)inventory.Version, itemCount = rewards.Count });
        player.User.SendInBatches(rewards, batch => new P_SC_AmuletLottery_Ntf { itemList = batch });
    }

    /// <summary>The tutorial's one free draw.</summary>
    public static void DrawForTutorial(Player player, P_CS_AmuletGuideLottery_Req _)
    {
        var (inventory, lottery) = (player.InventoryInCamp(), Today(player));
        Refusal.If(lottery.drawnGuide);
        // The free draw counts like a paid one: it raises the price of the next draw, starts the
        // cooldown and helps towards the count rewards.
        CountDraw(player, lottery);

        var rewards = GiveStarterSet(player, lottery);
        player.Send(new P_SC_AmuletGuideLottery_Ack { itemVersion = (uint)inventory.Version, itemCount = rewards.Count });
        player.User.SendInBatches(rewards, batch => new P_SC_AmuletGuideLottery_Ntf { itemList = batch });
    }

    public static void TakeCountReward(Player player, P_CS_TakeAmuletLotteryActivitionAward_Req request)
    {
        var (inventory, lottery) = (player.InventoryInCamp(), Today(player));
        var row = AmuletLotteryActivationInfoReader.getInstance().getItem((uint)request.count) ?? throw new Refusal();
        // The row's id is also the number of draws it asks for: row 5 needs five draws today and
        // can be taken once that day.
        Refusal.If(lottery.count < row.id || lottery.activation.Exists(taken => taken.count == row.id));
        lottery.activation.Add(new() { count = row.id, takenTime = player.Game.Clock.Now });

        var rewards = player.Rewards.Grant((uint)row.rewardID);
        player.Send(new P_SC_TakeAmuletLotteryActivitionAward_Ack { itemVersion = (uint)inventory.Version, itemCount = rewards.Count });
        player.User.SendInBatches(rewards, batch => new P_SC_TakeAmuletLotteryActivitionAward_Ntf { itemList = batch });
    }

    /// <summary>Returns the record, after resetting the draws and rewards of other days.</summary>
    internal static AmuletLottery Today(Player player)
    {
        var (lottery, clock) = (player.User.Section<AmuletRecord>().lottery, player.Game.Clock);
        // Left as it is, a time in the future would make the cooldown refuse draws until that date
        // had passed.
        if (lottery.time > clock.Now)
            lottery.time = 0; // the date was wrong then
        if (!clock.IsToday(lottery.time))
            lottery.count = 0;
        // Taken rewards are judged by their own time, not by that of the last draw.
        lottery.activation.RemoveAll(taken => !clock.IsToday(taken.takenTime));
        // This is the stored object itself, so what callers change in it stays in the record.
        return lottery;
    }

    private static void CountDraw(Player player, AmuletLottery lottery) =>
        (lottery.count, lottery.time) = (lottery.count + 1, player.Game.Clock.Now);

    /// <summary>Two amulets and the six chips that fill them. Each account gets them once.</summary>
    private static List<RewardItem> GiveStarterSet(Player player, AmuletLottery lottery)
    {
        lottery.drawnGuide = true;
        var chips = CreateFirstKind(player, ITEM_TYPE.IT_CHIP, AmuletControl.CHIP_COUNT);
        var amulets = CreateFirstKind(player, ITEM_TYPE.IT_AMULET, AmuletControl.AMULET_COUNT);
        // The chips are all of one kind, so the colour of the first suits the sockets for all of
        // them. The colours are set before Give adds the amulets to the bags.
        foreach (var amulet in amulets.Select(item => item.body.amulet))
            amulet.chipSlot1 = amulet.chipSlot2 = amulet.chipSlot3 = AmuletControl.getChipColor(chips[0]);
        return [.. amulets.Concat(chips).Select(item => AmuletConversation.Give(player, item))];
    }

    private static List<Item> CreateFirstKind(Player player, ITEM_TYPE type, int count)
    {
        // Takes whichever kind of this type comes first in the item table; First throws if there
        // is none.
        var kind = ItemReader.getInstance().getAllItem().Values.First(info => info.type == (byte)type);
        return [.. Enumerable.Range(0, count).Select(_ => player.Game.Items.CreateAmuletOrChip((int)kind.id, level: 1))];
    }
}
