/*
 * Tests units and the pool that owns them: saving every unit type, reuse of released objects,
 * special handles for walls, shared controls, death, altars, expressions and entry data. The
 * fixture's unit table is extended by one row per type, so a test can spawn any type by adding its
 * enum value to FIRST_OF_ALL_TYPES. Reused units are the same objects with new state, so several
 * tests compare references and then check that old values are gone.
 */
using brav.vrk.battle.logic.map;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.battle.core;

public class BattleUnitTests : BattleFixture
{
    private const uint FIRST_OF_ALL_TYPES = 100;

    /// <summary>
    /// Leaves out the enum member with the highest value, as GetValues returns them in ascending
    /// order.
    /// </summary>
    public static IEnumerable<UNIT_TYPE> Types => Enum.GetValues<UNIT_TYPE>().SkipLast(1);

    protected override UnitInfo[] unitRows() =>
        [.. base.unitRows(), .. Types.Select(type => unitRow(FIRST_OF_ALL_TYPES + (uint)type, type))];

    [Fact]
    public void Units_of_every_type_are_saved_and_read_back()
    {
        foreach (UNIT_TYPE type in Types)
        {
            BattleUnit unit = spawn(FIRST_OF_ALL_TYPES + (uint)type);
            // An item unit gets an item with a filled body before it is saved.
            if (type == UNIT_TYPE.HT_ITEM)
                unit.asItem().item = new Item { body = { bag = new() } };
        }

        byte[] before = save(battle);
        Battle copy = load(before);

        Assert.Equal(before, save(copy));
        // The first two units are the fixture's own, so they are skipped before the types are
        // compared in spawn order.
        Assert.Equal(Types, unitsOf(copy).Skip(2).Select(unit => (UNIT_TYPE)unit.type));
    }

    [Fact]
    public void Units_are_reused_in_later_battles()
    {
        BattleUnit first = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_SUPPLY), second = spawn(first.id), parked = spawn(first.id);
        first.killerID = 3;
        // This unit is released while the battle still runs, the other two only when it closes, so
        // both ways back into reuse are covered.
        remove(parked);
        battle.close();

        Battle next = build(newParam());
        UnitInfo row = unitRow(first.id, UNIT_TYPE.HT_SUPPLY);
        BattleUnit[] reused = [next.unitPool.spawnObject(row), next.unitPool.spawnObject(row), next.unitPool.spawnObject(row)];

