/*
 * Gets recorded battles ready for validation, either from the server or from the last download.
 * RequestValidateBattleCommand asks until the server names a battle and then inserts a
 * DownloadBattleCommand. That command gathers the files, stores them in the validator and builds
 * the battle from them. BackUpCommand builds from the same stored files without the network, so it
 * needs an earlier successful download.
 */
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>Polls the server for a battle to validate, then queues its download.</summary>
public sealed class RequestValidateBattleCommand : ValidatorCommand
{
    /// <summary>
    /// In milliseconds, like the clock that it is added to.
    /// </summary>
    private const int RETRY_DELAY = 500;

    /// <summary>Null while an answer is awaited.</summary>
    private long? m_nextRequestTime;

    public override bool needRoutine => true;

    /// <summary>There may be no work for hours.</summary>
    public override bool shouldCheckTimeOut() => false;

    /// <summary>The wall clock can be set back, so only this one serves for intervals.</summary>
    private static long now => Clock.getInstance().getMilliSeconds();

    public override void start()
    {
        onAnswer<P_BC_ValidateBattle_Ack>(onValidateBattleAck);
        m_nextRequestTime = now;
    }

    public override void routine()
    {
        // A lost connection ends the polling, and ValidateModule.routine queues no new round until
        // the link is back.
        if (!ValidateModule.checkNetState())
        {
            finish(false);
        }
        else if (now >= m_nextRequestTime)
        {
            // A comparison with null is false, so routine sends no second request until a refusal
            // sets a new time.
            m_nextRequestTime = null;
            session.requestValidateBattle();
        }
    }

    public override string ToString() => "RequestValidateBattleCommand:";

    private void onValidateBattleAck(P_BC_ValidateBattle_Ack ack)
    {
        // The count is taken from refusals too, so it stays current while polling.
        validator.waitCount = ack.totalCount;
        if (ack.code != 0)
        {
            m_nextRequestTime = now + RETRY_DELAY;
            return;
        }

        validator.validatedCount++;
        // The round's validation and report commands are already queued, so the download is
        // inserted ahead of them instead of added at the end; validation needs the battle that it
        // builds.
        CommandModule.getInstance().insertCommand(new DownloadBattleCommand(ack.battleID, FrameSynchr.FRAME_MODE.FM_VALIDATE));
        finish(true);
    }
}

/// <summary>Downloads a battle's files, which arrive before the answer, and makes it the loading battle.</summary>
public sealed class DownloadBattleCommand(string battleID, FrameSynchr.FRAME_MODE defaultFrameMode) : ValidatorCommand
{
    private readonly StreamMessage m_initFile = new();
    private readonly StreamMessage m_actionFile = new();
    private P_BC_BattleSaveFile_Ntf? m_saveFileInfo;

    public override void start()
    {
        trace("DownloadBattleCommand__Start");
        battles.reset();
        // The handlers are registered before the request goes out, so that no part of the reply
        // can arrive unhandled.
        onAnswer<P_BC_BattleSaveFile_Ntf>(notice => m_saveFileInfo = notice);
        onMessage(BC_BATTLEINITFILE_NTF, m_initFile.addData);
        onMessage(BC_BATTLEACTIONFILE_NTF, m_actionFile.addData);
        onAnswer<P_BC_DownloadBattle_Ack>(onDownloadBattleAck);
        session.requestDownload(battleID);
    }

    public override string ToString() => $"DownloadBattleCommand:{battleID}";

    private void onDownloadBattleAck(P_BC_DownloadBattle_Ack ack)
    {
        trace("onDownloadBattleAck");
        if (ack.code != 0)
        {
            debuger.error("download battle failed:{0}", ack.code);
            finish(false);
            return;
        }

        (validator.lastSaveFileInfo, validator.lastInitFile, validator.lastActionFile) = (m_saveFileInfo, m_initFile, m_actionFile);
        // On an exception tryRun has already dropped the battle and finished the command as
        // failed, so only the return is left.
        if (!tryRun(() => validator.buildLastDownload(battleID, defaultFrameMode)))
            return;
        debuger.log("download battle:{0} success", battleID);
        finish(true);
    }
}

/// <summary>Rebuilds the last downloaded battle as the loading battle.</summary>
public sealed class BackUpCommand(string battleID) : ValidatorCommand
{
    public override void start()
    {
        // The previous run's battle is closed before its files are read again from the start.
        battles.closeBattle();
        if (tryRun(() => validator.buildLastDownload(battleID, FrameSynchr.FRAME_MODE.FM_VALIDATE)))
            finish(true);
    }
}
