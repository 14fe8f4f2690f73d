/*
 * Handles the client's requests about magic blocks and turns granted block and experience rewards
 * into stored ones. Each method makes a BlockCollection for the player, checks the request, pays
 * the cost and changes the block. A changed block has to go back through Update, while blocks used
 * up as material or decomposed are removed with TakeSpare. Experience is the shared currency:
 * levelling and unlocking spend it, resetting and decomposing return it. Exchange pays in gas
 * instead and receives its blocks as ordinary rewards.
 */
using brav.vrk.mokuai;
using brav.vrk.mokuai.etc;

namespace LocalServer.Game.Conversations;

/// <summary>Drawing, levelling, unlocking and decomposing magic blocks.</summary>
[Conversation]
public static class MokuaiConversation
{
    public static void LoadMokuai(Player player, P_CS_LoadMokuai_Req _)
    {
        // Only spare blocks are counted and sent here; blocks on the board aren't part of this
        // answer.
        var (blocks, locks) = (new BlockCollection(player), new BoardLocks(player));
        player.Send(new P_SC_LoadMokuai_Ack
        {
            mokuaiCount = (uint)blocks.Spare.Count,
            mokuaiExp = blocks.Experience,
            mopanLock = locks.Mask,
            unlockCount = locks.UnlocksLeft,
        });
        player.User.SendInBatches(blocks.Spare, batch => new P_SC_MokuaiData_Ntf { items = batch });
    }

    public static P_SC_ExchangeMokuai_Ack Exchange(Player player, P_CS_ExchangeMokuai_Req request)
    {
        var exchanges = ExchangeMokuaiInfoReader.getInstance();
        var exchange = exchanges.getItem(request.id) ?? throw new Refusal();
        // The count must be positive, because the amount of gas below is the negated cost times
        // the count.
        Refusal.Unless(request.count > 0 && exchanges.checkExchangeLimitTimes(request.id, request.count));
        // The limit may be reached but not passed: with 95 spare blocks and a limit of 100, a
        // count of 5 is accepted and one of 6 refused.
        Refusal.If(new BlockCollection(player).Spare.Count + request.count > MokuaiControl.getMaxCount());
        // An exchange without a cost is limited by a counter of its own, kept per character.
        if (exchange.cost == 0)
        {
            var free = player.Section<FreeBlockDraws>();
            free.count += request.count;
            // The counter already includes this request, so the last free draws may reach the
            // limit exactly.
            Refusal.If(free.count > Settings.tutorial_exchange_mokuai_limit_count);
        }

        // Spending is adding a negative amount: a cost of 10 and a count of 3 add -30.
        new Extractor(player).AddGas(-exchange.cost * request.count);
        // One grant per draw, so each draw is settled on its own instead of multiplying a single
        // result.
        for (var i = 0; i < request.count; i++)
            player.Rewards.Grant(exchange.reward);
        return new();
    }

    public static P_SC_MokuaiLevelUp_Ack LevelUp(Player player, P_CS_MokuaiLevelUp_Req request)
    {
        var blocks = new BlockCollection(player);
        var block = blocks.Need(request.uuid);
        Refusal.If(block.isMaxLevel());
        // The price belongs to the current level, so it is read and paid before the level rises.
        blocks.SpendExperience(block.getLevelItemInfo()!.exp);
        block.level++;
        blocks.Update(block);
        return new();
    }

    /// <summary>Groups that were unlocked stay active.</summary>
    public static P_SC_MokuaiLevelReset_Ack ResetLevel(Player player, P_CS_MokuaiLevelReset_Req request)
    {
        var blocks = new BlockCollection(player);
        var block = blocks.Need(request.uuid);
        // A block at level 1 has nothing to give back, and a locked one is protected.
        Refusal.If(block.level <= 1 || block.isLock);
        // The cost and the returned experience both depend on the current level, so both are
        // settled before it drops to 1.
        player.Wallet.Spend(CHARACTER_CASH_TYPE.CCT_GCASH, block.getLevelItemInfo()!.resetCost);
        blocks.AddExperience(block.getResetExp());
        block.level = 1;
        blocks.Update(block);
        return new();
    }

