using brav.debug.profile;
using static brav.vrk.battle.logic.framesynchr.FrameSyncData;
using static ProtoC.FrameSynchr;

namespace brav.vrk.battle.logic.framesynchr;

/// <summary>
/// The commands of every frame that was announced or recorded, until the frame is over. A frame of a single player stays
/// until the server has confirmed that it is saved.
/// </summary>
public sealed partial class FrameCommandBank(FrameSynchr owner)
{
    private readonly FrameSynchr m_owner = owner;

    /// <summary>Announced and local frames, in their order.</summary>
    private readonly List<FrameSyncData> m_dataList = [];

    /// <summary>Recorded frames that have commands, in their order.</summary>
    private readonly Queue<FrameSyncData> m_buildDataList = [];

    /// <summary>Stands for every recorded frame without commands.</summary>
    private readonly FrameSyncData m_emptyData = new();

    /// <summary>The newest recorded frame that has commands.</summary>
    private FrameSyncData? m_lastBuildData;

    /// <summary>Where the next clean-up begins: the frames before are saved and wait for the server.</summary>
    private int m_currdata;

    /// <summary>All frames up to this one are recorded.</summary>
    private uint m_buildEndFrame;

    /// <summary>The last frame that the server has confirmed.</summary>
    public uint serverSingleConfirmFrame;

    /// <summary>The last frame that was sent to be saved.</summary>
    public uint localSingleConfirmFrame;

    /// <summary>Whether frames that the player has run alone wait for the server's confirmation.</summary>
    public bool isSaving => m_dataList is [{ mode: FRAME_MODE.FM_SINGLE }, ..];

    public bool empty() => m_buildDataList.Count == 0 && m_dataList.Count == 0;

    /// <summary>Returns the record of a frame, or null.</summary>
    /// <param name="autoAdd">Creates the record if it is missing.</param>
    public FrameSyncData? findData(uint frameNum, bool autoAdd)
    {
        if (isRecorded(frameNum))
            return findBuildData(frameNum);

        int place = m_dataList.Count;
        while (place > 0 && m_dataList[place - 1].frameNum > frameNum)
            place--;
        if (place > 0 && m_dataList[place - 1].frameNum == frameNum)
            return m_dataList[place - 1];

        FRAME_MODE mode = m_owner.getFrameMode();
        bool isNewest = place == m_dataList.Count;
        if (!isNewest && mode != FRAME_MODE.FM_MULTIPLE)
            debuger.error("error find data:{0} save data:{1}", frameNum, m_dataList[place].frameNum);
        if (!autoAdd)
            return null;

        FrameSyncData data = ClassObjectPool<FrameSyncData>.getInstance().get();
        data.init(mode, frameNum, isNewest && mode == FRAME_MODE.FM_SINGLE ? 0 : UNKNOWN_COUNT);
        m_dataList.Insert(place, data);
        m_currdata = Math.Min(m_currdata, place);
        return data;
    }

    /// <summary>Returns a recorded frame. They are requested in order, so a frame that isn't in the list has no commands.</summary>
    public FrameSyncData findBuildData(uint frameNum)
    {
        if (m_buildDataList.TryPeek(out FrameSyncData? oldest) && oldest.frameNum == frameNum)
            return oldest;
        m_emptyData.init(FRAME_MODE.FM_BUILD, frameNum, UNKNOWN_COUNT);
        return m_emptyData;
    }

    /// <summary>Sets the command count that the server announced for a frame. Repeated announcements are ignored.</summary>
    public void setServerFrame(uint frameNum, ushort count, PUSH_TYPE type)
    {
        ProfileModule profile = ProfileModule.getInstance();
        (type == PUSH_TYPE.PT_UDP ? profile.udpJitter : profile.tcpJitter).hit();
        if ((type == PUSH_TYPE.PT_UDP && frameNum < m_owner.currentFrame) || isRecorded(frameNum))
            return;

        FrameSyncData data = findData(frameNum, autoAdd: true)!;
        if (data.totalCount == UNKNOWN_COUNT)
            data.init(m_owner.getFrameMode(), frameNum, count);
    }

    /// <summary>Adds a command to the next frame in single-player mode.</summary>
    public void pushCommand_single(FrameCommand command)
    {
        debuger.assert(m_owner.getFrameMode() == FRAME_MODE.FM_SINGLE);
        command.frameNum = m_owner.currentFrame + 1;
        // A frame's upload counts its actions in one byte, so any more go into the frame after it.
        while (findData(command.frameNum, autoAdd: true)!.getActions().Count == byte.MaxValue)
            command.frameNum++;
        findData(command.frameNum, autoAdd: true)!.addCommand(command, PUSH_TYPE.PT_SINGLE);
    }

    public void pushCommand_tcp(FrameCommand command)
    {
        if (findAnnounced(command.frameNum) is { } data)
            data.addCommand(command, PUSH_TYPE.PT_TCP);
        else if (command.frameNum > m_owner.currentFrame)
            debuger.error("error push tcp command:{0} frameInfo:{1}", command.frameNum, m_owner.ToString());
    }

    public void pushCommand_udp(FrameCommand command)
    {
        if (command.frameNum < m_owner.currentFrame)
            return;
        if (findAnnounced(command.frameNum) is { } data)
            data.addCommand(command, PUSH_TYPE.PT_UDP);
        else
            debuger.error("error push udp command:{0} frameInfo:{1}", command.frameNum, m_owner.ToString());
    }

    /// <summary>Adds a recorded command; they come in the order of their frames.</summary>
    public void pushCommand_build(FrameCommand command)
    {
        if (command.frameNum < m_buildEndFrame)
        {
            debuger.error("error push build command:{0} end frame:{1}", command.frameNum, m_buildEndFrame);
            return;
        }

        if (m_lastBuildData?.frameNum != command.frameNum)
        {
            m_lastBuildData = ClassObjectPool<FrameSyncData>.getInstance().get();
            m_lastBuildData.init(FRAME_MODE.FM_BUILD, command.frameNum, UNKNOWN_COUNT);
            m_buildDataList.Enqueue(m_lastBuildData);
        }
        m_buildEndFrame = command.frameNum;
        m_lastBuildData.addCommand(command, PUSH_TYPE.PT_TCP);
    }

    public void setBuildEndFrame(uint frameNum)
    {
        debuger.assert(frameNum >= m_buildEndFrame);
        m_buildEndFrame = frameNum;
    }

    /// <summary>Forgets the frames that were announced; those that were recorded stay.</summary>
    public void reset(bool autoRelease)
    {
        if (autoRelease)
            foreach (FrameSyncData data in m_dataList)
                ClassObjectPool<FrameSyncData>.getInstance().release(data);
        m_dataList.Clear();
        m_currdata = 0;
    }

    /// <summary>Logs the state of each frame.</summary>
    public void show()
    {
        foreach (FrameSyncData data in m_dataList)
            debuger.log("mode:{0} frame:{1} count:{2}", data.mode.ToString(), data.frameNum, data.getActions().Count);
    }

    private bool isRecorded(uint frameNum) => frameNum <= m_buildEndFrame;

    /// <summary>Finds a frame that can still take commands from the server. A recorded frame is complete already.</summary>
    private FrameSyncData? findAnnounced(uint frameNum) => isRecorded(frameNum) ? null : findData(frameNum, autoAdd: false);
}
