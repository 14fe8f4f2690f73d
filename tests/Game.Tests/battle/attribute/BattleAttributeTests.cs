using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.battle.attribute;

public class BattleAttributeTests
{
    [Fact]
    public void Every_attribute_type_maps_to_its_own_field()
    {
        var attributes = new BattleAttribute();
        for (BATTLE_ATTRIBUTE_TYPE type = 0; type < COUNT; type++)
            attributes.forceSetValue(type, 1000 + (int)type);

        // The record's fields are in the order of their attribute types.
        var message = new lumo.pyxo.Message().ID(1);
        attributes.dump(message);
        for (BATTLE_ATTRIBUTE_TYPE type = 0; type < COUNT; type++)
        {
            long stored = type == MAX_HP ? message.takePrimitive<long>() : message.takePrimitive<int>();
            Assert.Equal(1000 + (int)type, stored);
            Assert.Equal(stored, attributes.getValue(type));
        }
    }

    [Fact]
    public void Only_hit_points_have_64_bits_and_mana_has_16()
    {
        var attributes = new BattleAttribute { strength = 5 };
        attributes.forceSetValue(STRENGTH, 9L);
        attributes.forceAddValue(STRENGTH, 9L);
        attributes.forceSetValue(MAX_HP, 5_000_000_000);
        attributes.forceAddValue(MAX_HP, 1L);
        attributes.forceSetValue(MAX_MP, 70_000);
        Assert.Equal(5, attributes.getValue(STRENGTH));
        Assert.Equal(5_000_000_001, attributes.getValue(MAX_HP));
        Assert.Equal(4_464, attributes.getValue(MAX_MP));
        Assert.Equal(0, attributes.getValue(HERO_LEVEL));
    }

    [Theory]
    [InlineData(1000, 3000, 0, 10, 1000, 5000, 50_000)]
    [InlineData(3000, 1000, 0, 3, 3, 7, 6_999)] // 2 + 1/3, truncated to three decimals
    [InlineData(1000, 3000, 5000, 10, 1000, 5000, 5_000)]
    [InlineData(1000, -5000, -5000, 10, 1000, -3000, -5_000)]
    public void Conversions_from_one_source_add_up(int from, int to, int limit, long source, int ratioFrom, int ratioTo, long result)
    {
        var change = new BattleAttributeChange { turnInfoList = [] };
        change.mergeTurnInfo(STRENGTH, 1000, 2000, limit, 100);
        change.mergeTurnInfo(STRENGTH, from, to, limit, 100);
        BattleAttributeTurnInfo info = Assert.Single(change.turnInfoList);
        Assert.Equal((ratioFrom, ratioTo, result), (info.fromValue, info.toValue, info.calResult(source)));

        change.reverTurntInfo(STRENGTH, from, to, limit, 100);
        change.reverTurntInfo(STRENGTH, 1000, 2000, limit, 100);
        Assert.Equal(0, Assert.Single(change.turnInfoList).calResult(source));
    }

    [Fact]
    public void A_shift_subtracts_the_converted_amount_from_its_source()
    {
        var change = new BattleAttributeChange { turnInfoList = [] };
        change.mergeShiftInfo(ARMOR, 1000, 500, 2000, 1);
        BattleAttributeTurnInfo info = Assert.Single(change.turnInfoList);
        Assert.Equal((1000, -1000, -4000), (info.fromValue, info.toValue, info.maxValue));
        change.mergeShiftInfo(ARMOR, 2000, 1000, 2000, 1);
        Assert.Equal(-2000, info.calResult(1));
        change.revertShiftInfo(ARMOR, 2000, 1000, 2000, 1);
        Assert.Equal(-1000, info.calResult(1));
    }

    [Fact]
    public void Reverting_a_conversion_that_was_never_merged_throws()
    {
        var change = new BattleAttributeChange { turnInfoList = [] };
        change.mergeTurnInfo(LUCKY, 0, 5, 0, 1);
        change.mergeShiftInfo(LUCKY, 5, 0, 0, 1);
        Assert.Empty(change.turnInfoList);
        Assert.Equal(
            "revert Turn failed, turnAttrType  can not findLUCKY",
            Assert.Throws<Exception>(() => change.reverTurntInfo(LUCKY, 1, 1, 0, 1)).Message);
        Assert.Equal(
            "revert Shift failed, shiftAttrType  can not findLUCKY",
            Assert.Throws<Exception>(() => change.revertShiftInfo(LUCKY, 1, 1, 0, 1)).Message);
    }
}
