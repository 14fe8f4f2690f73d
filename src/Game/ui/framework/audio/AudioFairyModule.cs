/*
 * Lends out sound sources and takes them back. capture() reuses the longest idle source or creates
 * one, and routine() updates the active ones, queues those that are due as idle and destroys
 * surplus idle ones. A caller ends a sound with AudioFairy.stop() and must then drop its
 * reference, because the same object is handed out again.
 */
using brav.setting;
using Engine;
using Engine.Audio;

namespace brav.audio;

/// <summary>Plays positional sounds on pooled sources.</summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class AudioFairyModule : Module<AudioFairyModule>
{
    private const int POOL_SIZE = 8;

    private readonly List<AudioFairy> m_activeFairies = [];

    /// <summary>The oldest first.</summary>
    private readonly Queue<AudioFairy> m_unusedFairies = [];

    private Node? m_audioFairyRoot;

    public int activeCount => m_activeFairies.Count;

    public int unusedCount => m_unusedFairies.Count;

    /// <summary>Starts a clip on a source that follows the target.</summary>
    public AudioFairy capture(Node? target, AudioClip clip, in AudioFairy.Settings settings)
    {
        if (!m_unusedFairies.TryDequeue(out AudioFairy? fairy))
            fairy = new AudioFairy(m_audioFairyRoot ??= new Node("Audio Fairy Root") { Persistent = true });
        fairy.open(target, clip, settings, AudioRuntimeSetting.SfxVolume);
        m_activeFairies.Add(fairy);
        return fairy;
    }

    public void setVolume(float factor)
    {
        foreach (AudioFairy fairy in m_activeFairies)
            fairy.updateVolumeFactor(factor);
    }

    public override int routine(int deltaTime)
    {
        // Backwards, because RemoveAt(i) shifts only the entries behind i, which have been visited
        // already.
        for (int i = m_activeFairies.Count - 1; i >= 0; i--)
        {
            AudioFairy fairy = m_activeFairies[i];
            if (!fairy.update())
                continue;
            fairy.close();
            m_activeFairies.RemoveAt(i);
            m_unusedFairies.Enqueue(fairy);
        }
        // close() stamps the time just before queueing, so if the first is too recent, all are. Of
        // 10 idle sources at most 2 go, and 8 stay however old they are.
        while (m_unusedFairies.Count > POOL_SIZE && m_unusedFairies.Peek().isDestroyable())
            m_unusedFairies.Dequeue().destroy();
        return 0;
    }

    public override int stop()
    {
        m_audioFairyRoot?.Destroy();
        m_audioFairyRoot = null;
        m_activeFairies.Clear();
        m_unusedFairies.Clear();
        return base.stop();
    }
}
