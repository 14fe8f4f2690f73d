using LocalServer.Game;
using lumo.pyxo;
using static ProtoC;

// The peer's way through battles. It simulates nothing: it only sees the heads of the actions that pass.
public sealed partial class ScriptedPeer
{
    private uint _lastActionIndex;

    public string BattleID { get; private set; }

    /// <summary>The last frame that the server announced.</summary>
    public uint Frame { get; private set; }

    /// <summary>The first action of each frame since the entry.</summary>
    public List<(uint Frame, int PlayerID, ActionType Type)> SeenActions { get; } = [];

    public static P_CB_CreateBattle_Req Floor(int floor) => new() { floor = floor, instanceType = (byte)DIFFICULTY_TYPE.DT_NORMAL };

    public static P_CB_CreateBattle_Req Camp() => new() { instanceType = (byte)DIFFICULTY_TYPE.DT_LOBBY };

    /// <summary>Creates a battle and enters it, leaving the current one with no gains.</summary>
    public ScriptedPeer GoTo(P_CB_CreateBattle_Req request)
    {
        var next = Create(request);
        if (BattleID != null)
            Leave(Totals());
        return Enter(next);
    }

    /// <summary>Returns the new battle's id.</summary>
    public string Create(P_CB_CreateBattle_Req request)
    {
        var answer = Ask<P_BC_CreateBattle_Ack>(request);
        Assert.Contains(answer.Code, (string[])[BattleCodes.Ok, BattleCodes.Matched]);
        return answer.battleID;
    }

    /// <summary>Goes to the camp and from there into another player's battle, as an invited friend does.</summary>
    public ScriptedPeer Join(string battleID, string reason = "follow", int inviterID = 0)
    {
        if (BattleID == null)
            GoTo(Camp());
        Ask<P_BC_SetLoadingBattle_Ack>(new P_CB_SetLoadingBattle_Req { battleID = battleID, reason = reason, inviterUserID = inviterID });
        Leave(Totals());
        return Enter(battleID);
    }

    public ScriptedPeer Enter(string battleID, bool putUnit = true)
    {
        Assert.Equal(BattleCodes.Ok, Ask<P_BC_EnterBattle_Ack>(new P_CB_EnterBattle_Req { battleID = battleID }).Code);
        (BattleID, Frame, _lastActionIndex) = (battleID, 0, 0);
        SeenActions.Clear();
        Send(new P_CB_BattleReady_Ntf { putUnit = putUnit });
        Await<P_BC_BattleStart_Brd>();
        var frame = Frame;
        WaitUntil(() => Frame != frame, "the first frame");
        return this;
    }

    /// <summary>Waits for the leave action, reports the gains and leaves.</summary>
    /// <param name="gains">The totals, then any details.</param>
    public void Leave(params Packable[] gains)
    {
        AwaitOwn(ActionType.AT_UNIT_LEAVE_BATTLE);
        Report(gains);
        Ask<P_BC_LeaveBattle_Ack>(new P_CB_LeaveBattle_Req());
    }

    public void Report(params Packable[] gains)
    {
        Array.ForEach(gains, Send);
        Assert.Equal(0, Ask<P_BC_BattleGainsEnd_Ack>(new P_CB_BattleGainsEnd_Req()).code);
    }

    /// <summary>The totals of a hero that has won nothing.</summary>
    public P_CB_BattleGainsStart_Ntf Totals() => _game.Transact(() => new P_CB_BattleGainsStart_Ntf
    {
        level = (ushort)Player.Detail.level,
        exp = (uint)Player.Detail.exp,
        gcash = Player.Journey.goldFromServer,
        bopiCount = Player.Progress.bopiCount,
    });

    public void Act(ActionType type, ProtoC.Action.BODY body) =>
        Send(new P_CB_BattleAction_Ntf { action = new ProtoC.Action { index = ++_lastActionIndex, type = (byte)type, body = body } });

    public void AwaitOwn(ActionType type) =>
        WaitUntil(() => SeenActions.Exists(seen => seen.PlayerID == UserID && seen.Type == type), $"{type}");

    /// <summary>Returns false for messages that aren't part of the frame stream.</summary>
    private bool FollowFrames(Message message)
    {
        switch (message.ID())
        {
            case BC_FRAMESYNCHAR_NTF:
                Frame = Wire.Read<P_BC_FrameSynchar_Ntf>(message.TakeRest()).frameNum;
                return true;
            case BC_FRAMEACTION_NTF:
                // A count, then the first action's index, player and type.
                var bytes = message.TakeRest();
                SeenActions.Add((Frame, BitConverter.ToInt32(bytes, 5), (ActionType)bytes[9]));
                return true;
            default:
                return false;
        }
    }
}
