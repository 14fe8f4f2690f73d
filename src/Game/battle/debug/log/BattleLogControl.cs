/*
 * Gives each battle a log directory and writes text logs and profile entries for it. doStart fixes
 * the directory, lateRoutine records and profiles each frame, and close shuts the files. Text logs
 * are opened by getFileStream when first written to. addLog writes a complete line, while
 * startLog, appendLog and finishLog build one in pieces and must be called in that order.
 */
using brav.conf;
using brav.debug;
using brav.debug.profile;
using brav.vrk.battle.logic.framesynchr;
using static brav.vrk.battle.logic.BATTLE_LOG_TYPE;

namespace brav.vrk.battle.logic;

/// <summary>
/// The order matters: values below BLT_GLOBAL_START index m_streams, whose length is that value, 4.
/// A new kind with a file for each battle must be placed before it.
/// </summary>
public enum BATTLE_LOG_TYPE
{
    BLT_LOG,
    BLT_PROFILE_NET,
    BLT_FRAME_DEBUG,
    BLT_DAMAGE,

    /// <summary>The kinds above belong to one battle, those below to the whole program.</summary>
    BLT_GLOBAL_START,
    BLT_PROFILE,
    BLT_COUNT,
}

/// <summary>A battle's log directory, its text logs and its snapshots. Nothing in the battle depends on them.</summary>
[RegisterControl(typeof(Battle), Routine = true, LateRoutine = true)]
public partial class BattleLogControl : BattleControlBase
{
    private const int RECORD_OVER_TIME = 3;

    /// <summary>
    /// Shared by all battles, so close leaves it open.
    /// </summary>
    private static StreamWriter? g_profileStream;

    private readonly StreamWriter?[] m_streams = new StreamWriter?[(int)BLT_GLOBAL_START];
    private string m_relativeDir = "";
    /// <summary>
    /// Stays false until the first profiled frame has passed; see profileFrame.
    /// </summary>
    private bool m_hasProfiledFrame;

    public SecondStatistic secondInfo;

    private Battle battle => getOwner();

    public static void clearExitEventUseHistory(Battle battle)
    {
        foreach (BattleUnit unit in battle.unitPool)
        {
            if (unit.isExit())
                unit.asEvent().useHistory.Clear();
        }
    }

    /// <summary>
    /// The date is taken once, so a battle that runs past midnight keeps its directory. If the
    /// directory can't be created, the error is logged and the battle still starts.
    /// </summary>
    public override int doStart()
    {
        secondInfo.init("record", RECORD_OVER_TIME);
        m_relativeDir = $"log/battle/{time.nowDateString()}/{battle.getDir()}";
        LogFiles.tryCreateDirectory(m_relativeDir);
        return 0;
    }

    /// <summary>
    /// The statistic measures the cost of recording and profiling together. record may clear
    /// recordFlag when a file fails, which stops recording from the next frame on.
    /// </summary>
    public override void lateRoutine(int deltaTime)
    {
        secondInfo.startRoutine();
        if (battle.recordFlag)
            record();
        if (ProfileModule.getInstance().profileFlag && battle.frame.isLive())
            profileFrame();
        secondInfo.stopRoutine();
    }

    /// <summary>
    /// Both calls empty what they close, so closing twice does no harm.
    /// </summary>
    public override void close()
    {
        closeSnapshotFile();
        LogFiles.closeAll(m_streams);
    }

    /// <summary>The absolute path of the battle's directory; empty until the control has started.</summary>
    public string getDir() => m_relativeDir == "" ? "" : Config.LogRootDir + m_relativeDir;

    public int checkHeroCount() => battle.unitPool.getHeroCount();

    /// <summary>Opens a log on first use. Returns null if the kind has no file or the file can't be opened.</summary>
    public StreamWriter? getFileStream(BATTLE_LOG_TYPE type) => type switch
    {
        BLT_LOG => openOwn(type, "profile"),
        BLT_FRAME_DEBUG => openOwn(type, "frameCommand"),
        BLT_DAMAGE => openOwn(type, "profile_damage"),
        BLT_PROFILE => g_profileStream ??= LogFiles.open($"log/profile/profile_battle_{time.nowDateString()}.log"),
        _ => null,
    };

    public void addLog(BATTLE_LOG_TYPE type, string info) => LogFiles.writeLine(getFileStream(type), info);

    public void addLog(BATTLE_LOG_TYPE type, string format, params ReadOnlySpan<FormatValue> args) =>
        addLog(type, xstring.get().format(format, args));

    /// <summary>Begins a line that <see cref="finishLog"/> ends.</summary>
    public void startLog(BATTLE_LOG_TYPE type, string info) => appendLog(type, $"[{LogFiles.timeStamp}] {info}");

    /// <summary>
    /// Does nothing if the log can't be opened. It doesn't flush; finishLog or addLog does that.
    /// </summary>
    public void appendLog(BATTLE_LOG_TYPE type, string info) => getFileStream(type)?.Write(info);

    public void appendLog(BATTLE_LOG_TYPE type, string format, params ReadOnlySpan<FormatValue> args) =>
        appendLog(type, xstring.get().format(format, args));

    public void finishLog(BATTLE_LOG_TYPE type)
    {
        appendLog(type, "\n");
        getFileStream(type)?.Flush();
    }

    /// <summary>
    /// Pads both frame numbers to three digits: frame 7 with server frame 12 gives "L007/012". The
    /// text brings its own line end.
    /// </summary>
    public void saveCustomProfileInfo(string info) =>
        appendLog(BLT_PROFILE, $"[{LogFiles.timeStamp}]\tL{battle.frame.currentFrame:D3}/{battle.frame.getServerFrame():D3} \t{info}\n");

    /// <summary>Notes in the binary profile that the server has announced a frame.</summary>
    public void saveServerFrameChange(uint serverFrame, FrameSyncData.PUSH_TYPE pushType)
    {
        // Pushes over TCP get their own kind of entry; every other push type shares the second
        // one.
        var kind = pushType == FrameSyncData.PUSH_TYPE.PT_TCP ? PROFILE_BINLOG_TYPE.PBT_2 : PROFILE_BINLOG_TYPE.PBT_3;
        ProfileModule.getInstance().addBinLog(kind, serverFrame, battle.frame.getServerFrame());
    }

    /// <summary>
    /// A failed open leaves the slot null, so the next write tries again. The path needs the
    /// directory that doStart sets.
    /// </summary>
    private StreamWriter? openOwn(BATTLE_LOG_TYPE type, string name) => m_streams[(int)type] ??= LogFiles.open($"{m_relativeDir}/{name}.log");

    /// <summary>
    /// The first live frame with profiling on only sets the flag; entries are written from the
    /// second one on.
    /// </summary>
    private void profileFrame()
    {
        if (m_hasProfiledFrame)
            ProfileModule.getInstance().addBinLog(PROFILE_BINLOG_TYPE.PBT_4, battle.frame.currentFrame, battle.frame.getServerFrame());
        m_hasProfiledFrame = true;
    }
}
