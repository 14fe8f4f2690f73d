using brav.vrk.battle.perform.common;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.setting;

/// <summary>
/// Changes the quality settings and applies them to the engine. Settings that only concern the battle's cameras are stored
/// here, and the cameras read them.
/// </summary>
public static class GameQualityUtils
{
    private const int LOW = 0;
    private const int MIDDLE = 1;
    private const int HIGH = 2;

    private static GameQualitySetting setting => GameQualitySetting.Instance;

    public static void setCommitUserLicence(bool commit) => setting.commitUserLicence = commit;

    public static void useHDR(bool enable) => setting.useHDR = enable;

    public static void setBloom(bool enable) => setting.bloomEnable = enable;

    public static void setVignette(bool enable) => setting.vignetteEnabled = enable;

    /// <summary>Sets the quality level. The player's own choice of shadows stays.</summary>
    public static void setLevel(int level)
    {
        if (level == LOW)
            CameraDownSampler.scale = 0.5f;
        else if (level == MIDDLE)
            CameraDownSampler.scale = 0.7f;
        CameraDownSampler.Enabled = level != HIGH;
        setting.qualityLevel = level;
        setShadow(setting.shadowEnabled);
    }

    public static void setFog(bool enable)
    {
        Mood.Lighting.Fog.IsOn = enable;
        setting.fogEnable = enable;
    }

    public static void setShadow(bool enable)
    {
        change(Platform.Graphics.Quality with { ShadowResolution = enable ? getShadowResolution() : 0 });
        setting.shadowEnabled = enable;
    }

    public static void setVsync(bool enable)
    {
        change(Platform.Graphics.Quality with { VerticalSync = enable });
        setting.vsync = enable;
    }

    public static void setFrameRate(int frameRate)
    {
        change(Platform.Graphics.Quality with { FramesPerSecond = frameRate });
        setting.frameRate = frameRate;
    }

    /// <summary>The side of the shadow map in pixels.</summary>
    public static int getShadowResolution() => setting.qualityLevel switch
    {
        MIDDLE => 1024,
        HIGH => 2048,
        _ => 512,
    };

    private static void change(GraphicsQuality quality) => Platform.Graphics.Quality = quality;
}
