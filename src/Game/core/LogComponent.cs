using System.Text;

namespace brav.core;

/// <summary>The newest lines of a command queue's log, kept in memory.</summary>
public sealed class LogComponent<T>(CommandModuleBase<T> module) where T : CommandModuleBase<T>, new()
{
    private const int CACHE_SIZE = 33;

    private readonly Queue<string> m_logCache = [];

    public bool enabled = true;

    public void log(string text)
    {
        if (module.logFlag)
            debuger.log(text);
        if (m_logCache.Count > CACHE_SIZE)
            m_logCache.Dequeue();
        m_logCache.Enqueue($"[{DateTime.Now:yyyy-MM-dd_HH:mm:ss.fff}]  {text}");
    }

    /// <summary>Removes and returns the lines, oldest first.</summary>
    public override string ToString()
    {
        var lines = new StringBuilder();
        while (m_logCache.TryDequeue(out var line))
            lines.Append(line).Append('\n');
        return lines.ToString();
    }
}
