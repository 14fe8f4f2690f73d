/*
 * Places magic blocks on the character's board, unlocks its cells and keeps four plans that can
 * restore an arrangement. BlockCollection does the placing and BoardLocks the unlocking; the plans
 * are stored in BoardPlans. SavePlan records the board as it is, and ApplyPlan later changes the
 * board to match. The board is also handed to a hero who joins, except in guild battles.
 */
using brav.vrk.mokuai;

namespace LocalServer.Game.Conversations;

/// <summary>The board of magic blocks and its saved plans.</summary>
[Conversation]
public static class MopanConversation
{
    public static P_SC_SetMopan_Ack Set(Player player, P_CS_SetMopan_Req request)
    {
        new BlockCollection(player).Place(request.uuid, new MopanPos(request.x, request.y));
        return new();
    }

    public static P_SC_UnsetMopan_Ack Unset(Player player, P_CS_UnsetMopan_Req request)
    {
        var blocks = new BlockCollection(player);
        // Only a block that is on the board can be taken off; a spare or unknown one is refused.
        blocks.TakeOff(blocks.FindPlaced(request.uuid) ?? throw new Refusal());
        return new();
    }

    public static P_SC_UnlockMopanCell_Ack UnlockCell(Player player, P_CS_UnlockMopanCell_Req request)
    {
        var locks = new BoardLocks(player);
        locks.Buy(new MopanPos(request.x, request.y));
        // Read after the purchase, so the client gets the new mask and the remaining unlocks.
        return new() { mopanLock = locks.Mask, unlockCount = locks.UnlocksLeft };
    }

    public static void LoadPlans(Player player, P_CS_LoadMopanPresetPlan_Req _)
    {
        var saved = player.Section<BoardPlans>();
        // A plain server lists only the plans with blocks in them; otherwise all four are sent,
        // including empty ones. Each plan carries its own index, so leaving some out doesn't shift
        // the others.
        var plans = player.Game.IsPlain ? saved.plans.FindAll(plan => plan.datas.Count > 0) : saved.plans;
        player.Send(new P_SC_LoadMopanPresetPlan_Ack
        {
            currentIndex = saved.currentIndex,
            code = player.Game.CodeForLoading(isEmpty: plans.Count == 0),
            count = (uint)plans.Count,
        });
        if (plans.Count > 0)
            player.Send(new P_SC_LoadMopanPresetPlan_Ntf { presetPlanList = plans });
    }

    public static void SavePlan(Player player, P_CS_SetMopanPresetPlan_Req request)
    {
        var plan = player.Section<BoardPlans>().Need(request.index);
        var board = new BlockCollection(player).Board;
        // A plan stores positions and IDs, not copies of the blocks, so levels gained later are
        // kept when it is applied.
        plan.datas = board.ConvertAll(cell => new MopanPresetPlanData { posMask = cell.pos.index, uuid = cell.item.uuid });
        Refusal.If(plan.datas.Count == 0);
        player.Send(new P_SC_SetMopanPresetPlan_Ack { count = (ushort)plan.datas.Count });
        player.Send(new P_SC_SetMopanPresetPlan_Ntf { datas = plan.datas });
    }

    /// <summary>Blocks that the character no longer has are left out.</summary>
    public static P_SC_UseMopanPresetPlan_Ack ApplyPlan(Player player, P_CS_UseMopanPresetPlan_Req request)
    {
        var (saved, blocks) = (player.Section<BoardPlans>(), new BlockCollection(player));
        var planned = saved.Need(request.index).datas.FindAll(entry => blocks.Find(entry.uuid) != null);
        // Everything that isn't exactly where the plan wants it comes off first, to free the
        // cells. With A on 1 and B on 2, and a plan of A on 1, B on 3 and C on 2, only B is taken
        // off; then B goes to 3 and C to 2.
        blocks.Board.FindAll(cell => !planned.Exists(entry => entry.uuid == cell.item.uuid && entry.pos == cell.pos)).ForEach(blocks.TakeOff);
        // Blocks that stayed in place are skipped. The filter runs entry by entry, so it also sees
        // what the loop has placed so far.
        foreach (var entry in planned.Where(entry => blocks.FindPlaced(entry.uuid) == null))
            blocks.Place(entry.uuid, entry.pos);
        // Set last, so the index names the plan that was actually applied.
        saved.currentIndex = request.index;
        return new();
    }

    /// <summary>The board doesn't count in guild battles. Neither do talents, amulets and guild skills, which the battle itself leaves out.</summary>
    public static void AddBoard(HeroJoining joining) =>
        joining.Hero.mopanData = joining.Player.IsChampion() ? [] : new BlockCollection(joining.Player).Board;
}

[Record]
public sealed partial class BoardPlans
{
    private const int Count = 4;

    /// <summary>
    /// Each plan's index equals its position in the list, and Need relies on that order.
    /// </summary>
    public List<MopanPresetPlan> plans = [.. Enumerable.Range(0, Count).Select(index => new MopanPresetPlan { index = (byte)index })];
    /// <summary>
    /// The plan applied last; saving a plan doesn't change it.
    /// </summary>
    public byte currentIndex;

    /// <summary>
    /// With four plans, indexes 0 to 3 are valid and 4 is refused.
    /// </summary>
    public MopanPresetPlan Need(byte index) => plans.ElementAtOrDefault(index) ?? throw new Refusal();
}
