/*
 * Saves the battle's packed state and checks replays against it. While recordFlag is set,
 * lateRoutine calls record after each frame: a live battle appends a snapshot to the current file,
 * and a replay compares its packed state with the recorded bytes. trySaveBattle separately keeps
 * one file with session and character data. Everything is packed into one shared message, so a
 * packed result must be used before the next call of pack.
 */
using System.Diagnostics;
using System.Globalization;
using brav.debug;
using brav.debug.profile;
using brav.vrk.battle.logic.net;
using brav.vrk.battle.logic.record;
using game.scenes;
using static ProtoC.FrameSynchr.FRAME_MODE;

namespace brav.vrk.battle.logic;

// A live battle writes its whole state after every frame; a replay compares its own state with what was written.
public partial class BattleLogControl
{
    /// <summary>
    /// Frames 1 to 100 go to 1.bytes and 101 to 200 to 101.bytes. If recording starts at frame 57,
    /// the file is 57.bytes and ends with frame 100.
    /// </summary>
    private const int FRAMES_PER_FILE = 100;
    private const int FRAMES_PER_AUTOSAVE = 10;
    private const int LISTED_DIFFERENCES = 5;

    private StreamMessage? m_saveMessage;
    private FileStream? m_saveStream;
    /// <summary>
    /// Zero until the first check, which therefore reports no elapsed time.
    /// </summary>
    private long m_lastCheckTime;

    /// <summary>The first replayed frame that differed from its recorded snapshot.</summary>
    public uint? firstMismatch { get; private set; }

    /// <summary>Replaces the autosave file in every tenth frame of a live battle outside the camp.</summary>
    public void trySaveBattle()
    {
        if (!battle.frame.isLive() || battle.floor.isLobby() || battle.frame.currentFrame % FRAMES_PER_AUTOSAVE != 0
            || GameDataCenter.getInstance() is not { currentAccount: { } account, currentCharacter: { } character })
            return;

        var session = BattleSessionModule.getInstance().getSession();
        var save = new P_CB_SaveBattleData_Ntf
        {
            version = version.VERSION,
            ip = session.getIP(),
            port = session.getPort(),
            username = account.userID.ToString(CultureInfo.InvariantCulture),
            token = "",
            characterID = character.charData.characterID,
            reviveCount = (byte)character.reviveCount,
            battle = battle,
        };
        // File.Create truncates the previous autosave, so only the latest one is kept.
        using var file = File.Create($"{getDir()}/autosave.bytes");
        pack(save).save(file, MessageID<P_CB_SaveBattleData_Ntf>.value);
    }

    /// <summary>
    /// Frames in FM_BUILD are neither written nor checked, unless the battle counts as live.
    /// </summary>
    private void record()
    {
        if (battle.frame.isLive())
            writeSnapshot();
        else if (battle.frame.getFrameMode() != FM_BUILD && BattleLogDebugScene.checkEachFrame)
            checkFrame();
    }

    private void writeSnapshot()
    {
        var frame = battle.frame.currentFrame;
        if (frame % FRAMES_PER_FILE == 1)
            closeSnapshotFile();

        // The record of a snapshot has the battle as its only field.
        var snapshot = pack(battle);
        try
        {
            // The stream stays open across frames. CreateNew fails on an existing file, so earlier
            // snapshots are not overwritten, and without a buffer each record is handed to the
            // system at once.
            m_saveStream ??= new FileStream(getSnapshotPath(frame), FileMode.CreateNew, FileAccess.Write, LogStream.SHARING, bufferSize: 0);
            snapshot.save(m_saveStream, MessageID<P_CB_TestBattleData_Ntf>.value);
        }
        catch (Exception failure) when (LogFiles.isFileError(failure))
        {
            // Throwing would abort the frame and desynchronise this client.
            debuger.error("error filename:{0} m_dir:{1}", getSnapshotPath(frame), getDir());
            // lateRoutine tests this flag, so the failure is reported once and not in every later
            // frame.
            battle.recordFlag = false;
            closeSnapshotFile();
            return;
        }

        // Reached only after a successful write. With a single hero there is no other player to
        // compare with.
        if (battle.frame.getFrameMode() == FM_MULTIPLE && checkHeroCount() > 1)
            sendCheck(frame, snapshot.getSize());
    }

    /// <summary>Lets the server compare this client's state with the other players'.</summary>
    private void sendCheck(uint frame, int size)
    {
        // The state is reduced to two numbers: the packed size in bytes and the generator's
        // randomTime.
        using var _ = Pooled.take(out P_CB_CheckFrame_Ntf check);
        (check.frameNum, check.checkNum, check.randomNum) = (frame, size, (int)battle.randomGenerator.randomTime);
        Message message = Message.staticInstance.ID(CB_CHECKFRAME_NTF);
        message.pack(check);
        BattleSessionModule.getInstance().getSession().sendMessage(message);
    }

    /// <summary>
    /// The elapsed time is real time between two checks, not battle time. A replay with
    /// writeLogFlag set also writes its own snapshots, before the comparison packs the battle
    /// again.
    /// </summary>
    private void checkFrame()
    {
        var frame = battle.frame.currentFrame;
        var elapsed = m_lastCheckTime == 0 ? TimeSpan.Zero : Stopwatch.GetElapsedTime(m_lastCheckTime);
        m_lastCheckTime = Stopwatch.GetTimestamp();
        if (ProfileModule.getInstance().profileBattleFlag)
            battle.addProfileInfo(frame, (float)elapsed.TotalMilliseconds);
        if (battle.writeLogFlag)
            writeSnapshot();

        // A frame without a recorded snapshot counts as matching.
        if (BattleLogDebugScene.getFrameData(frame) is not { } recorded || pack(battle).equals(recorded.getData()))
            return;
        debuger.error("第{0}帧数据不匹配", frame);
        // Later mismatches log only their frame number; the differences are listed for the first
        // one alone.
        if (firstMismatch != null)
            return;
        firstMismatch = frame;
        foreach (string difference in StateListing.of(battle).compare(StateListing.of(recorded.getBattle())).Take(LISTED_DIFFERENCES))
            debuger.error(difference);
    }

    private string getSnapshotPath(uint firstFrame) => $"{getDir()}/{firstFrame}.bytes";

    /// <summary>
    /// Clears and refills the shared message. The returned reference is overwritten by the next
    /// call.
    /// </summary>
    private StreamMessage pack(Packable record)
    {
        (m_saveMessage ??= new StreamMessage()).reset();
        record.dump(m_saveMessage);
        return m_saveMessage;
    }

    /// <summary>
    /// Can be called with no file open. The next snapshot then opens a new file named after its own
    /// frame.
    /// </summary>
    private void closeSnapshotFile()
    {
        m_saveStream?.Dispose();
        m_saveStream = null;
    }
}
