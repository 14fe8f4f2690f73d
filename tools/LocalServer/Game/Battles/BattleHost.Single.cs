namespace LocalServer.Game;

// Single mode, in which a lone player numbers the frames, and the switches between the modes.
public sealed partial class BattleHost
{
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
    /// Records and stores an uploaded frame. Returns false if it doesn't follow the last one or is larger than a frame can be.
    /// </summary>
    internal bool TryAddUpload(uint previousFrame, uint frame, IReadOnlyList<FrameAction> actions)
    {
        if (Mode != HostMode.Single || previousFrame != Record.Frame || frame <= previousFrame
            || actions.Sum(action => action.Size) > MaxFrameSize)
            return false;
        AddToRecord(frame, [.. actions.Select(action => action with { Index = ++_lastIndex })]);
        Save();
        return true;
    }

    /// <summary>Switches to multiple mode after a lone player has uploaded everything up to this frame.</summary>
    internal void GoMultiple(uint frame)
    {
        if (Mode != HostMode.Single)
            return;
        Record.Add(Math.Max(frame, Record.Frame), []);
        RunFrames();
        AdmitWaiting();
    }

    /// <summary>Asks a lone player to switch to multiple mode. Does nothing in the other modes.</summary>
    internal void Beckon()
    {
        if (Mode != HostMode.Single || _isBeckoning)
            return;
        _isBeckoning = true;
        _seats[0].Connection.Send(new P_BC_Beckon_Req());
    }
}
