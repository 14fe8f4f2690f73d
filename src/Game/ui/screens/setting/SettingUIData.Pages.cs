using brav.conf;
using brav.debug.profile;
using brav.localization;
using brav.setting;
using Engine;
using Engine.Widgets;

namespace ui.uidata.setting;

// Binds the widgets of each page to their settings.
public sealed partial class SettingUIData
{
    private const int QUALITY_LEVEL_CNT = 3;
    private const int DEMANDQUALITY_CNT = 3;
    private const int LOW_FRAME_RATE = 30;
    private const int HIGH_FRAME_RATE = 60;

    /// <summary>A smaller maximum texture size counts as the lowest graphics tier, which has no HDR.</summary>
    private const int HDR_TEXTURE_SIZE = 4096;

    private static readonly string[] SEARCH_RULES = ["Hp", "Rare", "Distance"];

    private static GameQualitySetting quality => GameQualitySetting.Instance;

    private static ProfileModule profile => ProfileModule.getInstance();

    private static bool isLoggingBattle =>
        LocalPlayer.battle?.writeLogFlag == true && profile.demageFlag && profile.profileBattleFlag;

    private static bool canUseHDR => Platform.Graphics.Info.MaxTextureSize >= HDR_TEXTURE_SIZE;

    private static IEnumerable<string> numbered(string format, int count) =>
        Enumerable.Range(0, count).Select(i => string.Format(format, i));

    /// <summary>The lowest and the highest level also set the frame rate.</summary>
    private static void applyQualityPreset(int level)
    {
        var isHighest = level == QUALITY_LEVEL_CNT - 1;
        GameQualityUtils.setLevel(level);
        if (isHighest || level == 0)
            GameQualityUtils.setFrameRate(isHighest ? HIGH_FRAME_RATE : LOW_FRAME_RATE);
        GameQualityUtils.setVsync(isHighest);
    }

    private static void useHDR(bool enable)
    {
        if (canUseHDR)
            GameQualityUtils.useHDR(enable);
        else
            Toast.middle(SettingStringTable.SettingHdrUnable);
    }

    private static void logBattle(bool enable)
    {
        profile.demageFlag = profile.profileBattleFlag = enable;
        if (LocalPlayer.battle is { } battle)
            battle.writeLogFlag = battle.recordFlag = enable;
    }

    private void bindGamePage()
    {
        m_bindings.toggle("Gameset/Helmetable", static () => GameSetting.showHelmet, static on => GameSetting.showHelmet = on);
        m_bindings.toggle("Gameset/Customaim", static () => GameSetting.CustomaimEnable, static on =>
            GameSetting.CustomaimEnable = on);
        m_bindings.toggle("Gameset/Autoaim", static () => GameSetting.AutoaimEnable, static on => GameSetting.AutoaimEnable = on);
        m_bindings.showIf("Gameset/Autoaim/SearchRules", static () => GameSetting.AutoaimEnable);
        m_bindings.choice(SEARCH_RULES.Select(rule => $"Gameset/Autoaim/SearchRules/Table/{rule}"),
            static () => GameSetting.SearchRule, static rule => GameSetting.SearchRule = rule);
        m_bindings.slider("Gameset/Sensitivity/Slider", GameSetting.getSensitivitySlider, GameSetting.setSensitivityBySlider);
        bindJoystickGap("Slider_H", static () => GameSetting.JoystickGapConfigH, GameSetting.setJoystickGapH);
        bindJoystickGap("Slider_V", static () => GameSetting.JoystickGapConfigV, GameSetting.setJoystickGapV);
        m_bindings.choice(numbered("Gameset/Demandlv/Grid/Button ({0})", DEMANDQUALITY_CNT),
            static () => GameSetting.DemandQuality - 1, static index => GameSetting.DemandQuality = index + 1);
    }

    /// <param name="change">Returns whether the stored value changed.</param>
    private void bindJoystickGap(string name, Func<float> read, Func<float, bool> change)
    {
        var slider = m_bindings.slider($"Gameset/JoystickGap/{name}", read, value =>
            isChangedJoystickGapChanged |= change(value));
        slider.DragEnded += _ => isChangedJoystickGapChanged = false;
    }

    private void bindViewPage()
    {
        m_bindings.choice(
            numbered("Viewset/quality/Grid/Button_{0}", QUALITY_LEVEL_CNT), static () => quality.qualityLevel, applyQualityPreset);
        m_bindings.choice(
            numbered("Viewset/frameRate/Grid/Button_{0}", 2), static () => quality.frameRate >= HIGH_FRAME_RATE ? 1 : 0,
            static index => GameQualityUtils.setFrameRate(index == 0 ? LOW_FRAME_RATE : HIGH_FRAME_RATE));
        m_bindings.toggle("Viewset/highping", static () => quality.vsync, GameQualityUtils.setVsync);
        m_bindings.toggle("Viewset/Shadow", static () => quality.shadowEnabled, GameQualityUtils.setShadow);
        m_bindings.toggle("Viewset/Vignette", static () => quality.vignetteEnabled, GameQualityUtils.setVignette);
        m_bindings.toggle("Viewset/Bloom", static () => quality.bloomEnable, GameQualityUtils.setBloom);
        m_bindings.toggle("Viewset/Fog", static () => quality.fogEnable, GameQualityUtils.setFog);
        m_bindings.toggle("Viewset/HDR", static () => quality.useHDR, useHDR);
        m_bindings.showIf("Viewset/HDR", static () => canUseHDR);
    }

    private void bindSoundPage()
    {
        m_bindings.slider("Soundset/Bgm/Slider", static () => AudioRuntimeSetting.BgmVolume, static value =>
            AudioRuntimeSetting.BgmVolume = value);
        m_bindings.slider("Soundset/Sfx/Slider", static () => AudioRuntimeSetting.SfxVolume, static value =>
            AudioRuntimeSetting.SfxVolume = value);
    }

    private void bindLanguagePage() =>
        m_bindings.choice(Enum.GetNames<LANG_TYPE>().Select(name => $"Langset/Language/Grid/{name}"),
            static () => LocalizationConfigure.region, static region => LocalizationConfigure.region = region);

    private void bindDeveloperPage()
    {
        m_bindings.toggle("KaiFa/NetLog", static () => WebConfig.Instance.netlog, static on => WebConfig.Instance.netlog = on);
        m_bindings.toggle("KaiFa/BattleLog", static () => isLoggingBattle, logBattle);
        m_bindings.toggle("KaiFa/GcInfo", static () => gc.gcInfo, static on => gc.gcInfo = on);
        m_bindings.toggle("KaiFa/Monitor", static () => profile.runtimeMonitorFlag,
            static on => profile.profileFlag = profile.runtimeMonitorFlag = on);
        m_bindings.toggle("KaiFa/NetThread", static () => profile.nethreadFlag, static on => profile.nethreadFlag = on);
        Node.OnClick("KaiFa/Upload", new UploadFloorUIComponent(Node.Need("FloorSelect")).show);
    }
}
