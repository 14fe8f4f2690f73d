/*
 * Checks the compass arithmetic without a battle: each mask is a ring of four cells, one hex digit
 * per cell, with position 0 lowest.
 */
using static ProtoC;
using Slot = ProtoC.TaoismCompassControl.ABILITY_TYPE;

namespace Game.Tests.game.progression;

public sealed class CompassPatternTests : GameFixture
{
    /// <summary>
    /// Corners join inner, middle and outer digits and skip empty cells, so 2, 0, 3 gives 0x23. The
    /// inner slot sorts its digits: 0x2131 becomes 0x1123.
    /// </summary>
    [Theory]
    [InlineData(0x2, 0x1, 0x3, Slot.AT_LEFT_TOP, 0x213)]
    [InlineData(0x20, 0x1, 0x30, Slot.AT_RIGHT_TOP, 0x23)]
    [InlineData(0x20, 0x1, 0x30, Slot.AT_LEFT_BOTTOM, 0)]
    [InlineData(0x2131, 0, 0, Slot.AT_INNER, 0x1123)]
    [InlineData(0x3030, 0, 0, Slot.AT_INNER, 0x33)]
    [InlineData(0x1111, 0, 0, Slot.AT_COUNT, -1)]
    public void A_pattern_lists_the_gems_of_its_slot(int inner, int middle, int outer, Slot slot, int pattern) =>
        Assert.Equal(pattern, new TaoismCompassControl { mask1 = inner, mask2 = middle, mask3 = outer }.getAbilityByPos(slot));

    [Fact]
    public void A_revert_follows_its_cell_through_turns()
    {
        // The 4 at position 3 wraps to position 0, where the revert clears it: 0x3214, 0x3210,
        // then 0x0321.
        var compass = new TaoismCompassControl { mask2 = 0x4321, revertInfo = new() { layer = 2, pos = 3, gem = 0 } };
        compass.turnRight();
        Assert.Equal(0x3214, compass.mask2);
        compass.revert();
        compass.turnLeft();
        Assert.Equal(0x0321, compass.mask2);
    }
}
