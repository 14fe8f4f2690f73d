/*
 * Checks that new amulets get the lowest unused positions from 1000 upwards, with a used position
 * of 0 taking none of them.
 */
using static ProtoC;

namespace Game.Tests.battle.core;

public sealed class AmuletGainTests
{
    [Theory]
    [InlineData(new int[0], 2, new[] { 1000, 1001 })]
    [InlineData(new[] { 0, 1002, 1000 }, 2, new[] { 1001, 1003 })]
    public void Taken_amulets_get_the_first_free_positions(int[] used, int count, int[] expected) =>
        Assert.Equal(expected, BattleUnit.getAmuletChipEmptyPosList([.. used.Select(pos => new Item { pos = pos })], count));
}
