using brav.ui;
using brav.vrk.battle.logic;
using brav.vrk.item;
using Engine.Input;
using game.ui.uidata.bag;
using game.ui.uidata.battle;
using lumo.math;
using static ProtoC;
using static ProtoC.DIFFICULTY_TYPE;

namespace Game.Tests.content;

/// <summary>Items and devices on the floors, with the real client and the local server.</summary>
public sealed class ExpeditionTests : ClientFixture
{
    private const uint HEALTH_POTION = SampleItems.Potion;
    private const uint MANA_POTION = 2102;
    private const uint FIRE_FLASK = 2103;
    private const uint CAMP_SCROLL = 2104;
    private const uint TREASURE_MAP = 2501;
    private const uint WINCH = 32;
    private const uint DUMMY = 198;

    public ExpeditionTests()
    {
        enterCamp();
        reportedErrors.Clear();
    }

    private static BagControl bag => hero.asHero().bag;

    private static List<BattleUnit> drops => [.. units.Where(unit => unit.type == (byte)UNIT_TYPE.HT_ITEM)];

    [Fact]
    public void A_run_begins_with_a_potion_to_pick_up_for_the_quick_bar()
    {
        goToFloor(1);
        runSeconds(2);
        var potion = Assert.Single(drops, static unit => unit.asItem().item.id == HEALTH_POTION);
        act(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [potion.handle] } });
        Assert.Equal(HEALTH_POTION, bag.getItemQuickUseSlot(0)!.itemID);
    }

    [Fact]
    public void Quick_use_items_chosen_in_the_camp_come_along_on_every_run()
    {
        needExtras();
        const uint CURSE_BOTTLE = SampleItems.CurseBottle;
        give(HEALTH_POTION);
        give(FIRE_FLASK);
        give(CURSE_BOTTLE);
        give(CURSE_BOTTLE);
        choose(HEALTH_POTION, 0);
        choose(HEALTH_POTION, 3);
        choose(FIRE_FLASK, 3);
        choose(FIRE_FLASK, 4);
        BagCommand.sendRemoveSkillItemCommand(battle, slotIndex: 4);
        settle();
        for (var run = 0; run < 2; run++)
        {
            goToFloor(1);
            Assert.Equal([HEALTH_POTION, CURSE_BOTTLE, 0, FIRE_FLASK, 0], bar());
            Assert.Equal(0, hero.asHero().battleDataControl.getSummationInfo(SUMMATION_DETAIL_TYPE.SDT_FLOOR));
            goHome();
            Assert.Equal([HEALTH_POTION, 0, 0, FIRE_FLASK, 0], bar());
        }

        goToFloor(1);
        choose(FIRE_FLASK, 2);
        goHome();
        Assert.Equal([HEALTH_POTION, 0, FIRE_FLASK, FIRE_FLASK, 0], bar());
        BagCommand.sendRemoveSkillItemCommand(battle, slotIndex: 2);
        settle();

        arrange(static player => player.Inventory.Consume(HEALTH_POTION, player.Inventory.Count(HEALTH_POTION)));
        reenterCamp();
        Assert.Equal([0, 0, 0, FIRE_FLASK, 0], bar());
        give(HEALTH_POTION);
        Assert.Equal([HEALTH_POTION, 0, 0, FIRE_FLASK, 0], bar());
    }

    [Fact]
    public void A_used_up_quick_use_item_gets_its_slot_back_and_what_was_found_takes_another()
    {
        needExtras();
        give(CAMP_SCROLL);
        give(FIRE_FLASK);
        choose(CAMP_SCROLL, 0);
        choose(FIRE_FLASK, 1);
        arrange(static player => player.Inventory.Consume(CAMP_SCROLL, 1));

        goToFloor(1);
        find(HEALTH_POTION);
        find(MANA_POTION);
        Assert.Equal([HEALTH_POTION, FIRE_FLASK, MANA_POTION, 0, 0], bar());
        BagCommand.sendExchangeSkillItemCommand(srcSlot: 1, dstSlot: 4);
        settle();
        goToFloor(2);
        goHome();
        Assert.Equal([0, HEALTH_POTION, 0, 0, FIRE_FLASK], bar());

        give(MANA_POTION);
        give(CAMP_SCROLL);
        Assert.Equal([CAMP_SCROLL, HEALTH_POTION, MANA_POTION, 0, FIRE_FLASK], bar());
    }

    [Fact]
    public void A_used_up_quick_use_item_that_has_to_make_room_takes_a_free_slot()
    {
        needExtras();
        give(CAMP_SCROLL);
        give(MANA_POTION);
        give(FIRE_FLASK);
        choose(CAMP_SCROLL, 0);
        choose(MANA_POTION, 1);
        arrange(static player => player.Inventory.Consume(CAMP_SCROLL, 1));
        arrange(static player => player.Inventory.Consume(MANA_POTION, 1));

        goToFloor(1);
        choose(FIRE_FLASK, 0);
        goHome();
        give(CAMP_SCROLL);
        give(MANA_POTION);
        Assert.Equal([FIRE_FLASK, MANA_POTION, CAMP_SCROLL, 0, 0], bar());
    }

    [Fact]
    public void A_curse_bottle_is_refilled_after_a_run_but_not_on_its_next_floor()
    {
        arrange(static player => player.Inventory.Add(player.Game.Items.Create(SampleItems.CurseBottle)));
        goToFloor(1);
        var bottle = bag.findFirstItemByID(SampleItems.CurseBottle)!;
        act(ActionType.AT_USE_ITEM, new() { useItem = new() { bagIndex = bottle.bagIndex, pos = bottle.pos } });
        Assert.Equal(2u, usesLeft());
        goToFloor(2);
        Assert.Equal(2u, usesLeft());
        goHome();
        Assert.Equal(3u, usesLeft());

        static uint usesLeft() => bag.findFirstItemByID(SampleItems.CurseBottle)!.body.curseBottle.count;
    }

    [Fact]
    public void A_fire_flask_burns_a_treasure_map_digs_and_a_camp_scroll_ends_the_run()
    {
        goToFloor(2);
        clearFloor();
        battle.aiWorkingFlag = false;
        var dummy = spawn(DUMMY, hero.location.forward * 2, CAMP_TYPE.CT_MONSTER);
        use(FIRE_FLASK);
        Assert.True(dummy.attribute.hp < dummy.attribute.getTotalHp());

        var before = drops;
        var digs = TestObjectives.enable(QuestObjectType.QOT_DIG_TREASURE, goal: 5);
        use(TREASURE_MAP);
        Assert.NotEmpty(drops.Except(before));
        Assert.Equal(1u, digs.getProgress());

        use(CAMP_SCROLL);
        Assert.True(isShown(UIPaths.BATTLE_END));
        Assert.Empty(reportedErrors);
    }

    [Fact]
    public void Deft_hands_dig_at_once_and_read_at_once_after_a_question()
    {
        const uint DEFT_HANDS = 469;
        goToFloor(2);
        clearFloor();
        hero.ability.addAbility(DEFT_HANDS, 1, 0);
        var before = drops;
        beginToUse(TREASURE_MAP);
        runSeconds(0.2f);
        Assert.NotEmpty(drops.Except(before));

        find(CAMP_SCROLL);
        ItemGestures.use(bag.findFirstItemByID(CAMP_SCROLL)!);
        runSeconds(1);
        Assert.False(isShown(UIPaths.BATTLE_END));
        press(UIPaths.COMMIT + "/Tip/Button/Commit");
        runSeconds(0.2f);
        Assert.True(isShown(UIPaths.BATTLE_END));
        Assert.Null(bag.findFirstItemByID(CAMP_SCROLL));
    }

    [Fact]
    public void A_notice_says_at_once_that_a_step_calls_a_reading_off()
    {
        goToFloor(2);
        clearFloor();
        var notices = battle.battleAttentionControl;
        notices.pushAttention(hero.playerID, "cry", 20_000, isHint: false);
        beginToUse(CAMP_SCROLL);
        runSeconds(0.5f);
        Assert.Contains("移动可取消", notices.takeCurrentAttentionStr(hero.playerID));
        runSeconds(2.5f); // the time to read it
        type(Key.W);
        runSeconds(4);
        Assert.False(notices.hasAttention(hero.playerID));
        Assert.False(isShown(UIPaths.BATTLE_END));
        Assert.NotNull(bag.findFirstItemByID(CAMP_SCROLL));
    }

    [Fact]
    public void Another_press_on_a_scroll_that_is_being_read_is_not_another_use()
    {
        goToFloor(2);
        battle.aiWorkingFlag = false;
        var uses = TestObjectives.enable(QuestObjectType.QOT_USE_ITEM, goal: 5);
        var scroll = beginToUse(CAMP_SCROLL);
        runSeconds(1);
        act(ActionType.AT_USE_ITEM, new() { useItem = new() { bagIndex = scroll.bagIndex, pos = scroll.pos } });
        runSeconds(1);
        Assert.Equal(1u, uses.getProgress());
    }

    [Fact]
    public void A_fire_flask_flies_though_a_skill_follows_at_once()
    {
        const byte WARD_SLOT = 1;
        goToFloor(2);
        clearFloor();
        battle.aiWorkingFlag = false;
        var dummy = spawn(DUMMY, hero.location.forward * 2, CAMP_TYPE.CT_MONSTER);
        beginToUse(FIRE_FLASK);
        var ward = new SkillCastContext();
        ward.setSelf(hero, trigger: null);
        act(ActionType.AT_USE_SKILL, new() { useSkill = new() { skillId = WARD_SLOT, context = ward } });
        runSeconds(2);
        Assert.NotEqual(0, hero.skill.getSlot(WARD_SLOT)!.cooldown);
        Assert.True(dummy.attribute.hp < dummy.attribute.getTotalHp());
    }

    [Fact]
    public void A_treasure_map_that_is_moved_meanwhile_brings_no_treasure()
    {
        goToFloor(2);
        clearFloor();
        var before = drops;
        var map = beginToUse(TREASURE_MAP);
        BagCommand.sendExchangeItemCommand(map.bagIndex, map.pos, map.pos + 1);
        runSeconds(3);
        Assert.Empty(drops.Except(before));
        Assert.NotNull(bag.findFirstItemByID(TREASURE_MAP));
    }

    [Fact]
    public void A_fire_flask_bursts_at_a_wall()
    {
        goToFloor(2);
        clearFloor();
        battle.aiWorkingFlag = false;
        while (hero.location.setPosition(hero.location.position + hero.location.forward))
            step();
        var dummy = spawn(DUMMY, hero.location.forward.turnedBy(90), CAMP_TYPE.CT_MONSTER);
        use(FIRE_FLASK);
        Assert.True(dummy.attribute.hp < dummy.attribute.getTotalHp());
    }

    [Fact]
    public void A_weapon_taken_up_while_possessed_brings_its_attack_afterwards()
    {
        const uint POSSESSED = 14;
        const int BOW = 1011, CLAWS = 39, SHOOT = 5;
        goToFloor(2);
        hero.buff.tryAdd(POSSESSED, level: 1);
        runSeconds(0.3f);
        Assert.Equal(CLAWS, hero.skill.getSlot(0)!.id);

        bag.putItemIntoBagEx(ItemManager.createItem(BOW, battle.randomGenerator)!, BagControl.ANY_BAG);
        var bow = bag.findFirstItemByID(BOW)!;
        act(ActionType.AT_WEAR_EQUIP, new() { wearEquip = new() { bagIndex = bow.bagIndex, itemPos = bow.pos, slot = (byte)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON } });
        hero.buff.forceStopBuff(POSSESSED);
        runSeconds(0.3f);
        Assert.Equal(SHOOT, hero.skill.getSlot(0)!.id);
    }

    [Fact]
    public void A_last_wick_gives_a_skill_that_lasts_until_the_hero_is_home()
    {
        const int LAST_WICK = 20007, LAST_LIGHT = 40;
        goToFloor(2);
        use(LAST_WICK);
        Assert.Equal((LAST_LIGHT, 1), finalSkill());

        goToFloor(3);
        Assert.Equal((LAST_LIGHT, 1), finalSkill());
        goHome();
        Assert.Equal((0, 0), finalSkill());

        static (int, int) finalSkill() =>
            (hero.skill.getSlot(SkillControl.FINAL_SKILL_SLOT_INDEX)!.id, hero.asHero().finalSkill.count);
    }

    [Fact]
    public void Blinkstep_replaces_the_roll_and_leaves_with_its_boots()
    {
        const int BOOTS = 1151, BLINKSTEP_HABIT = 435, ROLL = 32, BLINKSTEP = 38;
        goToFloor(2);
        EquipedSkill roll = hero.equip.getEquipSkills().Values.SelectMany(static skills => skills).Single(static skill => skill.id == ROLL);
        putRoll(slot: 1);
        Assert.Equal([ROLL], steps());
        Item boots = ItemManager.createItem(BOOTS, battle.randomGenerator)!;
        boots.body.equip.presetBuffList.Add(BLINKSTEP_HABIT);
        bag.putItemIntoBagEx(boots, BagControl.ANY_BAG);
        act(ActionType.AT_WEAR_EQUIP, new() { wearEquip = new() { bagIndex = boots.bagIndex, itemPos = boots.pos, slot = (byte)EQUIP_SLOT_TYPE.EST_SHOES } });
        Assert.Equal([BLINKSTEP], steps());

        hero.skill.getSlot(1)!.resetSkillCD(1000);
        hero.attribute.setDuty();
        runSeconds(0.3f);
        Assert.InRange(hero.skill.getSlot(1)!.cooldown, 1, 900);
        putRoll(slot: 2);
        Assert.Equal([BLINKSTEP], steps());

        act(ActionType.AT_TAKEOFF_EQUIP, new() { takeOffEquip = new() { slot = (byte)EQUIP_SLOT_TYPE.EST_SHOES } });
        Assert.Empty(steps());

        static IEnumerable<int> steps() => hero.skill.slots.Select(static slot => (int)slot.id).Where(static id => id is ROLL or BLINKSTEP);

        void putRoll(byte slot) =>
            act(ActionType.AT_EQUIP_SKILL, new() { equipSkill = new() { slotIndex = slot, skillID = ROLL, equipSlotIndex = roll.equipSlotIndex } });
    }

    [Fact]
    public void A_bottled_storm_leaves_nothing_in_the_slot_that_it_opened()
    {
        const uint STORM = 410;
        const int BOTTLED_LIGHTNING = 28;
        goToFloor(2);
        hero.buff.tryAdd(STORM, level: 1);
        runSeconds(0.3f);
        Assert.Equal(BOTTLED_LIGHTNING, hero.skill.getSlot(SkillControl.BONUS_SKILL_SLOT_INDEX)!.id);

        hero.buff.forceStopBuff(STORM);
        runSeconds(0.3f);
        Assert.Equal(0, hero.skill.getSlot(SkillControl.BONUS_SKILL_SLOT_INDEX)!.id);
    }

    [Fact]
    public void A_skill_whose_fifth_slot_closed_below_a_bottled_storm_returns_to_a_free_one()
    {
        const uint STORM = 410;
        const uint FIFTH_SPELL = 163;
        goToFloor(2);
        hero.ability.addAbilityByGm(FIFTH_SPELL);
        var skill = hero.skill.getSlot(3)!.id;
        BagCommand.sendExchangeSkillCommand(srcSlot: 3, SkillControl.BONUS_SKILL_SLOT_INDEX);
        settle();
        hero.buff.tryAdd(STORM, level: 1);
        runSeconds(0.3f);

        hero.ability.removeAbilityByID(FIFTH_SPELL);
        hero.buff.forceStopBuff(STORM);
        runSeconds(0.3f);
        Assert.Equal((skill, 0), (hero.skill.getSlot(3)!.id, hero.skill.getSlot(SkillControl.BONUS_SKILL_SLOT_INDEX)!.id));
    }

    [Fact]
    public void Two_heroes_turn_a_winch_and_both_are_rewarded()
    {
        goToFloor(1);
        runUntil(() => battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE);
        var bob = addPeer("bob").Join(battle.id);
        runUntil(() => battle.unitPool.getHeroCount() == 2);
        runSeconds(2);
        var other = units.First(unit => unit.isHero() && unit != hero);
        other.location.leaveMap();
        var winch = spawn(WINCH, new VInt3(1, 0, 0), CAMP_TYPE.CT_NEUTRAL);
        winch.location.forward = VInt3.forward;
        other.location.enterMap(winch.location.position + new VInt3(1, 0, 0), minDistance: 0, autoPadding: false);
        var dropCount = drops.Count;
        var uses = TestObjectives.enable(QuestObjectType.QOT_USE_SP_DEVICE, goal: 5);
        var notices = battle.battleAttentionControl;

        EventHUDUtils.use(hero, winch);
        runSeconds(1);
        Assert.True(notices.hasAttention(hero.playerID));
        runSeconds(3);
        Assert.Equal(dropCount, drops.Count);

        hero.action.forceIdle(); // as a blow does
        runSeconds(3);
        Assert.False(notices.hasAttention(hero.playerID));
        EventHUDUtils.use(hero, winch);
        runSeconds(0.3f);
        bob.Act(ActionType.AT_TRIGGER_EVENT, new() { triggerEvent = new() { eventUnitHandle = winch.handle } });
        runSeconds(5);
        Assert.False(notices.hasAttention(hero.playerID));
        Assert.True(drops.Count >= dropCount + 2);
        Assert.True(winch.isSleep()); // isn't offered again
        Assert.Equal(1u, uses.getProgress());
        Assert.Empty(reportedErrors);
    }

    [Fact]
    public void The_lamp_behind_the_last_boss_leads_home()
    {
        goToFloor(20);
        var passes = TestObjectives.enable(QuestObjectType.QOT_INSTANCEPASS, goal: 5);
        clearFloor();
        var lamp = units.First(unit => unit.isExit());
        moveTo(lamp.location.position);
        EventHUDUtils.use(hero, lamp);
        runUntil(() => isShown(UIPaths.WARNING));
        press(Key.Escape);
        Assert.False(isShown(UIPaths.WARNING) || hero.isEnterSummation());

        // What brings up the question doesn't answer it.
        runSeconds(1);
        var name = centreOf(node("VRK/BattleUI/HudList/Event/Hud/name/bg2"));
        touch(name);
        runUntil(() => isShown(UIPaths.WARNING));
        runSeconds(1);
        touch(name);
        press(Key.E);
        Assert.True(isShown(UIPaths.WARNING));
        press(Key.Enter);
        runUntil(() => isShown(UIPaths.BATTLE_END));
        Assert.Equal(("您已通关", 1u), (text(UIPaths.BATTLE_END + "/DeadUI/label"), passes.getProgress()));
        Assert.Equal(1, hero.asHero().battleDataControl.getSummationInfo(SUMMATION_DETAIL_TYPE.SDT_FLOOR));
        Assert.Empty(reportedErrors);
    }

    [Fact]
    public void The_door_of_a_boss_opens_again_when_the_hero_behind_it_is_dead()
    {
        goToFloor(3);
        battle.aiWorkingFlag = false;
        var door = battle.unitPool.findFirstUnit(static unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_DOOR)!;
        moveTo(monsters.Find(static unit => unit.isBoss())!.location.position);
        runSeconds(7);
        Assert.True(door.location.isInMap);

        kill(hero);
        runSeconds(1);

        Assert.False(door.location.isInMap);
    }

    [Theory]
    [InlineData(DT_HARD, 1)]
    [InlineData(DT_HARD, 12)]
    [InlineData(DT_HELL, 6)]
    [InlineData(DT_HELL, 20)]
    [InlineData(DT_CHALLENGE, 5)]
    public void The_floors_beyond_the_first_run_can_be_cleared(DIFFICULTY_TYPE difficulty, int floor)
    {
        goToFloor(floor, difficulty);
        clearFloor();
        Assert.True(battle.floor.isPassed || !units.First(unit => unit.isExit()).isSleep());
        Assert.Empty(reportedErrors);
    }

    [Fact]
    public void A_hero_who_has_run_past_monsters_keeps_the_last_sub_level_of_a_gate()
    {
        goToFloor(1, DT_CHALLENGE);
        battle.aiWorkingFlag = false;
        var start = hero.location.position;
        moveTo(monsters.MaxBy(static unit => unit.location.position.x)!.location.position);
        clearFloor();

        moveTo(start);
        runSeconds(1);

        Assert.Equal((true, 3), (battle.floor.isPassed, battle.floor.subItem));
        Assert.Empty(reportedErrors);
    }

    /// <param name="order">The rooms in which the hero kills, 0 being the first one with monsters.</param>
    /// <param name="passed">The sub-levels passed after each of them.</param>
    [Theory]
    [InlineData(new[] { 0, 1, 2 }, new[] { 1, 2, 3 })]
    [InlineData(new[] { 1, 0, 2 }, new[] { 0, 2, 3 })] // by blinking through the door
    public void A_gate_opens_its_doors_and_drops_items_there_once_a_sub_level_is_passed(int[] order, int[] passed)
    {
        const int ITEMS_PER_DOOR = 9;
        goToFloor(1, DT_CHALLENGE);
        battle.aiWorkingFlag = false;
        runSeconds(2);
        var doors = units.Where(static unit => (UNIT_TYPE)unit.type == UNIT_TYPE.HT_DOOR).ToList();
        var rooms = monsters.ToLookup(monster => doors.Count(door => door.location.position.x < monster.location.position.x));
        var start = hero.location.position;
        rooms[0].ToList().ForEach(monster => moveTo(monster, start));
        runSeconds(1);
        foreach (var (room, count) in order.Zip(passed))
        {
            rooms[room].ToList().ForEach(kill);
            runSeconds(2);
            Assert.Equal((count, Math.Max(0, 2 - count)), (battle.floor.subItem, doors.Count(static door => door.location.isInMap)));
            Assert.Equal(Math.Min(2, count) * ITEMS_PER_DOOR, doors.Sum(countLoot));
        }
        Assert.True(battle.floor.isPassed);
        Assert.Empty(reportedErrors);

        static int countLoot(BattleUnit door) => drops.Count(drop => drop.asItem().item.getInfo().autoPickUp == 0
            && (drop.location.position - door.location.bornPosition).magnitude < 4);
    }

    private static void moveTo(VInt3 position) => moveTo(hero, position);

    private static void moveTo(BattleUnit unit, VInt3 position)
    {
        unit.location.leaveMap();
        unit.location.enterMap(position, minDistance: 0, autoPadding: true);
    }

    private void clearFloor()
    {
        runUntil(() =>
        {
            hero.attribute.hp = (uint)hero.attribute.getTotalHp();
            monsters.ForEach(slay);
            return monsters.Count == 0;
        });
        runSeconds(3);
    }

    private static uint[] bar() => [.. bag.itemQuickUseSlots.present().Select(static slot => slot.itemID)];

    private static void find(uint itemID) => bag.pickItemEx(ItemManager.createItem((int)itemID, battle.randomGenerator)!);

    private void give(uint itemID) => arrange(player => player.Inventory.Add(server.Items.Create((int)itemID)));

    private void choose(uint itemID, int slot)
    {
        var item = bag.findFirstItemByID(itemID)!;
        BagCommand.sendEquipSkillItemCommand(item.pos, item.bagIndex, slot);
        settle();
    }

    private void use(uint itemID)
    {
        beginToUse(itemID);
        runSeconds(5);
        Assert.Null(bag.findFirstItemByID(itemID));
    }

    private Item beginToUse(uint itemID)
    {
        bag.putItemIntoBagEx(ItemManager.createItem((int)itemID, battle.randomGenerator)!, BagControl.ANY_BAG);
        var item = bag.findFirstItemByID(itemID)!;
        act(ActionType.AT_USE_ITEM, new() { useItem = new() { bagIndex = item.bagIndex, pos = item.pos } });
        return item;
    }
}
