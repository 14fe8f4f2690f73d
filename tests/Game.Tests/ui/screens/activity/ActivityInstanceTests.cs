using brav.ui;
using static ProtoC.CHARACTER_CASH_TYPE;
using static ProtoC.QuestObjectType;
using static TestObjectives;

namespace Game.Tests.ui.screens.activity;

public sealed class ActivityInstanceTests : ActivityFixture
{
    protected override bool skipsSignIn => true;

    [Fact]
    public void An_instance_is_played_to_its_end_and_its_place_is_paid_after_validation()
    {
        const uint TRIALS = 6;
        var (scores, firstPlaces) = (enable(QOT_GET_STAT_SCORE_TIMES, goal: 1000), enable(QOT_GET_RAID_RANK, goal: 5));
        setBalance(CCT_GCASH, 2000);
        open(TRIALS);
        press(SCREEN + "Options/Table/Children/Child (1)");
        travel(() => tap(PAGES + "Battle/Commit"));
        fightUntilPassed();
        runUntil(() => isShown(UIPaths.RAID_PASS));
        runSeconds(2);
        press(UIPaths.RAID_PASS + "/Home");
        Assert.True(hero.asHero().passControl.isPassed());
        Assert.True(scores.getProgress() > 0);
        Assert.Equal((10 * scores.getProgress(), 1u), ((uint)hero.statistics.score, firstPlaces.getProgress()));
        goHome();
        Assert.Equal(0, owned(TICKET));

        validateAll();
        reenterCamp();

        Assert.Equal("夺灯赛·第1名", claimPopup());
        Assert.Equal(1, owned(TICKET));
    }
}
