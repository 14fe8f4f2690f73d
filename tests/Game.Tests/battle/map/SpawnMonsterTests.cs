/*
 * Checks how SpawnMonsterControl spends a budget on weighted monster entries and where the
 * monsters then stand. Each test goes through deploy, which hands the entries to deployMonster,
 * calls spawn and collects the units that this call added to the pool. The random seed is fixed,
 * so the picks are the same in each run.
 */
using brav.vrk.battle.core;
using brav.vrk.battle.logic.map;
using lumo.math;
using static ProtoC;

namespace Game.Tests.battle.map;

public class SpawnMonsterTests : BattleFixture
{
    private const ushort OTHER = 4;

    private readonly SpawnMonsterControl control;

    public SpawnMonsterTests() => control = battle.getControl<SpawnMonsterControl>()!;

    protected override UnitInfo[] unitRows() => [.. base.unitRows(), unitRow(OTHER, UNIT_TYPE.HT_WILDLING)];

    /// <summary>
    /// The budget is divided by the cost: 4 at cost 2 buys two monsters, and a budget of 0 buys
    /// none without throwing.
    /// </summary>
    [Theory]
    [InlineData(4, 2, 2)]
    [InlineData(4, 1, 4)]
    [InlineData(0, 1, 0)]
    public void A_budget_buys_monsters(int budget, byte cost, int expected) =>
        Assert.Equal(expected, deploy(budget, entry(MONSTER, 1, cost)).Count);

    /// <summary>
    /// Costs 2 and 4 are both even, so a budget of 5 ends with 1 left whatever is picked, and the
    /// message reports that 1.
    /// </summary>
    [Fact]
    public void A_budget_that_cannot_be_spent_throws() => Assert.Equal(
        "随机组内 没有符合花费的怪物组了,当前剩余cost 1",
        Assert.ThrowsAny<Exception>(() => deploy(5, entry(MONSTER, 1, 2), entry(OTHER, 1, 4))).Message);

    /// <summary>
    /// A last entry of weight 1 is never picked, even in 100 purchases at cost 1; with weight 3 it
    /// does appear.
    /// </summary>
    [Theory]
    [InlineData(3, 1, false)]
    [InlineData(1, 3, true)]
    public void The_last_entry_has_one_less_chance_than_its_weight(ushort first, ushort second, bool comes) =>
        Assert.Equal(comes, deploy(100, entry(MONSTER, first, 1), entry(OTHER, second, 1)).Exists(unit => unit.id == OTHER));

    [Fact]
    public void Monsters_stand_in_their_area_on_a_turned_stage()
    {
        List<BattleUnit> units = deploy(6, entry(MONSTER, 1, 1));
        Assert.Equal(6, units.Count);

        // A quarter turn takes the area, 3 by 2 cells from (20, 20) on, to the cells below and beside that corner.
        Assert.All(units, unit => Assert.True(
            unit.location.bornPosition.x.AsInt() is 20 or 21 && unit.location.bornPosition.z.AsInt() is >= 18 and <= 20));
        Assert.All(units, unit => Assert.True(unit.location.isInMap));
    }

    /// <returns>The spawned monsters.</returns>
    private List<BattleUnit> deploy(int budget, params List<MonsterGroupWeightInfo> monsters)
    {
        // centerPos acts as a corner of the area, not as its middle.
        var area = new MapConfigArea { centerPos = new VInt3(20, 0, 20), width = 3, height = 2 };
        control.deployMonster(monsters, area, new MapInfo { rotAngle = 90 }, 0, 0, new SubtractiveRandom(5), budget);
        // Counted after deployMonster and before spawn, so the result holds just what spawn
        // appends to the end of the pool.
        int before = battle.unitPool.Count;
        control.spawn();
        var units = new List<BattleUnit>();
        for (int slot = before; slot < battle.unitPool.Count; slot++)
            units.Add(battle.unitPool.getObject(slot)!);
        return units;
    }

    private static MonsterGroupWeightInfo entry(uint id, ushort weight, byte cost) =>
        new() { monsterId = (ushort)id, monsterWeight = weight, cost = cost };
}
