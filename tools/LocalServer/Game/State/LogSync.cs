using Microsoft.Win32.SafeHandles;

namespace LocalServer.Game;

/// <summary>
/// Flushes SQLite's write-ahead log to the disk, so that a power cut can't undo what players have been told. It has a thread of
/// its own, because a slow disk takes longer than a frame.
/// </summary>
internal sealed class LogSync : IDisposable
{
    /// <summary>How many milliseconds a change that isn't urgent may wait.</summary>
    private const int Patience = 2000;

    private readonly SafeFileHandle _log;
    private readonly Thread _thread;
    private readonly object _gate = new();
    private bool _hasChanged;
    private bool _isUrgent;
    private bool _isEnding;

    public LogSync(string log)
    {
        // Windows only flushes files that are open for writing.
        _log = File.OpenHandle(log, access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
        _thread = new Thread(Run) { IsBackground = true, Name = nameof(LogSync) };
        _thread.Start();
    }

    /// <summary>Call it after each transaction.</summary>
    public void NoteChange(bool isUrgent)
    {
        lock (_gate)
        {
            _hasChanged = true;
            if (!isUrgent)
                return;
            _isUrgent = true;
            Monitor.Pulse(_gate);
        }
    }

    /// <summary>Leaves the latest changes to SQLite, which stores them when it closes the database.</summary>
    public void Dispose()
    {
        lock (_gate)
        {
            _isEnding = true;
            Monitor.Pulse(_gate);
        }
        _thread.Join();
        _log.Dispose();
    }

    private void Run()
    {
        while (true)
        {
            lock (_gate)
            {
                if (!_isUrgent && !_isEnding)
                    Monitor.Wait(_gate, Patience);
                if (_isEnding)
                    return;
                if (!_hasChanged)
                    continue;
                _hasChanged = _isUrgent = false;
            }
            Flush();
        }
    }

    private void Flush()
    {
        try
        {
            RandomAccess.FlushToDisk(_log);
        }
        catch (IOException)
        {
            // SQLite meets the same fault at its next checkpoint and reports it.
        }
    }
}
