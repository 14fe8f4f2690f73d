using System.Text;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.validate;
using brav.vrk.battle.perform.command;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace brav.vrk.battle.logic.net.command;

// The battle's state arrives in one of three forms: the parameters of a new battle, a snapshot, or the recorded files.
public sealed partial class EnterBattleCommand
{
    private const string SCENE = "Scenes/Battle";

    /// <summary>A running battle that is further behind than this is built anew instead of caught up.</summary>
    private const uint MAX_MERGED_FRAMES = 149;

    private P_BC_BattleSaveFile_Ntf m_saveFileInfo;
    private StreamMessage m_initFile;
    private StreamMessage m_actionFile;

    /// <summary>The battle's first save was damaged.</summary>
    private bool isSecondTry => reason == BattleReason.DAMAGED_SAVE;

    /// <summary>Registers the handlers of all three forms.</summary>
    private void awaitBattleState()
    {
        onAnswer<P_BC_BattleBuildParam_Ntf>(notice => onBuildParam(notice.buildParam));
        onAnswer<P_BC_CorpseData_Ntf>(notice => onCorpseChunk(notice.corpse));
        onAnswer<P_BC_BattleSaveDataStart_Ntf>(onSnapshotStart);
        onMessage(BC_BATTLESAVEDATA_NTF, onSnapshotChunk);
        onAnswer<P_BC_BattleSaveFile_Ntf>(notice => (m_saveFileInfo, m_initFile, m_actionFile) = (notice, new(), new()));
        onMessage(BC_BATTLEINITFILE_NTF, chunk => onFileChunk(m_initFile, chunk));
        onMessage(BC_BATTLEACTIONFILE_NTF, chunk => onFileChunk(m_actionFile, chunk));
    }

    private void onBuildParam(BattleBuildParam param)
    {
        profile(" recive onBattleBuildNtf");
        GameDataCenter.getInstance().battleBuildParam = param;
        GameDataCenter.getInstance().currentDifficulty = param.difficulty;
        onCorpseChunk("");
    }

    private void onCorpseChunk(string chunk)
    {
        if (GameDataCenter.getInstance().battleBuildParam is not { } param)
            return;
        param.corpse += chunk;
        if ((BATTLEFIELD_TYPE)param.type == BATTLEFIELD_TYPE.BFT_ADVENTURE
            && Encoding.UTF8.GetByteCount(param.corpse) < param.body.adventure.corpseSize)
            return;

        var battle = loadingBattle();
        param.frameMode = FM_MULTIPLE;
        battle.initByBuildParam(param);
        bind(battle, knownFrame: 0);
        enterScene(battle);
        finish(true);
    }

    private static void onSnapshotStart(P_BC_BattleSaveDataStart_Ntf notice)
    {
        (session.battleSaveData ??= new StreamMessage()).reset();
        session.battleSaveDataSize = (int)notice.totalSize;
    }

    private void onSnapshotChunk(Message chunk)
    {
        var snapshot = session.battleSaveData!;
        snapshot.addData(chunk);
        if (snapshot.writePos < session.battleSaveDataSize)
            return;

        if (BattleModule.readSave(snapshot) is not { } battle)
        {
            battles.onEnterBattleFinish(false);
            battles.replaceDamagedSave(battleID, isSecondTry);
            finish(true);
            return;
        }
        battle.isSecondTry = isSecondTry;
        battle.localPlayerID = account?.userID ?? 0;
        battles.setLoadingBattle(battle);
        battle.frame.setDefaultMode(FM_MULTIPLE);
        battle.frame.reset(FM_MULTIPLE);
        bind(battle, battle.frame.currentFrame);
        enterScene(battle);
        finish(true);
    }

    private void onFileChunk(StreamMessage file, Message chunk)
    {
        file.addData(chunk);
        if (m_initFile.writePos < m_saveFileInfo.initSize || m_actionFile.writePos < m_saveFileInfo.actionSize)
            return;

        var saveFrame = m_saveFileInfo.frame;
        var battle = battles.getBattle() is { } current && canCatchUp(current) ? catchUp(current) : rebuild();
        battle.frame.setBuildEndFrame(saveFrame);
        battle.frame.resetServerFrame(saveFrame);
        battle.requestedReady = false;
        rememberDownload(battle);
        show(battle, saveFrame);
        bind(battle, saveFrame);
        battle.frame.setSynchrRunning(true);
        finish(true);
    }

    private bool canCatchUp(Battle battle) =>
        battle.id == battleID && battle.frame.getFrameMode() == FM_MULTIPLE
        && battle.frame.currentFrame <= m_saveFileInfo.frame
        && m_saveFileInfo.frame - battle.frame.currentFrame <= MAX_MERGED_FRAMES;

    private Battle catchUp(Battle battle)
    {
        battle.frame.mergeActions(m_actionFile);
        battles.forceResetLoadingBattle(battle);
        return battle;
    }

    private Battle rebuild()
    {
        var battle = loadingBattle();
        battle.initByInitFile(m_initFile, FM_MULTIPLE);
        battles.setLoadingBattle(battle);
        battle.frame.loadActions(m_actionFile);
        return battle;
    }

    private void rememberDownload(Battle battle)
    {
        var validator = ValidateModule.getInstance();
        validator.lastSaveFileInfo = m_saveFileInfo;
        validator.lastInitFile = m_initFile;
        validator.lastActionFile = m_actionFile;
        validator.lastLoadingBattle = battle;
    }

    /// <summary>Fast-forwards the battle to the saved frame. Loads a new scene unless the battle is the current one.</summary>
    private static void show(Battle battle, uint saveFrame)
    {
        battle.frame.setReadyFrame(saveFrame);
        battle.frame.setDefaultMode(FM_MULTIPLE);
        battle.frame.reset(saveFrame == 0 ? FM_MULTIPLE : FM_BUILD);
        if (battle != battles.getBattle())
        {
            enterScene(battle);
            return;
        }

        battles.switchBattle();
        battle.frame.lateRoutine(FrameSynchr.FRAME_LENGTH); // ends the build phase if no frame is missing
    }

    private Battle loadingBattle() =>
        battles.getLoadingBattle() is { } battle && battle.id == battleID ? battle : battles.createLoadingBattle(battleID);

    /// <summary>Binds the session to the battle, and passes on the frames that arrived during the transfer.</summary>
    private static void bind(Battle battle, uint knownFrame)
    {
        session.setBattle(battle);
        while (GameDataCenter.getInstance().frameSyncDataQueue.TryDequeue(out var early))
        {
            if (early.frameNum <= knownFrame)
                continue;
            if (early.totalCount != FrameSyncData.UNKNOWN_COUNT)
                battle.frame.setServerFrame(early.frameNum, (ushort)early.totalCount, FrameSyncData.PUSH_TYPE.PT_TCP);
            early.actionList_tcp.ForEach(battle.frame.pushFrameCommand_tcp);
        }
    }

    private static void enterScene(Battle battle)
    {
        if (battle.floor.isTeamRoom())
            CommandModule.getInstance().addCommand(new GetBattleDataCommand());
        CommandModule.getInstance().addCommand(new AsyncLoadSceneCommand(SCENE));
    }
}
