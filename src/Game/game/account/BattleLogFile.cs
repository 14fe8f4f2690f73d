namespace brav.vrk.account;

/// <summary>A text log in the folder of the battle that is current when its first line is written.</summary>
public sealed class BattleLogFile
{
    private StreamWriter? m_writer;

    public void write(string name, string format, ReadOnlySpan<FormatValue> args)
    {
        var battle = BattleModule.getInstance().getBattle();
        if (battle is { writeLogFlag: false })
            return;

        m_writer ??= battle?.openLogFile("", name);
        if (m_writer == null)
            return;
        m_writer.Write($"[L{(long?)battle?.frame.currentFrame ?? -1:D4}]\t");
        m_writer.WriteLine(xstring.get().format(format, args));
        m_writer.Flush();
    }

    public void close()
    {
        m_writer?.Dispose();
        m_writer = null;
    }
}
