using brav.setting;
using brav.vrk.battle.logic.validate;
using Engine;
using Engine.Audio;
using Engine.Stage;

namespace brav.audio;

/// <summary>
/// Plays one piece of music in a loop. A change fades the old piece out over the first half of its time and the new one
/// in over the second.
/// </summary>
[RegisterModule(Load = true, Routine = true)]
public sealed class BgmModule : Module<BgmModule>
{
    public const float FADE_TIME_IN_SEC = 3;

    private readonly Node m_bgmNode = new("BgmPlayer") { Persistent = true };
    private readonly AudioSource m_source;
    private readonly Queue<BgmTask> m_bgmTasks = new();
    private string m_currentClip = "";
    private float m_volume;

    public BgmModule() => m_source = m_bgmNode.Add(new AudioSource { Loop = true, Volume = 0 });

    /// <summary>The resource name of the current clip, which a bundle has in lower case.</summary>
    public string CurrentClip => m_currentClip;

    /// <summary>Queues a change of the music, unless that piece is playing already or comes next.</summary>
    public void playIfNew(string path)
    {
        var latest = m_bgmTasks.LastOrDefault()?.clipName ?? m_currentClip;
        if (AssetBundleUtils.formatLoadName(path) != AssetBundleUtils.formatLoadName(latest))
            play(path);
    }

    /// <summary>Queues a change of the music.</summary>
    public void play(string path, float fade = FADE_TIME_IN_SEC)
    {
        if (ValidateModule.getInstance().enable)
            return;
        if (ResourceBank.getInstance().tryLoad<AudioClip>(path, out var clipName) is not { } clip)
            return;

        var task = ClassObjectPool<BgmTask>.getInstance().get();
        task.clip = clip;
        task.clipName = clipName;
        task.startTime = World.Now;
        task.fadeDuration = Math.Max(fade, float.Epsilon);
        task.played = false;
        m_bgmTasks.Enqueue(task);
    }

    public void setVolume(float level)
    {
        m_volume = level;
        updateVolume();
    }

    public void updateVolume() => m_source.Volume = m_volume * AudioRuntimeSetting.BgmVolume;

    public override int routine(int deltaTime)
    {
        if (ValidateModule.getInstance().enable || !m_bgmTasks.TryPeek(out var task))
            return 0;

        var progress = (float)(World.Now - task.startTime) / task.fadeDuration;
        if (progress > 1 && task.played)
        {
            dropTask();
            return 0;
        }

        setVolume(Math.Min(Math.Abs(1 - 2 * progress), 1));
        if (progress > 0.5f && !task.played)
            switchTo(task);
        return 0;
    }

    /// <summary>Silences the music at once and drops the changes that are waiting.</summary>
    public override int stop()
    {
        while (m_bgmTasks.Count > 0)
            dropTask();
        m_source.Stop();
        setCurrentClip("");
        return base.stop();
    }

    private void dropTask()
    {
        var task = m_bgmTasks.Dequeue();
        if (!task.played)
            ResourceBank.getInstance().UnloadSafePath(task.clipName);
        task.clip = null;
        ClassObjectPool<BgmTask>.getInstance().release(task);
    }

    private void switchTo(BgmTask task)
    {
        m_source.Clip = task.clip;
        m_source.Play();
        task.played = true;
        setCurrentClip(task.clipName);
    }

    private void setCurrentClip(string clipName)
    {
        if (m_currentClip.Length > 0)
            ResourceBank.getInstance().UnloadSafePath(m_currentClip);
        m_currentClip = clipName;
    }

    /// <summary>One change of the music.</summary>
    private sealed class BgmTask
    {
        public AudioClip? clip;
        public string clipName = "";
        public double startTime; // of the call, also when the change had to wait
        public float fadeDuration;
        public bool played;
    }
}
