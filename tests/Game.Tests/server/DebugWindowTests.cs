/*
 * Drives the debug window with synthetic keys and taps, then reads the outcome from the client's
 * hero, battle and profile module. Each test sets HasDevelopers before it enters the camp and goes
 * to floor 1, and lets the game settle before it asserts.
 */
using brav.debug.profile;
using Engine;
using Engine.Input;

public sealed class DebugWindowTests : ClientFixture
{
    [Fact]
    public void A_developer_types_a_line_and_recalls_it()
    {
        server.HasDevelopers = true;
        enterCamp();
        goToFloor(1);

        press(Key.Enter);
        ((SyntheticInput)Platform.Input).Type("lvup 2");
        step();
        press(Key.Enter);
        // Up must bring back the typed line so that this second Enter runs it again: level 1 + 2 +
        // 2 gives 5.
        press(Key.Up);
        press(Key.Enter);
        settle();

        Assert.Equal(5, hero.attribute.level);
    }

    [Fact]
    public void The_menu_switches_the_monsters_off_and_profiling_on()
    {
        server.HasDevelopers = true;
        enterCamp();
        goToFloor(1);

        press(Key.F1);
        foreach (var button in (string[])["AI  off", "Debug ", "Animator  off", "Statistics  on"])
            tapTool(button);
        settle();
        Assert.Equal((false, true, false, true), (battle.aiWorkingFlag, battle.writeLogFlag, battle.animation, battle.showStatistices));

        // The choice is stored, and applied to the next battle.
        ProfileModule.getInstance().profileFlag = false;
        // The flag was just cleared by hand, so only the stored choice can turn it on again.
        goHome();
        Assert.True(ProfileModule.getInstance().profileFlag);
    }

    private static void press(Key key)
    {
        var keys = (SyntheticInput)Platform.Input;
        keys.Press(key);
        step(2);
        keys.Release(key);
        step(2);
    }
}
