using System.Numerics;
using brav.localization;
using brav.ui;
using Engine.Input;
using Engine.Templates;
using Engine.Widgets;
using game.ui.common.joystick;
using game.ui.samples;
using game.ui.uidata.battle;
using static ProtoC;

namespace Game.Tests.ui.samples;

/// <summary>Checks a sample of every screen in every language.</summary>
public sealed class ScreenSampleTests : ScreenTest
{
    /// <summary>These lie outside the game, or close only with an answer from the server, the battle, the guide queue or the player.</summary>
    private static readonly string[] WAITING =
    [
        "Common/", "VRK/LoginUI", "VRK/SelectRoleUI", "VRK/TutorialUI", "VRK/ActivityUI matching", "VRK/AltarTaoismCompass",
        "VRK/BattleEndUI", "VRK/ChallengeUI room", "VRK/DialogUI", "VRK/FubenEndUI", "VRK/Fubenmap", "VRK/HunterUI room",
        "VRK/HunterUI waiting", "VRK/RaidPassUI", "VRK/RaidRewardUI", "VRK/TaoismRevert", "VRK/TeamUI",
        "VRK/BattleBagUI guide", "VRK/BattleBagUI affix choice", "VRK/BattleBagUI curse choice", "VRK/BattleBagUI waiting offer",
        "VRK/MokuaiUI guide",
    ];

    public static TheoryData<string> samples => [.. ScreenSample.names];

    public static TheoryData<string> closableSamples =>
        [.. ScreenSample.names.Where(name => !WAITING.Any(waiting => name.StartsWith(waiting, StringComparison.Ordinal)))];

    [Theory]
    [MemberData(nameof(samples))]
    public void A_screen_has_all_its_nodes_and_its_texts_are_readable(string name)
    {
        var faults = new List<string>();
        for (var language = LANG_TYPE.CN; language <= LANG_TYPE.KR; language++)
        {
            ScreenSample.beginAnew();
            LocalizationConfigure.regionCode = (int)language;
            var missing = MissingParts.During(() =>
            {
                Assert.True(ScreenSample.open(name));
                step(60);
            });
            faults.AddRange(missing.Select(part => part.ToString()));

            faults.AddRange(windows().SelectMany(ScreenLook.faults).Select(fault => $"{language}: {fault}"));
        }
        faults.AddRange(reportedErrors);
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
    }

    [Theory]
    [MemberData(nameof(samples))]
    public void A_screen_is_hidden_by_an_overlay_restored_and_closed(string name)
    {
        addTemplate("UI/Cover", ".: uidataloader \"SampleWindow\" panel");
        Assert.True(ScreenSample.open(name));
        var window = windows().Last();
        BaseUIModule manager = managers().First(manager => manager.getTop() == window);
        step();

        manager.openOverlay("Cover");
        step();
        Assert.Equal((window.staysOnTop, !window.staysOnTop), (window.shown, window.isHidden));
        manager.close("Cover");
        step();
        Assert.True(window.shown);
        manager.close(window.Node.Name);
        step();
        Assert.False(window.shown);
    }

    [Theory]
    [MemberData(nameof(closableSamples))]
    public void Escape_leads_back_to_the_game(string name)
    {
        const int MOST_PRESSES = 6;
        Assert.True(ScreenSample.open(name));
        step(60);
        var isOpen = true;
        for (var i = 0; i < MOST_PRESSES && isOpen; i++)
        {
            type(Key.Escape);
            step(30);
            isOpen = UIModule.getInstance().getTop() is not (null or BattleUIdata);
        }
        Assert.False(isOpen, "Escape doesn't close it: bind its close button (Escape presses the one of @Window), or list it in WAITING.");
    }

    /// <summary>The sample's hero has a skill in every slot, also in the bonus slot.</summary>
    [Fact]
    public void No_skill_button_lies_on_another()
    {
        Assert.True(ScreenSample.open(UIPaths.BATTLE));
        step(60);
        List<Widget> buttons = [.. windows().Single().Node.allBelow<StickButton>(withInactive: false).Select(button => button.Node.Need<Widget>())];
        Assert.Equal(SkillControl.SKILL_SLOT_CNT, buttons.Count);
        foreach (var (a, b) in buttons.SelectMany(a => buttons.TakeWhile(b => b != a).Select(b => (a, b))))
            Assert.True(
                Vector2.Distance(Screen.FromWorld(a.WorldCenter), Screen.FromWorld(b.WorldCenter)) >= (a.Size.X + b.Size.X) / 2,
                $"{a.Node} lies on {b.Node}.");
    }

    private static IEnumerable<BaseUIModule> managers() =>
        [UIModule.getInstance(), LowUIModule.getInstance(), TipInfoModule.getInstance(), CommonUIModule.getInstance()];

    private static IEnumerable<UIBaseData> windows() =>
        UIRootManager.getInstance().getUIRoot().Node.Children.Select(node => node.Get<UIBaseData>()).OfType<UIBaseData>().Where(window => window.shown);
}