    public static P_SC_UnlockMokuai_Ack Unlock(Player player, P_CS_UnlockMokuai_Req request)
    {
        var blocks = new BlockCollection(player);
        var block = blocks.Need(request.uuid);
        var group = MokuaiGenerateReader.getInstance().getItem(request.generateID) ?? throw new Refusal();
        // One group can cover several entries of a block, and they are unlocked together. Entries
        // that are active already are left out, so a finished group finds none and is refused
        // before it costs anything.
        var entries = block.attrs.FindAll(entry => entry.generateID == group.id && entry.active == 0);
        // The number of materials must match exactly; extra blocks are refused as well, not
        // ignored.
        Refusal.If(entries.Count == 0 || block.level < group.level || request.idList.Count != group.itemCost);

        var filter = MokuaiCondition.forMaterials(group, block.uuid);
        var materials = request.idList.ConvertAll(blocks.TakeSpare);
        // One locked or unsuitable material refuses the whole request.
        Refusal.Unless(materials.TrueForAll(material => !material.isLock && filter.checkCondition(material)));
        blocks.SpendExperience(group.expCost);
        entries.ForEach(entry => entry.active = 1);
        blocks.Update(block);
        return new();
    }

    public static P_SC_DecomposeMokuai_Ack Decompose(Player player, P_CS_DecomposeMokuai_Req request)
    {
        var blocks = new BlockCollection(player);
        var taken = request.idList.ConvertAll(blocks.TakeSpare);
        Refusal.If(taken.Exists(block => block.isLock));
        // Each block returns the experience listed for its own level, so levelled blocks are read
        // one by one.
        blocks.AddExperience(taken.Sum(block => block.getLevelItemInfo()!.returnExp));
        return new();
    }

    public static P_SC_LockMokuai_Ack Lock(Player player, P_CS_LockMokuai_Req request)
    {
        var blocks = new BlockCollection(player);
        var block = blocks.Need(request.uuid);
        // Locks or unlocks, as the request says. A locked block can't be reset, used as material
        // or decomposed, but it can still be levelled and have groups unlocked.
        block.isLock = request.islock;
        blocks.Update(block);
        return new();
    }

    public static P_SC_DebugCreate_Ack DebugCreate(Player player, P_CS_DebugCreate_Req request)
    {
        Refusal.Unless(player.Game.HasDevelopers);
        // Level 0 and unknown block IDs are refused before anything is created.
        Refusal.If(request.level == 0 || MokuaiReader.getInstance().getItem(request.id) == null);
        new BlockCollection(player).Create(request.id, request.level);
        return new();
    }

    /// <summary>A reward is never lost, so it may exceed the limit of spare blocks.</summary>
    public static void GrantBlocks(RewardGranting reward)
    {
        // Rewards of other types are left unaccepted, for whichever handler they belong to.
        if (reward.Type != REWARD_TYPE.RT_MOKUAI)
            return;
        for (var i = 0; i < reward.Count; i++)
            new BlockCollection(reward.Player).Create((uint)reward.Entry.body.mokuai.mokuaiID);
        reward.Accept();
    }

    public static void GrantExperience(RewardGranting reward)
    {
        if (reward.Type != REWARD_TYPE.RT_MOKUAIEXP)
            return;
        new BlockCollection(reward.Player).AddExperience(reward.Count);
        // Experience isn't an item, so the reward is accepted with a receipt that states the
        // amount.
        reward.Accept(Rewards.Receipt(REWARD_ITEM_TYPE.RIT_MOKUAIEXP, new() { mokuaiExp = new() { count = reward.Count } }));
    }
}

/// <summary>How often the character has used the tutorial's free exchange.</summary>
[Record]
public sealed partial class FreeBlockDraws
{
    public int count;
}
