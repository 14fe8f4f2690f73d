using brav.ui;
using static ProtoC.CHARACTER_CASH_TYPE;

public sealed class ActivityInstanceTests : ActivityFixture
{
    protected override bool skipsSignIn => true;

    [Fact]
    public void An_instance_is_played_to_its_end_and_its_place_is_paid_after_validation()
    {
        const uint TRIALS = 6;
        setBalance(CCT_GCASH, 2000);
        open(TRIALS);
        press(SCREEN + "Options/Table/Children/Child (1)");
        travel(() => tap(PAGES + "Battle/Commit"));
        clearFloor();
        runUntil(() => isShown(UIPaths.RAID_PASS));
        runSeconds(2);
        press(UIPaths.RAID_PASS + "/Home");
        Assert.True(hero.body.hero.passControl.isPassed());
        goHome();
        Assert.Equal(0, owned(TICKET));

        validateAll();
        reenterCamp();

        Assert.Equal("夺灯赛·第1名", claimPopup());
        Assert.Equal(1, owned(TICKET));
    }

    /// <summary>Plays through actions alone, so that the validator gets the same result.</summary>
    private static void clearFloor()
    {
        var bot = new HeroBot(battle, hero);
        battle.sendDebugCommand("ai off");
        battle.sendDebugCommand("lvup 60");
        while (!battle.floor.isPassed)
        {
            Assert.True(!hero.isDead() && battle.frame.currentFrame < 12_000, $"{bot.monsters.Count()} monsters are left.");
            bot.play();
            runSeconds(0.2f);
        }
    }
}
