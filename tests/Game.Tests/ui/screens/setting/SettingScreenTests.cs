/*
 * Changes settings through the setting screen above the live battle screen and checks when they
 * take effect: the demanded quality on closing, the language at once. Both tests go through
 * openSettings, which waits for the corner of the battle screen before it taps the button there.
 */
using brav.conf;
using brav.ui;
using Engine.Widgets;
using LocalServer;

namespace Game.Tests.ui.screens.setting;

public sealed class SettingScreenTests : LiveHudFixture
{
    private const string SETTINGS = UIPaths.SETTING + "/";
    private const string RARE_AND_BETTER = SETTINGS + "Gameset/Demandlv/Grid/Button (2)";
    private const string NEAREST = SETTINGS + "Gameset/Autoaim/SearchRules/Table/Distance";

    [Fact]
    public void The_demanded_quality_reaches_the_battle_on_closing()
    {
        openSettings();
        tap(NEAREST);
        press(RARE_AND_BETTER);
        // Shows that the 3 below comes from closing the screen and was not there before.
        Assert.NotEqual(3, hero.asHero().team.quality);
        press(SETTINGS + "Close");
        Assert.Equal(3, hero.asHero().team.quality);

        // Entering the camp again and reopening the screen proves that both choices were kept
        // outside the open screen.
        reenterCamp();
        openSettings();
        Assert.All([NEAREST, RARE_AND_BETTER], path => Assert.True(node(path).Need<Toggle>().Value));
    }

    [Fact]
    public void Another_language_applies_to_the_battle_screen_at_once()
    {
        GMConfig.Instance.channel = ServerOptions.DebugChannel; // the default channel has no language tab
        openSettings();
        tap(SETTINGS + "TabButton/TabB_Lang");
        tap(SETTINGS + "Langset/Language/Grid/EN");
        step(3);
        // The setting screen has not been closed, so these texts changed underneath it.
        Assert.Equal("Camp of Lamps", text(HUD + "FloorInfo/Corner/Info/name"));
        Assert.Equal("Echo Harbour", node(HUD + "LinkGroup/Grid/Chuansong/Name").Need<Label>().Text);
    }

    private void openSettings()
    {
        runUntil(() => node(HUD + "FloorInfo/Corner").Active);
        tap(HUD + "FloorInfo/Corner/Setting");
        runSeconds(0.5f);
    }
}
