using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic.net;

public partial class BattleSession
{
    /// <summary>Sends the battle as it is now to a user who joins it.</summary>
    [Pending]
    public void acknowledgeSaveData(long userID) { }

    /// <summary>Has the server save what the only player did in a frame.</summary>
    /// <param name="lastFrameNum">The frame that was sent before.</param>
    [Pending]
    public void saveSingleCommand(FrameSyncData data, uint lastFrameNum) { }

    /// <summary>Tells the server how far the player has come in the tutorial.</summary>
    [Pending]
    public void sendRecordTutorialStepCommand(uint frame, string step) { }

    /// <summary>The battle is loaded here; the server brings the player's hero in if asked to.</summary>
    public void requestReady(bool putUnit) => send(CB_BATTLEREADY_NTF, new P_CB_BattleReady_Ntf { putUnit = putUnit });

    public void requestLoadBattleFinsh() => sendMessage(m_tempMsg.ID(CB_LOADBATTLEFINISH_NTF));

    private void send(ushort id, Packable request)
    {
        m_tempMsg.ID(id);
        request.dump(m_tempMsg);
        sendMessage(m_tempMsg);
    }
}
