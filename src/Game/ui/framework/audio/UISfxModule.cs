using brav.setting;
using Engine;
using Engine.Audio;
using Engine.Stage;

namespace brav.audio;

/// <summary>Plays the short sounds of the interface, one at a time.</summary>
[RegisterModule(Load = true)]
public sealed class UISfxModule : Module<UISfxModule>
{
    private readonly Node m_node = new("UISfxPlayer") { Persistent = true };
    private readonly AudioSource m_source;
    private readonly HashSet<string> m_cacheSet = []; // the load names of all that was played

    public UISfxModule() => m_source = m_node.Add<AudioSource>();

    /// <summary>Plays the sound of a key; does nothing if there is none.</summary>
    public void playByName(string key)
    {
        if (UISFXInfoReader.getInstance().getUISoundPath(key) is { Length: > 0 } path)
            play(path);
    }

    public void play(string assetPath)
    {
        if (ResourceBank.getInstance().tryLoad<AudioClip>(assetPath, out var loadName) is not { } clip)
            return;
        m_source.Clip = clip;
        m_source.Play();
        m_cacheSet.Add(loadName);
    }

    public void setVolume(float value) => m_source.Volume = AudioRuntimeSetting.SfxVolume * value;

    public void unLoadUnused()
    {
        foreach (var loadName in m_cacheSet)
            ResourceBank.getInstance().Unload(loadName);
    }
}
