/*
 * Checks that buffs granted by compass patterns come and go with the gems, also on a hero rebuilt
 * by reloading. The constructor registers probe buffs and two pattern rows whose ids are the gems'
 * hex digits. Each test then places gems, lets the battle step and reads the buffs.
 */
using brav.vrk.common.etc;
using static ProtoC;
using static ProtoC.GEM_TYPE;

namespace Game.Tests.game.progression;

public sealed class CompassAbilityTests : AbilityFixture
{
    private const int CORNER_BUFF = 1;
    private const int ONE_TIME_BUFF = 2;
    private const int SUB_BUFF = 3;

    public CompassAbilityTests()
    {
        int[] buffs = [CORNER_BUFF, ONE_TIME_BUFF, SUB_BUFF];
        // All rows must be put before the next pass can look them up in the reader and fill them.
        Array.ForEach(buffs, id => buffRow(id));
        putRows();
        Array.ForEach(buffs, id => fill(BuffReader.getInstance().getItem((uint)id)!.getInfo(), probe("buff", length: 10)));
        Put(new TaoismCompassOuterInfo { id = 0x2, buffID = CORNER_BUFF, name = new(), desc = new() });
        Put(new TaoismCompassInnerInfo { id = 0x3, buffID = ONE_TIME_BUFF, subBuffID = SUB_BUFF, name = new(), desc = new() });
    }

    [Fact]
    public void A_loaded_hero_loses_a_buff_with_its_gem()
    {
        place(hero, layer: 3, GT_RED);
        BattleUnit loaded = reloaded(hero);
        Assert.True(loaded.buff.hasBuff(CORNER_BUFF));

        place(loaded, layer: 3, GT_NONE);
        Assert.False(loaded.buff.hasBuff(CORNER_BUFF));
    }

    [Fact]
    public void A_pattern_removes_its_sub_buff_when_it_ends()
    {
        place(hero, layer: 1, GT_BLUE);
        Assert.True(hero.buff.hasBuff(ONE_TIME_BUFF));
        addBuff(SUB_BUFF, carrier: hero);

        // The array is built before the loop runs, so the reloaded hero still starts with the blue
        // gem and the sub buff.
        foreach (BattleUnit unit in (BattleUnit[])[reloaded(hero), hero])
        {
            // This gem leaves the layer 1 pattern alone, so the sub buff must survive; only
            // emptying layer 1 ends it.
            place(unit, layer: 3, GT_DARK);
            Assert.Equal((false, true), (unit.buff.hasBuff(ONE_TIME_BUFF), unit.buff.hasBuff(SUB_BUFF)));
            place(unit, layer: 1, GT_NONE);
            Assert.False(unit.buff.hasBuff(SUB_BUFF));
        }
    }

    private static void place(BattleUnit unit, int layer, GEM_TYPE gem)
    {
        unit.asHero().taoismCompass.setupGem(layer, pos: 0, gem);
        unit.attribute.setDuty();
        // Steps the unit's own battle, because a reloaded unit need not be in the fixture's.
        step(unit.getBattle(), frames: 2);
    }
}
