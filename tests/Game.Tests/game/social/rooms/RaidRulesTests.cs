using brav.ui;
using brav.vrk.account;
using game.ui.samples;
using game.ui.uidata.mpraid.fubenend;
using game.ui.uidata.raid;
using static ProtoC;

namespace Game.Tests.game.social.rooms;

public sealed class RaidRulesTests : ScreenTest
{
    // 5 January 2026 was a Monday.
    [Theory]
    [InlineData("05 01:00", "02 03:00", "05 03:00")]
    [InlineData("05 03:00", "05 03:00", "09 03:00")]
    [InlineData("09 02:59", "05 03:00", "09 03:00")]
    [InlineData("09 03:00", "09 03:00", "12 03:00")]
    [InlineData("11 23:00", "09 03:00", "12 03:00")]
    public void Rewards_are_renewed_on_Monday_and_Friday_at_three(string now, string last, string next)
    {
        const int ZONE = 8 * 3600;
        Assert.Equal((stamp(last), stamp(next)), (RaidRenewal.last(stamp(now), ZONE), RaidRenewal.next(stamp(now), ZONE)));

        static int stamp(string dayAndTime) => (int)DateTimeOffset.Parse($"2026-01-{dayAndTime} +08:00").ToUnixTimeSeconds();
    }

    [Theory]
    [InlineData(0, "00")]
    [InlineData(60, "01:00")]
    [InlineData(3_605, "01:00:05")]
    public void A_pass_time_leaves_out_empty_hours_and_minutes(int seconds, string text) => Assert.Equal(text, RaidUtils.getTimeBySeconds(seconds));

    [Fact]
    public void Each_hero_gets_the_medal_of_its_best_place_among_all_five()
    {
        var sample = SamplePlayer.onFloor(1);
        List<BattleUnit> heroes = [sample.hero, .. Enumerable.Range(1, 4).Select(i => sample.addPlayer($"hero {i}", i, 0))];
        (heroes[4].statistics.damage, heroes[4].statistics.killCount) = (900, 9);
        heroes.ForEach(hero => hero.statistics.deadCount = 3);
        (heroes[1].statistics.deadCount, heroes[2].statistics.deadCount) = (0, 2);

        var evaluation = new TeamPingJiaCalc(heroes);

        (PJ_DIMESION, int)[] expected =
            [(PJ_DIMESION.HURT, 1), (PJ_DIMESION.DEADCOUNT, 1), (PJ_DIMESION.DEADCOUNT, 2), (PJ_DIMESION.COUNT, 255), (PJ_DIMESION.DAMAGE, 1)];
        Assert.Equal(expected, heroes.Select(hero => evaluation.getMetalInfo(hero.handle)).Select(medal => (medal.dimension, (int)medal.level)));
    }

    [Fact]
    public void The_chat_of_a_room_keeps_its_last_thirty_lines()
    {
        ScreenSample.open(UIPaths.HUNTER + " room");
        var rooms = SamplePlayer.character.challengeRoomControl;
        for (var line = 0; line <= 30; line++)
            rooms.addChatContent("ann", "FFFFFF", [new ChatContent { content = $"line {line}", contentColor = "FFFFFF" }]);

        Assert.Equal("line 1", rooms.getChatContentByindex(0)![1].content);
        Assert.Null(rooms.getChatContentByindex(30));
        Assert.Contains("line 30", text(UIPaths.HUNTER + "/Mission/Detail/TeamChat/MessageList/Scroll View/Grid"));
    }
}
