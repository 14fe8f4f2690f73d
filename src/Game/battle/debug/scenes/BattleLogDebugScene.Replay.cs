using brav.conf;
using brav.debug.profile;
using brav.vrk.battle.logic;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.record;
using Engine;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace game.scenes;

// Replays from the snapshots and the action log in a battle's log directory.
public sealed partial class BattleLogDebugScene
{
    private const string WRONG_PATH = "输入正确的路径!";

    /// <summary>A battle's directory and the dated one above it have at least this many parts between dashes.</summary>
    private const int FOLDER_NAME_PARTS = 6;

    private static readonly SortedList<uint, BattleFrameData> g_datas = [];

    /// <summary>Replayed frames are compared with their snapshots.</summary>
    public static bool checkEachFrame = true;

    public static BattleFrameData? getFrameData(uint frame) => g_datas.GetValueOrDefault(frame);

    /// <summary>Returns the log directory of the latest battle that wasn't itself a replay, or an empty string.</summary>
    public static string findLatestBattle() =>
        list(Config.LogRootDir + "log/battle", "20*-*-*").SelectMany(static day => list(day, "*-*-*-*"))
            .Where(static folder => !folder.Contains("-replay-"))
            // Their names begin with the time in seconds, in which two battles can begin.
            .MaxBy(static folder => (Path.GetDirectoryName(folder), Path.GetFileName(folder).Split('-')[0], Directory.GetCreationTimeUtc(folder))) ?? "";

    /// <summary>Loads the first snapshot at or after a frame as the current battle, paused. Returns null if there is none.</summary>
    public static Battle? loadReplay(string folder, uint startFrame, bool writeLog)
    {
        if (!Directory.Exists(folder) || folder.Split('-').Length < FOLDER_NAME_PARTS)
        {
            Log.Error(WRONG_PATH);
            return null;
        }

        loadSnapshots(folder);
        if (g_datas.Values.FirstOrDefault(data => data.getFrameIndex() >= startFrame) is not { } start)
            return null;

        var replay = begin(start.getBattle(), writeLog);
        loadActions(replay.frame, Path.Combine(folder, NetLogControl.FILE_NAME), lastFrame: g_datas.Keys[^1]);
        if (ProfileModule.getInstance().profileFlag)
        {
            Message.staticInstance.ID((ushort)PROFILE_BINLOG_TYPE.PBT_5_BATTLESTART).pack(replay.id);
            ProfileModule.getInstance().addBinLog(Message.staticInstance);
        }
        startReplayUI();
        return replay;
    }

    private static IEnumerable<string> list(string parent, string pattern) =>
        Directory.Exists(parent) ? Directory.GetDirectories(parent, pattern).Order(StringComparer.Ordinal) : [];

    private static void loadSnapshots(string folder)
    {
        g_datas.Clear();
        var files = Directory.GetFiles(folder, "*.bytes").Where(static path => !Path.GetFileName(path).Contains("autosave"));

        // The names are frame numbers, so the files before a damaged one are still a replay without gaps.
        foreach (var path in files.OrderBy(static path => path.Length).ThenBy(static path => path, StringComparer.Ordinal))
        {
            if (loadSnapshotFile(path))
                continue;
            debuger.error("load record file:{0} failed", path);
            break;
        }
        debuger.log("load file Finish ");
    }

    private static bool loadSnapshotFile(string path)
    {
        using var file = openShared(path);
        while (file.Position < file.Length)
        {
            var data = new BattleFrameData();
            if (!data.init(file))
                return false;
            if (!g_datas.TryAdd(data.getFrameIndex(), data))
                debuger.error("frame {0} is already loaded", data.getFrameIndex());
        }
        return true;
    }

    private static Battle begin(Battle saved, bool writeLog)
    {
        var battles = BattleModule.getInstance();
        battles.reset();
        battles.setLoadingBattle(saved);
        saved.battleBuildParam.frameMode = FM_REPLAY;
        saved.frame.setDefaultMode(FM_REPLAY);
        saved.frame.reset(FM_REPLAY);
        (saved.writeLogFlag, saved.recordFlag) = (writeLog, true);
        battles.switchBattle();
        debuger.assert(saved.start() == 0, "a control of the battle didn't start");
        debuger.log("create battle  success");
        return saved;
    }

    private static void loadActions(FrameSynchr frames, string path, uint lastFrame)
    {
        List<P_CB_TestActionData_Ntf> records = [];
        if (File.Exists(path))
        {
            using var file = openShared(path);
            new StreamMessage(packetLength: 1).load(file, records);
        }

        // The snapshot already holds the actions of its own frame.
        var previous = frames.currentFrame;
        foreach (var record in records)
        {
            if (record.frameNum <= previous || record.frameNum > lastFrame)
                continue;
            previous = record.frameNum;
            record.action.ForEach(action => frames.pushFrameCommand_build(FrameCommand.take(record.frameNum, action)));
        }
        frames.setBuildEndFrame(lastFrame);
        frames.resetServerFrame(lastFrame);
        debuger.log("Load Action Finish");
    }

    /// <summary>Another client may still be recording the battle.</summary>
    private static FileStream openShared(string path) => new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
}
