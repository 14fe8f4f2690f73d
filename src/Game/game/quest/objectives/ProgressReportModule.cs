using brav.vrk.quest.command;

namespace brav.vrk.quest;

/// <summary>
/// Sends the reports about objectives. They don't go through a queue, so nothing that the player does waits for their answers.
/// </summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class ProgressReportModule : Module<ProgressReportModule>, ICommandModule
{
    /// <summary>The reports without an answer, the oldest first.</summary>
    private readonly List<ProgressReport> m_reports = [];

    /// <summary>
    /// A lone player's reports about frames that the server hasn't saved yet, the oldest first. A lost connection undoes these frames, and
    /// what happens when they are played again counts anew.
    /// </summary>
    private readonly Queue<(uint frame, ProgressReport report)> m_unsaved = [];

    private bool m_isOpen;

    private static FrameSynchr? frames => BattleModule.getInstance().getBattle()?.frame;

    /// <summary>Sends a report at the end of the frame or, if the player is alone, once the server has saved that frame.</summary>
    public void add(ProgressReport report)
    {
        if (frames is not { } running || isSaved(running.currentFrame))
        {
            queue(report);
            return;
        }
        m_unsaved.Enqueue((running.currentFrame, report));
        running.saveNextFrame();
    }

    public override int routine(int deltaTime)
    {
        if (!m_isOpen)
            return 0;
        while (m_unsaved.TryPeek(out var oldest) && isSaved(oldest.frame))
            queue(m_unsaved.Dequeue().report);
        m_reports.RemoveAll(static report => !report.isAwaitingAnswer && report.isExpired);
        foreach (var report in m_reports)
            if (!report.isAwaitingAnswer && report.isOfCurrentCharacter)
                report.start();
        return 0;
    }

    /// <summary>
    /// Call when a character has been selected, before its objectives are loaded: what the server loads then includes the
    /// reports that the last connection has lost.
    /// </summary>
    public void open()
    {
        m_isOpen = true;
        routine(0);
    }

    /// <summary>The connection is lost. The reports that it leaves without an answer are sent again.</summary>
    public void close()
    {
        m_isOpen = false;
        foreach (var report in m_reports)
            report.unRegisterCommands();
        m_unsaved.Clear();
    }

    /// <summary>
    /// Call when the player leaves the account. Sends what waits, and forgets the rest: by the next sign-in, another device may
    /// have gone further.
    /// </summary>
    public void end()
    {
        m_unsaved.Clear();
        routine(0);
        close();
        foreach (var report in m_reports)
            report.release();
        m_reports.Clear();
    }

    void ICommandModule.removeCommand(Command command) => m_reports.Remove((ProgressReport)command);

    void ICommandModule.reset()
    {
    }

    void ICommandModule.finishCommand(Command command, bool success)
    {
    }

    /// <summary>Leaving a battle saves all of it.</summary>
    private static bool isSaved(uint frame) => frames is not { } running || frame <= running.getLastingFrame();

    /// <summary>Replaces an earlier report about the objective that hasn't been sent yet.</summary>
    private void queue(ProgressReport report)
    {
        if (m_reports.findFirst(report, static (waiting, report) => !waiting.isAwaitingAnswer && waiting.isAbout(report)) is { } outdated)
        {
            m_reports.Remove(outdated);
            outdated.release();
        }
        report.setCommandModule(this);
        m_reports.Add(report);
    }
}
