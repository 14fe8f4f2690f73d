using System.Text;

namespace LocalServer.Game.Conversations;

/// <summary>Receives the crash reports of a player's client, and keeps the latest in <c>crashes/USERID.txt</c> in the data folder.</summary>
[Conversation]
public static class ErrorReportConversation
{
    private const int MaxLength = 200_000;

    public static P_SC_ClientErrorLogStart_Ack Start(User user, P_CS_ClientErrorLogStart_Req _)
    {
        user.Game.Log($"Crash report of user {user.ID}");
        user.Connection!.Memory<Report>().Text.Clear();
        return new();
    }

    public static void Append(User user, P_CS_ClientErrorLog_Ntf piece)
    {
        var text = user.Connection!.Memory<Report>().Text;
        if (text.Length < MaxLength)
            text.Append(piece.error);
    }

    public static P_SC_ClientErrorLogEnd_Ack End(User user, P_CS_ClientErrorLogEnd_Req _)
    {
        var text = user.Connection!.Memory<Report>().Text;
        if (text.Length > 0 && user.Game.DataFolder is { } data)
            Store(Path.Combine(data, "crashes", $"{user.ID}.txt"), $"{text}\n");
        return new();
    }

    private static void Store(string file, string report)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var reports = (File.Exists(file) ? File.ReadAllText(file) : "") + report;
        File.WriteAllText(file, reports[Math.Max(0, reports.Length - MaxLength)..]);
    }

    private sealed class Report
    {
        public StringBuilder Text { get; } = new();
    }
}
