using Engine;

namespace brav.utils;

/// <summary>
/// Downloads one URL into memory in the background. The main thread polls it each frame, or has
/// a task wait for it.
/// </summary>
public class AsyncWebDataRequest : IPending
{
    /// <summary>Texts such as the configuration, the announcements and the word lists are much shorter.</summary>
    public const int MAX_TEXT_BYTES = 4 << 20;

    private Engine.WebRequest? m_wc;

    public bool isCompleted => m_wc is { IsDone: true };

    public bool hasError => m_wc?.Error != null;

    bool IPending.IsDone => isCompleted;

    /// <param name="bytesAtMost">A longer body is an error.</param>
    /// <param name="secondsAtMost">0 for no limit.</param>
    public void request(string address, long bytesAtMost = MAX_TEXT_BYTES, double secondsAtMost = 0) =>
        m_wc = Engine.WebRequest.Get(address, secondsAtMost, (int)Math.Min(bytesAtMost, int.MaxValue));

    /// <summary>The body, once completed without an error.</summary>
    public byte[] getRawData() => m_wc?.Bytes ?? [];

    /// <summary>From 0 to 1; stays 0 while the server doesn't say how long the body is.</summary>
    public float getProgress() => m_wc?.Progress ?? 0;
}
