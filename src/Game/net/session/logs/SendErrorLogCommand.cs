/*
 * Runs an exchange in three steps: start announces the report by its MD5, the first answer
 * releases the text and an end request, and the second answer deletes the report. Without a report
 * the command finishes at once, which also ends the chain that onReceived keeps going.
 */
namespace brav.vrk.battle.logic.net.command;

/// <summary>Uploads one crash report and deletes it, then queues itself again for the next one.</summary>
public sealed class SendErrorLogCommand : SessionCommand
{
    /// <summary>
    /// Counts characters, not bytes: a report of 4,500 goes out as 2,000, 2,000 and 500.
    /// </summary>
    private const int CHUNK_LENGTH = 2_000;

    private static ReportCommitter reports => ReportCommitter.getInstance();

    public override void start()
    {
        reports.reset();
        reports.buildReportString();
        if (reports.getReportString() == "")
        {
            finish(true);
            return;
        }

        session.sendClientErroLogStartReq(reports.ExceptionMD5);
        onAnswer<P_SC_ClientErrorLogStart_Ack>(_ => sendReport(reports.getReportString()));
        onAnswer<P_SC_ClientErrorLogEnd_Ack>(_ => onReceived());
    }

    private static void sendReport(string report)
    {
        // A report without a line for the running version sends no text. The end request still
        // goes out, because its answer is what deletes the report.
        if (isOfThisVersion(report))
        {
            foreach (var chunk in report.Chunk(CHUNK_LENGTH))
                session.sendClientErroLogNtf(new string(chunk));
        }
        session.sendClientErroLogEndReq();
    }

    private static bool isOfThisVersion(string report) => report.Split('\n').Any(
        line => line.StartsWith("version : ", StringComparison.Ordinal) && line.Contains(version.VERSION));

    private void onReceived()
    {
        // A report that stays would be sent again and again.
        if (reports.clearReport() && reports.hasReport())
            CommandModule.getInstance().insertCommand(new SendErrorLogCommand());
        finish(true);
    }
}
