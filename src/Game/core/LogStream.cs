namespace brav.utils;

/// <summary>A log file, opened for appending. The first write that fails is reported, and all later ones are dropped.</summary>
internal sealed class LogStream(string path)
    : FileStream(path, FileMode.Append, FileAccess.Write, SHARING, bufferSize: 0)
{
    /// <summary>Windows would let nobody delete an open log, neither the game nor the player.</summary>
    public const FileShare SHARING = FileShare.ReadWrite | FileShare.Delete;

    private bool m_hasFailed;

    /// <summary>The other overloads end here too.</summary>
    public override void Write(byte[] buffer, int offset, int count)
    {
        if (m_hasFailed)
            return;
        try
        {
            base.Write(buffer, offset, count);
        }
        catch (IOException failure)
        {
            m_hasFailed = true;
            debuger.error(failure.ToString());
        }
    }
}
