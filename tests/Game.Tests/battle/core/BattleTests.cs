/*
 * Tests a whole battle: saving and loading, rebuilding from a recorded start, random numbers,
 * closing, logs, carried hit points and player lookup. Most tests use the battle, hero and monster
 * of the fixture and its step, save, load and build helpers. Saves are compared byte by byte, so
 * any state that is lost or differs after loading shows up as a mismatch.
 */
using brav.conf;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class BattleTests : BattleFixture
{
    [Fact]
    public void A_loaded_battle_continues_like_the_saved_one()
    {
        step(battle, 10);
        byte[] before = save(battle);
        Battle copy = load(before);
        Assert.Equal(before, save(copy));

        // Both battles must run the same number of steps. The copy then stands at 20 frames, 10 of
        // them from before the save, so the time is carried over too.
        step(battle, 10);
        step(copy, 10);
        Assert.Equal(save(battle), save(copy));
        Assert.Equal(20 * LOGIC_FRAME, copy.getTime());
    }

    [Fact]
    public void A_battle_is_built_again_from_its_recorded_start()
    {
        var file = new MemoryStream();
        // The recording holds an unrelated message, then two build parameters, of which the second
        // must win, and then a corpse text in two pieces that must be joined in order.
        record(file, 999, new BattlePlayer());
        record(file, BC_BATTLEBUILDPARAM_NTF, new P_BC_BattleBuildParam_Ntf { buildParam = new() { type = (byte)BATTLEFIELD_TYPE.BFT_LOBBY, floor = 8, body = { lobby = new() } } });
        record(file, BC_BATTLEBUILDPARAM_NTF, new P_BC_BattleBuildParam_Ntf { buildParam = newParam() });
        record(file, BC_CORPSEDATA_NTF, new P_BC_CorpseData_Ntf { corpse = "首" });
        record(file, BC_CORPSEDATA_NTF, new P_BC_CorpseData_Ntf { corpse = "尾" });
        var recorded = new StreamMessage();
        recorded.writeData(file.ToArray());

        var replay = new Battle("replay");
        replay.initByInitFile(recorded, FrameSynchr.FRAME_MODE.FM_REPLAY);

        Assert.Equal("首尾", replay.battleBuildParam.corpse);
        Assert.Equal(FrameSynchr.FRAME_MODE.FM_REPLAY, replay.frame.getFrameMode());
        // The seed has to match, or the replay would draw other random numbers than the recorded
        // battle.
        Assert.Equal(battle.randomGenerator.randomSeed, replay.randomGenerator.randomSeed);
        Assert.Equal([(uint)LOCAL_PLAYER], replay.playerControl.playerList.Select(player => player.characterId));
        // A recording without any build parameter cannot start a battle.
        Assert.ThrowsAny<Exception>(() => new Battle("none").initByInitFile(new StreamMessage(), default));
    }

    [Fact]
    public void Rewards_draw_from_a_generator_of_their_own()
    {
        RandomGenerator own = battle.randomGenerator;
        long draws = own.randomTime;

        battle.replaceRandomGenerator(5);
        int first = battle.randomGenerator.getNextRandomNumber(0, 1_000_000);
        // A replacement is already active, so this call must not reseed it: the draw below
        // continues the sequence of seed 5.
        battle.replaceRandomGenerator(6);
        int second = battle.randomGenerator.getNextRandomNumber(0, 1_000_000);
        battle.restoreRandomGenerator();
        // A second restore must do nothing; the battle keeps its own generator, whose draw count
        // has not moved.
        battle.restoreRandomGenerator();
        Assert.Equal((own, draws), (battle.randomGenerator, own.randomTime));

        battle.replaceRandomGenerator(5);
        Assert.Equal(first, battle.randomGenerator.getNextRandomNumber(0, 1_000_000));
        // Seed 5 yields first and then second in one run, which shows that seed 6 was never used.
        Assert.Equal(second, battle.randomGenerator.getNextRandomNumber(0, 1_000_000));
    }

    [Fact]
    public void Only_an_open_battle_closes()
    {
        var unopened = new Battle("unopened");
        unopened.leaveBattleUnitList.Add(1);
        unopened.close();
        // The entry survives because close does nothing on a battle that was not opened.
        Assert.Single(unopened.leaveBattleUnitList);

        battle.leaveBattleUnitList.Add(1);
        battle.close();
        Assert.Empty(battle.leaveBattleUnitList);
        Assert.Equal(0, battle.unitPool.Count);
    }

    [Fact]
    public void Battles_and_units_write_logs_only_while_logging_is_on()
    {
        string logs = Path.Combine(Config.LogRootDir, $"log/battle/{brav.time.nowDateString()}/{battle.getDir()}");
        Assert.EndsWith("-single-sample-0", logs);
        // With the flag off, neither the battle log nor the unit directory may be created.
        battle.addLog("unheard");
        hero.addLog("unheard");
        Assert.False(File.Exists(Path.Combine(logs, "battle.log")) || Directory.Exists(Path.Combine(logs, "unit")));

        battle.writeLogFlag = true;
        step(battle, 12);
        // startAppendLog writes the line prefix and appendLog adds to the same line, so the line
        // break has to come from the caller.
        battle.startAppendLog("{0}+", 1);
        battle.appendLog("{0}\n", 2);
        battle.addLog("end");
        hero.addLog("{0} steps", 3);
        // Closing the unit writes a last line of its own, which is why the hero's message is
        // looked up as the second to last.
        hero.close();
        battle.afterClose();

        string text = File.ReadAllText(Path.Combine(logs, "battle.log"));
        Assert.EndsWith("[L0012]\t1+2\n[L0012]\tend\n", text);
        string[] lines = File.ReadAllLines(Path.Combine(logs, $"unit/HT_HERO{hero.handle}.log"));
        Assert.Matches(@"^\[L0012\t\d{4}\t.*\]\t3 steps$", lines[^2]);
        Assert.EndsWith("]\tclose", lines[^1]);
    }

    [Fact]
    public void Hit_points_are_carried_from_floor_to_floor()
    {
        BattleContinueControl carried = battle.continueControl;
        carried.setNextUnitHpInfo(3, 40);
        // A second value for the same unit replaces the first, so one entry with 50 remains.
        carried.setNextUnitHpInfo(3, 50);
        Assert.Equal([(3u, 50)], carried.nextHpList.Select(info => (info.unitID, info.hp)));
        carried.open();
        Assert.Empty(carried.nextHpList);

        BattleBuildParam param = newParam();
        param.type = (byte)BATTLEFIELD_TYPE.BFT_ADVENTURE;
        // The next floor receives the values through its build parameter, not from the old battle
        // object.
        param.body.adventure = new() { teamInfo = [], unitHpInfo = [new() { unitID = 3, hp = 50 }] };
        Assert.Equal(50, build(param).continueControl.findUnitHpInfo(3)!.hp);
    }

    [Fact]
    public void A_player_is_found_by_id_and_by_hero()
    {
        BattlePlayerControl players = battle.playerControl;
        Assert.Null(players.getLocalPlayerBattleUnit());
        // Ties the player to its hero; the lookups by user and by unit both rest on this handle.
        players.playerList[0].handle = hero.handle;
        Assert.Null(players.getLocalPlayerBattleUnit()); // not in the map yet
        Assert.True(hero.location.enterMap(new(5, 0, 5), minDistance: 0, autoPadding: false));

        Assert.Same(hero, players.getLocalPlayerBattleUnit());
        Assert.Equal(LOCAL_PLAYER, hero.getPlayerID());
        // A unit that belongs to no player reports 0, while an unknown user gives an invalid
        // handle.
        Assert.Equal(0, monster.getPlayerID());
        Assert.Equal(hero.handle, players.findUnitHandeByUserID(LOCAL_PLAYER));
        Assert.Equal(Handle.INVALID, players.findUnitHandeByUserID(-1));
        Assert.True(players.removePlayerData(LOCAL_PLAYER));
        Assert.False(players.removePlayerData(LOCAL_PLAYER));
    }

    /// <summary>
    /// Packs the body into a message of its own and appends it to the stream under the given id, so
    /// the order of calls is the order in which it is read back.
    /// </summary>
    private static void record(Stream file, ushort id, Packable body)
    {
        var message = new StreamMessage(1);
        body.dump(message);
        message.save(file, id);
    }
}
