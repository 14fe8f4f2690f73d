/*
 * Replays the loading battle and logs its outcome. start makes it the current battle, fixes the
 * last frame and opens it; routine then advances it pass by pass until it is done and appends the
 * result to the log. The battle stays open afterwards, because ReportValidateResultCommand reads
 * the gains from it.
 */
using System.Diagnostics;
using brav.vrk.battle.logic.validate;

namespace brav.vrk.battle.logic.debug.command;

/// <summary>Runs the loading battle through its recorded frames, up to a hundred in each pass.</summary>
public sealed class ValidateBattleCommand : ValidatorCommand
{
    public const uint NO_END = uint.MaxValue;

    private Battle m_battle;
    private long m_startTime;

    public bool writeLog;
    public uint endFrame = NO_END;

    public override bool needRoutine => true;

    /// <summary>A long battle may take longer than the time-out for answers.</summary>
    public override bool shouldCheckTimeOut() => false;

    public override void start()
    {
        trace("ValidateBattleCommand__Start");
        battles.switchBattle();
        m_battle = battles.getBattle()!;
        m_battle.writeLogFlag = m_battle.recordFlag = writeLog;
        // The record's length caps the end: with 1200 recorded frames, an endFrame of 300 stays
        // 300, while NO_END becomes 1200.
        endFrame = Math.Min(endFrame, m_battle.frame.getServerFrame());
        validator.addLog(VALIDATE_LOG_TYPE.VLT_LOG, m_battle.id);
        m_startTime = Stopwatch.GetTimestamp();
        // The result can be ignored, since a failure has already finished the command.
        tryRun(() => openForValidation(m_battle, endFrame));
    }

    public override void routine()
    {
        trace("ValidateBattleCommand__routine");
        var frames = m_battle.frame;
        // The run ends at endFrame or as soon as the command bank is empty, whichever comes first.
        // The check follows the update, so at least one update runs.
        if (!tryRun(frames.updateFrame) || (frames.currentFrame < endFrame && !frames.getCommandBank().empty()))
            return;

        validator.appendLog(VALIDATE_LOG_TYPE.VLT_LOG, describeResult());
        trace("ValidateBattleCommand__Finish");
        finish(true);
    }

    private string describeResult()
    {
        var frame = m_battle.frame.currentFrame;
        // Here the cost covers the whole run since start: 4500 frames in 10 s are 450 a second,
        // logged as 30X.
        return $"\tdifficulty:{m_battle.floor.difficulty},floor:{m_battle.floor.currentFloor},finish, frame:{frame}\t"
            + describeCost(frame, Stopwatch.GetElapsedTime(m_startTime))
            + $"validate:{validator.validatedCount}\tremain:{validator.waitCount}\t"
            + $"sign:{m_battle.skillPool.currentSerial}-{m_battle.unitPool.currentSerial}-{m_battle.actionPool.currentSerial}\t"
            + describeBossKills();
    }

    /// <summary>Returns "Boss:{USER:BOSS,BOSS;USER:BOSS}", or an empty text.</summary>
    private string describeBossKills()
    {
        // Users appear in the order of their first kill message. If user 7 killed bosses 3 and 4
        // and user 9 killed boss 3, the text is "Boss:{7:3,4;9:3}".
        var kills = m_battle.validate.getAllGainInfo()
            .SelectMany(static info => info.passMessages)
            .Where(static message => message.ID() == CS_KILLBOSS_NTF)
            .Select(static message => message.read<P_CS_KillBoss_Ntf>())
            .GroupBy(static kill => kill.userID, static kill => kill.bossID)
            .Select(static bosses => $"{bosses.Key}:{string.Join(',', bosses)}")
            .ToList();
        return kills.Count == 0 ? "" : $"Boss:{{{string.Join(';', kills)}}}";
    }
}
