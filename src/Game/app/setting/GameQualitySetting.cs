using brav.conf;
using brav.vrk.battle.logic.validate;

namespace brav.setting;

/// <summary>The graphics quality on this device. Change it through <see cref="GameQualityUtils"/>.</summary>
[PlayerConfig]
public sealed class GameQualitySetting : PlayerConfig<GameQualitySetting>
{
    /// <summary>The player has accepted the user agreement and the privacy terms.</summary>
    public bool commitUserLicence;

    public bool fogEnable = true;
    public bool useHDR;
    public bool vsync = true;
    public bool shadowEnabled = true;
    public bool vignetteEnabled;
    public bool bloomEnable;

    /// <summary>0 low, 1 middle, 2 high.</summary>
    public int qualityLevel = 1;

    public int frameRate = 30;

    /// <summary>Applies the settings to the engine, unless the program is a validator.</summary>
    public override void onDataLoaded()
    {
        if (ValidateModule.getInstance().enable)
            return;
        GameQualityUtils.setCommitUserLicence(commitUserLicence);
        GameQualityUtils.setLevel(qualityLevel);
        GameQualityUtils.useHDR(useHDR);
        GameQualityUtils.setFog(fogEnable);
        GameQualityUtils.setBloom(bloomEnable);
        GameQualityUtils.setShadow(shadowEnabled);
        GameQualityUtils.setVsync(vsync);
        GameQualityUtils.setVignette(vignetteEnabled);
        GameQualityUtils.setFrameRate(frameRate);
    }
}
