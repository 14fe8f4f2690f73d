using brav.vrk.battle.logic.net;
using static ProtoC.FrameSynchr;

namespace brav.vrk.battle.logic.framesynchr;

// Saving and releasing the frames that have run.
public sealed partial class FrameCommandBank
{
    public static bool onConfirmSingleBattleActionNtf(Session session, Message message)
    {
        P_BC_ConfirmSingleBattleAction_Ntf? confirmed = null;
        message.unpack(ref confirmed);
        ((BattleSession)session).getBattle()?.frame.getCommandBank().onSaveCommandAck(confirmed.frameNum);
        return true;
    }

    /// <summary>The heroes' first equipment; it counts in the camp only.</summary>
    public static bool onBornEquipsNtf(Session session, Message message)
    {
        if (((BattleSession)session).getBattle() is not { } battle || !battle.floor.isLobby())
            return true;

        P_BC_BornEquips_Ntf? born = null;
        message.unpack(ref born);
        foreach (Item item in born.items)
            battle.addBornReward(item);
        return true;
    }

    /// <summary>
    /// Releases the frames that have run. In single-player mode, frames with actions are first sent to the server, once and
    /// in order; without a connection they wait for the next call.
    /// </summary>
    public void tryClearCommands()
    {
        if (isRecorded(m_owner.currentFrame) && !tryClearBuildData())
            return;

        while (m_currdata < m_dataList.Count)
        {
            FrameSyncData data = m_dataList[m_currdata];
            if (data.frameNum > m_owner.currentFrame || (data.frameNum == m_owner.currentFrame && !data.isComplete()))
                return;

            if (data.mode != FRAME_MODE.FM_SINGLE || data.getActions().Count == 0)
            {
                remove(m_currdata);
                continue;
            }

            if (!m_owner.checkNetwork())
                return;
            m_currdata++;
            if (data.frameNum <= localSingleConfirmFrame)
                continue;
            BattleSessionModule.getInstance().getSession().saveSingleCommand(data, localSingleConfirmFrame);
            localSingleConfirmFrame = data.frameNum;
        }
    }

    /// <summary>Sends the unsaved frames before the player switches to multi-player mode or leaves.</summary>
    public void forceSaveAllSingleCommands()
    {
        if (m_owner.getOwner().floor.isLobby())
            return;
        debuger.assert(m_owner.getFrameMode() == FRAME_MODE.FM_SINGLE);
        tryClearCommands();
    }

    /// <summary>Handles the server's confirmation that all frames up to this one are saved. It may be a late duplicate.</summary>
    public void onSaveCommandAck(uint frameNum)
    {
        while (isSaving && m_dataList[0].frameNum <= frameNum)
        {
            serverSingleConfirmFrame = m_dataList[0].frameNum;
            remove(0);
        }
    }

    private bool tryClearBuildData()
    {
        if (!m_buildDataList.TryPeek(out FrameSyncData? oldest) || oldest.frameNum != m_owner.currentFrame)
            return false;
        m_buildDataList.Dequeue();
        if (oldest == m_lastBuildData)
            m_lastBuildData = null;
        release(oldest);
        return true;
    }

    private void remove(int place)
    {
        release(m_dataList[place]);
        m_dataList.RemoveAt(place);
        if (place < m_currdata)
            m_currdata--;
    }

    private static void release(FrameSyncData data)
    {
        data.release();
        ClassObjectPool<FrameSyncData>.getInstance().release(data);
    }
}
