using brav.debug;
using brav.vrk.battle.logic.framesynchr;

namespace brav.vrk.battle.logic;

/// <summary>Writes the actions of a battle to its action log, so that a replay can continue from a snapshot.</summary>
[RegisterControl(typeof(Battle), Routine = true)]
public sealed partial class NetLogControl : BattleControlBase
{
    /// <summary>Relative to the battle's directory.</summary>
    public const string FILE_NAME = "Action/Action.bytes";

    private StreamMessage? m_saveMessage;
    private FileStream? m_saveStream;

    /// <summary>Records the actions of a frame, if there are any. A log that can't be written switches logging off.</summary>
    public void writeActionLog(FrameSyncData data)
    {
        var commands = data.getActions();
        if (commands.Count == 0)
            return;

        (m_saveMessage ??= new StreamMessage(packetLength: 1)).reset();
        m_saveMessage.pack(data.frameNum);
        m_saveMessage.pack((byte)commands.Count);
        foreach (var command in commands)
            m_saveMessage.pack(command.action);
        try
        {
            m_saveMessage.save(m_saveStream ??= initActionLog(), CB_TESTACTIONDATA_NTF);
        }
        catch (Exception failure) when (LogFiles.isFileError(failure))
        {
            debuger.error(failure.ToString());
            getOwner().writeLogFlag = false;
        }
    }

    public override int stop()
    {
        m_saveStream?.Dispose();
        m_saveStream = null;
        return base.stop();
    }

    /// <summary>The file is unbuffered, so that it is complete after a crash.</summary>
    private FileStream initActionLog()
    {
        var path = Path.Combine(getOwner().log.getDir(), FILE_NAME);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return new FileStream(path, FileMode.Append, FileAccess.Write, LogStream.SHARING, bufferSize: 0);
    }
}
