namespace LocalServer.Game.Conversations;

/// <summary>A player's actions in both frame modes, and the changes between the modes.</summary>
[Conversation]
public static class BattleFrameConversation
{
    private const int KeptChecks = 300;

    /// <summary>Takes a player, not a seat, because an action can arrive after its sender has left.</summary>
    [Handles(CB_BATTLEACTION_NTF)]
    public static void Act(Player player, Message message) => player.Seat?.Receive(ClientActions.Read(message), isByUdp: false);

    /// <summary>The client needs all frames before the answer.</summary>
    public static void GoSingle(Seat seat, P_CB_BattleIdel_Req _)
    {
        Refusal.Unless(seat.Host.TryGoSingle(seat));
        seat.Connection.Send(new P_BC_BattleIdel_Ack { frameNum = seat.Host.Record.Frame });
    }

    /// <summary>Usually unsolicited: the client sends it before anything that needs the server's frames.</summary>
    public static void GoMultiple(Seat seat, P_CB_Beckon_Ack beckoned)
    {
        if (!seat.Host.TryGoMultiple(beckoned.frameNum))
            seat.Connection.Close();
    }

    /// <summary>The console's "debug state" tests the change of modes.</summary>
    public static void ChangeState(Seat seat, P_CS_DebugChangeState_Ntf _) => seat.Host.Beckon();

    public static void StartUpload(Seat seat, P_CB_SingleBattleActionStart_Ntf start)
    {
        var upload = seat.Connection.Memory<Upload>();
        upload.Start = start;
        upload.Actions.Clear();
        FinishIfComplete(seat, upload);
    }

    [Handles(CB_SINGLEBATTLEACTION_NTF)]
    public static void UploadAction(Seat seat, Message message)
    {
        var action = ClientActions.Read(message);
        if (!ClientActions.IsAllowedAlone((ActionType)action.type) || !seat.Host.Accepts(action))
        {
            // Its frame can't be recorded without it, and whoever joins would wait for that.
            seat.Connection.Close();
            return;
        }

        var upload = seat.Connection.Memory<Upload>();
        upload.Actions.Add(action);
        FinishIfComplete(seat, upload);
    }

    /// <summary>Logs the frames at which two clients disagree.</summary>
    public static void CheckFrame(Seat seat, P_CB_CheckFrame_Ntf check)
    {
        var checks = seat.Host.Memory<List<P_CB_CheckFrame_Ntf>>();
        if (checks.Find(earlier => earlier.frameNum == check.frameNum) is not { } first)
            checks.AddRecent(check, KeptChecks);
        else if ((first.checkNum, first.randomNum) != (check.checkNum, check.randomNum))
            seat.Host.Game.Log($"Battle {seat.Host.ID}: player {seat.Player.ID} is out of sync at frame {check.frameNum}.");
    }

    private static void FinishIfComplete(Seat seat, Upload upload)
    {
        if (upload.Start is not { } start || upload.Actions.Count != start.count || seat.State != SeatState.Playing)
            return;
        upload.Start = null;

        // After a gap the record can't be continued; the client reconnects and gets the battle as it was recorded.
        var actions = upload.Actions.ConvertAll(action => FrameAction.From(seat.Player.ID, action));
        if (!seat.Host.TryAddUpload(start.lastFrameNum, start.frameNum, actions))
        {
            seat.Connection.Close();
            return;
        }

        upload.Actions.ForEach(action => seat.Host.Game.Raise(new ActionTaken(seat, action)));
        upload.Unconfirmed = start.frameNum;
        if (!seat.Host.Game.IsPlain)
            Confirm(seat);
    }

    /// <summary>One confirmation can cover several frames.</summary>
    public static void ConfirmLate(SecondPassed tick)
    {
        foreach (var player in tick.Game.OnlinePlayers)
            if (player.Seat is { } seat)
                Confirm(seat);
    }

    private static void Confirm(Seat seat)
    {
        var upload = seat.Connection.Memory<Upload>();
        if (upload.Unconfirmed != 0)
            seat.Connection.Send(new P_BC_ConfirmSingleBattleAction_Ntf { frameNum = upload.Unconfirmed });
        upload.Unconfirmed = 0;
    }

    private sealed class Upload
    {
        public P_CB_SingleBattleActionStart_Ntf? Start { get; set; }

        public List<ProtoC.Action> Actions { get; } = [];

        /// <summary>The latest uploaded frame, until it has been confirmed; then 0.</summary>
        public uint Unconfirmed { get; set; }
    }
}
