namespace LocalServer.Game;

// The frames that a lone player numbers, and the changes between the two modes.
public sealed partial class BattleHost
{
    private bool _isBeckoning;

    /// <summary>Lets a lone player go on from the last frame. Returns false while somebody joins or leaves.</summary>
    internal bool TryGoSingle(Seat seat)
    {
        if (Mode != HostMode.Multiple || IsResting || _seats.Count > 1 || !seat.CanAct)
            return false;
        FlushActions();
        (Mode, _isBeckoning) = (HostMode.Single, false);
        return true;
    }

    /// <summary>Records an uploaded frame. Returns false if it doesn't follow the last one.</summary>
    internal bool TryAddUpload(uint previousFrame, uint frame, IEnumerable<FrameAction> actions)
    {
        if (Mode != HostMode.Single || previousFrame != Record.Frame || frame <= previousFrame)
            return false;
        AddToRecord(frame, [.. actions.Select(action => action with { Index = ++_lastIndex })]);
        return true;
    }

    /// <summary>Takes the numbering back from a lone player who has uploaded everything up to this frame.</summary>
    internal void GoMultiple(uint frame)
    {
        if (Mode != HostMode.Single)
            return;
        Record.Add(Math.Max(frame, Record.Frame), []);
        RunFrames();
        AdmitWaiting();
    }

    /// <summary>Asks a lone player to hand the numbering back to the server. Does nothing in the other modes.</summary>
    internal void Beckon()
    {
        if (Mode != HostMode.Single || _isBeckoning)
            return;
        _isBeckoning = true;
        _seats[0].Connection.Send(new P_BC_Beckon_Req());
    }
}
