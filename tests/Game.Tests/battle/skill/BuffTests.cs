/*
 * Checks the buff list of a unit: how repeated adds merge into stacks, how layers, lifetimes and
 * immunity limit them, and how buffs are triggered, removed or carried on. Tests create rows, call
 * putRows and add buffs through addBuff, by default from the hero to the monster. The results are
 * mostly read from Layers, one number for each stack.
 */
using static ProtoC;
using static ProtoC.ABILITY_CHANGE_TYPE;
using static ProtoC.ABILITY_TYPE;

namespace Game.Tests.battle.skill;

/// <summary>How buffs are added, stacked, triggered and removed.</summary>
public sealed class BuffTests : AbilityFixture
{
    private const int BUFF = 5;

    /// <summary>
    /// In list order, so "2 1" means two stacks with 2 and 1 layers, and an empty string means no
    /// buff at all.
    /// </summary>
    private string Layers => string.Join(' ', monster.buff.getBuffs().Select(buff => battle.skillPool.findActiveObject(buff)?.getLayer()));

    /// <summary>
    /// Two adds come from the hero and one from the monster. Pile 0 merges them into one stack of
    /// 3, pile 1 keeps one stack for each originator.
    /// </summary>
    [Theory]
    [InlineData(0, "3")]
    [InlineData(1, "2 1")]
    public void Buffs_stack_per_originator_or_for_all(byte pile, string layers)
    {
        buffRow(BUFF, pile: pile);
        putRows();
        Assert.True(addBuff(BUFF) && addBuff(BUFF) && addBuff(BUFF, originator: monster));
        Assert.Equal(layers, Layers);
    }

    [Fact]
    public void A_stack_whose_originator_is_gone_is_shared()
    {
        buffRow(BUFF, pile: 1);
        putRows();
        BattleUnit gone = spawn(HERO);
        addBuff(BUFF, originator: gone);
        remove(gone);
        // With pile 1 the hero would normally open a stack of its own. As the first originator has
        // left, its stack takes the new layer instead.
        addBuff(BUFF);
        Assert.Equal("2", Layers);
    }

    [Fact]
    public void Adding_a_buff_again_restarts_its_lifetime()
    {
        buffRow(BUFF, maxLayer: 2);
        putRows();
        addBuff(BUFF, lifeTime: 500);
        step(5);
        addBuff(BUFF, lifeTime: 500);
        addBuff(BUFF, lifeTime: 500);
        Assert.Equal("2", Layers);
        // Ten steps after the first add the original lifetime would be over, since a full one runs
        // out within five to ten steps. The stack is still there because the later adds restarted
        // it, and five more steps end it.
        step(5);
        Assert.Equal("2", Layers);
        step(5);
        Assert.Equal("", Layers);
    }

    /// <summary>On the next floor, its time either restarts or continues where it was.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_carried_buff_keeps_its_remaining_life(byte passFloorReset)
    {
        const int LIFE = 2000;
        BuffInfo row = buffRow(BUFF);
        (row.canDispel, row.passFloorReset) = (1, passFloorReset);
        putRows();
        Assert.True(addBuff(BUFF, LIFE, carrier: hero));
        step(5);
        int left = LIFE - battle.skillPool.findActiveObject(hero.buff.getBuffs()[0])!.getTime();

        UnitBattleData data = new();
        hero.storeUnitBattleData(data);
        Skill carried = data.buffList[0]!;
        Assert.InRange(left, 1, LIFE - 1);
        // With 0 the elapsed time is carried along and has to be subtracted; with 1 the time
        // restarts and lifeTime itself is already the rest. For example, after 400 of 2000 both
        // ways leave 1600.
        Assert.Equal(left, carried.body.buff.lifeTime - (passFloorReset == 0 ? carried.getTime() : 0));
    }

    /// <summary>
    /// At least one layer is given, even when 0 are asked for, and at most the row's maxLayer of 3.
    /// </summary>
    [Theory]
    [InlineData(0, "1")]
    [InlineData(2, "2")]
    [InlineData(9, "3")]
    public void The_layers_of_a_new_buff_are_clamped(int asked, string layers)
    {
        buffRow(BUFF);
        putRows();
        addBuff(BUFF, layers: asked);
        Assert.Equal(layers, Layers);
    }

