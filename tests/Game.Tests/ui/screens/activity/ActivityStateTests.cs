using System.Web;
using brav.vrk.battle.logic.reward.etc;
using brav.vrk.common.etc;
using brav.vrk.growth;
using brav.vrk.quest;
using game.ui.samples;
using game.ui.uidata.activity;
using static ProtoC;

namespace Game.Tests.ui.screens.activity;

public sealed class ActivityStateTests : ScreenTest
{
    public ActivityStateTests() => SamplePlayer.inCamp();

    [Fact]
    public void Containers_only_order_their_children_and_a_child_runs_with_its_parent()
    {
        const ushort PARENT = 6, CHILD = 7, CONTAINER = 20, WELCOME = 21, NEWS = 23;
        var activities = SamplePlayer.account.activityControl;

        activities.updateActivity(
            [running(CONTAINER), running(WELCOME), running(NEWS), running(PARENT), running(CHILD, endTime: 1), running(1, world: 2)]);

        Assert.Equal([NEWS, WELCOME], activities.getPageData(3)!.Select(data => data.getActivityID()));
        Assert.Equal((4, true), (activities.getCount(), activities.checkActivityValid(CHILD, false)));

        activities.updateActivity([running(PARENT, endTime: 1), running(CHILD)]);

        Assert.False(activities.checkActivityValid(CHILD, false));
        Assert.Empty(activities.getPageData(3)!);

        Activity running(ushort id, int endTime = int.MaxValue, ushort world = 1) => new() { id = id, world = world, endTime = endTime };
    }

    [Fact]
    public void A_fund_objective_is_found_by_id_and_index_even_if_others_are_finished()
    {
        var objectives = Objectives.create(GrowthFundInfoReader.getInstance().getItem(13u)!.details.ConvertAll(detail => detail.objects), now: 0);
        objectives[0].finished = 1;
        var growth = SamplePlayer.account.growth;
        growth.initGrowth([new GrowthFund { id = 13, objects = objectives }]);

        Assert.Equal(6u, growth.findGrowthQuestObj(GrowthControl.makeGrowthID(13, 2))!.getGoal());
    }

    [Fact]
    public void A_pool_blends_in_the_guaranteed_draw_at_one_part_in_ten()
    {
        const uint WISH = 45001, RARE_WISH = 45002, SWORD = 45014, GOLD = 45001;

        var chances = RewardChances.of([WISH, RARE_WISH]).ToDictionary(chance => chance.rewardID, chance => chance.rate);

        Assert.Equal((0.0125 * 0.9) + (0.125 * 0.1), chances[SWORD], precision: 5);
        Assert.Equal("21.94%", RewardChances.format(chances[GOLD]));
        Assert.Equal(1, chances.Values.Sum(), precision: 4);
    }

    [Fact]
    public void A_bag_without_a_weight_has_no_chance()
    {
        const uint WISH = 45001, SCYTHE = 45016;
        RewardBagReader.getInstance().getItem(SCYTHE)!.items[0].weight = 0;
        Assert.Contains(new RewardChance(SCYTHE, 0), RewardChances.of([WISH]));
    }

    [Fact]
    public void Signed_days_beyond_the_end_of_the_table_do_not_count()
    {
        const uint SIGN_IN = 11;
        var progress = new SignData { activityID = SIGN_IN, detial = [.. Enumerable.Range(1, 20).Select(day => new SignProgressData { isSigned = day < 18 })] };
        SamplePlayer.account.activityControl.updateSignData([progress]);
        Assert.Equal((14, false), (progress.getDayNumber(), SignUIData.hasDueSign()));
    }

    [Theory]
    [InlineData(NOTICE_TYPE.NT_QUEST, "", "role_name rid game_type actflag token device version channel sid")]
    [InlineData(NOTICE_TYPE.NT_SUMMARY, "", "userid sign")]
    [InlineData(NOTICE_TYPE.NT_RESERVE, "?page=1", "page token game userId channelNo roleId roleName zoneId type sign")]
    public void A_nickname_cannot_inject_parameters_into_the_address_of_a_notice(NOTICE_TYPE type, string query, string expected)
    {
        SamplePlayer.character.getCharDetailData().nickname = "a&admin=1 #b";
        var notice = new ActivityInfo.BODY.Notice { type = (byte)type, url = $"https://example.test/{query}", md5Key = "key" };

        var address = new Uri(NoticeAddress.build(new ActivityInfo { body = new() { notice = notice } })!);

        Assert.Equal(expected, string.Join(' ', HttpUtility.ParseQueryString(address.Query).AllKeys));
    }
}
