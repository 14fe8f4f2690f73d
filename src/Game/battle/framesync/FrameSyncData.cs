using static ProtoC.FrameSynchr;

namespace brav.vrk.battle.logic.framesynchr;

/// <summary>
/// The commands of one frame. The server sends each over TCP and UDP. The copies are kept apart, and the frame is complete
/// as soon as one channel has delivered them all.
/// </summary>
public sealed class FrameSyncData
{
    /// <summary>The server hasn't announced the frame yet.</summary>
    public const int UNKNOWN_COUNT = -1;

    public readonly List<FrameCommand> actionList_single = [];
    public readonly List<FrameCommand> actionList_tcp = [];
    public readonly List<FrameCommand> actionList_udp = [];

    public uint frameNum;
    public int totalCount;

    /// <summary>The frame mode at the time when this record was created.</summary>
    public FRAME_MODE mode;

    /// <summary>The channel on which a command arrived.</summary>
    public enum PUSH_TYPE
    {
        /// <summary>From the local player in single-player mode.</summary>
        PT_SINGLE,

        /// <summary>Recorded commands count as these.</summary>
        PT_TCP,
        PT_UDP,
    }

    public void init(FRAME_MODE mode, uint frameNum, int totalCount)
    {
        this.mode = mode;
        this.frameNum = frameNum;
        this.totalCount = totalCount;
        clear();
    }

    public void addCommand(FrameCommand command, PUSH_TYPE pushType)
    {
        switch (pushType)
        {
            case PUSH_TYPE.PT_SINGLE:
                actionList_single.Add(command);
                break;
            case PUSH_TYPE.PT_TCP:
                actionList_tcp.Add(command);
                break;
            case PUSH_TYPE.PT_UDP when !hasUdpAction(command.action.index):
                actionList_udp.Add(command);
                break;
        }
    }

    /// <summary>The commands that the frame runs.</summary>
    public List<FrameCommand> getActions()
    {
        if (mode == FRAME_MODE.FM_SINGLE)
            return actionList_single;
        return actionList_tcp.Count > actionList_udp.Count ? actionList_tcp : actionList_udp;
    }

    public bool isComplete() =>
        mode is FRAME_MODE.FM_SINGLE or FRAME_MODE.FM_BUILD || getActions().Count == totalCount;

    /// <summary>Releases the executed commands, but not the actions that came over the network.</summary>
    public void release()
    {
        foreach (FrameCommand command in getActions())
            command.release(withAction: mode == FRAME_MODE.FM_SINGLE);
        clear();
    }

    public override string ToString() =>
        xstring.get().format("L{0}:{1}/{2} mode:{3}", frameNum, getActions().Count, totalCount, mode.ToString());

    // UDP packets repeat the frames before theirs.
    private bool hasUdpAction(uint index)
    {
        foreach (FrameCommand known in actionList_udp)
            if (known.action.index == index)
                return true;
        return false;
    }

    private void clear()
    {
        actionList_single.Clear();
        actionList_tcp.Clear();
        actionList_udp.Clear();
    }
}
