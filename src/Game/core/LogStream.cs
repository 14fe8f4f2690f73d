namespace brav.utils;

/// <summary>A log file, opened for appending. The first write that fails is reported, and all later ones are dropped.</summary>
internal sealed class LogStream(string path)
    : FileStream(path, FileMode.Append, FileAccess.Write, FileShare.Read, bufferSize: 0)
{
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
