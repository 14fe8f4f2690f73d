using brav.vrk.account.season.etc;
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;

namespace LocalServer.Game.Conversations;

/// <summary>The extractor, and the magic bottle that charges it.</summary>
[Conversation]
public static class ExtractorConversation
{
    private const int SecondsLate = 10;

    public static P_SC_GetExtractorData_Ack GetExtractorData(Player player, P_CS_GetExtractorData_Req _)
    {
        var extractor = new Extractor(player);
        if (!player.Game.IsPlain)
            extractor.FinishDueUpgrade();
        return new() { data = extractor.Data };
    }

    /// <summary>A plain server ends an upgrade by itself, a few seconds late, and tells the client by a notice.</summary>
    public static void FinishUpgrades(SecondPassed tick)
    {
        foreach (var player in tick.Game.OnlinePlayers.Where(player => player.Game.IsPlain))
        {
            var extractor = new Extractor(player);
            if (extractor.Data.upgradeTime + SecondsLate > player.Now)
                continue;
            var level = extractor.Data.level;
            extractor.FinishDueUpgrade();
            if (extractor.Data.level != level)
                player.Send(new P_SC_UpdateExtractorData_Ntf { data = extractor.Data });
        }
    }

    public static P_SC_ExtractorLevelUp_Ack LevelUp(Player player, P_CS_ExtractorLevelUp_Req _)
    {
        var extractor = new Extractor(player);
        extractor.StartUpgrade();
        return new() { finishTime = extractor.Data.upgradeTime };
    }

    public static P_SC_ExtractorAccelerateLevelUp_Ack Accelerate(Player player, P_CS_ExtractorAccelerateLevelUp_Req _)
    {
        var extractor = new Extractor(player);
        extractor.Accelerate();
        return new() { data = extractor.Data };
    }

    /// <summary>Empties the bottle into the extractor; what doesn't fit is lost.</summary>
    public static P_SC_InjectExtractor_Ack Inject(Player player, P_CS_InjectExtractor_Req request)
    {
        var (extractor, counters) = (new Extractor(player), player.User.Counters);
        var item = NeedBottle(player, request.bagIndex, request.pos);
        var dailyLimit = extractor.Info.injectCount + SeasonCardInfoReader.getInstance().getItem(new SeasonPass(player).ActiveCard)!.injectCount;
        var room = extractor.Info.maxCapacity - extractor.Gas;
        Refusal.If(counters.Get(Period.Day, DAILY_TYPE.DT_INJECT_EXTRACTOR) >= dailyLimit, InjectExtractorCommand.NO_TIMES_LEFT);
        Refusal.If(room <= 0, InjectExtractorCommand.EXTRACTOR_FULL);
        Refusal.If(item.body.magicBottle.magicCount == 0);

        var isDoubled = request.type == 1;
        Refusal.If(isDoubled && item.body.magicBottle.magicCount >= room, InjectExtractorCommand.EXTRACTOR_FULL); // Doubling would add nothing.
        if (isDoubled)
            player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_MCASH, Settings.inject_cost);
        extractor.AddGas((int)Math.Min(item.body.magicBottle.magicCount * (isDoubled ? 2L : 1L), room));
        counters.Add(Period.Day, DAILY_TYPE.DT_INJECT_EXTRACTOR);
        item.body.magicBottle.magicCount = 0;
        player.Inventory.Put(Slot.InBag(item), item);
        return new() { data = extractor.Data };
    }

    public static P_SC_TakeMagicBottle_Ack TakeBottle(Player player, P_CS_TakeMagicBottle_Req _)
    {
        var inventory = player.InventoryInCamp();
        Refusal.If(inventory.Count(Settings.init_magic_bottle) > 0);
        inventory.Add(player.Game.Items.Create((int)Settings.init_magic_bottle), TakeMagicBottleCommand.BAG_FULL);
        return new();
    }

    public static P_SC_MagicBottleLevelUp_Ack LevelUpBottle(Player player, P_CS_MagicBottleLevelUp_Req request)
    {
        var item = NeedBottle(player, request.bagIndex, request.pos);
        var (bottle, levels) = (item.body.magicBottle, MagicBottleReader.getInstance());
        Refusal.If(bottle.level >= levels.getMaxLevel() || player.Detail.level < levels.getItem(bottle.level + 1u)!.unlockLevel);
        player.Wallet.Pay(levels.getItem(bottle.level)!.costs[0]);
        bottle.level++;
        player.Inventory.Put(Slot.InBag(item), item);
        return new();
    }

    public static void GrantGas(RewardGranting reward)
    {
        if (reward.Type != REWARD_TYPE.RT_MAGICGAS)
            return;
        new Extractor(reward.Player).AddGas(reward.Count);
        reward.Accept(Rewards.Receipt(REWARD_ITEM_TYPE.RIT_MAGICGAS, new() { magicGas = new() { count = reward.Count } }));
    }

    public static void ShowInCamp(BattleCreating creating) => creating.Param.body.lobby.extractorLevel = new Extractor(creating.Player).Data.level;

    private static Item NeedBottle(Player player, int bagIndex, int pos) =>
        player.InventoryInCamp().Find(Slot.InBag(bagIndex, pos)) is { type: (byte)ITEM_TYPE.IT_MAGICBOTTLE } bottle
            ? bottle
            : throw new Refusal(InjectExtractorCommand.NO_BOTTLE);
}
