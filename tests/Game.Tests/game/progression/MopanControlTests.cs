using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using static ProtoC.DIRECTION;
using static ProtoC.GEM_TYPE;

namespace Game.Tests.game.progression;

public sealed class MopanControlTests : PartyFixture
{
    private const uint DOT = 1;
    private const uint HOOK = 2;

    private readonly BattleUnit m_member;

    public MopanControlTests()
    {
        Put(new MokuaiInfo { id = DOT, name = new(), gemType = (byte)GT_BLUE, shapeNodes = [] },
            new MokuaiInfo { id = HOOK, name = new(), gemType = (byte)GT_RED, shapeNodes = [(byte)DIR_LEFT, (byte)DIR_BOTTOM] });
        m_member = spawn(HERO);
    }

    private MopanControl board => m_member.asHero().mopan;

    [Fact]
    public void A_placed_block_gives_its_attributes_once_and_also_after_a_load()
    {
        Mokuai placed = block(HOOK, level: 3);
        set(placed, 3, 3);
        placed.attrs[0].attr.body.attribute.attr.subItemAttr[0].value = 0; // the action that carried the block is pooled and reused
        Assert.Equal(110, m_member.attribute.getRunAttribute(ARMOR));
        Assert.Equal(110, armorAfterLoad());

        set(block(HOOK, level: 4), 3, 3);
        Assert.Equal((115, 115), (m_member.attribute.getRunAttribute(ARMOR), armorAfterLoad()));

        set(null, 3, 3);
        Assert.Equal((0, 0), (m_member.attribute.getRunAttribute(ARMOR), armorAfterLoad()));
        Assert.Null(board.getCell(new(2, 3)));
    }

    [Fact]
    public void A_block_that_would_leave_the_board_changes_nothing()
    {
        Assert.False(board.setMokuai(block(HOOK, level: 1), 0, 3));
        Assert.Empty(board.getCells());
    }

    [Theory]
    [InlineData(DOT, 9, 0, 0, 3, 3, GT_NONE)]
    [InlineData(DOT, 10, 0, 0, 3, 3, GT_BLUE)]
    [InlineData(DOT, 10, 3, 3, 1, 1, GT_BLUE)]
    [InlineData(HOOK, 10, 3, 3, 1, 0, GT_NONE)]
    [InlineData(HOOK, 1, 2, 1, 2, 3, GT_RED)]
    [InlineData(DOT, 1, 4, 4, 2, 1, GT_BLUE)]
    public void Gem_cells_feed_the_compass(uint id, byte level, byte x, byte y, int layer, int pos, GEM_TYPE gem)
    {
        set(block(id, level), x, y);
        Assert.Equal((gem, gem), (board.getGem(layer, pos), (GEM_TYPE)m_member.getControl<TaoismCompassControl>()!.getGem(layer, pos)));
    }

    [Theory]
    [InlineData(7, 10, 1028, 12)]
    [InlineData(7, 10, 100_000, 100)]
    [InlineData(7, 120, 100_000, 120)]
    [InlineData(0, 10, 100_000, 10)]
    [InlineData(7, 10, -1, 10)]
    public void The_extractor_fills_by_the_clock(ushort perHour, int stock, int seconds, int expected)
    {
        Put(new ExtractorInfo { id = 1, maxCapacity = 100, extractorCount = perHour });
        Assert.Equal(expected, new ExtractorData { level = 1, currentCapacity = stock, lastUpdateTime = 5000 }.getCapacity((uint)(5000 + seconds)));
    }

    private static Mokuai block(uint id, byte level) => new() { uuid = "a", id = id, level = level, attrs = [armor(active: 1), armor(active: 0)] };

    private static MokuaiAttr armor(byte active)
    {
        var attr = new ItemAttr { type = (byte)ITEM_ATTR_TYPE.IAT_ATTR, subItemAttr = [new() { type = (byte)ARMOR, value = 100 }] };
        return new() { active = active, grow = 5, attr = new() { body = { attribute = new() { attr = attr } } } };
    }

    private void set(Mokuai? placed, byte x, byte y)
    {
        Assert.True(board.setMokuai(placed, x, y));
        m_member.attribute.setDuty();
        step();
    }

    private long armorAfterLoad() => reloaded(m_member).attribute.getRunAttribute(ARMOR);
}