        // The units that were still active come back first, the parked one last.
        Assert.Equal([first, second, parked], reused);
        // Nothing of the old battle may remain: the owner, the killer and the handle are all set
        // anew, and serials start from 0 again.
        Assert.Equal((next, -1, new Handle(0, 0)), (first.getBattle(), first.killerID, first.handle));
        Assert.DoesNotContain(next.unitPool.spawnObject(row), reused);
    }

    [Fact]
    public void A_reused_unit_takes_the_row_of_its_new_kind()
    {
        BattleUnit first = spawn(MONSTER);
        remove(first);
        // Asking here makes the unit look up its old row right before it is reused, so a row
        // remembered from this call would show up below.
        Assert.Equal(MONSTER, first.getInfo()!.id); // somebody still asks for it

        // A wildling takes over the object of a monster, so reuse does not depend on the exact
        // unit type.
        BattleUnit next = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_WILDLING);
        Assert.Equal((first, next.id), (next, next.getInfo()!.id));
    }

    [Fact]
    public void The_pool_finds_units_and_walls()
    {
        UnitPool pool = battle.unitPool;
        Assert.Same(monster, pool.findActiveUnit(monster.handle));
        // Negative handles stand for walls only in findActiveUnit; findActiveObject returns null
        // for the same invalid handle.
        Assert.Same(Wall.Instance, pool.findActiveUnit(Handle.INVALID));
        Assert.Same(LowWall.Instance, pool.findActiveUnit(new Handle(-2, -2)));
        Assert.Null(pool.findActiveUnit(new Handle(-3, 0)));
        Assert.Null(pool.findActiveObject(Handle.INVALID));

        spawn(MONSTER);
        // Two monsters share this id, and the earlier one is returned.
        Assert.Same(monster, pool.getUnit(MONSTER));
        // The fixture's hero is not in the map yet, so it does not count.
        Assert.Equal(0, pool.getHeroCount());
        place(HERO, 5, 5);
        Assert.Equal(1, pool.getHeroCount());
        Assert.ThrowsAny<Exception>(() => pool.spawnObject(unitRow(99, UNIT_TYPE.HT_SUPPLY)));
    }

    [Fact]
    public void Shadows_and_limbs_share_the_controls_of_their_owner()
    {
        BattleUnit shadow = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_SHADOW);
        shadow.close();
        shadow.asShadow().control.owner = Handle.INVALID;
        // With no owner to ask, the shadow falls back to the hero's row.
        Assert.Equal(HERO, shadow.getInfo()!.id); // a shadow without an owner
        shadow.asShadow().control.owner = monster.handle;
        // A shadow borrows only the attributes of its owner and keeps its own abilities and buffs.
        Assert.Equal((monster.attribute, shadow._ability, shadow._buff), (shadow.attribute, shadow.ability, shadow.buff));
        Assert.Equal(MONSTER, shadow.getInfo()!.id);
        Assert.Same(shadow, battle.unitPool.findActiveShadowUnit(monster.handle));

        BattleUnit limb = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_LIMB);
        limb.asLimb().limb.owner = monster.handle;
        Assert.Same(limb._attribute, limb.attribute);
        // Unlike a shadow, a limb has attributes of its own until this flag is set, and then
        // shares abilities and buffs as well.
        limb.asLimb().limb.shareAttr = true;
        Assert.Equal((monster.attribute, monster.ability, monster.buff), (limb.attribute, limb.ability, limb.buff));
    }

    [Fact]
    public void A_unit_without_hit_points_is_dead_unless_it_is_a_construct()
    {
        BattleUnit construct = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_CONSTRUCT);
        construct.attribute.hp = 0;
        Assert.Equal((false, false), (construct.isDead(), construct.isRealDead()));

        Assert.Equal((false, false), (monster.isDead(), monster.isRealDead()));
        monster.attribute.hp = 0;
        Assert.Equal((true, true), (monster.isDead(), monster.isRealDead()));
    }

    [Fact]
    public void A_bullet_gets_a_new_handle_in_its_slot()
    {
        BattleUnit bullet = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_BULLET);
        Handle before = bullet.handle;

        bullet.changeSerial();

        Assert.Null(battle.unitPool.findActiveUnit(before));
        // The slot stays the same and only the serial moves on, by one because nothing was spawned
        // in between. Other units, such as the monster, may not do this.
        Assert.Same(bullet, battle.unitPool.findActiveUnit(new Handle(before.handle, before.serial + 1)));
        Assert.ThrowsAny<Exception>(monster.changeSerial);
    }

    [Fact]
    public void Each_hero_uses_an_altar_once()
    {
        Assert.Null(hero.access);
        AccessControl altar = spawn(FIRST_OF_ALL_TYPES + (uint)UNIT_TYPE.HT_ALTAR_SOUL).access!;
        Assert.True(altar.checkFirstAccess());
        altar.setAccessed(hero.handle);
        Assert.Equal((false, true), (altar.canUse(hero.handle), altar.canUse(monster.handle)));
        // Use is remembered per unit, and marking the same one twice is an error; callers have to
        // ask canUse first. Closing the altar forgets its users.
        Assert.ThrowsAny<Exception>(() => altar.setAccessed(hero.handle));
        altar.close();
        Assert.True(altar.canUse(hero.handle));
    }

    [Fact]
    public void Comparing_and_copying_expressions_ignores_the_colour()
    {
        BattleUnit.Expression shown = BattleUnit.Expression.Default, copy = BattleUnit.Expression.Default;
        shown.chatContent.content = "你好";
        shown.speakerColor = "red";
        // Also shows that the two defaults do not share their chat content, or the write to one
        // would have changed both.
        Assert.True(shown != copy);
        copy.copyFrom(shown);
        Assert.True(shown == copy);
        // The colour is neither compared nor copied, so the copy keeps its own.
        Assert.Equal("", copy.speakerColor);
        copy.duration = 1;
        Assert.True(shown != copy);
    }

    [Fact]
    public void Storing_the_entry_data_of_a_hero_leaves_its_controls_unchanged()
    {
        MagicGasControl own = hero.asHero().magicGas;
        var info = new ProtoC.Action.BODY.PutUnit { level = 7, charDetailData = new(), data = new() };
        info.data.skills.Add(new EquipedSkill());
        info.data.magicGas = new();
        info.data.taoismCompass = new();
        info.data.battleDataControl = new();
        info.data.revive = new();
        info.data.finalSkill = new();

        hero.asHero().setPutInfo(info);

        Assert.Equal(7, hero.asHero().putInfo.level);
        // The data brings a magicGas of its own, but storing it must not replace the control the
        // hero already runs with.
        Assert.Same(own, hero.getControl<MagicGasControl>());
        Assert.Same(own, hero.asHero().magicGas);
    }
}
