/*
 * Changes settings through the screen and checks when they take effect: the demanded quality on
 * closing, the language at once. Both tests start with openSettings, which needs the battle
 * screen's corner to be visible. Language and channel are static, so Dispose resets them before
 * the base class tears down.
 */
using brav.conf;
using brav.localization;
using brav.ui;
using Engine.Widgets;
using LocalServer;
using static ProtoC;

public sealed class SettingScreenTests : LiveHudFixture
{
    private const string SETTINGS = UIPaths.SETTING + "/";
    private const string RARE_AND_BETTER = SETTINGS + "Gameset/Demandlv/Grid/Button (2)";
    private const string NEAREST = SETTINGS + "Gameset/Autoaim/SearchRules/Table/Distance";

    public override void Dispose()
    {
        LocalizationConfigure.region = (int)LANG_TYPE.CN;
        GMConfig.Instance.channel = 0;
        base.Dispose();
    }

    [Fact]
    public void The_demanded_quality_reaches_the_battle_on_closing_and_choices_survive_a_restart()
    {
        openSettings();
        tap(NEAREST);
        tap(RARE_AND_BETTER);
        settle();
        // The tap alone must not change the team; the choice is handed over when the screen
        // closes.
        Assert.NotEqual(3, hero.body.hero.team.quality);
        tap(SETTINGS + "Close");
        settle();
        Assert.Equal(3, hero.body.hero.team.quality);

        restartClient();
        enterCamp();
        openSettings();
        // The toggles are read in a restarted client, so their values must come from what was
        // stored, not from the old screen.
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
        Assert.Equal("Camp of Lamps", text(HUD + "FloorInfo/Corner/Info/name"));
        Assert.Equal("Echo Harbour", node(HUD + "LinkGroup/Grid/Chuansong/Name").Need<Label>().Text);
    }

    private void openSettings()
    {
        // Waits for the corner that holds the button, then gives the screen half a second to open.
        runUntil(() => node(HUD + "FloorInfo/Corner").Active);
        tap(HUD + "FloorInfo/Corner/Setting");
        runSeconds(0.5f);
    }
}
