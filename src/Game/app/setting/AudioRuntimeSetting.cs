using brav.audio;
using Engine;

namespace brav.setting;

/// <summary>The volumes of music and sounds in [0, 1]; the same for all characters.</summary>
public static class AudioRuntimeSetting
{
    private const string BGM_KEY = "BgmVolume";
    private const string SFX_KEY = "SfxVolume";
    private const float DEFAULT_VOLUME = 0.5f;

    private static readonly float[] m_configs = new float[2]; // music, sounds

    static AudioRuntimeSetting()
    {
        BgmVolume = Preferences.GetFloat(BGM_KEY, DEFAULT_VOLUME);
        SfxVolume = Preferences.GetFloat(SFX_KEY, DEFAULT_VOLUME);
    }

    public static float BgmVolume
    {
        get => m_configs[0];
        set
        {
            m_configs[0] = Math.Clamp(value, 0, 1);
            BgmModule.getInstance().updateVolume();
            Preferences.Set(BGM_KEY, m_configs[0]);
        }
    }

    public static float SfxVolume
    {
        get => m_configs[1];
        set
        {
            m_configs[1] = Math.Clamp(value, 0, 1);
            AudioFairyModule.getInstance().setVolume(m_configs[1]);
            UISfxModule.getInstance().setVolume(m_configs[1]);
            Preferences.Set(SFX_KEY, m_configs[1]);
        }
    }
}
