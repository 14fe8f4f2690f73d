/*
 * Sends the server reports on how long a step took, each under a step number with a request or
 * acknowledge type. A caller that already has a figure gets a ReportDelayDataCommand, which sends
 * it and finishes at once. Otherwise it gets a CorrectDelayTimeCommand, which times a request of
 * its own and reports on the answer. Both end in the same session call, so the two kinds of report
 * have the same form.
 */
using System.Globalization;
using brav.vrk.battle.logic.net.command;
using static ProtoC.DELAY_REPORT_TYPE;

namespace brav.vrk.battle.logic.command;

/// <summary>Times a request on the device's clock.</summary>
public readonly struct RoundTrip(long startTime)
{
    /// <summary>Half the milliseconds since the start, which is what delay reports carry.</summary>
    public ulong half => (ulong)Math.Max(0, time.getLocalTime() - startTime) >> 1;

    /// <summary>
    /// Use this instead of a default value, which would count from 0 and make half of the whole
    /// clock reading the delay.
    /// </summary>
    public static RoundTrip start() => new(time.getLocalTime());
}

/// <summary>Builds the commands that report how long a step took. The caller adds them to the main queue.</summary>
public static class ReportDelayDataUtils
{
    /// <summary>
    /// The number is sent as msgID, so renumbering a step changes what the server receives.
    /// </summary>
    private enum Step
    {
        ConnectServer = 1,
        EnterSelectRoleUI = 2,
        EnterLobby = 3,
        RoomInvite = 5,
        ReceiveRoomInvite = 6,
        DealRoomInvite = 7,
        RaidInvite = 8,
        ReceiveRaidInvite = 9,
        DealRaidInvite = 10,
        FirstEnterLobby = 11,
        FirstEnterBattle = 12,
    }

    public static Command ConnectServerAck(ulong delay) => given(Step.ConnectServer, DRT_ACK, delay);

    public static Command EnterSelectRoleUIAck(ulong delay) => given(Step.EnterSelectRoleUI, DRT_ACK, delay);

    public static Command EnterLobbyReq(ulong delay) => given(Step.EnterLobby, DRT_REQ, delay);

    public static Command RoomInviteReq(ulong userID, ulong delay) => given(Step.RoomInvite, DRT_REQ, delay, text(userID));

    public static Command RaidInviteReq(ulong userID, ulong delay) => given(Step.RaidInvite, DRT_REQ, delay, text(userID));

    public static Command ReceiveRoomInvite(string nickname) => measured(Step.ReceiveRoomInvite, DRT_ACK, nickname);

    public static Command DealRoomInviteReq(string nickname) => measured(Step.DealRoomInvite, DRT_REQ, nickname);

    public static Command ReceiveRaidInvite(ulong userID) => measured(Step.ReceiveRaidInvite, DRT_ACK, text(userID));

    public static Command DealRaidInviteReq(ulong userID) => measured(Step.DealRaidInvite, DRT_REQ, text(userID));

    public static Command FirstEnterLobbyReq() => measured(Step.FirstEnterLobby, DRT_REQ);

    public static Command FirstEnterBattleReq() => measured(Step.FirstEnterBattle, DRT_REQ);

    /// <summary>
    /// The extra field of a report is a string that holds either a nickname or a user ID in decimal
    /// digits.
    /// </summary>
    private static string text(ulong userID) => userID.ToString(CultureInfo.InvariantCulture);

    private static ReportDelayDataCommand given(Step step, DELAY_REPORT_TYPE type, ulong delay, string ext = "") =>
        new((int)step, type, ext, delay);

    /// <summary>
    /// The clock starts when the command starts, not when it is built, so the wait in the queue
    /// doesn't count as delay.
    /// </summary>
    private static CorrectDelayTimeCommand measured(Step step, DELAY_REPORT_TYPE type, string ext = "") =>
        new((int)step, type, ext);
}

/// <summary>Reports a delay that the caller has measured.</summary>
public sealed class ReportDelayDataCommand(int msgID, DELAY_REPORT_TYPE type, string ext, ulong delayValue) : SessionCommand
{
    public override void start()
    {
        // No answer is awaited, so finishing says only that the report was handed to the session.
        session.sendReportDelayDataReq(msgID, type, ext, delayValue);
        finish(true);
    }
}

/// <summary>Measures the delay with a timestamp request, and reports it.</summary>
public sealed class CorrectDelayTimeCommand(int msgID, DELAY_REPORT_TYPE type, string ext) : SessionCommand
{
    public override void start()
    {
        var roundTrip = RoundTrip.start();
        session.sendDelayTimeReq();
        onAnswer<P_SC_SnycTimestamp_Ack>(_ =>
        {
            // A start at 1000 and an answer at 1085 give 85 >> 1 = 42. If the clock was set back
            // in between, the difference is negative and 0 is reported.
            session.sendReportDelayDataReq(msgID, type, ext, roundTrip.half);
            finish(true);
        });
    }
}
