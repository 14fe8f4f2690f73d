/*
 * Checks how a floor is passed or failed and what follows from it: result messages, ranking and
 * chests that wake up. Most tests prepare the difficulty and conditions, change hit points or
 * scores, and call step so that the battle evaluates them. The pass control reads its conditions
 * in onOwnerDataPrepared, so the floor's difficulty and raid have to be set before that call. Some
 * tests also save and load the battle to show that the result survives.
 */
using brav.resource;
using brav.vrk.common.etc;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.map;

public class FloorPassTests : PartyFixture
{
    /// <summary>
    /// Serves both as the unit's ID and as the ID of its warning condition row, which ties the two
    /// together.
    /// </summary>
    private const uint CHEST = 5;

    private static readonly ConditionDetail KillAll = new() { conditionType = (int)DRAWING_CONDITION_TYPE.DCT_KILLALL, validate = true };

    private FloorPassControl floorPass => battle.floorPassControl;

    /// <summary>
    /// The chest needs a unit row of its own before a test can place it.
    /// </summary>
    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(CHEST, UNIT_TYPE.HT_EVENT)];

    [Theory]
    [InlineData(0, true)]
    [InlineData(9, false)] // no such hunt
    public void A_hunt_is_passed_when_its_conditions_hold(uint raidID, bool isPassed)
    {
        // The first step runs with the monster alive and must not pass the floor; only the step
        // after its death may. The ID 99 belongs to no player, so checkPassByID stays false even
        // on a passed floor.
        startHunt(raidID);
        step();
        Assert.False(battle.floor.isPassed);

        monster.attribute.hp = 0;
        step();

        Assert.Equal((isPassed, isPassed, false), (battle.floor.isPassed, floorPass.checkPass(friend), floorPass.checkPassByID(99)));
    }

    [Fact]
    public void A_player_who_has_left_before_is_not_counted_for_the_pass()
    {
        startHunt(0);
        // The friend leaves before the floor is passed. The pass still happens, but it is credited
        // only to the hero.
        battle.playerControl.removePlayerData(FRIEND_PLAYER);
        monster.attribute.hp = 0;
        step();

        Assert.Equal((true, true, false), (battle.floor.isPassed, floorPass.checkPass(hero), floorPass.checkPass(friend)));
    }

    /// <summary>
    /// Only group 1 exists, and having no conditions it holds at once. When both groups hold,
    /// passing wins over failing; a missing group such as 9 never holds, so 9 and 9 leave the raid
    /// undecided.
    /// </summary>
    [Theory]
    [InlineData(1u, 1u, true, false)]
    [InlineData(9u, 1u, false, true)]
    [InlineData(9u, 9u, false, false)]
    public void A_raid_is_passed_or_failed_by_its_condition_groups(uint passGroup, uint failGroup, bool isPassed, bool isFailed)
    {
        Put(new ConditionGroupInfo { id = 1 });
        Put(new MPRaidInfo { name = new(), levels = [new() { name = new(), passCondGrpID = passGroup, failCondGrpID = failGroup }] });
        battle.floor.difficulty = (byte)DIFFICULTY_TYPE.DT_TEAMRAID;
        battle.battleBuildParam.body.raid = new();
        // Has to follow the rows, difficulty and raid body above, which it uses to find the
        // condition groups.
        floorPass.onOwnerDataPrepared();

        step();

        Assert.Equal((isPassed, isFailed), (battle.floor.isPassed, battle.floor.isFailed));
    }

    [Theory]
    [InlineData("a", "a", true)]
    [InlineData("a", "b", false)]
    [InlineData("", "", false)]
    public void Guild_members_are_remembered_also_after_a_load(string first, string second, bool isGuildTeam)
    {
        startHunt(0);
        (hero.asHero().guild.realName, friend.asHero().guild.realName) = (first, second);
        // Guild names are compared as the players are added, so both names must be set before. "a"
        // and "a" make a guild team, "a" and "b" do not.
        floorPass.addBattlePlayer(hero);
        floorPass.addBattlePlayer(friend);
        battle.floor.difficulty = 0; // the only difficulty whose floor exists in the tables

        FloorPassControl loaded = load(save(battle)).floorPassControl;

        Assert.Equal((isGuildTeam, first != ""), (loaded.guildTeam, loaded.containGuildMember(LOCAL_PLAYER)));
        // The order in which the players were added is kept through the save.
        Assert.Equal([LOCAL_PLAYER, FRIEND_PLAYER], loaded.getPassUserData().Select(user => user.userID));
    }

    /// <summary>
    /// The result column holds the message expected after the kill report, with 0 for none. A hunt
    /// reports only when passed, while an activity instance reports even without a pass.
    /// </summary>
    [Theory]
    [InlineData(BATTLEFIELD_TYPE.BFT_ADVENTURE, true, 0)]
    [InlineData(BATTLEFIELD_TYPE.BFT_HUNT, true, CS_HUNTINGPASS_NTF)]
    [InlineData(BATTLEFIELD_TYPE.BFT_HUNT, false, 0)]
    [InlineData(BATTLEFIELD_TYPE.BFT_CHALLENGE, true, CS_PASSENDLESS_NTF)]
    [InlineData(BATTLEFIELD_TYPE.BFT_TEAMRAID, true, 0)]
    [InlineData(BATTLEFIELD_TYPE.BFT_ACTIVITYINSTANCE, false, CS_PASSACTIVITYINSTANCE_NTF)]
    public void A_hero_reports_its_kills_and_then_its_result(BATTLEFIELD_TYPE type, bool hasPassed, int result)
    {
        battle.battleBuildParam.type = (byte)type;
        battle.battleBuildParam.body.activity = new();
        UnitPassControl record = hero.asHero().passControl;
        record.setKillBoss(hero, monster);
        if (hasPassed)
            record.passFloorSubItem(hero);
        List<Message> messages = [];

        record.store(hero, messages);

        Assert.Equal<int>(result == 0 ? [CS_KILLBOSS_NTF] : [CS_KILLBOSS_NTF, result], messages.Select(message => (int)message.ID()));
    }

    [Fact]
    public void The_ranking_breaks_ties_by_player_and_freezes_when_the_floor_is_passed()
    {
        ActivityBattleScoreControl scores = battle.activityBattleScoreBattleControl;
        hero.statistics.score = friend.statistics.score = 0;
        step();
        // Equal scores of 0 are ordered by player, which puts the hero first. A unit that is not
        // ranked, such as the monster, gets 0.
        Assert.Equal((1, 2, 0), (scores.getRank(hero.handle), scores.getRank(friend.handle), scores.getRank(monster.handle)));

        // What the last kill scores still counts.
        (battle.floor.isPassed, battle.floor.passedFrame) = (true, battle.frame.currentFrame + 1);
        // This score arrives in the frame of the pass and still moves the friend ahead. The hero's
        // 9 comes one step later and is ignored, so the hero stays second.
        friend.statistics.score = 5;
        step();
        hero.statistics.score = 9;
        step();

        Assert.Equal(2, load(save(battle)).activityBattleScoreBattleControl.getRank(hero.handle));
    }

    [Fact]
    public void A_hero_who_has_left_is_ranked_behind_those_who_stay()
    {
        // The friend has the higher score, so only its leaving can put the hero first.
        friend.statistics.score = 5;
        battle.playerControl.removePlayerData(FRIEND_PLAYER);
        step();

        Assert.Equal(1, battle.activityBattleScoreBattleControl.getRank(hero.handle));
    }

    /// <summary>
    /// Range 0 covers the whole floor. The monster is within range 4 of the chest but outside range
    /// 3, so with 3 the condition holds from the start and the chest is awake. Killing the monster
    /// cannot satisfy LASTFLOOR, so that chest sleeps on.
    /// </summary>
    [Theory]
    [InlineData(WARNING_COND_TYPE.KILLALL, 0, true, false)]
    [InlineData(WARNING_COND_TYPE.KILLALL, 4, true, false)]
    [InlineData(WARNING_COND_TYPE.KILLALL, 3, false, false)]
    [InlineData(WARNING_COND_TYPE.KILLBOSS, 0, true, false)]
    [InlineData(WARNING_COND_TYPE.LASTFLOOR, 0, true, true)]
    public void A_chest_sleeps_until_its_conditions_hold(WARNING_COND_TYPE type, int range, bool sleepsBefore, bool sleepsAfter)
    {
        var condition = new WarningCondition { type = (byte)type, conditionRange = range, body = { killAll = new(), lastFloor = new() } };
        condition.body.killBoss = new() { bossID = MONSTER };
        Put(new WarningConditionInfo { id = CHEST, conditions = [condition] });
        Put(new MonsterInfo { id = MONSTER, type = (byte)MONSTER_RARE_TYPE.MRT_BOSS });
        // The readers pick up the new rows only on reload, which must happen before the chest is
        // placed.
        WarningConditionInfoReader.getInstance().reload();
        MonsterInfoReader.getInstance().reload();
        BattleUnit chest = place(CHEST, 14, 13);
        chest.asEvent().eventType = (ushort)RANDOM_EVENT_TYPE.RET_TREATURE;

        step(14);
        Assert.Equal(sleepsBefore, isAsleep());

        // A query by a screen earlier in the same frame must not affect the result.
        battle.frame.currentFrame++;
        chest.warningControl!.getCondition();
        monster.attribute.hp = 0;
        battle.routine(LOGIC_FRAME);
        Assert.Equal(sleepsAfter, isAsleep());

        bool isAsleep() => chest.action.isAction(UNIT_ACTION_CHANNEL_TYPE.UACT_FOOT, UNIT_ACTION_TYPE.UAT_SLEEP);
    }

    /// <summary>
    /// Starts a hunt that ends when all monsters are dead. The row keeps the default ID 0, so only
    /// raidID 0 finds it and another ID leaves the hunt without conditions.
    /// </summary>
    private void startHunt(uint raidID)
    {
        Put(new HuntingInfo { name = new(), finishConditions = [KillAll] });
        (battle.floor.difficulty, battle.floor.raidID) = ((byte)DIFFICULTY_TYPE.DT_HUNT, raidID);
        floorPass.onOwnerDataPrepared();
    }
}
