/*
 * Checks that a battle survives being saved and loaded, and that damaged data is turned away in an
 * orderly manner. Most tests change one thing in the running battle, pass it through save and
 * load, and compare the unit or control found in the copy. The later ones feed in shortened or
 * contradictory data and expect null, false, an exception or a return to an earlier state of the
 * battle module.
 */
using brav.core;
using brav.resource;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.framesynchr;
using brav.vrk.battle.logic.map;
using lumo.math;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

/// <summary>State that isn't part of the saved records must be restored by a load too.</summary>
public class SaveTests : BattleFixture
{
    [Fact]
    public void Derived_values_are_rebuilt()
    {
        Put(new MonsterInfo { id = MONSTER, type = (byte)MONSTER_RARE_TYPE.MRT_BOSS });
        // The reader has to pick up the new row before the spawn, so that the unit is made as a
        // boss.
        MonsterInfoReader.getInstance().reload();
        BattleUnit boss = spawn(MONSTER);
        boss.location.addMaxHeight(3);

        BattleUnit loaded = reloaded(boss);

        Assert.Equal(((VInt)3, MONSTER_RARE_TYPE.MRT_BOSS), (loaded.location.MaxHeight, (MONSTER_RARE_TYPE)loaded.attribute.monsterRareType));
    }

    [Fact]
    public void A_hero_keeps_what_skills_have_changed()
    {
        hero.unitBattleUIControl!.showBag = false;
        hero.equip.changeDemand(20);

        BattleUnit loaded = reloaded(hero);

        Assert.Equal((false, 20),
            (loaded.unitBattleUIControl!.showBag, loaded.equip.getEquipItemAttrValueByType(ITEM_ATTR_TYPE.IAT_ATTR_DEMAND)));
    }

    [Fact]
    public void A_hero_keeps_the_count_of_its_earnings()
    {
        hero.asHero().bag.changeEarnings(new Item { id = 7 }, 3);

        Assert.Equal(3, Assert.Single(reloaded(hero).asHero().bag.getEarningsList()).count);
    }

    [Fact]
    public void A_used_entrance_stays_reserved_until_its_player_leaves()
    {
        battle.mapControl.removeEntrancePos(0, "ann");

        MapControl loaded = load(save(battle)).mapControl;
        // Entrances are compared as a whole list: a load that rebuilt it from the map would offer
        // the used one again.
        Assert.Equal(battle.mapControl.tempEntrancePosList, loaded.tempEntrancePosList);

        loaded.addEntrancePos("ann");
        // The loaded battle must also still know that the entrance belongs to this player, or
        // leaving could not give it back.
        Assert.Equal(battle.entrancePosList.Count, loaded.tempEntrancePosList.Count);
    }

    [Fact]
    public void A_save_without_a_tail_loads_with_all_entrances_free()
    {
        byte[] bytes = save(battle);

        // Cuts the save off right before its last TAIL marker; the last one counts, as the same
        // bytes might occur in the data before it. Without any marker the index is -1 and the
        // slice throws, so the test can't pass by accident.
        Battle loaded = load(bytes[..bytes.AsSpan().LastIndexOf("TAIL"u8)]);

        // Two empty lists would be equal too, so this makes sure that the comparison below means
        // something.
        Assert.NotEmpty(loaded.mapControl.tempEntrancePosList);
        Assert.Equal(battle.entrancePosList, loaded.mapControl.tempEntrancePosList);
    }

    [Fact]
    public void Units_in_a_cell_keep_their_order_of_arrival()
    {
        monster.location.enterMap(new VInt3(5, 0, 5), 0, false);
        hero.location.enterMap(new VInt3(5, 0, 5), 0, false);

        // The list depends on who came first, so a load must not fill it in some other order of
        // the units.
        Assert.Equal<Handle>([monster.handle, hero.handle], load(save(battle)).mapControl.getMap().getCell(5, 5)!.getNoCollideList()!);
    }

