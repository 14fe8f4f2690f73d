namespace LocalServer.Game;

// Single mode, in which a lone player numbers the frames, and the switches between the modes.
public sealed partial class BattleHost
{
    /// <summary>
    /// Milliseconds. A lone player's frames follow a clock of their own, which may differ from the server's by far less than this.
    /// </summary>
    private const int MaxLead = 3_600_000;

    private readonly long _openedAt = game.Clock.Uptime;

    /// <summary>The frame that the battle had when it was loaded.</summary>
    private uint _firstFrame;

    private bool _isBeckoning;

    /// <summary>Switches to single mode. Returns false while a player is joining or leaving.</summary>
    internal bool TryGoSingle(Seat seat)
    {
        if (Mode != HostMode.Multiple || IsResting || _seats.Count > 1 || !seat.CanAct)
            return false;
        FlushActions();
        (Mode, _isBeckoning) = (HostMode.Single, false);
        return true;
    }

    /// <summary>
    /// Records and stores an uploaded frame. Returns false if it doesn't follow the last one, can't have run yet, or is larger than a
    /// frame can be.
    /// </summary>
    internal bool TryAddUpload(uint previousFrame, uint frame, IReadOnlyList<FrameAction> actions)
    {
        if (Mode != HostMode.Single || previousFrame != Record.Frame || frame <= previousFrame || !CanHaveRun(frame)
            || actions.Sum(action => action.Size) > MaxFrameSize)
            return false;
        AddToRecord(frame, [.. actions.Select(action => action with { Index = ++_lastIndex })]);
        Save();
        return true;
    }

    /// <summary>
    /// Switches to multiple mode after a lone player has uploaded everything up to this frame. Returns false if it can't have run yet.
    /// </summary>
    internal bool TryGoMultiple(uint frame)
    {
        if (Mode != HostMode.Single)
            return true;
        if (!CanHaveRun(frame))
            return false;
        Record.Add(Math.Max(frame, Record.Frame), []);
        RunFrames();
        AdmitWaiting();
        return true;
    }

    /// <summary>Asks a lone player to switch to multiple mode. Does nothing in the other modes.</summary>
    internal void Beckon()
    {
        if (Mode != HostMode.Single || _isBeckoning)
            return;
        _isBeckoning = true;
        _seats[0].Connection.Send(new P_BC_Beckon_Req());
    }

    /// <summary>A joiner replays every frame, so a modified client's number could keep it busy for weeks.</summary>
    private bool CanHaveRun(uint frame) => ((long)frame - _firstFrame) * FrameTime <= game.Clock.Uptime - _openedAt + MaxLead;
}
