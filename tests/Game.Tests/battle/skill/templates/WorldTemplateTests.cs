/*
 * Runs templates that change more than a target's hit points: they take or restore costs, open
 * doors, and alter lives, names, gravity, movement or solidity. Skills with a cost go through
 * putSkill and the hero's skill control, because the cost stands in the skill row; the others are
 * run directly. Several tests then save and load the battle, build a second one or step past the
 * end of the template, to see where a change persists and where it must be gone.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.common.etc;
using brav.vrk.item;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.skill.templates;

/// <summary>Costs, doors, and changes that have to end with their unit or their battle.</summary>
public sealed class WorldTemplateTests : TemplateFixture
{
    private const uint DOOR = 30;
    private const uint BOSS = 31;
    private const ushort SKILL = 1;
    private const uint SCROLL = 500;

    protected override UnitInfo[] unitRows()
    {
        // Three lives and 7000 hit points differ from the monster's own 1 and 1000, so a test can
        // tell which row a value came from.
        UnitInfo boss = unitRow(BOSS, UNIT_TYPE.HT_WILDLING);
        (boss.life, boss.baseAttribute.maxHp) = (3, 7000);
        return [.. base.unitRows(), unitRow(DOOR, UNIT_TYPE.HT_DOOR), boss];
    }

    /// <summary>
    /// The hero starts with 70 mana: a cost of 50 leaves 20, while 80 is not paid but still brings
    /// the mana to 0. A cost in hit points that is too high takes nothing.
    /// </summary>
    [Theory]
    [InlineData(SKILL_COST_TYPE.SCT_MP, 50, true, 20, FULL_HP)]
    [InlineData(SKILL_COST_TYPE.SCT_MP, 80, false, 0, FULL_HP)]
    [InlineData(SKILL_COST_TYPE.SCT_HP, 50, true, 70, FULL_HP - 50)]
    [InlineData(SKILL_COST_TYPE.SCT_HP, FULL_HP + 1, false, 70, FULL_HP)]
    public void Only_a_paid_cost_calls_the_success_template(SKILL_COST_TYPE type, uint cost, bool isPaid, uint mp, long hp)
    {
        // The call index 1 is the position of the probe, which is inactive and so runs only after
        // a successful payment.
        putSkill(type, cost, new SkillConsumeLogic { successCall = new() { index = 1 } }, inactive(probe("paid"), SKILL_TARGET.ST_SELF));
        hero.attribute.mp = 70;

        hero.skill.useSkillBySkillID(SKILL, 1, aimed());

        Assert.Equal((isPaid, mp, hp), (runsOf("paid") == 1, hero.attribute.mp, hero.attribute.hp));
    }

    [Fact]
    public void Restoring_an_item_cost_returns_the_consumed_items()
    {
        var pack = new ItemInfo { id = SCROLL + 1, type = (byte)ITEM_TYPE.IT_BAG, body = { bag = new() { maxCount = 4 } } };
        var scroll = new ItemInfo { id = SCROLL, type = (byte)ITEM_TYPE.IT_SKILL };
        scroll.body.skill = new() { skillID = SKILL, condition = new() };
        // A pile size of 9 lets both scrolls lie in one pile, whose count is read below.
        foreach (ItemInfo row in (ItemInfo[])[pack, scroll])
            (row.name, row.desc, row.application, row.pileCount) = (new LangText(), new LangText(), new LangText(), 9);
        Put(pack, scroll);
        // The bag starts without scrolls. The restoring template has no start time and puts two in
        // at once; the consuming one starts at 100 and has taken them after the next step.
        putSkill(SKILL_COST_TYPE.SCT_ITEM, 2, new RestoreCost { length = 100 }, new SkillConsumeLogic { time = 100 });
        BagControl bag = hero.asHero().bag;
        bag.initBag(0, ItemManager.createItem((int)pack.id, battle.randomGenerator)!);

        hero.skill.useSkillBySkillID(SKILL, 1, aimed());
        Assert.Equal(2u, bag.findFirstItemByID(SCROLL)?.count);
        step();

        Assert.Null(bag.findFirstItemByID(SCROLL));
    }

    [Fact]
    public void A_door_opens_and_closes_by_the_end_of_its_name_within_the_distance()
    {
        // The hero stands at z = 10 and the reach is 5 cells. The west gate is 4 away and opens,
        // the east gate is 20 away, and the hatch is near enough but its name does not end in
        // "gate".
        BattleUnit near = door("west_gate", z: 14), far = door("east_gate", z: 30), other = door("hatch", z: 13);

        run(new OpenDoorLogic { nameList = ["gate"], distance = 5000 });
        Assert.Equal([false, true, true], new[] { near, far, other }.Select(unit => unit.location.isInMap));

        run(new CloseDoorLogic { nameList = ["gate"], distance = 5000 });
        Assert.Equal(new VInt3(10, 0, 14), near.location.position);
    }

    [Fact]
    public void A_training_dummy_keeps_its_own_lives_after_a_load()
    {
        battle.floor.difficulty = (byte)DIFFICULTY_TYPE.DT_LOBBY;
        run(onTarget(new ChangeUnitAttributeLogic { id = BOSS }));

        BattleUnit loaded = reloaded(monster);

        BattleUnit[] units = [monster, loaded, spawn(MONSTER)];
        // The fresh monster keeps 1 life and 1000 hit points, so the change belongs to the single
        // unit, even after a load, and not to the row of its kind.
        Assert.Equal([3, 3, 1], units.Select(unit => unit.attribute.getLifeCount()));
        Assert.Equal([7000, 7000, FULL_HP], units.Select(unit => unit.attribute.baseAttribute.maxHp));
    }

    [Fact]
    public void Changed_gravity_and_names_end_with_their_battle()
    {
        battle.floor.difficulty = (byte)DIFFICULTY_TYPE.DT_LOBBY;
        run(new Debug_GLogic(), onTarget(new SetUnitNameLogic { id = BOSS }));

        Assert.Equal(new Gravity(100, 2), load(save(battle)).unitPool.gravity);
        Assert.Same(UnitReader.getInstance().getItem(BOSS)!.name, monster.getKindName());
        // A second battle in the same process must start with default gravity and no replaced
        // name, which would fail if either change were kept outside its battle.
        Battle next = build(newParam());
        Assert.Equal((Gravity.Default, null), (next.unitPool.gravity, next.unitPool.findName(MONSTER)));
    }

    [Fact]
    public void A_restriction_that_outlasts_a_cleared_unit_does_not_freeze_it()
    {
        // The unit is cleared while the restriction is on, and the restriction ends only
        // afterwards. The value must then be exactly 0: neither left over nor taken off twice.
        run(onTarget(new ForbidAbilityLogic { forbidMove = true, length = 100 }), onTarget(new ClearUnitLogic()));

        step();

        Assert.Equal(0, monster.ability.getForbidAbility(FORBID_ABILITY_TYPE.FAT_MOVE));
    }

    [Fact]
    public void A_hero_who_dies_as_a_ghost_is_solid_after_its_revival()
    {
        run(new SetGhostLogic { length = 100 });
        // The hit points are set to 0 directly, so the hero dies while the ghost state of length
        // 100 is still running.
        hero.attribute.hp = 0;

        step(2);

        Assert.True(hero.location.blockCell);
    }

    private void putSkill(SKILL_COST_TYPE type, uint cost, params SkillTemplateBase[] templates)
    {
        SkillInfo row = skillRow(SKILL);
        (row.baseCostType, row.baseCostValue) = ((byte)type, cost);
        Put(row);
        defineSkill(SKILL, templates);
    }

    private BattleUnit door(string name, int z)
    {
        BattleUnit unit = place(DOOR, 10, z);
        unit.name = name;
        // Closing is expected to return an opened door to where it was placed, so the test records
        // that place as its birth position.
        unit.location.bornPosition = unit.location.position;
        return unit;
    }
}
