using brav.conf;
using brav.setting;
using brav.vrk.account;
using Engine;
using Engine.Stage;
using game;

namespace Game.Tests.app.setting;

public sealed class SettingTests : AppFixture
{
    private static GameQualitySetting quality => GameQualitySetting.Instance;

    public override void Dispose()
    {
        GameQualityUtils.setLevel(1);
        GameQualityUtils.setShadow(true);
        GameQualityUtils.setFrameRate(30);
        base.Dispose();
    }

    private static void select(int userID, int index)
    {
        GameDataCenter.getInstance().currentAccount = new Account { userID = userID, selectCharacterIndex = index };
        GameSetting.CharacterPref.refreshValue();
    }

    [Fact]
    public void The_player_configuration_is_saved_and_loaded()
    {
        GameQualityUtils.setFrameRate(60);
        GameQualityUtils.setShadow(false);
        PlayerConfigCenter.save();
        var stored = File.ReadAllText(Config.CONFIG_PATH);
        Assert.Contains("""
            "GameQualitySetting":{"commitUserLicence":false,"fogEnable":true,"useHDR":false,"vsync":true,"shadowEnabled":false,"vignetteEnabled":false,"bloomEnable":false,"qualityLevel":1,"frameRate":60}
            """.Trim(), stored);

        quality.frameRate = 30;
        quality.shadowEnabled = true;
        PlayerConfigCenter.load();
        Assert.Equal((60, 0), (Platform.Graphics.Quality.FramesPerSecond, Platform.Graphics.Quality.ShadowResolution));
        PlayerConfigCenter.save();
        Assert.Equal(stored, File.ReadAllText(Config.CONFIG_PATH));
    }

    [Theory]
    [InlineData("[]")]
    [InlineData("{")]
    [InlineData("""{"GameQualitySetting":{"frameRate":"many"},"Gone":{}}""")]
    public void A_damaged_player_configuration_keeps_the_current_settings(string stored)
    {
        Directory.CreateDirectory(Config.TMP_DIRECTORY);
        File.WriteAllText(Config.CONFIG_PATH, stored);
        GameQualityUtils.setFrameRate(60);
        PlayerConfigCenter.load();
        Assert.Equal(60, Platform.Graphics.Quality.FramesPerSecond);
    }

    [Theory]
    [InlineData(0, 0.5f, 512)]
    [InlineData(1, 0.7f, 1024)]
    [InlineData(2, 1, 2048)]
    public void A_quality_level_sets_the_render_scale_and_the_shadow_resolution(int level, float scale, int shadows)
    {
        GameQualityUtils.setLevel(level);
        Assert.Equal((scale, shadows), (Platform.Graphics.Quality.RenderScale, Platform.Graphics.Quality.ShadowResolution));
        GameQualityUtils.setShadow(false);
        GameQualityUtils.setLevel(level);
        Assert.Equal(0, Platform.Graphics.Quality.ShadowResolution);
    }

    [Fact]
    public void Fog_can_be_switched_off()
    {
        GameQualityUtils.setFog(false);
        Assert.False(Mood.Lighting.Fog.IsOn);
        GameQualityUtils.setFog(true);
        Assert.True(Mood.Lighting.Fog.IsOn);
    }

    [Theory]
    [InlineData(5, 3, 40)]
    [InlineData(3, 31, int.MinValue)]
    public void Characters_have_preferences_of_their_own(int userID, int index, long identifier)
    {
        select(userID, index);
        Assert.Equal($"{identifier}_HELMETABLE", GameSetting.CharacterPref.HELMETABLE);
        GameSetting.showHelmet = false;
        select(userID: 1, index: 0);
        Assert.True(GameSetting.showHelmet);
        select(userID, index);
        Assert.False(GameSetting.showHelmet);
    }

    [Fact]
    public void Values_out_of_range_are_ignored_or_clamped()
    {
        select(userID: 1, index: 0);
        foreach (var value in (int[])[110, 14, 116])
            GameSetting.Sensitivity = value;
        Assert.Equal(110, GameSetting.Sensitivity);

        foreach (var (value, expected) in new[] { (1, 100), (1.5f, 100), (0.999f, 99) })
        {
            GameSetting.setSensitivityBySlider(value);
            Assert.Equal(expected, GameSetting.Sensitivity);
        }

        GameSetting.DemandQuality = 9;
        Assert.Equal(4, GameSetting.DemandQuality);
        Assert.True(GameSetting.setJoystickGapH(0.5f));
        Assert.False(GameSetting.setJoystickGapH(0.5f));
    }
}