    [Fact]
    public void A_trigger_area_notices_a_unit_that_left_just_before_the_save()
    {
        EventModule.getInstance().start();
        var left = new MapTriggerCondition { type = (byte)MAP_TRIGGER_CONDITION_TYPE.MTCT_EXIT, body = { exit = new() } };
        var rule = new MapTriggerDetail { condition = left, operation = new() { type = byte.MaxValue }, triggerTimes = 9 };
        battle.trrigerAreaControl.addTriggerArea(new TriggerAreaInfo(), new MapConfigArea
        {
            areaID = 1,
            centerPos = new VInt3(4, 0, 4),
            width = 4,
            height = 4,
            type = (byte)MAP_AREA_TYPE.MA_TRIGGER,
            body = { trigger = new() { triggerList = [rule] } },
        });
        hero.location.enterMap(new VInt3(5, 0, 5), 0, false);
        // The area has to see the hero inside once. The hero then leaves without another step, so
        // at the time of the save the exit is still unnoticed, and only the loaded battle can
        // count it.
        step(battle);
        hero.location.setPosition(new VInt3(20, 0, 20));

        Battle loaded = load(save(battle));
        step(loaded);

        Assert.Equal(1, loaded.trrigerAreaControl.findTriggerArea(1)!.triggerCounter[0]);
    }

    /// <summary>
    /// Cutting after 100 bytes must give null and not an exception.
    /// </summary>
    [Fact]
    public void A_truncated_save_is_not_read() => Assert.Null(read(save(battle)[..100]));

    /// <summary>
    /// The damage shows up either when the saved battle starts or only once it runs. A first
    /// failure leads to ENTER in both cases; a failure on the second try leads to CREATE, which
    /// keeps the player from entering the same broken battle for ever.
    /// </summary>
    [Theory]
    [InlineData(false, false, BattleModule.STATE.ENTER)]
    [InlineData(true, false, BattleModule.STATE.ENTER)]
    [InlineData(true, true, BattleModule.STATE.CREATE)]
    public void After_a_damaged_save_the_player_enters_again_before_going_home(bool failsAtStart, bool isSecondTry, BattleModule.STATE next)
    {
        // An impossible count of drawn numbers makes the start fail. With 0 the start succeeds,
        // and the animation parameters cleared below are left to cause the failure later.
        battle.randomGenerator.randomTime = failsAtStart ? long.MaxValue : 0;
        hero.animation!.runningParams.Clear();
        var module = BattleModule.getInstance();
        Battle received = module.setLoadingBattle(read(save(battle))!);
        received.isSecondTry = isSecondTry;
        module.switchBattle();

        Assert.Equal(!failsAtStart, module.startSavedBattle());
        // Sets up a running battle with a server frame to play and a start time five seconds back,
        // so that the single routine call has something to execute.
        received.frame.reset(FrameSynchr.FRAME_MODE.FM_MULTIPLE);
        received.frame.setSynchrRunning(true);
        received.frame.setServerFrame(1, 0, FrameSyncData.PUSH_TYPE.PT_TCP);
        received.frame.adjustStartTime(-5000);
        module.routine(LOGIC_FRAME);

        Assert.Equal((null, true, next), (module.getBattle(), received.isDamaged, module.getState()));
    }

    [Fact]
    public void Units_cannot_have_made_each_other()
    {
        (hero.camp.creater, monster.camp.creater) = (monster.handle, hero.handle);

        // Each unit names the other as its maker, a circle that no order of loading can resolve.
        Assert.Throws<InvalidDataException>(() => load(save(battle)));
    }

    [Fact]
    public void A_record_cannot_announce_more_bytes_than_its_file_has()
    {
        var head = new byte[17];
        // The length at offset 9 claims 2,147,483,647 bytes while the whole stream has 17. The log
        // must refuse it with false.
        BitConverter.GetBytes(int.MaxValue).CopyTo(head, 9);

        Assert.False(new brav.vrk.battle.logic.record.NetLog().init(new MemoryStream(head)));
    }

    [Fact]
    public void A_battle_id_cannot_change_the_log_directory()
    {
        battle.id = "../../x\\y";

        // The id becomes part of a folder name, so neither separators nor a double dot may remain
        // in the result.
        Assert.DoesNotMatch(@"[/\\]|\.\.", battle.getDir());
    }

    /// <summary>
    /// Goes through the same reader as the battle module, which answers null for bytes it can't
    /// read.
    /// </summary>
    private static Battle? read(byte[] bytes)
    {
        var message = new StreamMessage();
        message.writeData(bytes);
        return BattleModule.readSave(message);
    }
}
