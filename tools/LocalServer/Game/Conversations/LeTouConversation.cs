/*
 * Runs a lottery in which every run of the activity has its own board of open cells, draw count
 * and taken rewards. Draw takes the payment, opens cells through OpenCell and grants rewards;
 * TakeLineReward and TakeCountReward later pay out what the board has earned. They reach the
 * layout and the player's board through Need, which relies on BoardOf to find or create the entry
 * in LeTouBoards. The board is the only state they share, and its lists of taken rewards keep each
 * reward from being paid twice.
 */
namespace LocalServer.Game.Conversations;

/// <summary>The grid lottery. Each draw opens a closed cell, for as long as there is one.</summary>
[Conversation]
public static class LeTouConversation
{
    /// <summary>
    /// A run the player has not touched yet gets an empty board here, because BoardOf creates what
    /// it can't find. The count goes out first and the boards follow in batches.
    /// </summary>
    public static void GetLeTouData(Player player, P_CS_GetLeTouData_Req _)
    {
        var boards = ActivityRun.All(player.Game, ACTIVITY_TYPE.AT_LETOU).ConvertAll(run => BoardOf(player, run));
        player.Send(new P_SC_GetLeTouData_Ack { count = (uint)boards.Count });
        player.User.SendInBatches(boards, batch => new P_SC_GetLeTouData_Ntf { datas = batch });
    }

    public static void Draw(Player player, P_CS_LeTouActivity_Req request)
    {
        var (inventory, (layout, board)) = (player.InventoryInCamp(), Need(player, request.activityID));
        var draws = player.User.CountDraws(DAILY_TYPE.DT_LETOU_COUNT, request.type);
        var price = request.useItem ? layout.oneCosts2 : layout.oneCosts;
        // An empty price list would make the draw free, since the payment loop below would have
        // nothing to pay.
        Refusal.If(price.Count == 0);
        // Each cost is paid once per draw, so three draws at a cost of 5 take 15.
        price.ForEach(cost => player.Wallet.Pay(cost, draws));

        // The list is filled at once, not lazily, so each call sees the cells opened by the
        // earlier ones, and the completion check below sees them all.
        List<int> cells = [.. Enumerable.Range(0, draws).Select(_ => OpenCell(player.Game.Random, layout, board))];
        // The reward per draw is the same whichever cell opens; the cells matter only for lines
        // and for the final reward.
        var rewards = player.Rewards.Grant(Enumerable.Repeat(layout.oneReward, draws));
        // True just once per board: finalReward is set afterwards and blocks it from then on. With
        // 9 cells of which 8 are open, a request for 3 draws opens the last cell, gets two random
        // positions for the other draws, and grants the final reward once.
        var isCompletedNow = !board.finalReward && layout.cells.Index().All(cell => board.datas.Contains((byte)cell.Index));
        var finalRewards = isCompletedNow ? player.Rewards.Grant(layout.finalReward) : [];
        (board.count, board.finalReward) = (board.count + draws, board.finalReward || isCompletedNow);

        player.Send(new P_SC_LeTouActivity_Ack
        {
            results = cells,
            itemVersion = inventory.Version,
            itemCount = rewards.Count,
            finalRewardCount = finalRewards.Count,
        });
        player.User.SendInBatches(rewards, batch => new P_SC_LeTouActivity_Ntf { itemList = batch });
        player.User.SendInBatches(finalRewards, batch => new P_SC_FinalReward_Ntf { itemList = batch });
    }

    public static P_SC_TakeLeTouReward_Ack TakeLineReward(Player player, P_CS_TakeLeTouReward_Req request)
    {
        var (inventory, (layout, board)) = (player.InventoryInCamp(), Need(player, request.activityID));
        var line = layout.lineRewards.Find(line => line.id == request.index) ?? throw new Refusal();
        // Every cell of the line must be open, and the line's id must not be in takeList yet.
        Refusal.Unless(line.lineCells.TrueForAll(board.datas.Contains) && !board.takeList.Contains(line.id));
        board.takeList.Add(line.id);
        return new() { itemList = player.Rewards.Grant((uint)line.rewardID), itemVersion = inventory.Version };
    }

    public static P_SC_TakeLeTouCountReward_Ack TakeCountReward(Player player, P_CS_TakeLeTouCountReward_Req request)
    {
        var (inventory, (layout, board)) = (player.InventoryInCamp(), Need(player, request.activityID));
        var reward = layout.countRewards.Find(reward => reward.count == request.count) ?? throw new Refusal();
        // The board's count is the number of draws, not of open cells, so draws on a full board
        // still count towards these rewards.
        Refusal.Unless(board.count >= reward.count && !board.takeCountList.Contains(reward.count));
        board.takeCountList.Add(reward.count);
        return new() { itemList = player.Rewards.Grant((uint)reward.rewardID), itemVersion = inventory.Version };
    }

    private static (ActivityInfo.BODY.Letou Layout, LeTouData Board) Need(Player player, int activityID)
    {
        var run = ActivityRun.Need(player.Game, activityID, ACTIVITY_TYPE.AT_LETOU);
        return (run.Body.letou, BoardOf(player, run));
    }

    /// <summary>Each run of the activity has a board of its own. Old ones are kept, in case the server's date was wrong for a while.</summary>
    private static LeTouData BoardOf(Player player, ActivityRun run)
    {
        var stored = player.User.Section<LeTouBoards>();
        // Both the activity and the start must match, so a repeat of the same activity gets a
        // fresh board. A new entry first claims an undated board of that activity and starts an
        // empty one only if there is none.
        return stored.runs.FindOrAdd(
            entry => entry.board.activityID == run.Info.id && entry.start == run.Start,
            () => new() { start = run.Start, board = stored.TakeUndated(run.Info.id) ?? Create(run.Info.id) }).board;
    }

    private static LeTouData Create(ushort activityID) => new() { activityID = activityID, datas = [], takeList = [], takeCountList = [] };

    private static int OpenCell(Random random, ActivityInfo.BODY.Letou layout, LeTouData board)
    {
        // Open cells are stored as bytes, so positions stay distinct only in layouts of up to 256
        // cells.
        List<LetouCellData> closed = [.. layout.cells.Where((_, index) => !board.datas.Contains((byte)index))];
        // With no closed cell to pick, the draw still needs a position to show, so it returns a
        // random one and leaves the board unchanged.
        if (random.PickByWeight(closed, cell => cell.weight) is not { } drawn)
            return random.Next(layout.cells.Count);
        // The position must come from the full layout, not from the closed cells. With cells 0 and
        // 1 open, the first closed cell is at position 2.
        var position = layout.cells.IndexOf(drawn);
        board.datas.Add((byte)position);
        return position;
    }
}

[Record]
public sealed partial class LeTouBoards
{
    public List<LeTouData> boards = []; // stored by earlier versions, which had one board for all runs
    public List<Run> runs = [];

    /// <summary>Removes and returns a board that was stored without its run, which is taken for the current one.</summary>
    public LeTouData? TakeUndated(ushort activityID)
    {
        // Without a match this is null, nothing is removed, and BoardOf creates a new board
        // instead.
        var board = boards.Find(board => board.activityID == activityID);
        boards.RemoveAll(each => each == board);
        return board;
    }

    [Record]
    public sealed partial class Run
    {
        public int start;
        public LeTouData board = new();
    }
}
