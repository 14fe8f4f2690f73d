using Engine;

namespace brav.utils;

/// <summary>
/// Downloads one URL into memory in the background. The main thread polls it each frame, or has
/// a task wait for it.
/// </summary>
public class AsyncWebDataRequest : IPending
{
    private Engine.WebRequest? m_wc;

    public bool isCompleted => m_wc is { IsDone: true };

    public bool hasError => m_wc?.Error != null;

    bool IPending.IsDone => isCompleted;

    public void request(string address) => m_wc = Engine.WebRequest.Get(address);

    /// <summary>The body, once completed without an error.</summary>
    public byte[] getRawData() => m_wc?.Bytes ?? [];

    /// <summary>From 0 to 1; stays 0 while the server doesn't say how long the body is.</summary>
    public float getProgress() => m_wc?.Progress ?? 0;
}