    /// <summary>
    /// Only a value of exactly 100 makes the unit immune; 101 does not.
    /// </summary>
    [Theory]
    [InlineData(99, true)]
    [InlineData(100, false)]
    [InlineData(101, true)]
    public void Immune_units_take_no_buff(int value, bool isAdded)
    {
        buffRow(BUFF);
        abilityRow(1, detail(AT_IMMUNE_BUFF, ACT_ADD, value));
        putRows();
        monster.ability.addAbilityByGm(1);
        Assert.Equal(isAdded, addBuff(BUFF));
    }

    /// <summary>
    /// The ability takes 3000 off: 3500 leaves 500, while 3000 and 2000 leave nothing and the buff
    /// is refused. An endless buff is exempt, and its -1 isn't reduced.
    /// </summary>
    [Theory]
    [InlineData(2000, false)]
    [InlineData(3000, false)]
    [InlineData(3500, true)]
    [InlineData(ENDLESS, true)]
    public void Abilities_change_how_long_buffs_last(int lifeTime, bool isAdded)
    {
        buffRow(BUFF);
        abilityRow(1, detail(AT_CHANGE_BUFF_LIFETIME, ACT_ADD, -3000));
        putRows();
        monster.ability.addAbilityByGm(1);
        Assert.Equal(isAdded, addBuff(BUFF, lifeTime));
    }

    [Fact]
    public void The_layer_count_can_be_set_directly()
    {
        buffRow(BUFF);
        putRows();
        // The number is a target, not an increase: asking for 2 again changes nothing and returns
        // false, and 7 is cut to maxLayer 3.
        Assert.True(addLayers(2));
        Assert.False(addLayers(2));
        Assert.True(addLayers(7));
        Assert.Equal("3", Layers);

        bool addLayers(int layers) => monster.buff.tryAddByLayer(BUFF, 1, ENDLESS, aimed(), buffDefinition(BUFF), layers, 0, resetTime: true);
    }

    /// <summary>
    /// Three layers are required. A cost of 2 leaves 1, while 2 layers are too few and stay
    /// untouched. If the cost takes the whole stack, the buff is gone although useBuff returns
    /// false, so false does not mean that nothing was spent.
    /// </summary>
    [Theory]
    [InlineData(3, 2, true, "1")]
    [InlineData(3, 3, false, "")]
    [InlineData(2, 1, false, "2")]
    public void A_trigger_costs_layers(int layers, byte cost, bool isUsed, string left)
    {
        BuffInfo row = buffRow(BUFF);
        (row.triggerLayer, row.triggerCostLayer) = (3, cost);
        putRows();
        addBuff(BUFF, layers: layers);
        Assert.Equal(isUsed, monster.buff.useBuff(BUFF));
        step(2);
        Assert.Equal(left, Layers);
    }

    [Fact]
    public void Buffs_are_removed_by_id_or_tag_regardless_of_their_originator()
    {
        buffRow(BUFF, pile: 1).skillTagList = [4];
        buffRow(6);
        putRows();
        addAll();
        Assert.Equal((2, 0, true), (monster.buff.hasTagCount(4), monster.buff.hasTagCount(5), monster.buff.hasTag(4)));
        Assert.True(monster.buff.hasBuff(BUFF, monster.handle, checkOwner: true));
        // Takes both stacks, the hero's and the monster's; only buff 6 with its single layer
        // remains.
        monster.buff.removeBuff(BUFF);
        Assert.Equal("1", Layers);

        addAll();
        monster.buff.forceStopBuff(BUFF);
        Assert.False(monster.buff.hasBuff(BUFF));
        // Buff 6 has no tag, so it must survive the removal by tag.
        monster.buff.removeBuffByTag(4);
        Assert.True(monster.buff.hasBuff(6));

        void addAll() => Assert.True(addBuff(BUFF) && addBuff(BUFF, originator: monster) && addBuff(6));
    }

    [Fact]
    public void Buffs_follow_a_unit_to_its_new_handle()
    {
        buffRow(BUFF);
        putRows();
        addBuff(BUFF);
        // Must be read before changeSerial gives the unit a new handle, since the buffs still
        // refer to the old serial and onSerialChanged needs it to find them.
        long old = monster.handle.serial;
        battle.unitPool.changeSerial(monster);
        monster.buff.onSerialChanged(old);
        Assert.Same(monster, monster.buff.findBuff(BUFF)!.getUnit(SKILL_TARGET.ST_TARGET));
        // Only the reference to the renumbered carrier is replaced; the originator stays the hero.
        Assert.Same(hero, monster.buff.findBuff(BUFF)!.getUnit(SKILL_TARGET.ST_SELF));
    }
}
