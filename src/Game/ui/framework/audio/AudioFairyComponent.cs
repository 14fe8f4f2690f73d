/*
 * Ties a pooled sound to the enabled state of its node: enabling starts it, at once or after
 * startDelay, and disabling stops it. The source belongs to AudioFairyModule, which moves it along
 * with the node and takes it back once removeDelay has passed.
 */
using Engine;
using Engine.Audio;

namespace brav.audio;

/// <summary>Plays one of its clips while its node is enabled.</summary>
public partial class AudioFairyComponent : Component
{
    [Stored(Main = true)] public AudioClip[] clipOptions = [];
    [Stored] public float volume = 1;
    [Stored] public float pitch = 1;
    [Stored] public bool spatialAtten = true;
    [Stored] public bool loop;
    [Stored] public float removeDelay = 0.1f;
    [Stored] public int minDistance = 1;
    [Stored] public int maxDistance = 20;
    [Stored] public float startDelay;

    private AudioFairy? m_fairy;

    public virtual void open()
    {
        if (startDelay > 0)
            Run(playLater());
        else
            play();
    }

    public virtual void close()
    {
        // Also cancels a start that still waits for startDelay, so a node disabled before then
        // stays silent.
        StopTasks();
        m_fairy?.stop();
        // The source goes back to the pool and may soon play for someone else.
        m_fairy = null;
    }

    protected override void OnEnabled() => open();

    protected override void OnDisabled() => close();

    private IEnumerator<Wait> playLater()
    {
        yield return Wait.Seconds(startDelay);
        play();
    }

    private void play()
    {
        if (clipOptions.Length == 0)
            return;
        // Without autoDestroy a source whose clip has ended stays active until close(), so m_fairy
        // can't point at one that was pooled meanwhile.
        var settings = new AudioFairy.Settings(
            volume, pitch, spatialAtten, loop, removeDelay, minDistance, maxDistance, autoDestroy: false);
        m_fairy = AudioFairyModule.getInstance().capture(Node, clipOptions[World.Random.Next(clipOptions.Length)], settings);
    }
}
