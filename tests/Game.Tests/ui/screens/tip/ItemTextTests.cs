/*
 * Checks the texts that BagUIUtils builds for item attributes: signs, percentages, ranges, caps,
 * and the merged or inactive lines of blocks. The helpers attr and blockAttr build the smallest
 * data the formatter needs, and the results are compared as whole strings, colour codes included.
 */
using game.ui.uidata.bag;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace Game.Tests.ui.screens.tip;

public sealed class ItemTextTests : SampleContent
{
    /// <summary>
    /// One part makes a plain attribute; more make a damage range, given as its minimum and then
    /// its maximum.
    /// </summary>
    private static ItemAttr attr(params (BATTLE_ATTRIBUTE_TYPE type, int value)[] parts) => new()
    {
        type = (byte)(parts.Length == 1 ? ITEM_ATTR_TYPE.IAT_ATTR : ITEM_ATTR_TYPE.IAT_DAMAGE),
        subItemAttr = [.. parts.Select(part => new SubItemAttr { type = (byte)part.type, value = part.value })],
    };

    /// <summary>
    /// With grow at 2, a value rises by 2 for each level above the first: 5 at level 3 is shown as
    /// 5 + 2 × 2 = 9.
    /// </summary>
    private static MokuaiAttr blockAttr(BATTLE_ATTRIBUTE_TYPE type, int value, uint generateID = 1, byte active = 1) =>
        new() { generateID = generateID, active = active, grow = 2, attr = new() { body = { attribute = new() { attr = attr((type, value)) } } } };

    /// <summary>
    /// An enhanceRate of 120 turns 10 into 12 and shows the split as 10+2. Crit rate counts 1000 to
    /// the percent and is rounded to one decimal, so 1250 reads 1.3%.
    /// </summary>
    [Theory]
    [InlineData(STRENGTH, 12, 100, "力量 +12")]
    [InlineData(STRENGTH, -3, 100, "力量 -3")]
    [InlineData(STRENGTH, 10, 120, "力量 +12(10+2)")]
    [InlineData(CRIT_RATE, 5000, 100, "暴击率 提高 5%")]
    [InlineData(CRIT_RATE, 1250, 100, "暴击率 提高 1.3%")]
    [InlineData(CRIT_RATE, 50_000, 100, "暴击率 提高 50%")]
    public void An_attribute_is_formatted_by_its_type(BATTLE_ATTRIBUTE_TYPE type, int value, int enhanceRate, string line) =>
        Assert.Equal(line, BagUIUtils.getItemAttrString(attr((type, value)), enhanceRate: enhanceRate));

    [Fact]
    public void The_upper_end_of_a_range_takes_the_first_addition_unless_it_has_its_own()
    {
        var damage = attr((FLAME_MIN_DMG, 10), (FLAME_MAX_DMG, 20));
        Assert.Equal("火焰伤害 +13~23", BagUIUtils.getItemAttrString(damage, additionValue: 3));
        Assert.Equal("火焰伤害 +13~25", BagUIUtils.getItemAttrString(damage, additionValue: 3, additionValue2: 5));
    }

    /// <summary>
    /// At equipLevel 10 the limit is 20, so 30 is shown as 20 with a mark, unless isDoubled raises
    /// the limit. The expected text comes from the same formatter, given the shown value and no
    /// level.
    /// </summary>
    [Theory]
    [InlineData(20, false, 20, false)]
    [InlineData(30, false, 20, true)]
    [InlineData(30, true, 30, false)]
    public void A_value_above_the_limit_of_its_level_is_capped_and_marked(int value, bool isDoubled, int shown, bool isMarked) => Assert.Equal(
        BagUIUtils.getItemAttrString(attr((COOLDOWN_DECREASE, shown))) + (isMarked ? "  [999999](已达上限)[-]" : ""),
        BagUIUtils.getItemAttrString(attr((COOLDOWN_DECREASE, value)), equipLevel: 10, isDoubled));

    [Fact]
    public void Five_equal_pierces_of_a_block_share_a_line()
    {
        List<MokuaiAttr> attrs = [.. new[] { FLAME_PIERCE, FREEZE_PIERCE, FLASH_PIERCE, LIGHT_PIERCE, DARK_PIERCE }.Select(type => blockAttr(type, 5))];
        // Strength stands between the pierces, so they must be merged even when they are not
        // neighbours.
        attrs.Insert(2, blockAttr(STRENGTH, 1));
        Assert.Equal("+全元素穿透 9\n力量 +5", BagUIUtils.getMokuaiAttr(attrs, level: 3, useBBCode: false));

        // One differing value ends the merging: five pierces and strength give six lines.
        attrs[^1] = blockAttr(DARK_PIERCE, 6);
        Assert.Equal(6, BagUIUtils.getMokuaiAttr(attrs, level: 3, useBBCode: false).Split('\n').Length);
    }

    /// <summary>
    /// With generateID 5 the attribute unlocks at level 5. Below that the line names the level, and
    /// from there on it says that the attribute is not active.
    /// </summary>
    [Theory]
    [InlineData(4, "[818181FF]力量 +7（Lv5 解锁）[-]")]
    [InlineData(5, "[818181FF]力量 +9（未激活）[-]")]
    public void An_inactive_block_attribute_shows_the_reason(byte level, string line) =>
        Assert.Equal(line, BagUIUtils.getMokuaiAttr([blockAttr(STRENGTH, 1, generateID: 5, active: 0)], level, useBBCode: true));

    [Fact]
    public void The_name_colour_of_the_lowest_quality_is_opaque() => Assert.Equal(1, ItemUIUtils.getItemNameColor(ITEM_QUALITY_TYPE.RUBBISH).A);
}
