/*
 * Turns a text file of battles into a chain of queued commands, so nothing is validated inside the
 * call itself. startReferValidate queues the connection, then queueListed adds the commands of
 * each battle, and a closing stop command ends the run. The commands share the validator's
 * counters and its last download, so their order in the queue matters.
 */
using System.Globalization;
using brav.vrk.battle.logic.debug.command;
using brav.vrk.battle.logic.net;
using Engine;

namespace brav.vrk.battle.logic.validate;

public sealed partial class ValidateModule
{
    public static string listPath => Path.Combine(Folders.Application, "..", "log", "battle", "validate");

    /// <summary>
    /// Validates the battles of the list file. A line is a battle id, "ID:END_FRAME" or "connect IP:PORT"; an end frame
    /// also holds for the lines after it.
    /// </summary>
    /// <param name="writeLastLog">Replaces <paramref name="writeLog"/> for the last line.</param>
    public void startReferValidate(string ip, ushort port, bool writeLog, bool writeLastLog, bool debugLog)
    {
        valDebugFlag = debugLog;
        addDebugLog(VALIDATE_LOG_TYPE.VLT_DEBUG, "validateBattle__Start");
        string[] lines = [.. File.ReadLines(listPath).Where(static line => line != "")];
        (waitCount, enable) = (0, true);
        connect(ip, port);

        // With the lines "7:300", "7" and "8", battle 7 is downloaded once and then rebuilt, and
        // all three runs get end frame 300.
        var (downloadedID, endFrame) = ("", ValidateBattleCommand.NO_END);
        foreach (var (index, line) in lines.Index())
        {
            if (line.Split(' ', 2) is ["connect", var address] && ServerAddress.parse(address) is { } server)
            {
                connect(server.ip, server.port);
                continue;
            }

            var parts = line.Split(':', 2);
            if (parts is [_, var end] && uint.TryParse(end, CultureInfo.InvariantCulture, out var frame))
                endFrame = frame;
            queueListed(parts[0], isDownloaded: parts[0] == downloadedID, endFrame, index < lines.Length - 1 ? writeLog : writeLastLog);
            downloadedID = parts[0];
        }
        commands.addCommand(new StopValidateBattleCommand());
    }

    private void queueListed(string battleID, bool isDownloaded, uint endFrame, bool writeLog)
    {
        commands.addCommand(isDownloaded ? new BackUpCommand(battleID) : new DownloadBattleCommand(battleID, FrameSynchr.FRAME_MODE.FM_VALIDATE));
        // Counting comes before validation, because the result line prints both counters: with
        // three battles queued, the first one logs remain:2.
        commands.addCommand(new UpdateValidateCountCommand());
        commands.addCommand(new ValidateBattleCommand { endFrame = endFrame, writeLog = writeLog });
        waitCount++;
    }
}
