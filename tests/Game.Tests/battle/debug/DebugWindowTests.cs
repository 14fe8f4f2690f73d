using brav.debug.profile;
using Engine.Input;

namespace Game.Tests.battle.debug;

public sealed class DebugWindowTests : ClientFixture
{
    [Fact]
    public void A_developer_types_a_line_and_recalls_it()
    {
        server.HasDevelopers = true;
        enterCamp();
        goToFloor(1);

        type(Key.Enter);
        m_device.Type("lvup 2");
        step();
        type(Key.Enter);
        type(Key.Up);
        type(Key.Enter);
        settle();

        Assert.Equal(5, hero.attribute.level);
    }

    [Fact]
    public void The_menu_switches_the_monsters_off_and_profiling_on()
    {
        server.HasDevelopers = true;
        enterCamp();
        goToFloor(1);

        type(Key.F1);
        foreach (var button in (string[])["AI  off", "Debug ", "Animator  off", "Statistics  on"])
            tapTool(button);
        settle();
        Assert.Equal((false, true, false, true), (battle.aiWorkingFlag, battle.writeLogFlag, battle.animation, battle.showStatistices));

        // The choice is stored, and applied to the next battle.
        ProfileModule.getInstance().profileFlag = false;
        goHome();
        Assert.True(ProfileModule.getInstance().profileFlag);
    }
}
