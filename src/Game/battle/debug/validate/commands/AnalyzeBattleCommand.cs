/*
 * Measures replay speed by advancing several battles built from the same download. start builds
 * and opens the copies, each routine call moves all of them one frame and logs the time, and
 * release resets them through BattleModule. A DownloadBattleCommand must have succeeded before,
 * since the copies come from the files that the validator keeps.
 */
using System.Diagnostics;
using static brav.vrk.battle.logic.validate.VALIDATE_LOG_TYPE;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>Runs copies of the last download in step, one frame in each pass, and logs what that costs.</summary>
public sealed class AnalyzeBattleCommand(int analyzeCount, string battleID) : ValidatorCommand
{
    private const float MEBIBYTE = 1024 * 1024;

    private readonly List<Battle> m_battles = [];
    /// <summary>
    /// The recorded end, kept here because advanceTo overwrites the server frame of each battle.
    /// </summary>
    private uint m_serverFrame;

    public bool writeLog;

    public override bool needRoutine => true;

    public override bool shouldCheckTimeOut() => false;

    public override void start()
    {
        trace("AnalyzeBattleCommand__Start");
        if (tryRun(buildCopies))
            validator.addLog(VLT_LOG, battleID);
    }

    public override void routine()
    {
        trace("AnalyzeBattleCommand__routine");
        // The copies move in step, so the first one gives the next frame for all.
        var (frame, startTime) = (m_battles[0].frame.currentFrame + 1, Stopwatch.GetTimestamp());
        if (!tryRun(() => advanceTo(frame)))
            return;

        var time = Stopwatch.GetElapsedTime(startTime);
        // One pass counts as one frame per copy: 4 copies in 0.1 s are 4 frames against 15 a
        // second, which whole-number division logs as 2X.
        validator.appendLog(VLT_LOG, $"\n frame:{frame}\t{describeCost(m_battles.Count, time)}");
        if (frame < m_serverFrame)
            return;

        validator.appendLog(VLT_LOG, $"\tfinish, frame:{frame}\t{describeCost(frame, time)}"
            + $"validate:{validator.validatedCount}\tremain:{validator.waitCount}\t"
            + $"G:{gc.count()} - H:{gc.heapSize() / MEBIBYTE:0.00} M - F:{gc.freeSize() / MEBIBYTE:0.00} M");
        trace("AnalyzeBattleCommand__Finish");
        finish(true);
    }

    public override void release()
    {
        foreach (var battle in m_battles)
        {
            battles.debugSetBattle(battle);
            battles.reset();
        }
        m_battles.Clear();
    }

    private void buildCopies()
    {
        // At least one copy is built even for a count of zero, because routine reads m_battles[0].
        do
        {
            var battle = validator.buildLastDownload(battleID, FrameSynchr.FRAME_MODE.FM_VALIDATE);
            battle.writeLogFlag = writeLog;
            m_serverFrame = battle.frame.getServerFrame();
            battles.debugSetBattle(battle);
            openForValidation(battle, m_serverFrame);
            m_battles.Add(battle);
        }
        while (m_battles.Count < analyzeCount);
    }

    private void advanceTo(uint frame)
    {
        foreach (var battle in m_battles)
        {
            battles.debugSetBattle(battle);
            // Raising the limit by a single frame keeps updateFrame from running ahead through the
            // recorded frames.
            battle.frame.resetServerFrame(frame);
            battle.frame.updateFrame();
        }
    }
}
