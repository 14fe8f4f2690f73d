/*
 * Checks what the floor control derives from the difficulty, the floor number, the build
 * parameters and the teams. Some tests change the running battle's floor directly, while others
 * put configuration rows in place and build a new battle from a parameter, since those values are
 * taken over during the build. One test queries the transport condition reader, which limits the
 * difficulty a player may choose.
 */
using brav.vrk.account;
using brav.vrk.battle.logic.floor;
using brav.vrk.common.etc;
using game;
using static ProtoC;

namespace Game.Tests.battle.map;

public class FloorControlTests : BattleFixture
{
    [Fact]
    public void The_difficulty_determines_the_battlefield_type()
    {
        byte[] kinds = new byte[(int)DIFFICULTY_TYPE.DT_COUNT];
        for (byte difficulty = 0; difficulty < kinds.Length; difficulty++)
        {
            battle.floor.difficulty = difficulty;
            kinds[difficulty] = (byte)battle.floor.getBattleFieldType();
            Assert.Equal(kinds[difficulty] == 0, battle.floor.isAdventure());
        }
        // Each digit is the type for the difficulty at that index: 0 to 2 give 0, 3 to 8 give 1 to
        // 6, 9 to 27 give 0, 28 gives 7 and the last ten give 0. The length also pins DT_COUNT to
        // 39.
        Assert.Equal("000" + "123456" + new string('0', 19) + "7" + new string('0', 10), string.Concat(kinds));
    }

    [Fact]
    public void Floors_are_arenas_from_the_configured_floor_on()
    {
        GlobalConfigReader.getInstance().arena_floor = 10;
        // The limit itself counts as an arena. Select is lazy, so each floor is set just before
        // isArena reads it.
        Assert.Equal([false, true, true], new[] { 9, 10, 11 }.Select(floor =>
        {
            battle.floor.currentFloor = floor;
            return battle.floor.isArena();
        }));
    }

    [Fact]
    public void A_challenge_needs_its_checkpoint()
    {
        BattleBuildParam param = newParam();
        param.type = (byte)BATTLEFIELD_TYPE.BFT_CHALLENGE;
        param.floor = 4;
        Assert.Equal("无法找到该层对应的无尽挑战配置，4", Assert.ThrowsAny<Exception>(() => build(param)).Message);
    }

    [Fact]
    public void A_hunt_applies_its_weapon_buff_and_boss_buffs()
    {
        // The row must exist before the build and is found by configID 6. The raidID of 5 is
        // carried over independently of it.
        Put(new HuntingRandomInfo { id = 6, weaponBuff = new() { weaponType = 2, buff = 30 }, bossBuffDesc = new(), bossBuffList = [31, 32] });
        BattleBuildParam param = newParam();
        param.type = (byte)BATTLEFIELD_TYPE.BFT_HUNT;
        param.body.hunt = new() { raidID = 5, configID = 6 };

        FloorControl floor = build(param).floor;

        Assert.Equal((5u, 2, 30u), (floor.raidID, floor.weaponBuff.weaponType, floor.weaponBuff.buff));
        Assert.Equal([31u, 32u], floor.bossBuff);
    }

    /// <summary>
    /// Only difficulty 9 is open among the rows of type 1, so a best of 30 is cut to 9, while a
    /// best of 2 stays 2. Without a hero the answer is 0.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(30, 9)]
    public void The_highest_difficulty_is_the_last_open_one_up_to_the_best_reached(byte best, byte expected)
    {
        Put(transport(9, type: 1, open: true), transport(1, type: 2, open: false), transport(12, type: 1, open: false));
        GameDataCenter.getInstance().currentAccount = new Account { topDifficult = best };
        Assert.Equal(expected, TransportConditionInfoReader.getInstance().getPlayerHighestDifficulty(hero));
        Assert.Equal(0, TransportConditionInfoReader.getInstance().getPlayerHighestDifficulty(null));
    }

    /// <summary>
    /// Makes a row that is open through condition type 0, or closed because it demands level 99.
    /// The closed case relies on the fixture's hero being below that level.
    /// </summary>
    private static TransportConditionInfo transport(uint difficulty, uint type, bool open) => new()
    {
        id = difficulty,
        transportTypeID = type,
        difficultyDes = new(),
        details = [new() { level = 1, condition = new() { conditionType = open ? 0 : (int)DRAWING_CONDITION_TYPE.DCT_LEVEL, conditionValue = 99, validate = true } }],
    };

    [Fact]
    public void Monsters_grow_with_the_largest_team_and_keep_their_share_of_hit_points()
    {
        battle.team.teams = [new Team { members = [hero.handle] }];
        step(battle);
        Assert.Equal(1, battle.floor.monsterPower);

        // The largest team sets the power, not the sum: teams of one and three members give 3. The
        // same handle may be repeated, as entries are counted.
        battle.team.teams.Add(new Team { members = [hero.handle, hero.handle, hero.handle] });
        long before = monster.attribute.hp;
        step(battle);
        Assert.Equal((3, before), (battle.floor.monsterPower, monster.attribute.hp));

        // With no teams left the power falls back to 1, not 0.
        battle.team.teams.Clear();
        step(battle);
        Assert.Equal(1, battle.floor.monsterPower);
    }
}
