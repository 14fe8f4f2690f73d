using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.net.command;
using static brav.vrk.battle.logic.validate.VALIDATE_LOG_TYPE;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace brav.vrk.battle.logic.validate;

/// <summary>Turns the client into a validator, which replays recorded battles for the server and reports their results.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed partial class ValidateModule : Module<ValidateModule>
{
    public const int UNLIMITED = -1;

    /// <summary>The validators' port is the players' port plus this.</summary>
    public const int PORT_OFFSET = 5;

    /// <summary>Battles that are still to be requested; negative for no limit.</summary>
    private int m_validateCount;

    /// <summary>True during a validator run, which disables screens and sound.</summary>
    public bool enable;

    /// <summary>Reports objects that leaked from a pool with the stack trace of their allocation.</summary>
    public bool outputPoolLeakStack;

    public int waitCount;
    public int validatedCount;

    // The battle that was last downloaded, and the files that it was built from:
    public P_BC_BattleSaveFile_Ntf? lastSaveFileInfo;
    public StreamMessage? lastInitFile;
    public StreamMessage? lastActionFile;
    public Battle? lastLoadingBattle;

    private static CommandModule commands => CommandModule.getInstance();

    private static BattleSession session => BattleSessionModule.getInstance().getSession();

    public static bool checkNetState() => session.getLinkState() == SessionC.LINK_STATE.LS_CONNECTED;

    public bool isRunning() => m_validateCount != 0;

    /// <summary>Validates up to <paramref name="count"/> battles from the server's queue. The command queue must be idle.</summary>
    public void startValidate(string ip, ushort port, int count)
    {
        debuger.assert(!commands.hasCommand(), "the validator can't start while a command runs");
        (m_validateCount, enable) = (count, count != 0);
        if (checkNetState() && new ServerAddress(ip, port).isCurrent())
            return;
        connect(ip, port);
        addLog(VLT_LOG, "validator connect to {0}:{1}", ip, port);
    }

    /// <summary>Queues the next round of request, download, validation and report once the last one is over.</summary>
    public override int routine(int deltaTime)
    {
        if (!isRunning() || commands.hasCommand() || !checkNetState())
            return 0;

        if (m_validateCount > 0)
            m_validateCount--;
        commands.addCommand(new RequestValidateBattleCommand());
        commands.addCommand(new ValidateBattleCommand());
        commands.addCommand(new ReportValidateResultCommand());
        if (!isRunning())
            commands.addCommand(new StopValidateBattleCommand());
        return 0;
    }

    /// <summary>Validates one battle without reporting the result.</summary>
    public void validateBattle(string ip, ushort port, string battleID, bool writeLog, bool debugLog) =>
        runOne(nameof(validateBattle), ip, port, battleID, debugLog, new ValidateBattleCommand { writeLog = writeLog });

    /// <summary>Runs several copies of a battle in step and logs what each frame costs.</summary>
    public void analyzeBattle(string ip, ushort port, string battleID, bool writeLog, int analyzeCount, bool debugLog) =>
        runOne(nameof(analyzeBattle), ip, port, battleID, debugLog, new AnalyzeBattleCommand(analyzeCount, battleID) { writeLog = writeLog });

    /// <summary>Builds a new battle from the last download, with all its recorded frames waiting.</summary>
    public Battle buildLastDownload(string battleID, FrameSynchr.FRAME_MODE mode)
    {
        debuger.assert(lastSaveFileInfo != null && lastInitFile != null && lastActionFile != null, "no battle was downloaded");
        lastInitFile.resetReadPos();
        lastActionFile.resetReadPos();

        var battle = BattleModule.getInstance().createLoadingBattle(battleID);
        battle.initByInitFile(lastInitFile, mode);
        BattleModule.getInstance().setLoadingBattle(battle);
        battle.frame.loadActions(lastActionFile);
        battle.frame.setBuildEndFrame(lastSaveFileInfo.frame);
        battle.frame.resetServerFrame(lastSaveFileInfo.frame);
        return lastLoadingBattle = battle;
    }

    /// <summary>Logs why a battle can't be replayed and drops it, so that the validator can continue with the next one.</summary>
    public void abandonBattle(Exception failure)
    {
        appendLog(VLT_LOG, $"\n\n{failure.Message}\n{failure.StackTrace}\n");
        var battles = BattleModule.getInstance();
        battles.getBattle()?.isDamaged = true;
        battles.reset();
    }

    private void runOne(string name, string ip, ushort port, string battleID, bool debugLog, Command work)
    {
        (valDebugFlag, enable) = (debugLog, true);
        addDebugLog(VLT_DEBUG, $"{name}__Start");
        connect(ip, port);
        commands.addCommand(new DownloadBattleCommand(battleID, FM_VALIDATE));
        commands.addCommand(work);
        commands.addCommand(new StopValidateBattleCommand());
        addDebugLog(VLT_DEBUG, $"{name}__End");
    }

    /// <summary>A validator's connection isn't scrambled.</summary>
    private static void connect(string ip, ushort port)
    {
        session.encode = false;
        commands.addCommand(new DisconnectCommand());
        commands.addCommand(new ConnectCommand(ip, port));
    }
}
