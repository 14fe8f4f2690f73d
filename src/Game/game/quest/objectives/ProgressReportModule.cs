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

    private bool m_isOpen;

    /// <summary>Sends a report at the end of the frame. It replaces an earlier one of the objective that hasn't been sent yet.</summary>
    public void add(ProgressReport report)
    {
        if (m_reports.findFirst(report, static (waiting, report) => !waiting.isAwaitingAnswer && waiting.isAbout(report)) is { } outdated)
        {
            m_reports.Remove(outdated);
            outdated.release();
        }
        report.setCommandModule(this);
        m_reports.Add(report);
    }

    public override int routine(int deltaTime)
    {
        if (!m_isOpen)
            return 0;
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

    /// <summary>The connection is lost. The reports that it leaves without an answer are sent again, unless their progress is undone.</summary>
    public void close()
    {
        m_isOpen = false;
        foreach (var report in m_reports)
            report.unRegisterCommands();
        m_reports.RemoveAll(static report => report.isRolledBack);
    }

    /// <summary>
    /// Call when the player leaves the account. Sends what waits, and forgets the rest: by the next sign-in, another device may
    /// have gone further.
    /// </summary>
    public void end()
    {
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
}
