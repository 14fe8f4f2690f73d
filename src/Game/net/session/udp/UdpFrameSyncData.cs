using brav.debug.profile;
using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic.net;

/// <summary>
/// Joins the packets of one UDP frame notice. A notice also repeats the two frames before its own, so it makes up for
/// two lost ones. Whatever is still missing comes by TCP.
/// </summary>
public sealed class UdpFrameSyncData(Battle battle)
{
    public const byte UDP_FRAME_COUNT = 3;

    /// <summary>The oldest frame first.</summary>
    private readonly List<ProtoC.Action>[] m_actionList = [[], [], []];

    private uint frameNum;
    private byte m_maxPacket;
    private byte m_currentPacket;

    /// <summary>The last frame that was pushed from UDP.</summary>
    private uint m_lastFrame;

    private static JitterInfo jitter => ProfileModule.getInstance().udpJitter;

    private bool isComplete => m_maxPacket != 0 && m_currentPacket == m_maxPacket;

    /// <summary>Takes a packet, and hands the frames that are new to the battle once the notice is complete.</summary>
    public void add(P_BC_UdpFrameAction_Ntf packet)
    {
        if (packet.index == 1)
            begin(packet);
        if (packet.frameNum != frameNum || packet.index != m_currentPacket + 1)
        {
            debuger.error("udp 丢包了 set packetIndex:frame={0} index={1}", packet.frameNum, packet.index);
            reportLoss("udp lost packet, set packetIndex:frame={0} index={1}", packet.frameNum, packet.index);
            log("udp lost packet, current packet:F{0} - {1}", frameNum, m_currentPacket);
            return;
        }

        m_currentPacket = packet.index;
        m_actionList[0].AddRange(packet.actions1);
        m_actionList[1].AddRange(packet.actions2);
        m_actionList[2].AddRange(packet.actions3);
        if (isComplete)
            tryPushCommands();
    }

    private void begin(P_BC_UdpFrameAction_Ntf packet)
    {
        if (frameNum != 0 && !isComplete)
            reportLoss("udp lost packet, last packet:{0} not complete", frameNum);
        if (frameNum != 0 && packet.frameNum != frameNum + 1)
            reportLoss("udp lost packet, last frame:{0} pkt frame:{1}", frameNum, packet.frameNum);

        frameNum = packet.frameNum;
        m_maxPacket = packet.size;
        m_currentPacket = 0;
        foreach (var actions in m_actionList)
            actions.Clear();
    }

    private void tryPushCommands()
    {
        // A battle that has just caught up hasn't had a frame announced yet, and the first one may come by UDP.
        var serverFrame = Math.Max(battle.frame.getServerFrame(), battle.frame.currentFrame);
        if (serverFrame == frameNum && m_lastFrame < serverFrame)
            jitter.hit(); // the TCP copy was faster
        if (frameNum > serverFrame + UDP_FRAME_COUNT)
        {
            // TCP is slow or has just been cut. These frames still come by TCP, or with the next entry.
            jitter.hasError = true;
            debuger.warning("index error in getUDPActions: data frame:{0} server frame:{1}", frameNum, serverFrame);
            log("udp index error : data frame:{0} server frame:{1}", frameNum, serverFrame);
            return;
        }

        for (var frame = serverFrame + 1; frame <= frameNum; frame++)
        {
            var actions = m_actionList[UDP_FRAME_COUNT - 1 - (frameNum - frame)];
            battle.frame.setServerFrame(frame, (ushort)actions.Count, FrameSyncData.PUSH_TYPE.PT_UDP);
            foreach (var action in actions)
                battle.frame.pushFrameCommand_udp(FrameCommand.take(frame, action));
            m_lastFrame = frame;
        }
    }

    private void reportLoss(string format, params ReadOnlySpan<FormatValue> values)
    {
        jitter.hasWarning = true;
        log(format, values);
    }

    private void log(string format, params ReadOnlySpan<FormatValue> values)
    {
        if (ProfileModule.getInstance().profileBattleFlag)
            battle.log.saveCustomProfileInfo(xstring.get().format(format, values));
    }
}
